/*
 * Covers the scene with a full sheet, runs the bolt over it and swaps it for two halves that move
 * apart. Forwards the enter plays the fade and the bolt, and the exit the parting. In reverse the
 * enter closes the halves, and the exit takes back first the bolt and then the fade.
 */
using System.Collections;

namespace Halix;

/// <summary>A sheet covers the screen, a bolt runs across it, and along that line it parts.</summary>
public sealed class CreativeCanvasLoadingScreen : UILoadingScreen
{
    [Authored]
    public EngineObject FullBackground { get; set; } = null!;

    [Authored]
    public EngineObject PartedBackground { get; set; } = null!;

    [Authored]
    public List<UIModifier> TraversingLightningModifiers { get; set; } = [];

    [Authored]
    public List<UIModifier> PartingModifier { get; set; } = [];

    public override IEnumerator DoSetup(LoadingSceneInfo info, bool reverse)
    {
        // In reverse the halves come first. The choice also decides what can play, because
        // DoPlayModifierCollection leaves out modifiers whose objects are inactive.
        Show(parted: reverse);
        // The base resets only its enter and exit lists. In reverse these two must start at their
        // far ends, with the bolt drawn and the halves apart.
        TraversingLightningModifiers.ResetModifiers(reverse);
        PartingModifier.ResetModifiers(reverse);
        return base.DoSetup(info, reverse);
    }

    public override IEnumerator DoPlayLoadEnter(bool reverse, bool immediate)
    {
        if (reverse)
        {
            Sound(ExitCodeCanvas);
            yield return DoPlayModifierCollection(PartingModifier, reverse: true);
            // The halves have met, so the full sheet can take their place. The reverse exit needs
            // it active, since the bolt and the fade are on it.
            Show(parted: false);
            yield break;
        }

        yield return base.DoPlayLoadEnter(reverse: false, immediate);
        yield return DoPlayModifierCollection(TraversingLightningModifiers, reverse: false);
    }

    public override IEnumerator DoPlayLoadExit(bool reverse, bool immediate)
    {
        if (reverse)
        {
            yield return DoPlayModifierCollection(TraversingLightningModifiers, reverse: true);
            yield return DoPlayModifierCollection(EnterModifiers, reverse: true);
            yield break;
        }

        // Must precede the play: the parting modifiers are on the halves, and would be skipped
        // while those are inactive.
        Show(parted: true);
        Sound(EnterCodeCanvas);
        yield return DoPlayModifierCollection(PartingModifier, reverse: false);
    }

    private void Show(bool parted)
    {
        FullBackground.SetActive(!parted);
        PartedBackground.SetActive(parted);
    }
}
