namespace Pivra.Ble.Permissions;

public static class NativeCallbackReceiverBuilder
{
    private static readonly KeptComponent<NativeCallbackBehaviour> Default = new(NativeCallbackReceiver.ObjectName);

    public static INativeCallbackReceiver GetDefault() => Default.Get();
}
