/*
 * Drives one material from the hub's events: the canvas picks the pair of textures, unrest sets
 * the tint and the glow, and the camera sets texture scale and offset. When the code view is
 * ready, Init calls the canvas and camera handlers itself, so the ground fits before the first
 * such event arrives. Without a hub nothing is subscribed and the material keeps its white tint.
 */
using System.Numerics;
using Programming;

namespace Halix;

/// <summary>The ground behind the blocks. It moves and zooms with the canvas, only less, and lights up while a program runs.</summary>
public sealed class CodingCanvas3dBackground : Component
{
    public const string MainTexName = "_MainTex";
    public const string DecalTexName = "_DecalTex";

    private const string ColorName = "_Color";
    private const float MinScale = 1.5f;
    private const float MaxScale = 2.5f;
    /// <summary>
    /// Min and Max name the ends of the zoom range, not the size: the factor is 2 at NearZoom and
    /// sinks to 1.5 at FarZoom, so the ground follows the camera less when zoomed out.
    /// </summary>
    private const float MinOffset = 2;
    private const float MaxOffset = 1.5f;
    private const float NearZoom = 4;
    private const float FarZoom = 10;

    [Authored]
    public Material Material { get; set; } = null!;

    [Authored]
    public EngineObject Glow { get; set; } = null!;

    [Authored]
    public Color DisabledColor { get; set; } = Color.White;

    [Authored]
    public Color EnabledColor { get; set; } = Color.White;

    [Authored]
    public float BackgroundOffset { get; set; } = 0.16f;

    [Authored]
    public float DetailRelativeSpeed { get; set; } = 0.9f;

    [Authored]
    public (Texture Background, Texture Decal) MainCanvas { get; set; }

    [Authored]
    public (Texture Background, Texture Decal) CompositeBlock { get; set; }

    protected override void OnCreated()
    {
        // White holds until the first change of unrest brings DisabledColor or EnabledColor.
        Material[ColorName] = Color.White;
        Glow.SetActive(false);
        if (ZIBHub.Instance is not { } bridge)
            return;

        bridge.onCodeViewReady += Init;
        ZIBHub.CanvasInteractionEventHandler.onCanvasChanged += OnCanvasChanged;
        ZIBHub.CanvasInteractionEventHandler.onCameraChanged += OnCameraChanged;
        ZIBHub.ExecutionEngineController.onUnrestChanged += OnUnrestChanged;
    }

    protected override void OnDestroyed()
    {
        if (ZIBHub.Instance is not { } bridge)
            return;

        bridge.onCodeViewReady -= Init;
        ZIBHub.CanvasInteractionEventHandler.onCanvasChanged -= OnCanvasChanged;
        ZIBHub.CanvasInteractionEventHandler.onCameraChanged -= OnCameraChanged;
        ZIBHub.ExecutionEngineController.onUnrestChanged -= OnUnrestChanged;
    }

    private void Init()
    {
        OnCanvasChanged(blockID: null);
        World.FindWithTag(CameraManager.BackgroundTag)?.GetComponent<Image>()?.Color = Color.White.WithAlpha(0);
        if (World.Views.MainCamera is not { } camera)
            return;

        camera.ClearColor = null;
        OnCameraChanged(camera.Transform.Position, camera.OrthographicSize);
    }

    private void OnCanvasChanged(string? blockID)
    {
        // Null and empty both mean the main canvas; any other id means the inside of a block.
        var (background, decal) = string.IsNullOrEmpty(blockID) ? MainCanvas : CompositeBlock;
        Material[MainTexName] = background;
        Material[DecalTexName] = decal;
    }

    private void OnUnrestChanged(Unrest unrest)
    {
        var isRunning = (unrest & (Unrest.StripRunning | Unrest.TriggersActive)) != 0;
        Material[ColorName] = isRunning ? EnabledColor : DisabledColor;
        Glow.SetActive(isRunning);
    }

    private void OnCameraChanged(Vector3 position, float zoom)
    {
        // Between 4 and 10 the scale is interpolated; beyond that, a quarter of the excess is
        // added. Zoom 7 gives farness 0.5 and scale 2, zoom 12 gives 2.5 + 0.5 = 3, and zoom 2
        // gives 1.5 - 0.5 = 1.
        var within = Math.Clamp(zoom, NearZoom, FarZoom);
        var farness = (within - NearZoom) / (FarZoom - NearZoom);
        var scale = new Vector2(float.Lerp(MinScale, MaxScale, farness) + (zoom - within) / 4);
        // Taking off half the scale keeps zooming centred: at position 0 the middle of the surface
        // always shows texture coordinate 0. At x = 10 and zoom 4, the offset is (2 * 0.16 * 10 -
        // 1.5) / 2 = 0.85.
        var offset = (float.Lerp(MinOffset, MaxOffset, farness) * BackgroundOffset * position.AsVector2() - scale) / 2;
        Material.SetTextureScale(MainTexName, scale);
        Material.SetTextureOffset(MainTexName, offset);
        // Half the scale draws the decal twice as large. Its offset is halved to match, then
        // slowed by DetailRelativeSpeed, so it drifts against the background.
        Material.SetTextureScale(DecalTexName, scale / 2);
        Material.SetTextureOffset(DecalTexName, offset * DetailRelativeSpeed / 2);
    }
}
