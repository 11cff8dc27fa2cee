using System.Collections;

namespace Halix;

/// <summary>Its enter covers the old screen and its exit reveals the new one. On the way back to the lobby the whole film runs backwards.</summary>
public class UILoadingScreen : UiComponent
{
    [Authored]
    public List<UIModifier> EnterModifiers { get; set; } = [];

    [Authored]
    public List<UIModifier> ExitModifiers { get; set; } = [];

    [Authored]
    public EAudioClip EnterCodeCanvas { get; set; }

    [Authored]
    public EAudioClip ExitCodeCanvas { get; set; }

    public void SetEnabled(bool enabled)
    {
        Reset(reverse: false);
        Object.SetActive(enabled);
    }

    public void Reset(bool reverse)
    {
        EnterModifiers.ResetModifiers(reverse);
        ExitModifiers.ResetModifiers(reverse);
    }

    public virtual IEnumerator DoSetup(LoadingSceneInfo info, bool reverse)
    {
        Reset(reverse);
        yield break;
    }

    public virtual IEnumerator DoPlayLoadEnter(bool reverse, bool immediate)
    {
        if (reverse)
            Sound(ExitCodeCanvas);
        yield return DoPlayModifierCollection(reverse ? ExitModifiers : EnterModifiers, reverse);
    }

    public virtual IEnumerator DoPlayLoadExit(bool reverse, bool immediate)
    {
        if (!reverse)
            Sound(EnterCodeCanvas);
        yield return DoPlayModifierCollection(reverse ? EnterModifiers : ExitModifiers, reverse);
    }

    /// <summary>Leaves out those that are switched off, since they would never end.</summary>
    protected static IEnumerator DoPlayModifierCollection(List<UIModifier> modifiers, bool reverse)
    {
        foreach (var modifier in modifiers.Where(modifier => modifier.Object.ActiveInHierarchy))
            modifier.Go(reverse, isImmediate: false);
        while (modifiers.IsAnimating())
            yield return Pause.NextFrame;
    }

    protected static void Sound(EAudioClip clip)
    {
        if (clip != EAudioClip.None)
            AudioManager.Instance?.PlaySfx(clip);
    }
}
