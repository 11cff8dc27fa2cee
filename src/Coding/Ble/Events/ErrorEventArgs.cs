namespace Pivra.Ble.Events;

public sealed record ErrorEventArgs(string? Message)
{
    public override string ToString() => $"Message: {Message}";
}
