using Cardboard;

namespace Halix;

internal static class BackdropTemplate
{
    private static readonly TiledLook Look = new(CodingCanvas3dBackground.MainTexName, CodingCanvas3dBackground.DecalTexName);

    public static void Build(World world)
    {
        var camera = world.CreateObject("Backdrop camera").AddComponent<Camera>(made => (made.Order, made.Layers, made.ClearColor) = (-1, 1, Paints.Table));
        var canvas = world.Canvas("Backdrop", CanvasOrder.Backdrop).SeenBy(camera);
        var material = new Material(Look);
        canvas.Area("Ground", Color.White).PassingHits().Material = material;
        var glow = canvas.Place("Glow").Stretch();
        canvas.With<CodingCanvas3dBackground>(made =>
        {
            (made.Material, made.Glow) = (material, glow.Object);
            made.MainCanvas = made.CompositeBlock = (world.Resources.Load<Texture>("Grain")!, world.Resources.Load<Texture>("Grain")!);
        });
    }
}
