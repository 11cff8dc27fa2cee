using System.Numerics;
using Cardboard;

namespace Programming;

/// <summary>
/// A tray of board along the bottom of the screen, with an enamelled line and tabs on its edge. Its units are those of blocks,
/// and so smaller than the kit's.
/// </summary>
internal static class PaletteTemplate
{
    /// <summary>How many of the palette's units make one of the kit's.</summary>
    public const float KitUnit = 1.6f;

    /// <summary>With the line.</summary>
    public const float StripHeight = 240;

    /// <summary>With the tabs, and the shadow around them.</summary>
    public const float Height = StripHeight + TabHeight + 12;

    private const float LineHeight = 18;
    private const float TabWidth = 128;
    private const float TabHeight = 104;
    private const int GlossyTabs = 32;

    /// <summary>How far it goes on below the screen, where it shows when it springs up too far.</summary>
    private const float Below = 64;

    /// <summary>A phone's canvas shows fewer blocks, and larger: so does its palette.</summary>
    private static readonly Vector2 PhoneRoom = new(1760, 990);

    public static void BuildCanvas(World world, Camera camera)
    {
        var (canvas, tablet, phone) = Canvas(world, "PaletteCanvas", CanvasOrder.Palette, camera);
        canvas.Object.Tag = PaletteCanvas.Tag;
        canvas.With<PaletteCanvas>(made =>
        {
            made.Canvas = canvas;
            made.TabletCanvasScaler = tablet;
            made.PhoneCanvasScaler = phone;
        });
    }

    /// <summary>A canvas in the palette's units. Its owner leaves one of the two scalers enabled.</summary>
    public static (Canvas Canvas, CanvasScaler Tablet, CanvasScaler Phone) Canvas(World world, string name, int order, Camera camera)
    {
        var canvas = world.Canvas(name, order, Canvases.LeastRoom * KitUnit).SeenBy(camera, LayerManager.RenderLayer);
        var tablet = canvas.GetComponent<CanvasScaler>()!;
        return (canvas, tablet, canvas.With<CanvasScaler>(made =>
        {
            made.Mode = tablet.Mode;
            made.ReferenceResolution = PhoneRoom;
            made.Enabled = false;
        }));
    }

    public static void Build(EngineObject home)
    {
        var view = home.AddComponent<PaletteUIController>().AlongBottom(Height);
        view.TabPrefab = new Template("PaletteTab", BuildTab);
        view.TabGlossSprites = [.. Enumerable.Repeat(BodyParts.Sprite("paletteTabGloss")!, GlossyTabs)];

        var tabs = view.TabsRectTransform = view.Place("Tabs").BottomLeft(bottom: StripHeight, width: 0, height: TabHeight).Row(spacing: 6, across: Align.Fill);
        view.TabsBacking = tabs.Board("Backing").Stretch(left: -Below, top: -2, bottom: -Below).OutOfLine().Inactive().Object;
        view.OrnamentsStart = tabs.Place("OrnamentsStart").Sized(width: 12).Object;
        view.OrnamentsEnd = tabs.Place("OrnamentsEnd").Sized(width: 12).Object;

        var tray = AddTray(view);
        view.OrnamentsEmptyLeft = tray.Tape().TopLeft(left: 28, top: -11).Named("OrnamentsEmptyLeft").Inactive().Object;
        view.OrnamentsEmptyRight = tray.Tape().TopRight(right: 28, top: -11).Turned(-3).Named("OrnamentsEmptyRight").Inactive().Object;
        view.Strip = AddStrip(view);
        view.PaletteLine = view.Enamelled("PaletteLine", "paletteLine").AlongBottom(LineHeight, bottom: StripHeight - LineHeight).PassingHits().Inactive()
            .GetComponent<BackgroundMaterialHandler>()!;
    }

    /// <summary>What is on it is measured in the kit's units.</summary>
    private static RectTransform AddTray(Component view)
    {
        var tray = view.Place("Tray").Spanning(toX: 1 / KitUnit, toY: 0).PivotAt(x: 0, y: 1).Scaled(KitUnit);
        tray.SizeDelta = new Vector2(0, (StripHeight + Below) / KitUnit);
        tray.AnchoredPosition = new Vector2(0, StripHeight);

        tray.Area("Board", Paints.Board).PassingHits();
        tray.Tiled("Grain");
        tray.Area("Cut", Color.FromHex("#a9824e")).AlongTop(height: 11).PassingHits();
        tray.Tiled("Flutes").AlongTop(height: 8, top: 1.5f);
        tray.Sliced("Shade", BodyParts.Sprite("paletteShade")).AlongTop(height: 12, top: 11).PassingHits();
        return tray;
    }

    private static PaletteScrollView AddStrip(Component view)
    {
        var strip = view.Scroller<PaletteScrollView>("ScrollView", isSideways: true).AlongBottom(StripHeight);
        strip.Content!.Row(padding: Border.Of(sides: 16, top: LineHeight + 8));
        strip.ScrollSensitivity = 3;
        strip.DestroyRectTransform = strip.Place("DestroyArea").Stretch(left: -Below, right: -Below, bottom: -10 * Below);
        strip.NewCompositeBlockButtonPrefab = new Template("NewCompositeBlockButton", PaletteEntryTemplate.BuildNewCompositeBlockButton);
        strip.NewSoundBlockButtonPrefab = new Template("NewSoundBlockButton", PaletteEntryTemplate.BuildNewSoundBlockButton);
        return strip;
    }

    private static void BuildTab(EngineObject home) => home.Area(Color.Clear).With<PaletteTabView>(tab =>
    {
        tab.With<LayoutElement>(wish => (wish.MinWidth, wish.PreferredWidth) = (Sizes.LeastTap, TabWidth));
        var background = tab.BackgroundImage = tab.Enamelled("Background", "paletteTab").PassingHits();
        background.RectTransform.AnchoredPosition = new Vector2(0, PaletteTabView.UnselectedTabPosY);
        tab.ShadowImage = background.Sliced("Shadow", BodyParts.Sprite("paletteTabShadow")).PassingHits();
        tab.GlossImage = background.Picture("Gloss", sprite: null).TopLeft(left: 8, top: 8, width: 28, height: 28);
        tab.IconImage = background.Picture("Icon", sprite: null).Stretch(left: 10, right: 10, top: 14, bottom: 28);
        tab.MarkingContainer = background.Add<MarkingSlot>("MarkingContainer").Stretch();
        PressAnswer.AddTo(tab, tab.IconImage.Transform, shrinksBy: 0.16f);
    });
}
