using Cardboard;

namespace Halix;

/// <summary>Squared paper with doodles; inside a block of the child's own, a plan in that block's violet.</summary>
internal static class BackdropTemplate
{
    private const uint DefaultLayerOnly = 1;
    private const float GlowWidth = 56;

    private static readonly TiledLook Look = new(CodingCanvas3dBackground.MainTexName, CodingCanvas3dBackground.DecalTexName);

    public static void Build(World world)
    {
        var camera = world.CreateObject("Backdrop camera").AddComponent<Camera>(made => (made.Order, made.Layers, made.ClearColor) = (-1, DefaultLayerOnly, Paints.Paper));
        var canvas = world.Canvas("Backdrop", CanvasOrder.Backdrop).SeenBy(camera);
        var material = new Material(Look);

        // Its tiles have its own shape, so it is a square that covers the screen.
        var ground = canvas.Area("Ground", Color.White).PassingHits();
        ground.Material = material;
        ground.With<AspectFitter>(made => (made.Mode, made.Ratio) = (AspectMode.CoverParent, 1));

        // Four strips, since one picture of the whole screen would be nearly all empty and slow to make.
        var glow = canvas.Place("Glow").Stretch();
        Strip("Left").AlongLeft(GlowWidth);
        Strip("Left").AlongRight(GlowWidth).PivotAt(x: 0.5f, y: 0.5f).Mirrored();
        Strip("Top").AlongTop(GlowWidth);
        Strip("Bottom").AlongBottom(GlowWidth);
        glow.With<CanvasGroup>();
        glow.Animated(Plans.Appearing(Motions.Usual, Motions.Fade()));

        canvas.With<CodingCanvas3dBackground>(made =>
        {
            (made.Material, made.Glow) = (material, glow.Object);
            (made.EnabledColor, made.BackgroundOffset) = (new Color(0.99f, 1, 0.985f), 0.1f);
            made.MainCanvas = (Picture("Paper"), Picture("Doodles"));
            made.CompositeBlock = (Picture("Plan"), Picture("Sketches"));
        });

        Image Strip(string side) => glow.Sliced("Shell/Backdrop/Glow" + side).PassingHits();

        Texture Picture(string name) => world.Sprite("Shell/Backdrop/" + name).Texture;
    }
}
