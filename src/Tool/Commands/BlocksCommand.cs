/*
 * Renders a strip of blocks to a PNG file with a running app. Run feeds the words to a
 * StripBuilder, places the strip on the visible canvas and updates the value flavours, and Draw
 * then photographs the canvas with a camera of its own. The flavours have to be updated before the
 * capture, or the picture would show the blocks without them.
 */
using System.Globalization;
using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Objects;
using Programming;
using Programming.Persistence;

namespace Tool.Commands;

/// <summary>Draws blocks as they look on the canvas.</summary>
internal sealed class BlocksCommand : IToolCommand
{
    private const float PixelsPerUnit = 100;
    /// <summary>
    /// In world units, added on every side, so it grows with the zoom.
    /// </summary>
    private const float Margin = 0.3f;

    private static readonly Color Table = Color.FromHex("#ece2cf");

    public string Name => "blocks";

    public string Arguments => "PNG ZOOM TYPE…";

    public string Summary => "snaps blocks into a strip and draws it; a zoom of 1 is the closest that a tablet shows";

    public int Run(string[] args)
    {
        if (args is not [var target, var zoom, .. var words] || words.Length == 0)
            throw new ArgumentException("Which blocks? For example: blocks strip.png 1 Start CountLoop [ TachoMotorSpeed speed=PlusOperator ]");

        using var app = new RunningApp();
        var strip = new StripBuilder();
        foreach (var word in words)
            strip.Add(word);

        var canvas = CanvasHandler.Instance.CurrentProgrammingCanvasView;
        ProjectDeserializer.InstanceForVisibleCanvas.CreateAndPlaceStrip(strip.Blocks[0], Vector2.Zero, canvas);
        ValueFlavourManager.Instance.Updater.MarkAllAsDirty();
        ValueFlavourManager.Instance.UpdateFlavours();
        // The invariant culture makes "0.5" mean the same on each machine. Text that is no number
        // throws a FormatException, which CommandLine prints.
        File.WriteAllBytes(target, Draw(app.World, canvas, float.Parse(zoom, CultureInfo.InvariantCulture)).ToPng());
        return 0;
    }

    private static PixelTexture Draw(World world, IProgrammingCanvasView canvas, float zoom)
    {
        var seen = canvas.CalculateCanvasContentWorldBounds();
        var size = new Vector2(seen.Size.X, seen.Size.Y) + new Vector2(2 * Margin);
        var camera = world.CreateObject("Photographer").AddComponent<Camera>(made =>
        {
            // The camera stays off, so it draws only when Capture is called with it.
            made.Enabled = false;
            made.ClearColor = Table;
            made.Layers = 1u << LayerManager.RenderLayer;
            (made.OrthographicSize, made.Aspect) = (size.Y / 2, size.X / size.Y);
        });
        camera.Transform.Position = seen.Center with { Z = -10 };
        // Hidden so that the camera's clear colour shows behind the blocks.
        world.FindComponent<BackgroundHandler>()!.Object.SetActive(false);

        // Content of 3 by 1 units becomes 3.6 by 1.6 with its margins, which gives 360 by 160
        // pixels at a zoom of 1 and 180 by 80 at 0.5.
        var pixels = size * PixelsPerUnit * zoom;
        return world.Display.Capture(camera, (int)MathF.Round(pixels.X), (int)MathF.Round(pixels.Y));
    }
}
