/** The sizes that a camera is asked for, upright. It takes the nearest one it has. */
export const CommonResolutions = {
  VGA_16_9: { width: 480, height: 854 },
  VGA_4_3: { width: 480, height: 640 },
  HD_16_9: { width: 720, height: 1280 },
  HD_4_3: { width: 768, height: 1024 },
  FHD_16_9: { width: 1080, height: 1920 },
  FHD_4_3: { width: 1440, height: 1920 },
  QHD_16_9: { width: 1440, height: 2560 },
  QHD_4_3: { width: 1944, height: 2592 },
  UHD_16_9: { width: 2160, height: 3840 },
  UHD_4_3: { width: 3024, height: 4032 },
  '8k_16_9': { width: 4536, height: 8064 },
  '8k_4_3': { width: 6048, height: 8064 },
  LOWEST_16_9: { width: 9, height: 16 },
  LOWEST_4_3: { width: 3, height: 4 },
  HIGHEST_16_9: { width: 9000, height: 16000 },
  HIGHEST_4_3: { width: 30000, height: 40000 },
} as const;
