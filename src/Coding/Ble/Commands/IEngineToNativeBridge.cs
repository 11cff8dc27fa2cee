namespace Pivra.Ble.Commands;

public interface IEngineToNativeBridge
{
    void SendToNative(string messageName, params IReadOnlyList<Parameter> parameters);
}
