namespace Halix;

public static class UIModifierExtensions
{
    /// <summary>Plays each from its start.</summary>
    public static void PlayModifiers(this IReadOnlyList<UIModifier> modifiers, bool reverse, bool immediate)
    {
        foreach (var modifier in modifiers)
        {
            modifier.Reset(reverse);
            modifier.Go(reverse, immediate);
        }
    }

    public static void ResetModifiers(this IReadOnlyList<UIModifier> modifiers, bool reverse)
    {
        foreach (var modifier in modifiers)
            modifier.Reset(reverse);
    }

    /// <summary>Those whose own object is switched off don't count.</summary>
    public static bool IsAnimating(this IReadOnlyList<UIModifier> modifiers)
    {
        for (var i = 0; i < modifiers.Count; i++)
        {
            if (modifiers[i] is { IsAnimating: true, Object.ActiveSelf: true })
                return true;
        }

        return false;
    }
}
