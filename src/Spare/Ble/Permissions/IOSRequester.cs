namespace Pivra.Ble.Permissions;

public sealed class IOSRequester : SilentRequester;
