/*
 * Manages the one entry that can be lifted at a time. CreateCloneObject shrinks the entry to
 * nothing and puts an enlarged copy on this canvas, which FollowTransform keeps in place;
 * DestroyCopy takes it away. ShowBlock and HideEditedBlockView mostly work through
 * AnimationHelper's queue, so their steps run later and check again that the entry they were made
 * for is still the lifted one. Instance is there only between Initialize and TearDown.
 */
using System.Numerics;
using Modules.Common.Features;
using Modules.Common.Manager;
using Modules.Common.Platform;
using Pivra;

namespace Programming;

/// <summary>Lifts the entry of a block out of the palette while it is made or changed: a larger copy stands in its place, with buttons on it.</summary>
[Needs(typeof(Canvas))]
public sealed class EditedBlockCanvas : UiComponent, IManager
{
    public const float MaxScaleFactor = 1.1f;

    private static readonly ClassWide<EditedBlockCanvas?> Registered = new();

    /// <summary>
    /// Set and cleared together with blockPaletteView. The object can die before that, hence the
    /// checks with IsAlive.
    /// </summary>
    private RectTransform? shownObject;
    private BlockPaletteView? blockPaletteView;
    private ConfirmPaletteBlockButton? deleteButton;
    private ConfirmPaletteBlockButton? upgradeButton;

    /// <summary>The entry whose lifting waits in the queue.</summary>
    private BlockPaletteView? nextEntry;

    /// <summary>Its hiding is queued or under way. A second one would only lock the input for longer.</summary>
    private bool isSinking;

    /// <summary>
    /// Gathers the callbacks of all requests to hide the current entry, for Finish to call
    /// together.
    /// </summary>
    private Action? onHidden;

    public static EditedBlockCanvas? Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(CameraManager), typeof(AnimationHelper)];

    [Authored]
    public Template DeleteIcon { get; set; } = null!;

    [Authored]
    public Template UpgradeIcon { get; set; } = null!;

    [Authored]
    public CanvasScaler TabletCanvasScaler { get; set; } = null!;

    [Authored]
    public CanvasScaler PhoneCanvasScaler { get; set; } = null!;

    /// <summary>
    /// Stays true while the entry sinks, until the copy is destroyed. A lift that still waits in
    /// the queue doesn't count.
    /// </summary>
    public bool IsPaletteBlockHighlighted => blockPaletteView is not null;

    public Vector2 CanvasResolution => RectTransform.Size;

    public void Initialize(IManagerBundle bundle)
    {
        GetComponent<Canvas>()!.Camera = bundle.GetManager<CameraManager>().ProgrammingCamera;
        // Exactly one of the two scalers is left on.
        PhoneCanvasScaler.Enabled = PlatformUtil.PlatformSettings.IsPhone;
        TabletCanvasScaler.Enabled = !PhoneCanvasScaler.Enabled;
        Registered.Value = this;
    }

    public void TearDown()
    {
        DestroyCopy();
        Registered.Value = null;
    }

    /// <summary>Only queues it: start the queue. A button without an action is left out.</summary>
    public void ShowBlock(Action? onDeleteClicked, Action? onUpgradeClicked, Action? completionAction, BlockPaletteView paletteView, bool animateFromZero)
    {
        // The latest request wins: an earlier lift that is still queued finds another entry here
        // and does nothing.
        nextEntry = paletteView;
        // The copy grows from 0 or from the entry's normal size to 1.1; from 1, it stands at 1.05
        // halfway.
        Queue(Lift, progress => Resize(paletteView, animateFromZero ? 0 : 1, MaxScaleFactor, progress), Complete, TimeFor(animateFromZero), blocking: false);

        void Lift()
        {
            if (nextEntry == paletteView && paletteView.IsAlive())
                CreateCloneObject(onDeleteClicked, onUpgradeClicked, paletteView);
        }

        void Complete()
        {
            // Not called if the lift was cancelled or another entry has taken over.
            if (blockPaletteView == paletteView)
                completionAction?.Invoke();
        }
    }

    /// <summary>An animation is only queued: start the queue.</summary>
    /// <param name="onAnimationComplete">Not called when no entry is lifted.</param>
    /// <param name="animateToZero">The block isn't kept, so its entry stays unseen.</param>
    public void HideEditedBlockView(Action? onAnimationComplete, bool animate, bool animateToZero)
    {
        // Also cancels a lift that hasn't begun, even when there is nothing to hide yet.
        nextEntry = null;
        if (blockPaletteView is not { } entry)
            return;

        // Added before the check for a running hiding, so that a second request is still told when
        // the first one ends.
        onHidden += onAnimationComplete;
        if (!animate || !shownObject.IsAlive())
        {
            Finish();
            return;
        }

        // The first request's choice of final size stands.
        if (isSinking)
            return;

        isSinking = true;
        // Only a first guess for the starting size: Begin replaces it, and the steps read the
        // changed variable.
        var (time, from) = (TimeFor(animateToZero), MaxScaleFactor);
        Queue(Begin, progress => Resize(entry, from, animateToZero ? 0 : 1, progress), Finish, time, blocking: true);

        void Begin()
        {
            if (blockPaletteView != entry || !shownObject.IsAlive())
                return;

            // Hiding can start before the copy is fully grown. Starting from its real size, say
            // 1.04, avoids a jump to 1.1.
            from = shownObject.LocalScale.X;
            deleteButton?.Hide(time);
            upgradeButton?.Hide(time);
        }

        void Finish()
        {
            // Undoes the zero scale that lifting gave the entry. A block that isn't kept stays at
            // zero.
            if (!animateToZero && entry.IsAlive())
                entry.Transform.LocalScale = Vector3.One;
            // If another entry has been lifted meanwhile, the copy belongs to that one and stays.
            if (blockPaletteView == entry)
                DestroyCopy();

            // Emptied before the call, so that a callback which asks for another hiding can add
            // its own without it being lost or the old ones running twice.
            var told = onHidden;
            onHidden = null;
            told?.Invoke();
        }
    }

    /// <summary>Lifts the entry at once, as it looks now.</summary>
    public void CreateCloneObject(Action? onDeleteClicked, Action? onUpgradeClicked, BlockPaletteView paletteView)
    {
        // Clears the previous copy along with its buttons and the sinking mark, so that the new
        // one can be hidden in its turn.
        DestroyCopy();
        var copy = PaletteUtil.MakeGraphicalClone(paletteView.RectTransform);
        copy.SetParent(Transform, keepWorldPlacement: false);
        copy.AnchoredPosition3D = Vector3.Zero;
        copy.Scaled(MaxScaleFactor).Behind().With<FollowTransform>(made => made.TransformToFollow = paletteView.Transform);
        // At zero scale the entry is unseen but alive, and its position still guides the copy.
        paletteView.Transform.LocalScale = Vector3.Zero;
        (shownObject, blockPaletteView) = (copy, paletteView);

        // Blocks from the library get no buttons. For a project's own, deleting depends on the
        // palette manager and upgrading on a feature switch.
        if (paletteView.Definition?.TypeName is { } typeName && !ModelUtil.TypeNameIsLibraryBlock(typeName))
        {
            if (PaletteManager.Instance.AllowDeletionOfCompositeBlockDefinitions)
                deleteButton = AddButton(DeleteIcon, onDeleteClicked, typeName);
            if (FeatureManager.Instance.FeatureIsEnabled(FeatureManager.Feature.UpgradeBlocks))
                upgradeButton = AddButton(UpgradeIcon, onUpgradeClicked, typeName);
        }

        LayerManager.SetLayer(copy, Object.Layer);
    }

    /// <summary>
    /// Growing from or shrinking to nothing has its own duration, apart from the small step between
    /// 1 and 1.1.
    /// </summary>
    private static float TimeFor(bool isFromOrToNothing) =>
        isFromOrToNothing ? PaletteAnimationConsts.BlockSizeAnimationTime : PaletteAnimationConsts.BlockHighlightAnimationTime;

    private static void Queue(Action begin, Action<float> step, Action end, float time, bool blocking) =>
        AnimationHelper.Instance.AddToQueue(AnimationHelper.Instance.CreateAnimation(begin, step, end, time), blocking, time);

    private void Resize(BlockPaletteView entry, float from, float to, float progress)
    {
        // Late steps of an animation do nothing once its entry is no longer the lifted one.
        if (blockPaletteView == entry && shownObject.IsAlive())
            shownObject.Scaled(float.Lerp(from, to, progress));
    }

    private ConfirmPaletteBlockButton? AddButton(Template template, Action? onConfirmed, string typeName)
    {
        if (onConfirmed is null)
            return null;

        var button = World.Instantiate(template, shownObject).GetComponent<ConfirmPaletteBlockButton>()!;
        button.ShowButton(onConfirmed, typeName);
        return button;
    }

    private void DestroyCopy()
    {
        World.Destroy(shownObject?.Object);
        (shownObject, blockPaletteView) = (null, null);
        deleteButton = upgradeButton = null;
        // A sinking that was cut short must not block the hiding of the next entry.
        isSinking = false;
    }

    /// <summary>Keeps the copy over its entry while the strip moves.</summary>
    public sealed class FollowTransform : Component
    {
        public Transform? TransformToFollow { get; set; }

        /// <summary>
        /// Places the copy at once, without waiting for the first late update.
        /// </summary>
        protected override void OnCreated() => Follow();

        protected override void OnLateUpdate() => Follow();

        private void Follow()
        {
            // Takes over X and Y only, so the copy keeps its own depth. Once the entry is gone,
            // the copy stays where it is.
            if (TransformToFollow.IsAlive())
                Transform.Position = TransformToFollow.Position with { Z = Transform.Position.Z };
        }
    }
}
