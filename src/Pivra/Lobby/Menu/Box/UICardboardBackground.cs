namespace Halix;

/// <summary>The box that the model menu lies in. The loading screens carry it on.</summary>
public sealed class UICardboardBackground : UiComponent
{
    public enum ECardboardSetupMode
    {
        Compact = 0,
        Full = 1,
    }

    [Authored]
    public List<BackgroundComposition> Compositions { get; set; } = [];

    /// <summary>Dims what lies around the box, forwards.</summary>
    [Authored]
    public UIImageColorModifier ColorModifier { get; set; } = null!;

    /// <summary>Where its contents go.</summary>
    [Authored]
    public RectTransform Floor { get; set; } = null!;

    /// <summary>Brings the box and opens it, forwards. Until that is played it stands open.</summary>
    [Authored]
    public UIModifier Unfolding { get; set; } = null!;

    /// <summary>Pans what is pasted into the box.</summary>
    [Authored]
    public HorizontalScrollRectTarget Scenery { get; set; } = null!;

    public ECardboardSetupMode CurrentSetup { get; private set; }

    /// <summary>An element may belong to several compositions.</summary>
    public void SetComposition(ECardboardSetupMode setupMode)
    {
        CurrentSetup = setupMode;
        foreach (var composition in Compositions.OrderBy(composition => composition.SetupMode == setupMode))
            Array.ForEach(composition.Elements, element => element.SetActive(composition.SetupMode == setupMode));
    }

    public void PlayColorModifier(bool reverse, bool immediate)
    {
        ColorModifier.Reset(reverse);
        ColorModifier.Go(reverse, immediate);
    }

    public readonly record struct BackgroundComposition(ECardboardSetupMode SetupMode, EngineObject[] Elements);
}
