using System.Collections;
using System.Numerics;
using Modules.Common.Extensions;
using Modules.Common.Manager;
using Modules.Common.Platform;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>
/// Moves the camera over the programming canvas. Its zoom is half the height that it sees on a usual screen, in world
/// units: a larger one shows more. Gestures may carry it beyond its limits, with growing resistance; when they end, it
/// settles within them.
/// </summary>
[Needs(typeof(Camera))]
public sealed partial class CameraManager : Component, IManager
{
    public const string BackgroundTag = "ZIBBackground";

    /// <summary>How far one can pan away from the blocks, in views at the closest zoom.</summary>
    private const float MarginInViews = 1.75f;

    /// <summary>Width to height. What is narrower than a usual screen shows more above and below instead of less at the sides.</summary>
    private const float NarrowestShape = 4 / 3f;

    private static readonly ClassWide<CameraManager> Registered = new();

    private PannableArea pannableArea = null!;

    // Where the camera settles once nothing moves it.
    private Vector3 targetPosition;
    private float targetZoom;

    /// <summary>Told the camera's place and its orthographic size.</summary>
    public event Action<Vector3, float>? OnCameraChanged;

    public static CameraManager Instance => Registered.Value;

    public IReadOnlyList<Type>? DependencyTypes => null;

    public Camera ProgrammingCamera { get; private set; } = null!;

    public Vector3 CurrentPosition
    {
        get => Transform.Position;
        private set
        {
            if (value == Transform.Position)
                return;
            Transform.Position = value;
            OnCameraChanged?.Invoke(value, ProgrammingCamera.OrthographicSize);
        }
    }

    public float CurrentZoom
    {
        get;
        private set
        {
            field = value;
            FitCamera();
        }
    }

    /// <summary>0 at the closest view, 1 at the widest.</summary>
    public float CurrentZoomPercent => (CurrentZoom - MinZoom) / (MaxZoom - MinZoom);

    /// <summary>World units to the pixel.</summary>
    public float PixelsToWorld => ScreenSize.Y / World.Screen.Height;

    /// <summary>The lower left corner of what is visible, in world units.</summary>
    public Vector2 ScreenMin => Flat(CurrentPosition) - (ScreenSize / 2);

    public Vector2 ScreenMax => Flat(CurrentPosition) + (ScreenSize / 2);

    public Vector2 ScreenSize => ViewSizeAt(CurrentZoom);

    public Vector3 TargetPositionOffset => targetPosition - CurrentPosition;

    public float TargetZoomOffset => targetZoom - CurrentZoom;

    /// <summary>The box around all blocks when it was last computed.</summary>
    public Box ContentWorldBounds { get; private set; }

    private static IProgrammingCanvasView View => CanvasHandler.Instance.CurrentProgrammingCanvasView;

    private static float PaletteHeightPct => PaletteManager.Instance.PaletteHeightPct;

    /// <summary>Half the height that a picture of this shape, width to height, shows at a zoom, in world units.</summary>
    public static float HalfHeightAt(float zoom, float shape) => zoom * TallnessOf(shape);

    /// <summary>How much higher a piece of the canvas a picture of this shape shows than a usual one: 1 unless it is narrow.</summary>
    public static float TallnessOf(float shape) => MathF.Max(1, NarrowestShape / shape);

    public void Initialize(IManagerBundle bundle)
    {
        DefaultZoom = PlatformUtil.PlatformSettings.DefaultZoom;
        var background = World.FindWithTag(BackgroundTag)?.Transform as RectTransform
            ?? throw new InvalidOperationException($"No object has the tag \"{BackgroundTag}\": load the {ProgrammingScene.Name}, which holds the canvas with the camera over it.");
        pannableArea = new PannableArea(background);
        StartRoutine(SetUpBackground(background));

        ProgrammingCamera = GetComponent<Camera>()!;
        ProgrammingCamera.Layers = 1u << LayerManager.RenderLayer;
        (targetPosition, targetZoom) = (CurrentPosition, CurrentZoom = DefaultZoom);
        UIScaleController.OnRescaled += CoverView;
        Registered.Value = this;
    }

    public void TearDown() => UIScaleController.OnRescaled -= CoverView;

    /// <summary>Switches the view of the canvas on or off.</summary>
    public void ToggleCamera(bool enabled) => ProgrammingCamera.Enabled = enabled;

    /// <summary>The canvas always fills the screen, whatever height is asked for.</summary>
    public void SetViewHeight(float height) => ProgrammingCamera.Viewport = new Rect(0, 0, 1, 1);

    /// <summary>How much of the world the screen shows at a zoom.</summary>
    public Vector2 ViewSizeAt(float zoom) => new Vector2(ProgrammingCamera.Aspect, 1) * HalfHeightAt(zoom, ProgrammingCamera.Aspect) * 2;

    public void CalculateCanvasContentWorldBounds() => ContentWorldBounds = View.CalculateCanvasContentWorldBounds();

    /// <summary>The box around a block and all that is connected with it.</summary>
    public Box CalculateWorldBounds(ISnapBlock block) => View.CalculateWorldBoundsForBlockStrip(block);

    /// <summary>The width and height of a box on the screen, in pixels.</summary>
    public Vector2 GetBoundsSize(Box box) => Flat(ProgrammingCamera.WorldToScreen(box.Max) - ProgrammingCamera.WorldToScreen(box.Min));

    /// <summary>Makes room to pan around the blocks and around what the camera sees now.</summary>
    /// <param name="delta">How far the camera is about to move.</param>
    public void EnsureWorldBoundsUpdated(Vector3 delta)
    {
        CalculateCanvasContentWorldBounds();
        var margin = new Vector3(ViewSizeAt(MinZoom) * MarginInViews, 0);
        var area = Box.FromMinMax(ContentWorldBounds.Min - margin, ContentWorldBounds.Max + margin);
        area = area.Including(area.Min + delta);

        var widestView = ViewSizeAt(MaxZoom);
        var lowerLeft = Flat(CurrentPosition) - (widestView / 2) + new Vector2(0, widestView.Y * PaletteHeightPct);
        var upperRight = Flat(CurrentPosition) + (widestView / 2);
        pannableArea.Cover(area.Including(new Vector3(lowerLeft, 0)).Including(new Vector3(upperRight, 0)));
    }

    /// <summary>Finds the nearest place from which the camera sees only the pannable area.</summary>
    /// <param name="setDirectly">Whether it goes there at once, or once it settles.</param>
    public void ClampPosition(bool setDirectly)
    {
        targetPosition = ClampedPosition(CurrentZoom);
        if (setDirectly)
            CurrentPosition = targetPosition;
    }

    /// <inheritdoc cref="ClampPosition"/>
    public void ClampZoom(bool setDirectly)
    {
        targetZoom = ClampedZoom(CurrentZoom);
        if (setDirectly)
            CurrentZoom = targetZoom;
    }

    protected override void OnScreenChanged() => FitCamera();

    private static float ClampedZoom(float zoom) => MathF.Max(ActiveMinZoom, MathF.Min(MaxZoom, zoom));

    private static Vector2 Flat(Vector3 position) => new(position.X, position.Y);

    private Vector3 ClampedPosition(float zoom)
    {
        var viewSize = ViewSizeAt(zoom);
        return new Vector3(pannableArea.Clamp(Flat(CurrentPosition), viewSize, viewSize.Y * PaletteHeightPct), CurrentPosition.Z);
    }

    /// <summary>A wider window would else show the ends of the background, and a smaller one perhaps no block.</summary>
    private void CoverView(Vector2 newScreenSize)
    {
        EnsureWorldBoundsUpdated(Vector3.Zero);
        if (!IsAnimating)
            KeepBlocksInSight();
    }

    private void FitCamera()
    {
        var size = HalfHeightAt(CurrentZoom, ProgrammingCamera.Aspect);
        if (size == ProgrammingCamera.OrthographicSize)
            return;

        ProgrammingCamera.OrthographicSize = size;
        OnCameraChanged?.Invoke(CurrentPosition, size);
    }

    /// <summary>Brings the background's canvas into the world, where it keeps its scale and can be placed by hand.</summary>
    private IEnumerator SetUpBackground(RectTransform background)
    {
        yield return Pause.EndOfFrame;

        var parent = (RectTransform)background.Parent!;
        var scale = parent.LocalScale;
        parent.GetComponent<Canvas>()!.Mode = CanvasMode.World;
        parent.Size = World.Screen.Size;
        background.SetAnchoredZPosition(0);
        parent.LocalScale = scale;
    }
}
