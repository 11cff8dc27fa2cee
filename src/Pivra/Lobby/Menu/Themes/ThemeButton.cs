/*
 * Shows one theme as a card that a pool can reuse. Setup takes the theme, switches the card on,
 * sets its lock and raises onSetUp; DoSetup loads the picture, and Unload clears theme and picture
 * again. DoPlayUnlock plays the opening and unlocks the theme at its end, while clicks on a card
 * with a theme go out through onThemeClicked.
 */
using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>One theme in the model menu's list.</summary>
public sealed class ThemeButton : ButtonBehaviour, PoolableObject
{
    private readonly BundlePicture loaded = new();
    private Material? _greyscaleMaterial;
    private Vector2 _originGraphicPosition;
    private float _originGraphicRotation;
    private Routine? unlockingByForce;

    public event Action<ActivityTheme>? onThemeClicked;

    /// <summary>It has got its theme, at this place in the list.</summary>
    public event Action<ActivityTheme, int>? onSetUp;

    [Authored]
    public Image Picture { get; set; } = null!;

    [Authored]
    public EngineObject LockedImage { get; set; } = null!;

    [Authored]
    public UnlockAnimator UnlockAnimator { get; set; } = null!;

    /// <summary>From grey to colour.</summary>
    [Authored]
    public UIMaterialPropertyModifier GreyscaleModifier { get; set; } = null!;

    /// <summary>One flash, with a material of its own.</summary>
    [Authored]
    public UIMaterialPropertyModifier WhitescaleModifier { get; set; } = null!;

    public ActivityTheme? Theme { get; private set; }

    /// <summary>
    /// A card is free for reuse while its object is inactive, which Deactivate brings about.
    /// </summary>
    public bool IsAvailable() => !Object.ActiveSelf;

    /// <summary>
    /// Switches nothing on: Setup does that, and only when it has a theme.
    /// </summary>
    public void Activate()
    {
    }

    public void Deactivate() => Object.SetActive(false);

    public void Setup(ActivityTheme? theme, Material greyScaleMaterial, int index)
    {
        (Theme, _greyscaleMaterial) = (theme, greyScaleMaterial);
        if (theme is null)
        {
            UILogger.Log("Returning because theme is null");
            return;
        }

        Object.SetActive(true);
        SetLocked(index);
        onSetUp?.Invoke(theme, index);
    }

    /// <summary>Loads its picture. Without one it still works.</summary>
    public IEnumerator DoSetup()
    {
        if (Theme is not { } theme)
            yield break;

        var image = theme.ImageId ?? new ActivityImageData();
        yield return loaded.Load(theme.UIAssetBundleTag, image.ImageId);
        if (loaded.Sprite is null)
            yield break;

        Picture.Sprite = loaded.Sprite;
        Picture.Object.SetActive(true);
        // Offset and rotation are added to the values kept in OnCreated, not to the current ones,
        // so a reused card doesn't drift from theme to theme.
        Picture.RectTransform.AnchoredPosition = _originGraphicPosition + image.Offset;
        Picture.Turned(_originGraphicRotation + image.Rotation);
    }

    /// <summary>A theme that has just earned its unlocking stays locked until that has been shown.</summary>
    public void SetLocked(int index)
    {
        if (Theme is not { } theme)
            return;

        // The first theme is never locked, so its show is recorded as played.
        if (index == 0)
            Prefs.SetHasPlayedUnlockAnimation(theme, true);
        var needsNoShow = theme.IsFreePlay || Prefs.GetHasPlayedUnlockAnimation(theme) || theme.UnlockConditions.Length == 0;
        // At index 2, a theme with unlock conditions that is unlocked but whose show hasn't played
        // has needsNoShow false, and so is locked. Once Prefs has the show as played, the same
        // theme is open. Index 0 is open whatever the rest says.
        var isLocked = index > 0 && !(needsNoShow && theme.IsUnlocked());

        if (isLocked)
            UnlockAnimator.Reset();
        Interactable = !isLocked;
        LockedImage.SetActive(isLocked);
        GreyscaleModifier.SetGrey(Picture, isLocked ? _greyscaleMaterial : null);
    }

    public void Unload()
    {
        // Comes first, because stopping a colouring runs its finally block, which still sets the
        // picture's material and destroys the copy.
        StopAllRoutines();
        Picture.Sprite = null;
        Picture.Object.SetActive(false);
        loaded.Release(withPictures: true);
        Theme = null;
    }

    public IEnumerator DoPlayUnlock()
    {
        if (Theme is not { } theme)
            yield break;

        // Runs beside the padlock's animation. It is null when the card shows no lock, and then
        // there is nothing to wait for.
        var colouring = LockedImage.ActiveSelf ? StartRoutine(GreyscaleModifier.DoColour(Picture, _greyscaleMaterial!)) : null;
        yield return UnlockAnimator.DoPlayAnimation();
        // The padlock may be done sooner than the colours, so the lock is hidden only after both.
        while (colouring is { IsDone: false })
            yield return null;

        LockedImage.SetActive(false);
        Interactable = true;
        // Reached only when the show runs to its end; if it is stopped midway, this routine leaves
        // the theme locked.
        theme.Unlock();
    }

    public IEnumerator DoPlayWhiteTint()
    {
        // Kept so that the picture gets back the material it had, grey or not, after the flash.
        var usual = Picture.Material;
        Picture.Material = WhitescaleModifier.Material;
        WhitescaleModifier.Reset(isReverse: false);
        WhitescaleModifier.Go(reverse: false, isImmediate: false);
        while (WhitescaleModifier.IsAnimating && WhitescaleModifier.IsActiveAndEnabled)
            yield return null;
        Picture.Material = usual;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _originGraphicPosition = Picture.RectTransform.AnchoredPosition;
        var turn = Picture.Transform.LocalRotation;
        // The angle about Z is twice the arctangent of Z over W, provided the picture is turned
        // about no other axis. Z and W of 0.7071 each give 2 * 45 = 90 degrees.
        _originGraphicRotation = float.RadiansToDegrees(2 * MathF.Atan2(turn.Z, turn.W));
        onClicked += OnThemeClicked;
        onLongPress += OnLongPress;
    }

    protected override void OnDestroyed() => loaded.Release();

    private void OnThemeClicked()
    {
        if (Theme is { } theme)
            onThemeClicked?.Invoke(theme);
    }

    private void OnLongPress()
    {
        // Without a theme this compares null with false, which doesn't hold, so an empty card
        // ignores the press.
        if (Theme?.IsUnlocked() == false && unlockingByForce is not { IsDone: false })
            unlockingByForce = StartRoutine(DoPlayUnlock());
    }
}
