import { memo, useMemo, useState } from 'react';
import { Button, FlatList, Text, View } from 'react-native';

const COUNT = 500;

const Row = memo(function Row({ text }: { text: string }) {
  return <Text style={{ padding: 12 }}>{text}</Text>;
});
const renderItem = ({ item }: { item: string }) => <Row text={item} />;
const getKey = (row: string) => row;

/** Begins at the bottom, as a chat does, and takes one more row at each press. */
export default function PlainList() {
  const [count, setCount] = useState(COUNT);
  const rows = useMemo(() => Array.from({ length: count }, (_, index) => `Row ${count - index}`), [count]);
  return (
    <View style={{ height: '100vh' as never }}>
      <FlatList inverted data={rows} keyExtractor={getKey} renderItem={renderItem} initialNumToRender={50} />
      <Button title="Send" onPress={() => setCount(count + 1)} />
    </View>
  );
}
