import { ownModule } from './ownModule';

interface ChangeIconModule {
  getIcon(): Promise<string>;
  changeIcon(id: string): Promise<void>;
}

const module = () => ownModule<ChangeIconModule>('ChangeIconModule');

export const canChangeIcon = module() !== null;

/** The id of the launcher icon in use. */
export const getIcon = async () => (await module()?.getIcon?.()) ?? 'Default';

/** Rejects when the icon stays as it was. */
export async function changeIcon(id: string): Promise<void> {
  const icons = module();
  if (!icons?.changeIcon) throw new Error('This build cannot change its launcher icon.');
  await icons.changeIcon(id);
}
