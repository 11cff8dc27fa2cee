using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>What it shows of the block, and how it takes dragged blocks.</summary>
public sealed partial class CompositeBlockDropZone : IDropZone
{
    /// <summary>Of what takes the pointer, and the drops.</summary>
    public const string HitAreaTag = "ZIBCreateCompositeBlockDropZone";

    private readonly List<Hit> hits = [];
    private DropZoneLayout currentDropZoneLayout = new(Color.White, new Color(0.5f, 0.5f, 0.5f), new Color(1, 0, 0));
    private ResourceScope resourceScope = new();
    private Sprite whiteSprite = null!;
    private Sprite? thumbnailSprite;
    private Vector2 lastPointerPosition;

    [Authored]
    public Sprite DropZoneBorderSprite { get; set; } = null!;

    [Authored]
    public Sprite DropZoneBorderHoverSprite { get; set; } = null!;

    [Authored]
    public Image DropZoneBorderImage { get; set; } = null!;

    [Authored]
    public Image DropZoneThumbnailImage { get; set; } = null!;

    [Authored]
    public Image DropZoneBackgroundImage { get; set; } = null!;

    /// <summary>How far its frame reaches beyond the thumbnail, in the canvas's units.</summary>
    [Authored]
    public float Overhang { get; set; }

    public DropZoneLayout CurrentDropZoneLayout
    {
        get => currentDropZoneLayout;
        set => (currentDropZoneLayout = value).ApplyTo(DropZoneBackgroundImage);
    }

    public Transform DropZoneAsParent => Transform.Root;

    public bool IsOverDropZone(Vector2 pointerPosition, Camera? camera)
    {
        if (opening is null || !Object.ActiveSelf || !IsEnabled)
            return false;

        lastPointerPosition = pointerPosition;
        hits.Clear();
        World.Views.FindHits(pointerPosition, hits);
        return hits.Exists(static hit => hit.Object.Tag == HitAreaTag);
    }

    public bool WillAccept(IReadOnlyList<ISnapBlock> snapBlocks) => CompositeBlockDropHandler.WillAccept(snapBlocks);

    public void ShowZoneAsSelected(bool selected)
    {
        DropZoneBorderImage.Sprite = selected ? DropZoneBorderHoverSprite : DropZoneBorderSprite;
        DropZoneBackgroundImage.Color = selected ? currentDropZoneLayout.HoverColor : currentDropZoneLayout.NormalColor;
    }

    public void ShowZoneAsRejecting()
    {
        DropZoneBorderImage.Sprite = DropZoneBorderHoverSprite;
        DropZoneBackgroundImage.Color = currentDropZoneLayout.NotSupportedColor;
    }

    public void ShowBlockAsOverZone(ISnapBlockView blockView)
    {
    }

    public void ShowBlockAsNotOverZone(ISnapBlockView blockView)
    {
    }

    public void HandleDrop(IReadOnlyList<ISnapBlock> snapBlocks)
    {
        ExecutionManager.InterruptStrip(snapBlocks);
        RectTransform.TryScreenToLocal(lastPointerPosition, Camera, out var point);
        var share = Vector2.Clamp((point / RectTransform.Size) + RectTransform.Pivot, Vector2.Zero, Vector2.One);
        if (!CompositeBlockDropHandler.HandleDrop(snapBlocks, share))
            return;

        UpdateThumbailWithCompositeDefinition();
        ZIBInterface.Instance?.SignalBlocksDroppedInModelBlockDropZone([.. snapBlocks.Select(block => block.Name())]);
    }

    /// <summary>Of the composite's blocks.</summary>
    public void UpdateThumbnail(Vector2? thumbnailCenter, Action<Sprite?>? onUpdateComplete, float? zoomLevel) =>
        UpdateThumbnail(LayerManager.CompositePreviewLayer, thumbnailCenter, onUpdateComplete, zoomLevel);

    /// <summary>As large as the screen, which it may grow to. Centre and zoom that are left out are those of the open canvas.</summary>
    /// <param name="onUpdateComplete">Called at the end of the frame; with none when it couldn't be drawn.</param>
    public void UpdateThumbnail(int layer, Vector2? thumbnailCenter, Action<Sprite?>? onUpdateComplete, float? zoomLevel)
    {
        var position = CameraManager.Instance.CurrentPosition;
        if (thumbnailCenter is { } center)
            position = new Vector3(center, position.Z);
        ThumbnailGenerator.Instance.GenerateThumbnail(Take, 1u << layer, position, uploadToGPU: true, Color.Clear, zoomLevel, World.Screen.Size);

        void Take(PixelTexture? picture)
        {
            ShowThumbnail(picture);
            onUpdateComplete?.Invoke(thumbnailSprite);
        }
    }

    private static Sprite MakeWhiteSprite()
    {
        var texture = new PixelTexture(2, 2, "WhiteTexture");
        texture.Fill(Color.White);
        return new Sprite(texture, pivot: Vector2.Zero) { Name = "WhiteSprite" };
    }

    private void UpdateThumbailWithCompositeDefinition()
    {
        var view = currentCompositeDefinition?.canvas.viewState;
        UpdateThumbnail(view?.position, null, view?.scale);
    }

    /// <summary>The one before it is freed.</summary>
    private void ShowThumbnail(PixelTexture? picture)
    {
        resourceScope.Dispose();
        resourceScope = new ResourceScope();
        thumbnailSprite = picture is null ? null : new Sprite(picture, pivot: Vector2.Zero);
        DropZoneThumbnailImage.Sprite = thumbnailSprite ?? whiteSprite;
        if (picture is null)
            return;

        resourceScope.AddResource(picture, isEngineResource: false);
        resourceScope.AddResource(thumbnailSprite!, isEngineResource: false);
        RectTransform.Height = RectTransform.Width * picture.Height / picture.Width;
    }
}
