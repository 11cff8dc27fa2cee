/*
 * Passes a message number and a value from a program to the listeners of a static event.
 */
using Pivra;

namespace Programming.AtomicBlocks;

internal sealed class SendValueOutOfZIBInstruction : SimpleInstruction
{
    private static readonly ClassWide<Action<int, float>?> Listeners = new();

    /// <summary>Told the number of the message, and its value.</summary>
    public static event Action<int, float>? OnBlockExecuted
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    /// <summary>
    /// Without listeners nothing is sent, and the two parameters aren't evaluated either.
    /// </summary>
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        Listeners.Value?.Invoke(parameters[0].IntValue(scope), parameters[1].NumberValue(scope));
}
