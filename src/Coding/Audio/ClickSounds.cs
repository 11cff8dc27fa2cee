using Pivra;

namespace Programming;

/// <summary>Lets the few buttons of the coding component that sound do so like all others of its host.</summary>
public static class ClickSounds
{
    private static readonly ClassWide<Action<Selectable>?> Host = new();

    /// <param name="giveSound">Has a control sound from now on when it is clicked.</param>
    public static void ComeFrom(Action<Selectable> giveSound) => Host.Value = giveSound;

    internal static T Sounding<T>(this T control) where T : Selectable
    {
        Host.Value?.Invoke(control);
        return control;
    }
}
