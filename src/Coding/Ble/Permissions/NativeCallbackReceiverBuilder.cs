namespace Pivra.Ble.Permissions;

internal static class NativeCallbackReceiverBuilder
{
    private static readonly KeptComponent<NativeCallbackBehaviour> Default = new(NativeCallbackReceiver.ObjectName);

    public static INativeCallbackReceiver GetDefault() => Default.Get();
}
