using System.Numerics;
using SkiaSharp;
using Tool.Models;
using Tool.Models.Bricks;
using Tool.Models.Rendering;

namespace Tool.Films;

/// <summary>A model or a prop of bricks, held by the origin of its grid. It is photographed anew only when its pose has changed.</summary>
internal sealed class Puppet : Actor
{
    /// <summary>The number "light" is a place in this list.</summary>
    public static readonly string[] Lights = ["own", .. Paint.OfBricks.Keys];

    private readonly Model model;
    private readonly List<Brick> bricks;

    /// <summary>What a group holds, by numbers such as "table-4" for the fourth brick of the table.</summary>
    private readonly Dictionary<string, Brick> loose;

    private readonly float scale;
    private (string Pose, Frame Frame, SKImage Image)? last;

    /// <param name="scale">Units for a cell.</param>
    public Puppet(Model model, BuildStage stage, float scale)
    {
        (this.model, bricks, this.scale) = (model, [.. model.BricksAfter(stage)], scale);
        loose = bricks.Where(brick => brick.Group is not null).GroupBy(brick => brick.Group)
            .SelectMany(group => group.Index()).ToDictionary(brick => $"{brick.Item.Group}-{brick.Index + 1}", brick => brick.Item);
        (Numbers["turn"], Numbers["tilt"]) = (model.View.Turn, model.View.Tilt);
        foreach (var number in model.Groups.Keys.Concat(["eyes", "light", "beam"]))
            Numbers[number] = 0;
        foreach (var number in loose.Keys)
            Numbers[number] = 1;
    }

    /// <summary>Takes the place of the first brick's colour, in all bricks that have that.</summary>
    public Vector3? Colour { get; init; }

    public override void Dispose() => last?.Image.Dispose();

    protected override void DrawItself(SKCanvas canvas, float time, SKPaint veil)
    {
        var (pose, view) = (PoseAt(time), new View(Read("turn", time), Read("tilt", time)));
        var taken = loose.Where(brick => Read(brick.Key, time) < 0.5f).ToList();
        var key = $"{view.Turn:F1} {view.Tilt:F1} {pose.EyesShut} {pose.Light} {string.Join(' ', model.Groups.Keys.Select(group => $"{pose.Angles[group]:F1}"))} {string.Join(' ', taken.Select(brick => brick.Key))}";
        if (last?.Pose != key)
            Photograph(key, pose, view, bricks.Except(taken.Select(brick => brick.Value)));

        var (_, frame, image) = last!.Value;
        DrawPixels(canvas, image, frame.Corner.X * frame.Scale, frame.Corner.Y * frame.Scale, veil);
        if (Read("beam", time) is > 0.1f and var reach && bricks.Find(brick => brick.Shape == Devices.Sensor) is { } sensor)
            DrawBeam(canvas, view, sensor, reach, pose.Light ?? Paint.White, time);
    }

    private Pose PoseAt(float time)
    {
        var light = Lights[(int)Read("light", time)];
        var pose = Pose.AsBuilt with { EyesShut = Read("eyes", time) > 0.5f, Light = Paint.OfBricks.TryGetValue(light, out var colour) ? colour : null };
        return model.Groups.Values.Aggregate(pose, (turned, group) => turned.With(group.Name, Read(group.Name, time) + Rolled(model.AxleOf(group), time)));
    }

    /// <summary>Wheels turn by themselves, as far as the model has come across the screen.</summary>
    private float Rolled(Brick axle, float time)
    {
        var across = -MathF.Sin(float.DegreesToRadians(Numbers["turn"]));
        if (axle.Shape != Shapes.Wheel || MathF.Abs(across) < 0.3f)
            return 0;

        var cells = (Read("x", time) - Numbers["x"]) / scale / across;
        return axle.Facing.X * float.RadiansToDegrees(cells / (axle.Size.Y / 2));
    }

    private void Photograph(string key, Pose pose, View view, IEnumerable<Brick> present)
    {
        var solids = model.Solids(pose, present);
        if (Colour is { } colour)
            solids = solids.ConvertAll(solid => solid.Paint == bricks[0].Paint ? new Solid(solid.Shape, solid.Half, colour, solid.ToWorld) : solid);

        // On whole pixels, so that what stands still stays sharp and doesn't shimmer.
        var around = Frame.Around(solids, view, scale * Film.PixelsPerUnit, Lighting.ShadowReach);
        var frame = around with { Corner = Vector2.Round(around.Corner * around.Scale) / around.Scale };
        using var photo = new Photo(solids, frame) { Fineness = 2, HasShadow = bricks.Min(brick => brick.Place.Min.Y) >= 0 }.Take();
        last?.Image.Dispose();
        last = (key, frame, SKImage.FromBitmap(photo));
    }

    /// <summary>What the sensor looks at: a fan of light in which waves travel outwards.</summary>
    private void DrawBeam(SKCanvas canvas, View view, Brick sensor, float reach, Vector3 light, float time)
    {
        const float Spread = 22;
        const int Waves = 3;
        var eye = view.Project(sensor.Place.Middle + sensor.Facing / 2).AsVector2() * scale;
        var way = view.Project(sensor.Facing).AsVector2() * scale * reach;
        var (heading, length, seen) = (float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)), way.Length(), Vector3.SquareRoot(light));
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = 4, StrokeCap = SKStrokeCap.Round };
        Arc(1, 0.3f, isFan: true);
        for (var wave = 0; wave < Waves; wave++)
        {
            var share = (wave + time * 3) / Waves % 1;
            Arc(share, MathF.Min(1, 3 * (1 - share)), isFan: false);
        }

        void Arc(float share, float opacity, bool isFan)
        {
            var radius = length * share;
            (paint.ColorF, paint.IsStroke) = (new SKColorF(seen.X, seen.Y, seen.Z, opacity), !isFan);
            canvas.DrawArc(SKRect.Create(eye.X - radius, eye.Y - radius, 2 * radius, 2 * radius), heading - Spread, 2 * Spread, isFan, paint);
        }
    }
}
