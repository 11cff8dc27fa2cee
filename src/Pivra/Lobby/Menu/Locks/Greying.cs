using System.Collections;

namespace Halix;

/// <summary>Keeps a locked picture grey, and lets its colours come back.</summary>
internal static class Greying
{
    /// <summary>The grey that all locked pictures of a panel share.</summary>
    public static Material Grey() => new(new GreyLook()) { ["_Saturate"] = 0 };

    public static UIMaterialPropertyModifier Colouring(this Image picture) =>
        picture.With<UIMaterialPropertyModifier>(made => (made.PropertyName, made.Delay, made.Duration) = ("_Saturate", 0.55f, 0.5f));

    /// <param name="grey">None for full colour.</param>
    public static void SetGrey(this UIMaterialPropertyModifier modifier, Image picture, Material? grey)
    {
        picture.Material = modifier.Material = grey;
        modifier.Reset(isReverse: grey is null);
    }

    /// <summary>It works on a copy, since the other pictures stay grey. The copy also goes when the routine is stopped.</summary>
    public static IEnumerator DoColour(this UIMaterialPropertyModifier modifier, Image picture, Material grey)
    {
        var copy = new Material(grey);
        try
        {
            modifier.SetGrey(picture, copy);
            modifier.Go(reverse: false, isImmediate: false);
            while (modifier.IsAnimating && modifier.IsActiveAndEnabled)
                yield return null;
        }
        finally
        {
            modifier.SetGrey(picture, grey: null);
            modifier.World.Destroy(copy);
        }
    }
}
