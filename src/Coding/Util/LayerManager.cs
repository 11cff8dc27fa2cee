using Pivra;

namespace Programming;

/// <summary>The layers of the coding component. Each is drawn by cameras that see nothing else.</summary>
public static class LayerManager
{
    public const string LayerPrefix = "ZIB";

    private const int FirstNumber = 8;

    private static readonly string[] Names =
    [
        LayerPrefix + "RenderLayer",
        LayerPrefix + "CompositePreviewLayer",
        LayerPrefix + "BlockLayer",
        LayerPrefix + "ThumbnailLayer",
    ];

    /// <summary>Everything on the programming canvas.</summary>
    public static int RenderLayer => Layers.NumberOf(Names[0]);

    /// <summary>What is put together off screen to become a composite block.</summary>
    public static int CompositePreviewLayer => Layers.NumberOf(Names[1]);

    public static int BlockLayer => Layers.NumberOf(Names[2]);

    /// <summary>Projects that are drawn without being open.</summary>
    public static int ThumbnailLayer => Layers.NumberOf(Names[3]);

    /// <summary>All layers but these.</summary>
    public static uint LayerMask => ~Layers.MaskOf(Names);

    private static Layers Layers => App.World.Layers;

    /// <summary>Puts an object on a layer, with all below it.</summary>
    public static void SetLayer(Transform place, int layer)
    {
        place.Object.Layer = layer;
        foreach (var child in place.Children)
            SetLayer(child, layer);
    }

    public static void NameLayers(Layers layers)
    {
        for (var i = 0; i < Names.Length; i++)
            layers[FirstNumber + i] = Names[i];
    }
}
