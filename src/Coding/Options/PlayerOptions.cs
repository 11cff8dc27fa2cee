using Pivra;

namespace Programming;

internal static class PlayerOptions
{
    private static readonly ClassWide<Option> NumpadOption = new(() => new Option("UseNumPad", false));

    /// <summary>Whether numbers are entered on a number pad at once.</summary>
    public static bool UseNumpad
    {
        get => NumpadOption.Value.BoolValue;
        set => NumpadOption.Value.BoolValue = value;
    }
}
