/*
 * Draws a setup with its sensor's beam and an arrow along it. Of frames the model with room for
 * the beam, takes the photo, and layers beam, photo and arrow in that order. The local At places
 * beam and arrow, in cells from the middle of the sensor's face.
 */
using System.Numerics;
using SkiaSharp;
using Tool.Models.Bricks;
using Tool.Models.Rendering;

namespace Tool.Models.Pictures;

/// <summary>Shows which way the sensor must look: its beam, with an arrow in it.</summary>
internal static class SetupPicture
{
    private const float BeamLength = 4;

    private static readonly SKColor Beam = new(0xffff4a3c);

    public static SKBitmap Of(Model model)
    {
        // Single throws unless the model has exactly one sensor.
        var sensor = model.Bricks.Single(brick => brick.Shape == Devices.Sensor);
        var solids = model.Solids(model.Portrait);
        // The sensor moved to the beam's far end only widens the frame. It isn't in the solids
        // that are photographed.
        var frame = Frame.Fitting([.. solids, sensor.Solid.Moved(Matrix4x4.CreateTranslation(BeamLength * sensor.Facing))], model.View, 1000, 900);
        var face = sensor.Place.Middle + sensor.Facing * sensor.Size.Z / 2;
        using var photo = new Photo(solids, frame).Take();
        return Bitmaps.Drawn(frame.Width, frame.Height, canvas =>
        {
            using var fading = SKShader.CreateLinearGradient(At(0, 0), At(0, BeamLength), [Beam.WithAlpha(170), Beam.WithAlpha(0)], SKShaderTileMode.Clamp);
            using var light = new SKPaint { Shader = fading, IsAntialias = true };
            // The beam widens from 2.6 cells at the face to 4.8 at its end, while the shader fades
            // it out.
            canvas.DrawVertices(SKVertexMode.TriangleFan, [At(-1.3f, 0), At(1.3f, 0), At(2.4f, BeamLength), At(-2.4f, BeamLength)], null, light);
            canvas.Put(photo, 0, 0);

            // Lines mode takes the points in pairs: the shaft, then the two barbs, which is why
            // the tip is repeated.
            SKPoint[] arrow = [At(0, 1.1f), At(0, 3.2f), At(-0.8f, 2.4f), At(0, 3.2f), At(0.8f, 2.4f), At(0, 3.2f)];
            // White goes first and wider, so a rim of 0.14 cells stays on each side.
            foreach (var (colour, width) in new[] { (SKColors.White, 0.72f), (Beam, 0.44f) })
            {
                using var pen = new SKPaint { Color = colour, StrokeWidth = width * frame.Scale, StrokeCap = SKStrokeCap.Round, IsAntialias = true };
                canvas.DrawPoints(SKPointMode.Lines, arrow, pen);
            }
        }).Trimmed();

        SKPoint At(float aside, float ahead) => frame.ToPixel(face + aside * model.View.Right + ahead * sensor.Facing).AsVector2();
    }
}
