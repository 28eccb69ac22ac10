import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

export const isConnected = async () => (await getNetworkStateAsync()).isConnected === true;

/** Reports whether there is a network, first now and then at each change. */
export function observeConnection(listener: (connected: boolean) => void): () => void {
  let reported = false;
  const subscription = addNetworkStateListener((state) => {
    reported = true;
    listener(state.isConnected === true);
  });
  isConnected().then((connected) => {
    if (!reported) listener(connected);
  });
  return () => {
    reported = true;
    subscription.remove();
  };
}
