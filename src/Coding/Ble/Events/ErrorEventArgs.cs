/*
 * Carries the plugin's error text, which may be null, to BleBridge's ErrorOccurred.
 */
namespace Pivra.Ble.Events;

internal sealed record ErrorEventArgs(string? Message)
{
    public override string ToString() => $"Message: {Message}";
}
