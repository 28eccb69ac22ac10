export const convertCelsiusToFahrenheit = (celsius: number) => (celsius * 9) / 5 + 32;

/** `unit` is that of the phone's first locale; without one it is Fahrenheit. */
export function formatTemperature(celsius: number, unit: string | null | undefined): string {
  const isFahrenheit = (unit ?? 'fahrenheit') === 'fahrenheit';
  const degrees = Math.round(isFahrenheit ? convertCelsiusToFahrenheit(celsius) : celsius);
  // A template writes negative zero without its sign.
  return `${degrees}°${isFahrenheit ? 'F' : 'C'}`;
}
