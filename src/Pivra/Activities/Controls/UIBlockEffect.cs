/*
 * Lays an effect over the size of a running block and takes it away again once the block is done.
 * Set attaches it and starts the growth, OnShowCompleted hands over to the idle pulse, and Remove
 * or Hide leads to a fade that ends in Deactivate and onHideCompleted. State tells these phases
 * apart, and the modifiers' onComplete callbacks carry control from one to the next. Set doesn't
 * switch the object on; that is what Activate is for, and IsAvailable reports true only while the
 * object is off.
 */
using System.Numerics;
using Programming;

namespace Halix;

/// <summary>What shows that a block runs: it grows in, pulses, and fades. A start block has a spark instead.</summary>
public sealed class UIBlockEffect : UiComponent, PoolableObject
{
    public const string SparkTrigger = "Trigger";
    public const string SparkState = "SparkAnimation";

    private bool _isTrigger;
    /// <summary>
    /// Remembers a removal that came while State was Appearing; OnShowCompleted carries it out.
    /// </summary>
    private bool hidesWhenGrown;

    public event Action<UIBlockEffect>? onHideCompleted;

    public enum EState
    {
        Appearing = 0,
        Idle = 1,
        Disappearing = 2,
        NotVisible = 3,
    }

    [Authored]
    public Image BlockImage { get; set; } = null!;

    [Authored]
    public UIFadeModifier FadeModifier { get; set; } = null!;

    [Authored]
    public UISizeModifier VisibilityModifier { get; set; } = null!;

    [Authored]
    public UISizeModifier IdleModifier { get; set; } = null!;

    /// <summary>How much larger than its block it gets.</summary>
    [Authored]
    public Vector2 AdditionalSize { get; set; }

    [Authored]
    public ParticleBurst TriggerListeningEffect { get; set; } = null!;

    /// <summary>On the spark's own object.</summary>
    [Authored]
    public Animator TriggerEffectAnimator { get; set; } = null!;

    public EngineObject? ExecutingBlockObject { get; private set; }

    public EState State { get; private set; } = EState.NotVisible;

    public void Set(EngineObject block, Sprite? picture, bool useTriggerEffect, bool triggerListen)
    {
        (ExecutingBlockObject, _isTrigger, hidesWhenGrown) = (block, useTriggerEffect, false);
        (BlockImage.Sprite, BlockImage.Color) = (picture, Color.White.WithAlpha(picture is null ? 0 : 1));
        Transform.SetParent(block.Transform, keepWorldPlacement: false);
        LayerManager.SetLayer(Transform, block.Layer);
        // As first child it comes before the block's other children, whereas a trigger's effect
        // stays behind them in the order.
        if (!useTriggerEffect)
            Transform.SetAsFirstSibling();

        // A block of 100 by 50 with an AdditionalSize of 10 by 10 grows from 90 by 40 to 110 by
        // 60, and then pulses between 100 by 50 and 110 by 60.
        var size = block.Place().Size;
        (Transform.LocalScale, RectTransform.AnchoredPosition, RectTransform.SizeDelta) = (Vector3.One, Vector2.One, size);
        (VisibilityModifier.From, VisibilityModifier.To) = (size - AdditionalSize, size + AdditionalSize);
        (IdleModifier.From, IdleModifier.To) = (size, size + AdditionalSize);

        // State and callback are set before the growth starts, because OnShowCompleted goes on to
        // Idle only if it finds Appearing.
        State = EState.Appearing;
        VisibilityModifier.onComplete = OnShowCompleted;
        VisibilityModifier.Reset(isReverse: false);
        VisibilityModifier.Go(reverse: false, isImmediate: false);
        FadeModifier.Reset(isReverse: false);

        TriggerEffectAnimator.Object.SetActive(useTriggerEffect);
        if (useTriggerEffect)
            TriggerEffectAnimator.SetTrigger(SparkTrigger);
        else if (triggerListen)
            TriggerListeningEffect.Play();
    }

    /// <summary>The block runs again while its effect is still there.</summary>
    public void Extend()
    {
        (hidesWhenGrown, FadeModifier.onComplete, State) = (false, null, EState.Idle);
        // The fade's callback was dropped just above, so a fade cut short here can't deactivate
        // the effect any more.
        FadeModifier.Reset(isReverse: false);
        if (_isTrigger && TriggerEffectAnimator.Current.Name == SparkState)
            TriggerEffectAnimator.Play(SparkState);
    }

    /// <summary>One that still grows first finishes that, and then fades: so even the quickest block is seen to run.</summary>
    public void Remove(bool immediately)
    {
        // During growth the immediately flag has no effect: the later hide is a normal fade.
        if (State == EState.Appearing)
            hidesWhenGrown = true;
        else
            Hide(immediately);
    }

    public void Hide(bool immediately)
    {
        (State, hidesWhenGrown) = (EState.Disappearing, false);
        if (immediately)
        {
            // Listeners of onHideCompleted are called before Hide returns in this case.
            OnHideCompleted(FadeModifier);
            return;
        }

        FadeModifier.onComplete = OnHideCompleted;
        // A second Hide during the fade lets it run on instead of starting it over.
        if (FadeModifier.IsAnimating)
            return;

        FadeModifier.Reset(isReverse: false);
        FadeModifier.Go(reverse: false, isImmediate: false);
    }

    public bool IsAvailable() => this.IsAlive() && !Object.ActiveSelf;

    public void Activate() => Object.SetActive(true);

    public void Deactivate()
    {
        IdleModifier.Reset(isReverse: false);
        (State, ExecutingBlockObject) = (EState.NotVisible, null);
        Object.SetActive(false);
    }

    private void OnShowCompleted(UIModifier grown)
    {
        // The callback serves one growth only; Set assigns it anew.
        grown.onComplete = null;
        IdleModifier.Go(reverse: false, isImmediate: false);

        // One that was extended while it grew may be fading by now.
        if (State != EState.Appearing)
            return;

        State = EState.Idle;
        if (hidesWhenGrown)
            Hide(immediately: false);
    }

    private void OnHideCompleted(UIModifier fade)
    {
        // Deactivate comes before the event, so listeners already find State NotVisible and
        // ExecutingBlockObject null, and can reuse the effect at once.
        fade.onComplete = null;
        Deactivate();
        onHideCompleted?.Invoke(this);
    }
}
