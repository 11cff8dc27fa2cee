/*
 * Turns the stored widgets of a project into live ones and keeps them by ID. Populate starts a
 * loading job for each entry; as each widget arrives, now or later, it is scaled, placed, put on
 * the canvas's layer and joined to PlayCanvasValueChannel, through which its value is read and
 * written. ClearCanvas undoes all this and swaps the dictionary, which is how OnLoaded recognises
 * widgets that belong to an earlier filling. Showing the canvas can also start a timer that brings
 * the blocks back.
 */
using System.Collections;
using Kivo.Logger;
using Modules.Common.Manager;
using Programming.Persistence;

namespace Programming;

/// <summary>The surface on which a project's widgets lie. It has them made, places them, and joins them to the blocks that name them.</summary>
[Needs(typeof(CanvasScaler))]
public sealed class PlayCanvasView : Component, IManager, IPlayCanvasView
{
    /// <summary>
    /// In seconds. A shorter stay, 0 among them, starts no timer.
    /// </summary>
    private const float ShortestStay = 0.01f;

    private static readonly ILog Logger = LogManager.GetLogger<PlayCanvasView>();

    private readonly PlayCanvasWidgetFactory defaultFactory = PlayCanvasWidgetFactory.CreateFactory(new PlayCanvasWidgetRepository());

    /// <summary>Another one after every clearing, by which a widget that comes late knows that its canvas is gone.</summary>
    private OrderedDictionary<int, IPlayCanvasWidget> widgets = [];

    private PlayCanvasValueChannel playCanvasValueChannel = null!;
    /// <summary>
    /// None unless the host has set one. A change reaches only the jobs that Populate starts
    /// afterwards.
    /// </summary>
    private IPlayCanvasWidgetFactory? customWidgetFactory;
    /// <summary>
    /// None while no return to the blocks is pending.
    /// </summary>
    private Routine? visibilityTimer;

    /// <summary>Holds the widgets that keep to the safe area.</summary>
    [Authored]
    public RectTransform WidgetsRootTransform { get; set; } = null!;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(PlayCanvasValueChannel)];

    public CanvasType CanvasType => CanvasType.Play;

    /// <summary>For how many seconds it stays once it is shown, before the blocks come back; 0 until it is hidden.</summary>
    public float CanvasVisibilityDuration { get; set; }

    public void Initialize(IManagerBundle bundle)
    {
        playCanvasValueChannel = bundle.GetManager<PlayCanvasValueChannel>();
        ZIBInterface.Instance?.OnCustomFactorySet += OnCustomFactorySet;
    }

    public void TearDown() => ZIBInterface.Instance?.OnCustomFactorySet -= OnCustomFactorySet;

    public void OnCustomFactorySet(IPlayCanvasWidgetFactory? newFactory) => customWidgetFactory = newFactory;

    public string? Populate(PPlayCanvas pPlayCanvas)
    {
        // Keeps hold of the dictionary of this filling, for OnLoaded to compare with the current
        // one.
        var (entries, loaded) = (FirstOfEachId(pPlayCanvas.widgets), widgets);
        // Counted before any job starts, since a factory may answer at once and the first widget
        // must not pass for the last.
        var left = entries.Count;
        foreach (var entry in entries)
            new WidgetLoadingJob(entry, customWidgetFactory, defaultFactory).LoadWidget(OnLoaded);
        // Comes back without waiting, so widgets may still be on their way.
        return null;

        void OnLoaded(PPlayWidget entry, IPlayCanvasWidget widget)
        {
            // Compares the dictionaries themselves and not what is in them. A late widget is in
            // nobody's keeping, so it is destroyed here.
            if (loaded != widgets || !this.IsAlive())
            {
                Destroy(widget);
                return;
            }

            Add(entry, widget);
            // With three entries this goes 2, 1, 0, and only the last arrival reports that the
            // widgets are loaded.
            if (--left == 0)
                CanvasHandler.Instance.PlayCanvasWidgetsLoaded();
        }
    }

    public void ApplySafeArea()
    {
        var screen = World.Screen;
        // Anchors are fractions of the screen. On one of 2000 by 1000 with a safe area from (100,
        // 0) to (1900, 1000), they become (0.05, 0) and (0.95, 1).
        WidgetsRootTransform.AnchorMin = screen.SafeArea.Min / screen.Size;
        WidgetsRootTransform.AnchorMax = screen.SafeArea.Max / screen.Size;
    }

    public IPlayCanvasWidget? GetWidgetById(int widgetId) => widgets.GetValueOrDefault(widgetId);

    public IEnumerable<T> GetAllInstantiatedWidgetsOfType<T>() => widgets.Values.OfType<T>();

    public void ClearCanvas()
    {
        // The channel lets go first, so that it holds no getter or setter of a destroyed widget.
        playCanvasValueChannel.ClearMapping();
        foreach (var widget in widgets.Values)
            Destroy(widget);
        // Emptying the old dictionary instead would let late widgets through the test in OnLoaded.
        widgets = [];
    }

    public void SetAsChild(Transform content) => content.SetParent(Transform, keepWorldPlacement: false);

    public void SetupWidget(PPlayWidget pPlayWidget, RectTransform widgetTransform)
    {
        // An entry that says nothing about it, with null, keeps to the safe area.
        if (pPlayWidget.safeAreaOverflow == true)
        {
            SetAsChild(widgetTransform);
            // Takes the holder's index and so moves the holder up by one. These widgets thus lie
            // beneath all those in the safe area, and among themselves in the order in which they
            // came.
            widgetTransform.SiblingIndex = WidgetsRootTransform.SiblingIndex;
        }
        else
        {
            widgetTransform.SetParent(WidgetsRootTransform, keepWorldPlacement: false);
        }

        // The parent and the anchor come before the position, which is measured from them.
        SetAnchor(pPlayWidget.anchor, widgetTransform);
        widgetTransform.AnchoredPosition3D = new(pPlayWidget.position, 0);
    }

    /// <summary>
    /// With all three at one point, a position of (0, 0) puts a widget flush with its parent there:
    /// at (1, 1), corner in corner.
    /// </summary>
    public void SetAnchor(AnchorPosition anchor, RectTransform widgetTransform) =>
        widgetTransform.AnchorMin = widgetTransform.AnchorMax = widgetTransform.Pivot = anchor.GetNormalisedPosition();

    /// <summary>It comes and goes at once.</summary>
    public void SetVisibility(bool visible, Action? onAnimationComplete = null)
    {
        GetComponent<Canvas>()!.Enabled = GetComponent<CanvasScaler>()!.Enabled = visible;
        // Otherwise a button that was held as the canvas went would still be read as pressed.
        if (!visible)
            WidgetGrip.LetGoAllBelow(Object);

        // Hiding passes 0, which only stops a running timer.
        SetVisibilityDurationTimer(visible ? CanvasVisibilityDuration : 0);
        onAnimationComplete?.Invoke();
    }

    /// <summary>Takes the place of a timer that still runs.</summary>
    public void SetVisibilityDurationTimer(float visibleDuration)
    {
        StopRoutine(visibilityTimer);
        visibilityTimer = visibleDuration < ShortestStay ? null : StartRoutine(ReturnToBlocksAfter(visibleDuration));
    }

    /// <summary>
    /// Goes by where the press began, not by where the pointer is now. No press, or a pressed
    /// object that has since been destroyed, gives false.
    /// </summary>
    public bool IsPointOverCanvas(PointerEventData eventData) => eventData.PressHit?.Object is { } pressed && pressed.IsAlive() && pressed.Transform.Root == Transform;

    protected override void OnScreenChanged() => ApplySafeArea();

    private static List<PPlayWidget> FirstOfEachId(List<PPlayWidget> stored)
    {
        // DistinctBy keeps the first of equals: of the IDs 1, 2, 1 the third entry is dropped.
        List<PPlayWidget> kept = [.. stored.DistinctBy(entry => entry.widgetId)];
        foreach (var entry in stored.Except(kept))
            Logger.Warn($"The play canvas has more than one widget with ID {entry.widgetId}: only the first is shown.");
        return kept;
    }

    private static void Destroy(IPlayCanvasWidget widget)
    {
        // The root may have been destroyed already by someone else.
        if (widget.WidgetRootTransform is var root && root.IsAlive())
            root.World.Destroy(root.Object);
    }

    private void Add(PPlayWidget entry, IPlayCanvasWidget widget)
    {
        widget.ScaleWidget(entry.scalefactor);
        SetupWidget(entry, widget.WidgetRootTransform);
        LayerManager.SetLayer(widget.WidgetRootTransform, Object.Layer);
        // Hands over the method and not a value, so each reading asks the widget anew.
        playCanvasValueChannel.AttachGetter(entry.widgetId, widget.GetValue);
        playCanvasValueChannel.AttachSetter(entry.widgetId, widget.SetValue);
        widgets[entry.widgetId] = widget;
    }

    private IEnumerator ReturnToBlocksAfter(float seconds)
    {
        yield return Pause.Seconds(seconds);
        // Forgotten before the canvas is hidden, because hiding stops the timer that is noted
        // here, and this routine has still to show the blocks.
        visibilityTimer = null;
        CanvasHandler.Instance.SetCanvasVisibility(new CanvasVisibilitySettings(visible: false, CanvasType.Play), null);
        CanvasHandler.Instance.SetCanvasVisibility(new CanvasVisibilitySettings(visible: true, CanvasType.Programming), null);
    }
}
