namespace Pivra.Ble.Events;

public static class NativeBleMessageReceiverFactory
{
    private static readonly KeptComponent<NativeBleMessageReceiver> Receiver = new(nameof(NativeBleMessageReceiver));

    public static NativeBleMessageReceiver Create() => Receiver.Get();
}
