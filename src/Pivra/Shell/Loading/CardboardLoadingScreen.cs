using System.Collections;

namespace Halix;

/// <summary>Base of the screens that take over the model menu's box as it stands, and then put it away.</summary>
public abstract class CardboardLoadingScreen : UILoadingScreen
{
    [Authored]
    public UICardboardBackground CardboardBackground { get; set; } = null!;

    /// <summary>They shut the box, take it off the screen and lift its shade.</summary>
    [Authored]
    public List<UIModifier> CardboardModifiers { get; set; } = [];

    public override IEnumerator DoSetup(LoadingSceneInfo info, bool reverse)
    {
        ExitModifiers.AddRange(CardboardModifiers);
        return base.DoSetup(info, reverse);
    }

    /// <summary>Its scenery stands at the far end, as it does behind a menu's second page.</summary>
    protected void ComposeBackground(LoadingSceneInfo info, bool reverse)
    {
        CardboardBackground.SetComposition(info.CardboardSetup);
        CardboardBackground.PlayColorModifier(!reverse, immediate: true);
        CardboardBackground.Scenery.SetTarget(1);
    }
}
