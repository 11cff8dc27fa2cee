using System.Numerics;
using Modules.Common.Features;
using Modules.Common.Input;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>
/// A window into a composite block, above its entry in the palette. Strips that are dropped on it move into the block, and
/// a tap on it leads there.
/// </summary>
[Needs(typeof(CanvasGroup))]
public sealed partial class CompositeBlockDropZone : UiComponent, IManager
{
    private const float Rise = 40;
    private const float EdgeMargin = 10;
    private const float MaximizeTime = 0.69f;

    private static readonly ClassWide<CompositeBlockDropZone?> Registered = new();

    private static readonly HashSet<Type> LifespansToIgnore =
    [
        typeof(BlockDragInteraction), typeof(PaletteScrollView.PaletteViewInstantiation), typeof(PaletteScrollView.PaletteViewInteraction),
        typeof(PanningInteraction), typeof(ZoomInteraction),
    ];

    private BottomUIHandler bottomArea = null!;
    private CanvasGroup group = null!;
    private Vector3 openScale;
    private float openAnchoredY;
    private PCompositeBlockDefinition? currentCompositeDefinition;
    private bool beganDrag;
    private bool previewClicked;
    private bool animating;

    /// <summary>From being asked to open until being asked to close, so that each opening is closed once.</summary>
    private Opening? opening;

    /// <summary>Counts risings and sinkings: one that another has overtaken does nothing more.</summary>
    private int turn;

    public static CompositeBlockDropZone? Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } =
    [
        typeof(BlockDefinitionManager), typeof(SnapSystemFacade), typeof(FeatureManager), typeof(CameraManager),
        typeof(ProgrammingCanvasPropertyManager), typeof(PaletteStateController), typeof(BottomUIHandler),
    ];

    [Authored]
    public CompositeBlockTransistionHandler TransistionHandler { get; set; } = null!;

    /// <summary>Points at the entry.</summary>
    [Authored]
    public RectTransform TriangleRect { get; set; } = null!;

    public bool IsEnabled =>
        PaletteStateController.Instance.AllowCompositeBlockEditing || FeatureManager.Instance.FeatureIsEnabled(FeatureManager.Feature.IgnoreModelBlockEditPaletteSetting);

    private static Camera Camera => CameraManager.Instance.ProgrammingCamera;

    public void Initialize(IManagerBundle bundle)
    {
        group = GetComponent<CanvasGroup>()!;
        (openScale, openAnchoredY) = (Transform.LocalScale, RectTransform.AnchoredPosition.Y);
        whiteSprite = MakeWhiteSprite();
        SetVisibility(null);

        var pointer = DropZoneBorderImage.With<EventTrigger>();
        pointer.Add(EventKinds.PotentialDrag, _ => OnInitializePotentialDragPreview());
        pointer.Add(EventKinds.BeginDrag, _ => OnBeginDragPreview());
        pointer.Add(EventKinds.Click, _ => OnClickPreview());

        // Only what takes drags is told that one begins.
        pointer.Add(EventKinds.Drag, _ => { });

        InteractionLifespan.RegisterOnLifespanChanged(OnInteractionLifespanChanged);
        bottomArea = bundle.GetManager<BottomUIHandler>();
        bottomArea.OnGoingToNewState += OnBottomUIChangeState;
        Registered.Value = this;
    }

    public void TearDown()
    {
        bottomArea.OnGoingToNewState -= OnBottomUIChangeState;
        InteractionLifespan.UnregisterOnLifespanChanged(OnInteractionLifespanChanged);
        resourceScope.Dispose();
        World.Destroy(whiteSprite.Texture);
        Registered.Value = null;
    }

    /// <summary>Only queues the rising: start the queue.</summary>
    /// <param name="onDialogClosed">Told whether anything was dropped, and whether it was closed by force.</param>
    public void OpenDropZone(BlockPaletteView blockPaletteView, PCompositeBlockDefinition compositeDefinition, Action<bool, bool>? onDialogClosed)
    {
        ClosePreview(animate: false, forceClose: false);
        CanvasHandler.Instance.RegisterProjectOnLifespanChanged(OnProjectLifespanChanged);
        (opening, previewClicked) = (new Opening(blockPaletteView, compositeDefinition, onDialogClosed), false);
        Queue(Appear, UpdateDropZoneSize, SignalOpened);

        void Appear()
        {
            SetVisibility(compositeDefinition);
            PlaceOver(blockPaletteView);
        }
    }

    /// <param name="animate">Without it the zone stays to be seen, until it is forced to close or opens again.</param>
    public void ClosePreview(bool animate, bool forceClose)
    {
        if (opening is not { } closing)
            return;

        if (previewClicked && !forceClose)
            ShowModelBlockEdit(CleanUp);
        else
            CleanUp();

        void CleanUp()
        {
            if (opening != closing)
                return;

            var saved = currentCompositeDefinition == closing.Record && CompositeBlockDropHandler.DropRecorded;
            EndOpening();
            if (animate)
                AddCloseAnimationToQueue();
            closing.OnDialogClosed?.Invoke(saved, forceClose);
            ZIBInterface.Instance?.SignalModelBlockDropZoneClosed();
        }
    }

    public void ForceClose()
    {
        ClosePreview(animate: false, forceClose: true);
        turn++;
        SetVisibility(null);
        InputBlockerManager.Instance.RemoveInputBlocker();
    }

    /// <param name="interaction">What the user does instead; there are things that leave the zone open.</param>
    public void AttemptToClose(InteractionLifespan? interaction)
    {
        if (interaction is null || !LifespansToIgnore.Contains(interaction.GetType()))
            ClosePreview(animate: true, forceClose: false);
    }

    /// <summary>Closes it without telling anybody. Only queues the sinking: start the queue.</summary>
    public void AddCloseAnimationToQueue()
    {
        EndOpening();
        if (currentCompositeDefinition is not null)
            Queue(null, progress => UpdateDropZoneSize(1 - progress), () => SetVisibility(null));
    }

    public void OnInitializePotentialDragPreview() => beganDrag = false;

    public void OnBeginDragPreview() => beganDrag = true;

    public void OnClickPreview()
    {
        if (beganDrag || InteractionLifespan.CurrentInteraction is BlockDragInteraction)
            return;

        previewClicked = true;
        ClosePreview(animate: false, forceClose: false);
    }

    protected override void OnScreenChanged()
    {
        if (opening is null || animating)
            return;

        PlaceOver(opening.Entry);
        UpdateThumbailWithCompositeDefinition();
    }

    private void EndOpening()
    {
        CanvasHandler.Instance.UnregisterProjectOnLifespanChanged(OnProjectLifespanChanged);
        (opening, previewClicked) = (null, false);
        turn++;
    }

    private void ShowModelBlockEdit(Action onCloseCleanUp)
    {
        if (animating)
            return;

        animating = true;
        InteractionLocker.Instance.LockInteraction(this, MaximizeTime);
        TransistionHandler.LieOver(RectTransform);
        var trianglePosition = TriangleRect.AnchoredPosition.X * TransistionHandler.RectTransform.Width / RectTransform.Width;
        TransistionHandler.Maximize(MaximizeTime, () => animating = false, onCloseCleanUp, CurrentDropZoneLayout, thumbnailSprite, trianglePosition);
        group.Alpha = 0;
    }

    /// <param name="compositeDefinition">None hides the zone.</param>
    private void SetVisibility(PCompositeBlockDefinition? compositeDefinition)
    {
        if (compositeDefinition is not null && compositeDefinition == currentCompositeDefinition)
            return;

        currentCompositeDefinition = compositeDefinition is not null && IsEnabled ? compositeDefinition : null;
        Object.SetActive(currentCompositeDefinition is not null);
        Transform.LocalScale = openScale;
        ShowThumbnail(null);
        CompositeBlockDropHandler.SetupCanvas(currentCompositeDefinition);
        if (currentCompositeDefinition is not null)
            UpdateThumbailWithCompositeDefinition();
    }

    /// <summary>It stays within the screen, and its triangle at the entry.</summary>
    private void PlaceOver(BlockPaletteView entry)
    {
        if (!entry.IsAlive())
            return;

        var canvasWidth = EditedBlockCanvas.Instance!.CanvasResolution.X;
        var x = ShareOfScreen(entry.RectTransform).X * canvasWidth;
        var least = MathF.Min((RectTransform.Width * openScale.X / 2) + EdgeMargin + Overhang, canvasWidth / 2);
        var held = Math.Clamp(x, least, canvasWidth - least);
        RectTransform.AnchoredPosition = RectTransform.AnchoredPosition with { X = held };
        TriangleRect.AnchoredPosition = TriangleRect.AnchoredPosition with { X = (x - held) / openScale.X };
    }

    private static Vector2 ShareOfScreen(RectTransform place) => Camera.WorldToViewport(Vector3.Transform(new Vector3(place.Rect.Center, 0), place.LocalToWorld)).AsVector2();

    private void Queue(Action? begin, Action<float> step, Action end)
    {
        const float time = PaletteAnimationConsts.ModelBlockDropZoneAnimationTime;
        var own = ++turn;
        var steps = AnimationHelper.Instance.CreateAnimation(() => InTurn(begin), progress => InTurn(() => step(progress)), () => InTurn(end), time);
        AnimationHelper.Instance.AddToQueue(steps, blocking: false, time);

        void InTurn(Action? act)
        {
            if (turn == own)
                act?.Invoke();
        }
    }

    /// <param name="openness">From 0 for gone to 1 for open.</param>
    private void UpdateDropZoneSize(float openness)
    {
        group.Alpha = openness = Math.Clamp(openness, 0, 1);
        Transform.LocalScale = openScale * openness;
        RectTransform.AnchoredPosition = RectTransform.AnchoredPosition with { Y = openAnchoredY - (Rise * (1 - openness)) };
    }

    private void SignalOpened() => ZIBInterface.Instance?.SignalModelBlockDropZoneOpened(ShareOfScreen(RectTransform));

    private void OnInteractionLifespanChanged(InteractionLifespan? ended, InteractionLifespan? begun)
    {
        if (begun is not null)
            AttemptToClose(begun);
    }

    private void OnBottomUIChangeState(BottomViewState state) => ClosePreview(animate: true, forceClose: false);

    private void OnProjectLifespanChanged(ProjectLifespan? ended, ProjectLifespan? begun) => ForceClose();

    private sealed record Opening(BlockPaletteView Entry, PCompositeBlockDefinition Record, Action<bool, bool>? OnDialogClosed);
}
