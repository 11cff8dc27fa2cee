/*
 * Draws the pictures of the connection dialog and saves each as a webp file below a folder.
 * WriteInto pairs file names with the scene methods, and its local Write hands each scene a fresh
 * Sketch. A scene mixes photos of solids, measured in cells, with flat figures placed in pixels;
 * later strokes cover earlier ones, so the order of calls is the order of layers. Where a mark
 * must sit on a brick, the scene uses the function that Photo returns to find the pixel of a point
 * in space.
 */
using System.Numerics;
using Cardboard;
using Halix;
using SkiaSharp;
using Tool.Art;
using Tool.Models.Bricks;
using Tool.Models.Rendering;
using Tool.Models.Rules;
using static Tool.Art.Pen;
using Paint = Tool.Models.Bricks.Paint;

namespace Tool.Models.Connecting;

/// <summary>What the connection dialog shows. The thing to do is green or yellow, what is wrong is red, the radio is blue.</summary>
internal static class ConnectionPictures
{
    /// <summary>
    /// The scenes place things by pixel numbers made for this sheet, so a change of size moves
    /// nothing along with it. Indicator and center pictures pass sizes of their own.
    /// </summary>
    private const int Width = 1000;
    private const int Height = 580;

    private static readonly SKColor Blue = new(0xff2f8fdc);
    private static readonly SKColor Green = new(0xff35a04a);
    private static readonly SKColor Red = new(0xffdc3b2e);
    private static readonly SKColor Yellow = new(0xfff7b92b);
    private static readonly SKColor Orange = new(0xfff08a2e);
    private static readonly SKColor Purple = new(0xff8f4fc0);
    private static readonly SKColor Slate = new(0xff433f54);
    private static readonly SKColor Glass = new(0xffe3f1fa);
    private static readonly SKColor Faint = new(0xffd9ccb4);

    private static readonly View FromLeft = new(-20, 14);
    private static readonly View FromRight = new(18, 14);
    private static readonly Mood Asleep = new(EyesShut: true, Light: Paint.Dark * 0.5f);
    private static readonly Mood Awake = new(Light: Paint.OfBricks["sky"], A: -20, B: 20);

    public static void WriteInto(string folder)
    {
        (string Name, Action<Sketch> Draw)[] pictures =
        [
            ("SwitchOn", SwitchOn),
            ("PlugMotor", sketch => Plug(sketch, Devices.Motor)),
            ("PlugSensor", sketch => Plug(sketch, Devices.Sensor)),
            ("PlugBoth", sketch => Plug(sketch, Devices.Motor, Devices.Sensor)),
            ("Batteries", Batteries),
            ("ComeCloser", ComeCloser),
            ("Hot", Hot),
            ("Lost", Lost),
            ("RadioOn", RadioOn),
            ("Help", Help),
            ("Update", sketch => Update(sketch, hasFailed: false)),
            ("UpdateFailed", sketch => Update(sketch, hasFailed: true)),
        ];
        foreach (var (name, draw) in pictures)
            Write(name, Width, Height, draw);
        // Phases stop short of 1, where A and B would have gone through a full 360 and the hub
        // would repeat its first pose. The cast keeps the division from dropping to whole numbers,
        // which would give 0 each time.
        for (var frame = 0; frame < ConnectionDialogTemplate.WaitingFrames; frame++)
            Write($"Waiting/{frame}", Width, Height, sketch => Waiting(sketch, (float)frame / ConnectionDialogTemplate.WaitingFrames));
        Write("Indicator/Awake", 300, 224, sketch => Portrait(sketch, Awake));
        Write("Indicator/Asleep", 300, 224, sketch => Portrait(sketch, Asleep));
        Write("Indicator/Lost", 300, 224, sketch =>
        {
            Portrait(sketch, Asleep);
            Badge(sketch, Sign.Close, Slate, 236, 160, 50);
        });

        Write("Center/Hub", 600, 448, sketch => sketch.Photo([Hub(Awake)], new View(-10, 10), 300, 396, 84, hasShadow: false));
        Write("Center/Plugged", 620, 620, sketch => Cabled(sketch, isPlugged: true));
        Write("Center/Unplugged", 620, 620, sketch => Cabled(sketch, isPlugged: false));
        Write("Center/Hand", 280, 280, sketch => Hand(sketch, 12, 12));
        Write("Center/Ring", 320, 320, sketch => sketch.Fill(Ring(160, 160, 142, 32), SKColors.White));

        void Write(string name, int width, int height, Action<Sketch> draw)
        {
            using var picture = Bitmaps.Drawn(width, height, canvas => draw(new Sketch(canvas)));
            picture.Save(Path.Combine(folder, name + ".webp"), quality: 88);
        }
    }

    /// <summary>
    /// Works just for shapes with an OnlySize; for others Value throws. A solid's origin is its
    /// middle, so it is raised by half its height: one 4 high with its foot at 0 gets its middle at
    /// 2.
    /// </summary>
    private static Solid Standing(Shape device, Vector3 foot, Mood mood = default) =>
        new(device, device.OnlySize!.Value / 2, Paint.White, Matrix4x4.CreateTranslation(foot + Vector3.UnitY * device.OnlySize.Value.Y / 2)) { Mood = mood };

    private static Solid Hub(Mood mood) => Standing(Devices.Hub, Vector3.Zero, mood);

    /// <summary>
    /// A size of 36 scales by 0.375. The move takes the point 48, 48 to x, y, which centres the
    /// sign only as long as Scale without a given centre leaves that point in place.
    /// </summary>
    private static Figure SignAt(Sign sign, float x, float y, float size) => KitSigns.Draw(sign).Scale(size / 96).Move(x - 48, y - 48);

    private static void Badge(Sketch sketch, Sign sign, SKColor color, float x, float y, float radius)
    {
        sketch.Stick(Disc(x, y, radius), color);
        sketch.Fill(SignAt(sign, x, y, 1.2f * radius), SKColors.White);
    }

    /// <summary>
    /// x and y are the middle. The screen leaves 16 at the top and sides and 34 at the bottom,
    /// where the button sits halfway, at 17.
    /// </summary>
    private static void Tablet(Sketch sketch, float x, float y, float width, float height)
    {
        sketch.Stick(Box(x - width / 2, y - height / 2, width, height, 28), Slate);
        sketch.Fill(Box(x - width / 2 + 16, y - height / 2 + 16, width - 32, height - 50, 14), Glass);
        sketch.Fill(Disc(x, y + height / 2 - 17, 8), Glass);
    }

    /// <summary>A small tablet at the left with a program on it.</summary>
    private static void App(Sketch sketch)
    {
        Tablet(sketch, 150, 310, 220, 300);
        sketch.Fill(Box(72, 262, 48, 62, 10), Orange);
        sketch.Fill(Box(125, 262, 48, 62, 10), Green);
        sketch.Fill(Box(178, 262, 48, 62, 10), Purple);
        sketch.Fill(SignAt(Sign.Play, 96, 293, 36), SKColors.White);
    }

    /// <summary>
    /// Arcs at radii 105, 163, 221 and 279 for 0 to 3, each 48 degrees long; 90 points right, from
    /// the tablet towards the hub.
    /// </summary>
    private static Figure Wave(int number) => Arc(215, 300, 105 + 58 * number, 90 - 24, 90 + 24, 22);

    private static void Portrait(Sketch sketch, Mood mood) => sketch.Photo([Hub(mood)], new View(-10, 10), 150, 198, 42, hasShadow: false);

    private static void SwitchOn(Sketch sketch)
    {
        // The photo comes first, because the rings and the hand are drawn over it and take their
        // place from the pixel of this point.
        var nose = sketch.Photo([Hub(Asleep)], FromRight, 480, 385, 78)(new Vector3(0, 0.9f, 2));
        sketch.Fill(Ring(nose.X, nose.Y, 50, 10), SKColors.White);
        sketch.Fill(Ring(nose.X, nose.Y, 72, 7), SKColors.White.WithAlpha(150));
        for (var i = 0; i < 3; i++)
            sketch.Fill(Line("M0 0H30L0 34H30", 9).Scale(1 + 0.3f * i, 0, 0).Move(790 + 52 * i, 150 - 58 * i), Blue);

        Hand(sketch, nose.X + 10, nose.Y + 12);
    }

    /// <summary>Points up and to the left, at the given place.</summary>
    private static void Hand(Sketch sketch, float x, float y)
    {
        // Joined into one figure, so that Grow below yields one outline around the hand and no ink
        // between the fingers; the creases bring back just three short lines.
        var hand = (Line("M0 26V170", 50) | Line("M48 122V180", 46) | Line("M92 136V190", 44) | Line("M132 156V200", 40) | Line("M-62 168L-8 236", 48)
            | Area("M-22 170H148V226Q148 286 112 300H14Q-18 270 -22 220", 4)).Soften(5);
        var creases = Line("M25 128V166M71 134V172M113 150V182", 5);
        var cuff = Box(-4, 292, 136, 46, 12);
        // Each grown copy lies under its white or blue part and shows as a rim. The cuff comes
        // last to cover the lower end of the hand.
        sketch.Fill(Placed(hand.Grow(7)), Bitmaps.Ink);
        sketch.Fill(Placed(hand), SKColors.White);
        sketch.Fill(Placed(creases), Bitmaps.Ink);
        sketch.Fill(Placed(cuff.Grow(7)), Bitmaps.Ink);
        sketch.Fill(Placed(cuff), Blue);

        // The finger's tip lies near 0, 0, so scaling and turning around that point before the
        // move leaves the tip at x, y.
        Figure Placed(Figure part) => part.Scale(0.74f, 0, 0).Turn(-42, 0, 0).Move(x, y);
    }

    /// <summary>The first device stands to the right of the hub and a second to its left, each with its plug over the hub's top.</summary>
    private static void Plug(Sketch sketch, params Shape[] devices)
    {
        List<Solid> solids = [Hub(Awake)];
        // Index 0 gives side 1 and index 1 gives -1; a third device would get -3, so two is the
        // most.
        var ways = devices.Select((device, index) => (Device: device, Side: 1 - 2 * index)).ToList();
        foreach (var (device, side) in ways)
        {
            // Both ends are among the 25 points. The last pull stands right above the end, so the
            // cable comes down straight onto the hub, and the extra point 0.6 lower carries on
            // that line.
            var way = Enumerable.Range(0, 25).Select(step => step / 24f).Select(t => Bend(
                new Vector3(side * 6.2f, 2, 1.2f), new Vector3(side * 6.6f, 8.4f, 1), new Vector3(side * 1.4f, 9.4f, 0), new Vector3(side * 1.4f, 6.5f, 0), t)).ToList();
            solids.AddRange([Standing(device, new Vector3(side * 6.2f, 0, 1.2f)), .. Cable.Along([.. way, way[^1] - 0.6f * Vector3.UnitY])]);
        }

        var at = sketch.Photo(solids, new View(6, 20), devices.Length > 1 ? 500 : 370, 490, 58);
        foreach (var (_, side) in ways)
        {
            var socket = at(new Vector3(side * 1.4f, 4, 0));
            // Two half arcs make the ellipse, as one arc cannot end where it starts. Rounding to
            // whole pixels also keeps a decimal comma, which some cultures write, out of the path
            // text.
            sketch.Fill(Area($"M{socket.X - 34:0} {socket.Y:0}a34 14 0 0 1 68 0a34 14 0 0 1 -68 0", 7), Yellow);
            sketch.Fill(Area($"M{socket.X - 22:0} {socket.Y:0}a22 8 0 0 1 44 0a22 8 0 0 1 -44 0"), Slate);
            sketch.Stick(Arrow(socket.X, socket.Y - 76, socket.X, socket.Y - 48, 18, 28), Green);
        }
    }

    private static void Cabled(Sketch sketch, bool isPlugged)
    {
        // With the last 0.6 added below, the cable ends at 4.1 when plugged, just above the height
        // 4 that is used for the socket, and at 6.8 when not.
        var end = isPlugged ? new Vector3(1.4f, 4.7f, 0) : new Vector3(1.4f, 7.4f, 0);
        var way = Enumerable.Range(0, 25).Select(step => Bend(new Vector3(5.2f, 2, 1.2f), new Vector3(5.6f, end.Y + 2, 1), end + 3 * Vector3.UnitY, end, step / 24f)).ToList();
        List<Solid> solids = [Hub(Awake), Standing(Devices.Sensor, new Vector3(5.2f, 0, 1.2f)), .. Cable.Along([.. way, end - 0.6f * Vector3.UnitY])];
        var socket = sketch.Photo(solids, new View(6, 20), 215, 530, 52)(new Vector3(1.4f, 4, 0));
        if (!isPlugged)
            sketch.Stick(Arrow(socket.X - 84, socket.Y - 62, socket.X - 84, socket.Y - 150, 26, 38), Green);
    }

    /// <summary>
    /// A cubic Bézier curve by repeated Lerp: it starts at from, ends at to and is only drawn
    /// towards the pulls. For 0, 4, 4, 0 at t 0.5 the steps give 2, 4, 2, then 3, 3, then 3.
    /// </summary>
    private static Vector3 Bend(Vector3 from, Vector3 pull, Vector3 nextPull, Vector3 to, float t)
    {
        var middle = Vector3.Lerp(pull, nextPull, t);
        return Vector3.Lerp(Vector3.Lerp(Vector3.Lerp(from, pull, t), middle, t), Vector3.Lerp(middle, Vector3.Lerp(nextPull, to, t), t), t);
    }

    private static void Batteries(Sketch sketch)
    {
        sketch.Photo([Hub(Asleep)], FromRight, 270, 480, 58);
        Battery(250, 100, Red, 1);
        Battery(800, 330, Green, 4);
        sketch.Stick(ArcArrow(470, 400, 300, 50, 8, 26, 38), Green);

        void Battery(float x, float y, SKColor color, int bars)
        {
            sketch.Stick(Box(x - 112, y - 58, 224, 116, 22) | Box(x + 104, y - 24, 30, 48, 9), Slate);
            sketch.Fill(Box(x - 100, y - 46, 200, 92, 12), SKColors.White);
            // Bars are 41 wide with gaps of 6; four run from x - 91 to x + 91 and fill the white
            // field, so more would not fit.
            for (var bar = 0; bar < bars; bar++)
                sketch.Fill(Box(x - 91 + 47 * bar, y - 37, 41, 74, 7), color);
        }
    }

    private static void ComeCloser(Sketch sketch)
    {
        App(sketch);
        for (var wave = 0; wave < 3; wave++)
            sketch.Fill(Wave(wave), wave == 0 ? Blue : Faint);
        sketch.Photo([Hub(Awake with { A = -110, B = -70 })], FromLeft, 845, 290, 32);
        sketch.Stick(Line("M850 380Q830 470 600 470", 30) | Head(600, 470, -90, 48), Green);
    }

    private static void Hot(Sketch sketch)
    {
        sketch.Photo([Hub(new Mood(EyesShut: true, Light: Paint.OfBricks["orange"]))], FromRight, 410, 500, 68);
        for (var i = 0; i < 3; i++)
            sketch.Stick(Line("M0 140C-34 104 34 76 0 30", 20).Move(310 + 105 * i, i == 1 ? -4 : 8), Orange);
        sketch.Stick(Area("M0 0C14 26 24 38 24 52A24 24 0 0 1 -24 52C-24 38 -14 26 0 0").Move(560, 250), Blue);
        sketch.Stick(Line("M800 100V420", 84) | Disc(800, 440, 72), Slate);
        sketch.Fill(Line("M800 100V420", 62) | Disc(800, 440, 61), SKColors.White);
        sketch.Fill(Line("M800 116V420", 34) | Disc(800, 440, 47), Red);
        sketch.Fill(Line("M866 130H900M866 200H890M866 270H900M866 340H890", 10), Slate);
    }

    private static void Lost(Sketch sketch)
    {
        App(sketch);
        // Waves 0 and 3 cross the middle at 320 and 506, and the badge at 414 fills the gap of the
        // two left out.
        sketch.Fill(Wave(0) | Wave(3).Move(12, 0), Faint);
        sketch.Photo([Hub(Asleep)], FromLeft, 745, 420, 50);
        Badge(sketch, Sign.Close, Red, 414, 300, 60);
    }

    private static void Waiting(Sketch sketch, float phase)
    {
        App(sketch);
        // Splits the round into five equal parts with 0 to 4 blue waves: phase 0.5 gives 2.
        for (var wave = 0; wave < 4; wave++)
            sketch.Fill(Wave(wave), wave < (int)(5 * phase) ? Blue : Faint);
        sketch.Photo([Hub(Awake with { A = 360 * phase - 40, B = 360 * phase })], FromLeft, 745, 420, 50);
    }

    private static void Update(Sketch sketch, bool hasFailed)
    {
        App(sketch);
        // The with belongs to Awake alone, so a failed update shows Asleep unchanged.
        sketch.Photo([Hub(hasFailed ? Asleep : Awake with { Light = Paint.OfBricks["purple"], A = 160, B = -140 })], FromLeft, 740, 480, 54);
        sketch.Stick(Line("M290 250C360 80 620 60 690 160", 24) | Head(690, 160, 148, 40), hasFailed ? Faint : Purple);
        if (hasFailed)
        {
            Badge(sketch, Sign.Close, Red, 470, 120, 76);
            return;
        }

        sketch.Stick(Box(400, 90, 140, 110, 12) | Box(388, 66, 164, 44, 10), Purple);
        sketch.Fill(Box(456, 66, 28, 134, 2) | Line("M470 62C440 10 400 40 430 60ZM470 62C500 10 540 40 510 60Z", 13), Yellow);
        foreach (var (x, y, size) in new[] { (830, 130, 74), (920, 210, 48), (905, 80, 36) })
            sketch.Fill(SignAt(Sign.Star, x, y, size), Yellow);
    }

    private static void RadioOn(Sketch sketch)
    {
        Tablet(sketch, 500, 290, 700, 480);
        Badge(sketch, Sign.Bluetooth, Blue, 330, 272, 100);
        // The knob's middle is the right end of this line, which leaves 24 of green above and
        // below it: 70 - 46.
        sketch.Fill(Line("M570 272H700", 140), Green);
        sketch.Stick(Disc(700, 272, 46), SKColors.White);
        sketch.Fill(SignAt(Sign.Tick, 582, 272, 72), SKColors.White);
    }

    private static void Help(Sketch sketch)
    {
        Tablet(sketch, 720, 310, 420, 340);
        sketch.Fill(SignAt(Sign.Globe, 720, 292, 230), Blue);
        Badge(sketch, Sign.Question, Orange, 900, 150, 64);
        sketch.Stick(Disc(190, 130, 72) | Area("M70 480V350C70 260 130 226 190 226S310 260 310 350V480", 10), Purple);
        // Drawn after the purple figure, since the two overlap between 290 and 310.
        sketch.Stick(Disc(365, 305, 48) | Area("M290 480V440C290 390 325 372 365 372S440 390 440 440V480", 10), Green);
    }
}
