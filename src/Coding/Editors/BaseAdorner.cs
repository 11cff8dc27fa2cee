using System.Numerics;
using Modules.Common.Input;

namespace Programming;

/// <summary>An editor of one value. It lives in a container, answers keys while it is shown, and can be locked by the host.</summary>
public abstract class BaseAdorner : UiComponent
{
    /// <summary>Editors measure themselves in non-retina points, each of which is so many canvas units.</summary>
    public const float UnitsPerPoint = 2;

    private AdornerHandler? host;
    private IAdornerInfo? adornerInfo;
    private IReadOnlyDictionary<int, Action?>? allowedItemsToClick;

    /// <summary>Stands for it on the header's switch.</summary>
    [Authored]
    public Sprite? AdornerIcon { get; set; }

    public AdornerContainerView Container { get; private set; } = null!;

    /// <summary>In points, with the board around it.</summary>
    public virtual Vector2 AdornerPreferredNonRetinaSize { get; protected set; }

    /// <summary>In points, when it is stacked below another editor.</summary>
    public virtual Vector2 AdornerPreferredNonRetinaSizeWithoutBase { get; protected set; }

    public bool UseHeader { get; set; }

    /// <summary>Whether a line parts it from the header.</summary>
    public bool ShowBorderline { get; set; }

    protected IKeyboardInputListener KeyboardInputListener { get; private set; } = null!;

    /// <summary>Empty where no block's parameter is edited.</summary>
    protected string BlockId { get; private set; } = "";

    private CanvasGroup CanvasGroup => field ??= GetComponent<CanvasGroup>() ?? this.With<CanvasGroup>();

    /// <summary>Closes the editors of a parameter, but no others.</summary>
    public static void CloseAdorner() => InteractionLifespan.End<InputAdornerInteractionLifespan>();

    public virtual void Initialize(AdornerContainerView container)
    {
        (UseHeader, ShowBorderline, Container) = (true, true, container);
        KeyboardInputListener = KeyboardInputManager.Instance;
        KeyboardInputListener.AddKeyEventJobs(
            new KeyEventJob(this, KeyEventType.OnKeyDown, [KeyCode.Escape, KeyCode.Enter, KeyCode.KeypadEnter], CloseAdorner) { ClaimsKeys = true });
        host = ZIBInterface.Instance?.AdornerHandlerInternal;
        host?.OnSmallLibLockRequest += OnSmallLibLockRequest;
    }

    public void SetBlockId(string blockId) => BlockId = blockId;

    public void SendAdornerInfo() => SendAdornerInfo(BlockId);

    /// <summary>Editors that have items to tap tell the host where these are.</summary>
    public virtual void SendAdornerInfo(string blockId)
    {
    }

    /// <param name="allowedItems">By their index in the report, with what the host wants done on a tap.</param>
    /// <returns>Whether the request is for this editor.</returns>
    public virtual bool OnSmallLibLockRequest(IAdornerInfo adornerInfoToLock, IReadOnlyDictionary<int, Action?>? allowedItems)
    {
        if (adornerInfo is null || adornerInfo.AdornerType != adornerInfoToLock.AdornerType)
            return false;

        allowedItemsToClick = allowedItems;
        return true;
    }

    /// <summary>Whether each change is committed at once, not only when the container closes.</summary>
    public virtual bool ShouldUpdateRawValueContinuously() => true;

    public virtual void OnAdornerBecomingVisible(object? initialValue) => KeyboardInputListener.StartListening(this);

    public virtual void UpdateParameterValue(float newValue)
    {
    }

    /// <param name="animationTime">Seconds of fading, during which the user can do nothing.</param>
    public void SetVisibility(bool visible, Action? onAnimationDone = null, float animationTime = 0)
    {
        Object.SetActive(true);
        Fade(0);
        if (animationTime > 0)
        {
            InteractionLocker.Instance.LockInteraction(this, animationTime);
            StartRoutine(AnimationHelper.Instance.CreateAnimation(null, Fade, Complete, animationTime));
            return;
        }

        Fade(1);
        Complete();

        void Fade(float progress) => CanvasGroup.Alpha = visible ? progress : 1 - progress;

        void Complete()
        {
            Object.SetActive(visible);
            onAnimationDone?.Invoke();
        }
    }

    protected void SetRawValue(object? value, string? textValue = null) => Container.SetValue(this, value, textValue);

    protected void ReportOpened(IAdornerInfo info)
    {
        adornerInfo = info;
        host?.AdornerOpened(info);
    }

    protected void RunHostAction(int itemIndex) => allowedItemsToClick?.GetValueOrDefault(itemIndex)?.Invoke();

    protected override void OnDisabled() => KeyboardInputListener?.StopListening(this);

    protected override void OnDestroyed()
    {
        KeyboardInputListener?.RemoveJobsFor(this);
        host?.OnSmallLibLockRequest -= OnSmallLibLockRequest;
        if (adornerInfo is not null)
            host?.AdornerClosed(adornerInfo);
    }
}
