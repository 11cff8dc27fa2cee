/*
 * Sends one named command to the plugin, its parameters in the given order.
 */
namespace Pivra.Ble.Commands;

internal interface IEngineToNativeBridge
{
    void SendToNative(string messageName, params IReadOnlyList<Parameter> parameters);
}
