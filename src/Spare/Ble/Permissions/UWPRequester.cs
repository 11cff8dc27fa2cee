namespace Pivra.Ble.Permissions;

public sealed class UWPRequester : SilentRequester;
