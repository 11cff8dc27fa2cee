/*
 * Passes the host's wishes on appearance, sound, camera and visibility to the classes that carry
 * them out. Camera and sound properties keep no value here but read and write CameraManager and
 * AudioPlaybackEngine, while culture, widget factory and visibility go out as events.
 * CanvasZoomToFit, ZoomToFitOnBlock and TryRevealOnCanvas first ask InteractionLifespan whether
 * the user's current interaction may be interrupted. Methods that begin with CheckInitialized or
 * RequireInitialized throw until Initialize has finished.
 */
using System.Globalization;
using Modules.Common.Observers;
using Modules.Common.Platform;

namespace Programming;

/// <summary>How the component looks and sounds, and on what device.</summary>
public sealed partial class ZIBInterface
{
    public const float DefaultLongPressTime = 2;

    /// <summary>
    /// The object is found by this name in GetApplicationEventObserver and again in Dispose, which
    /// destroys it, so both must use the same constant.
    /// </summary>
    private const string ObserverName = "ApplicationEventObserver";

    public event Action<bool>? OnVisibilityChanged;

    /// <summary>The host builds the widgets of the play canvas from now on.</summary>
    public event Action<IPlayCanvasWidgetFactory>? OnCustomFactorySet;

    /// <summary>The culture was set, if only to what it was.</summary>
    public event Action<CultureInfo>? OnCultureInfoChanged;

    /// <summary>Holds until the host sets one.</summary>
    public static CultureInfo DefaultCulture { get; } = CultureInfo.GetCultureInfo("en");

    /// <summary>
    /// The value is stored before the event is raised, so a listener that reads the property back
    /// sees the new culture. The starting value goes straight into the backing field and raises
    /// nothing.
    /// </summary>
    public CultureInfo CurrentCultureInfo
    {
        get;
        set
        {
            field = value;
            OnCultureInfoChanged?.Invoke(value);
        }
    } = DefaultCulture;

    /// <summary>
    /// The factory is not kept here: it reaches those who are subscribed to OnCustomFactorySet at
    /// the moment it is set.
    /// </summary>
    public IPlayCanvasWidgetFactory WidgetFactory
    {
        set
        {
            RequireInitialized("WidgetFactory: ZIB isn't initialized");
            OnCustomFactorySet?.Invoke(value);
        }
    }

    public float LongPressTime { get; set; } = DefaultLongPressTime;

    public bool AllowPlayCanvas { get; set; }

    public float PlayCanvasScale { get; set; }

    public bool IsPhone => PlatformUtil.PlatformSettings.IsPhone;

    public Font? CurrentFont { get => FontHandler.Font; set => FontHandler.Font = value; }

    public float ZoomToFitBorderScale { get => CameraManager.ZoomToFitBorderScale; set => CameraManager.ZoomToFitBorderScale = value; }

    /// <summary>
    /// Backed by a static member, so the value is not tied to this instance. Initialize sets this
    /// limit and MaxCameraZoom from the platform settings, so a host that wants its own limits must
    /// set them after that.
    /// </summary>
    public float MinCameraZoom { get => CameraManager.MinZoom; set => CameraManager.MinZoom = value; }

    public float MaxCameraZoom { get => CameraManager.MaxZoom; set => CameraManager.MaxZoom = value; }

    public bool DefaultBlockExecutionHighlighting { get => ExecutionEngine.ExecutionHighlightingEnabled; set => ExecutionEngine.ExecutionHighlightingEnabled = value; }

    /// <summary>
    /// A second name for DefaultBlockExecutionHighlighting: both reach the same static switch, and
    /// setting one changes the other.
    /// </summary>
    public bool BlockExecutionHighlighting { get => DefaultBlockExecutionHighlighting; set => DefaultBlockExecutionHighlighting = value; }

    public float BlockSoundVolume { get => Playback.BlockSoundVolume; set => Playback.BlockSoundVolume = value; }

    public float InteractionSoundVolume { get => Playback.InteractionSoundVolume; set => Playback.InteractionSoundVolume = value; }

    public float UserSoundAmplification { get => AudioPlaybackEngine.UserSoundAmplification; set => AudioPlaybackEngine.UserSoundAmplification = value; }

    /// <summary>
    /// The engine must exist before a block or interaction volume is read or set.
    /// UserSoundAmplification is static and does not need it.
    /// </summary>
    private static AudioPlaybackEngine Playback => AudioPlaybackEngine.Instance!;

    public void ToggleVisibility(bool visible)
    {
        RequireInitialized("ToggleVisibility: ZIB isn't initialized");
        OnVisibilityChanged?.Invoke(visible);
    }

    /// <summary>
    /// Both values count from the other end, so a larger height means a lower view and a lower
    /// panel. A height of 0.25 gives the view 1 - 0.25 = 0.75 and puts the panel at 2 - 0.25 =
    /// 1.75; a height of 0 gives 1 and 2.
    /// </summary>
    public void SetNormalizedHeight(float height)
    {
        CheckInitialized();
        CameraManager.Instance.SetViewHeight(1 - height);
        TopPanel.Instance?.SetNormalizedYPosition(2 - height);
    }

    public void SetButtonLayout(IButtonLayout buttonLayout)
    {
        CheckInitialized();
        // With no ButtonHandler present the layout is dropped, not kept for later.
        ButtonHandler.Instance?.SetButtonLayout(buttonLayout);
    }

    public void SetToolbarButtonLayout(IToolbarButtonLayout buttonLayout)
    {
        CheckInitialized();
        ToolbarButtonHandler.Instance?.SetButtonLayout(buttonLayout);
    }

    public void SetGUILayout(IGUILayout layout) => CheckInitialized();

    /// <summary>
    /// The null-conditional assignment skips its right side too: without a drop zone no
    /// DropZoneLayout is made and the colours are not remembered.
    /// </summary>
    public void SetupModelBlockDropZone(Sprite? backgroundSprite, Color normalColor, Color hoverColor, Color notSupportedColor) =>
        CompositeBlockDropZone.Instance?.CurrentDropZoneLayout = new DropZoneLayout(normalColor, hoverColor, notSupportedColor) { BackgroundSprite = backgroundSprite };

    public void SetBlockGhostColor(Color color) => BlockViewFactory.Instance.SetBlockGhostColor(color);

    public ICameraConfig GetCameraConfig()
    {
        CheckInitialized();
        return new CameraConfig();
    }

    public void SetZoomAndPanLocks(bool lockZoom, bool lockPan) => (CameraManager.Instance.LockZoom, CameraManager.Instance.LockPan) = (lockZoom, lockPan);

    /// <summary>
    /// Ignored without notice while the current interaction can't be interrupted.
    /// </summary>
    public void CanvasZoomToFit()
    {
        CheckInitialized();
        if (!InteractionLifespan.CurrentInteractionIsInterruptable)
            return;

        // The interaction is ended before the camera moves, so it does not go on over a view that
        // has changed under it. ZoomToFitOnBlock, by contrast, leaves the interaction in place.
        InteractionLifespan.SetInteraction(null);
        CameraManager.Instance.ZoomToFit();
    }

    public void ZoomToFitOnBlock(RectTransform targetRectTransform)
    {
        CheckInitialized();
        if (InteractionLifespan.CurrentInteractionIsInterruptable)
            CameraManager.Instance.ZoomToFit(targetRectTransform);
    }

    public void SetZoomToFitHeadroom(float share) => CameraManager.Instance.ZoomToFitHeadroom = share;

    /// <summary>
    /// False also when the interaction can't be interrupted; the camera is then not asked at all.
    /// </summary>
    public bool TryRevealOnCanvas(Rect area, Rect room) => InteractionLifespan.CurrentInteractionIsInterruptable && CameraManager.Instance.TryReveal(area, room);

    /// <summary>
    /// Finds the observer by its object's name or makes it, so repeated calls share one. It has no
    /// initialisation check, and must not get one: MakeSubInterfaces calls it while Initialized is
    /// still false.
    /// </summary>
    public IApplicationEventObserver GetApplicationEventObserver()
    {
        if (World.Find(ObserverName)?.GetComponent<IApplicationEventObserver>() is { } observer)
            return observer;

        var home = World.CreateObject(ObserverName);
        // Without this the observer would go with the scene it was made in; Dispose therefore has
        // to destroy it by hand.
        home.KeepAcrossScenes();
        return new ApplicationEventObserverFactory().Create(home);
    }
}
