/*
 * Builds the canvas with the drop zone, the canvas on which the zone's likeness grows and shrinks,
 * and the canvas of the screen border. Build makes the transition handler first, because the zone
 * keeps a reference to it. The real zone and its likeness both take their window from AddWindow,
 * so that one can stand in for the other unnoticed. The likeness is not built here at once but
 * handed over as a template, which the handler instantiates for each passage.
 */
using Cardboard;

namespace Programming;

/// <summary>What stands above the palette while a block of the child's own is worked on: its lifted entry, and a board with a window into it.</summary>
internal static class DropZoneTemplate
{
    private const string Pictures = "Programming/OwnBlocks/";
    private const float Width = 440;

    /// <summary>The board around the window.</summary>
    private const float Rim = 14;

    public static void Build(World world, Camera camera)
    {
        var (canvas, tabletScaler, phoneScaler) = PaletteTemplate.Canvas(world, "EditedBlockCanvas", CanvasOrder.DropZone, camera);
        canvas.With<EditedBlockCanvas>(made =>
        {
            (made.TabletCanvasScaler, made.PhoneCanvasScaler) = (tabletScaler, phoneScaler);
            // Negative insets push the icon out over the corner, 22 units to the side and 44
            // upwards; the upgrade icon mirrors this on the left.
            made.DeleteIcon = new Template("DeleteButton", home => Dress(home, ConfirmButtonTemplate.BuildDelete).TopRight(right: -22, top: -44));
            made.UpgradeIcon = new Template("UpgradeButton", home => Dress(home, ConfirmButtonTemplate.BuildUpgrade).TopLeft(left: -22, top: -44));
        });

        AddZone(canvas, BuildTransition(world, camera));
        BuildBorder(world, camera);
    }

    private static RectTransform Dress(EngineObject home, Action<EngineObject> build)
    {
        build(home);
        return home.Place();
    }

    private static void AddZone(Canvas canvas, CompositeBlockTransistionHandler transition)
    {
        // The height follows from the width: 440 times 0.625 is 275. Being held by the middle of
        // its lower edge matters to LieOver, which copies the position of that point to the
        // transition object.
        var zone = canvas.Place("CompositeBlockDropZone").BottomLeft(bottom: PaletteTemplate.Height + 44, width: Width, height: Width * 0.625f).HeldAt(0.5f, 0).Scaled(PaletteTemplate.KitUnit);
        var (_, triangle, background, thumbnail) = AddWindow(zone);
        AddInvitation(zone);
        // The negative inset widens the border by the rim on all sides, to 468 by 303 units. As
        // the border carries the tag, the tagged area takes in the rim and not just the window.
        var border = zone.Sliced(Pictures + "Border").Named("Border").Inset(-Rim);
        border.Object.Tag = CompositeBlockDropZone.HitAreaTag;
        AddEnterSign(zone);

        zone.With<CanvasGroup>();
        zone.With<CompositeBlockDropZone>(made =>
        {
            made.TransistionHandler = transition;
            made.TriangleRect = triangle.RectTransform;
            // The zone is scaled by the kit unit, so the rim needs the same factor to be a length
            // outside the zone.
            made.Overhang = Rim * PaletteTemplate.KitUnit;
            made.DropZoneBackgroundImage = background;
            made.DropZoneThumbnailImage = thumbnail;
            made.DropZoneBorderImage = border;
            (made.DropZoneBorderSprite, made.DropZoneBorderHoverSprite) = (border.Sprite!, zone.World.Sprite(Pictures + "BorderLit"));
        });
    }

    /// <summary>The window has the ground of a composite's canvas. The host's colours only lie on it as a wash, since they may be loud.</summary>
    private static (RectTransform Frame, Image Triangle, Image Background, Image Thumbnail) AddWindow(RectTransform zone)
    {
        // The board and the ground are children of the frame, so the likeness can destroy them in
        // one go when it uncovers the new canvas.
        var frame = zone.Place("Frame").Stretch();
        frame.Board("Board").Stretch(left: -Rim, right: -Rim, top: -Rim, bottom: -Rim - Sizes.Cut);
        frame.Area("Ground", BackgroundHandler.DefaultCompositeColor);
        // Held by its upper edge, the pointer starts 11 units below the window (-14 + 3) and so
        // overlaps the rim by 3.
        var triangle = zone.Picture(Pictures + "Pointer").Bottom(bottom: -Rim + 3).HeldAt(0.5f, 1);
        // The faintness sits on a group around the image, because DropZoneLayout.ApplyTo
        // overwrites the image's own colour.
        var wash = zone.Place("Wash").Stretch().With<CanvasGroup>(made => made.Alpha = 0.3f);
        return (frame, triangle, wash.Area("Background", Color.White), zone.Area("Thumbnail", Color.White));
    }

    /// <summary>Shows an empty block's window what it is for.</summary>
    private static void AddInvitation(RectTransform zone)
    {
        var invitation = zone.Picture(Pictures + "DropHere").Center();
        // The condition is passed as a callback because the definition and the interaction change
        // after building. Without a definition or a canvas the pattern fails, and the invitation
        // stays hidden.
        zone.Following(() => invitation.Enabled =
            CompositeBlockDropHandler.CompositeBlockDefinition?.canvas is { positionedSequences.Count: 0, positionedDataBlocks.Count: 0 }
            && InteractionLifespan.CurrentInteraction is not BlockDragInteraction);
    }

    private static void AddEnterSign(RectTransform zone)
    {
        var key = zone.Key("Enter", Sign.Pencil).TopRight(right: -Rim - 6, top: -Rim - 8, width: 50, height: 54);
        // Touches go through the sign to the zone beneath it.
        key.With<CanvasGroup>(made => made.BlocksHits = false);
    }

    private static CompositeBlockTransistionHandler BuildTransition(World world, Camera camera) =>
        world.Canvas("CompositeBlockTransitionCanvas", CanvasOrder.BlockTransition).SeenBy(camera, LayerManager.RenderLayer)
            .Place("CompositeBlockTransition").BottomLeft().HeldAt(0.5f, 0)
            .With<CompositeBlockTransistionHandler>(made => made.FakeDropZonePrefab = new Template("FakeDropZone", BuildFakeZone));

    private static void BuildFakeZone(EngineObject home)
    {
        // This anchoring must equal that of the transition object, whose anchored position is
        // copied to the likeness. The likeness also relies on it for the full screen, where it
        // moves to half the screen's width and height 0.
        var zone = home.Place().BottomLeft().HeldAt(0.5f, 0);
        var (frame, triangle, background, thumbnail) = AddWindow(zone);
        // Here the border belongs to the frame, unlike in the real zone, so that it vanishes
        // together with it.
        frame.Sliced(Pictures + "Border").Inset(-Rim);
        // The white comes after the window's parts, since it has to cover them all before the
        // canvases change.
        var white = zone.Area("White", Color.White);
        zone.With<CanvasGroup>(made => made.BlocksHits = false);
        zone.With<CompositeBlockFakeDropZone>(made =>
        {
            (made.Frame, made.TriangleHandler) = (frame, triangle.With<FixedPositionTriangle>());
            made.BackgroundImage = background;
            made.ThumbnailImage = thumbnail;
            made.WhiteOverlayImage = white;
        });
    }

    private static void BuildBorder(World world, Camera camera)
    {
        var canvas = world.Canvas("CompositeBlockBorderCanvas", CanvasOrder.BlockBorder).SeenBy(camera, LayerManager.RenderLayer);
        // The border spans the screen, so it must let touches through to the canvas that it
        // surrounds.
        var border = canvas.Sliced(Pictures + "ScreenBorder").PassingHits();
        border.With<CompositeBlockFakeDropZoneBorder>(made => made.BorderImage = border);
    }
}
