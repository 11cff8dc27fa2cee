using System.Diagnostics;
using System.Drawing;
using Observer;

namespace Journey;

/// <summary>
/// Sits before the running program. It looks through the observer, and acts only through the screen's mouse and keys. It
/// waits for what it sees, and goes by the app's frames and clock, so that a busy machine only makes it slower.
/// </summary>
public sealed class Child(Desk desk, RunningApp app)
{
    /// <summary>So often, and for so long on the app's clock, a thing must be seen at one place. The input may be on for a moment between two shows.</summary>
    private const int LeastLooks = 3, GlanceMilliseconds = 300;

    /// <summary>A sooner tap at the same place may be left out, as the second half of a double click.</summary>
    private const int MillisecondsBetweenTaps = 600;

    /// <summary>Looking costs the program time between its frames, and garbage.</summary>
    private const int MillisecondsBetweenLooks = 50;

    /// <summary>A brisk hand: it crosses the window in one and a half seconds.</summary>
    private readonly int pixelsInAFrame = 15 * desk.Window.Width / Desk.UsualWindow.Width;

    private bool hasFocused;
    private (Point Place, long Time) lastTap;

    public RunningApp App => app;

    /// <summary>The app's, in milliseconds.</summary>
    private long Clock => long.Parse(app.Ask("clock"));

    public List<Deed> Diary { get; } = [];

    /// <summary>A place that is known from the window's usual size.</summary>
    public Point At(int x, int y) => new(x * desk.Window.Width / Desk.UsualWindow.Width, y * desk.Window.Height / Desk.UsualWindow.Height);

    public static bool IsPlace(string answer) => PointsIn(answer).Length > 0;

    public bool Sees(string question) => app.Ask(question) == Wire.Yes;

    /// <summary>For what must be so already.</summary>
    public void Expect(string question, string answer)
    {
        if (app.Ask(question) is var seen && seen != answer)
            throw new JourneyException($"\"{question}\" should be \"{answer}\", but is \"{seen}\".");
    }

    public void WaitFor(string question, string answer = Wire.Yes) => WaitFor(question, seen => seen == answer, $"to be \"{answer}\"");

    /// <param name="wanted">Goes on from "waited for the question…".</param>
    public string WaitFor(string question, Func<string, bool> isWanted, string wanted)
    {
        var start = Stopwatch.GetTimestamp();
        app.Awaited = $"\"{question}\" {wanted}";
        while (true)
        {
            var seen = app.Ask(question);
            if (isWanted(seen))
                return seen;
            if (Stopwatch.GetElapsedTime(start) > RunningApp.Patience)
                throw Stuck($"It has waited in vain for {app.Awaited}; the last answer was \"{seen}\".");
            Thread.Sleep(MillisecondsBetweenLooks);
        }
    }

    /// <summary>Waits until the answer is points that have come to rest.</summary>
    /// <param name="unless">Ends the wait with no points.</param>
    public Point[] Watch(string question, Func<bool>? unless = null)
    {
        var (resting, since, looks) = (Array.Empty<Point>(), 0L, 0);
        WaitFor(question, IsOver, "to be a place that rests");
        return resting;

        bool IsOver(string seen)
        {
            if (unless?.Invoke() == true)
            {
                resting = [];
                return true;
            }

            var (points, now) = (PointsIn(seen), Clock);
            if (points.Length == 0 || points.Length != resting.Length || points.Zip(resting, Distance).Max() > 2)
                (resting, since, looks) = (points, now, 0);
            return ++looks >= LeastLooks && now - since >= GlanceMilliseconds;
        }
    }

    /// <param name="name">Of an active object, or of several that lie somewhere within each other: "Dialog/Yes".</param>
    public Point Find(string name) => Watch($"point {name}")[0];

    /// <param name="type">With "PaletteBlock" before it for one in the palette.</param>
    public Point FindBlock(string type) => Watch($"block {type}")[0];

    public void Tap(string name) => Tap($"\"{name}\"", Find(name));

    public void TapBesideHub(string name) => Tap($"\"{name}\" beside the hub", Watch($"point-beside-hub {name}")[0]);

    /// <summary>The release follows the press at once, or a busy machine would make a long press of it.</summary>
    public void Tap(string what, Point at) => Do($"taps {what}", () =>
    {
        MoveTo(at);
        LetFramesPass(2);
        while (Distance(at, lastTap.Place) < pixelsInAFrame && Clock - lastTap.Time < MillisecondsBetweenTaps)
            LetFramesPass(1);
        desk.Operate("mousedown 1 mouseup 1");
        lastTap = (at, Clock);
    });

    /// <param name="flings">Lets go in mid-move.</param>
    public void Drag(string what, Point[] way, bool flings = false) => Do($"drags {what}", () =>
    {
        MoveTo(way[0]);
        LetFramesPass(2);
        desk.Operate("mousedown 1");
        foreach (var (from, to) in way.Zip(way[1..]))
        {
            var steps = 1 + (int)Distance(from, to) / pixelsInAFrame;
            for (var step = 1; step <= steps; step++)
            {
                MoveTo(from + ((Size)to - (Size)from) * step / steps);
                LetFramesPass(1);
            }
        }

        LetFramesPass(flings ? 0 : 10);
        desk.Operate("mouseup 1");
    });

    /// <param name="notches">Away from the child.</param>
    public void TurnWheel(Point at, int notches) => Do("turns the wheel", () =>
    {
        MoveTo(at);
        for (var i = 0; i < Math.Abs(notches); i++)
        {
            desk.Operate(notches > 0 ? "mousedown 4 mouseup 4" : "mousedown 5 mouseup 5");
            LetFramesPass(4);
        }
    });

    /// <param name="key">As X names it: "Escape", "ctrl+a".</param>
    public void Strike(string key) => Do($"strikes {key}", () => desk.Operate($"key {key}"));

    public void Type(string word) => Do($"types \"{word}\"", () => desk.Operate($"type {word}"));

    public void LetFramesPass(int count)
    {
        for (var i = 0; i < count; i++)
            app.Ask("clock");
    }

    /// <summary>With what it did last, and what it could do now.</summary>
    public JourneyException Stuck(string why) => new(string.Join('\n',
    [
        why,
        .. Diary.TakeLast(6).Select(deed => $"Before, the child {deed.What}."),
        $"The scene is \"{app.Ask("scene")}\", and these answer:",
        .. app.Ask("controls").Split(Wire.Separator).Take(40).Select(path => "  " + path),
    ]));

    /// <summary>Those that an answer consists of; none if it tells why there are none.</summary>
    private static Point[] PointsIn(string answer) => answer.Split(' ') is var words && words.All(word => int.TryParse(word, out _))
        ? [.. words.Select(int.Parse).Chunk(2).Select(pair => new Point(pair[0], pair[1]))]
        : [];

    private static double Distance(Point one, Point other) => double.Hypot(one.X - other.X, one.Y - other.Y);

    private void MoveTo(Point point) => desk.Operate($"mousemove --window {app.Window} {point.X} {point.Y}");

    private void Do(string what, Action act)
    {
        // The screen has no window manager, which would do this at a click.
        if (!hasFocused)
            desk.Operate($"windowfocus {app.Window}");
        hasFocused = true;

        var start = Stopwatch.GetTimestamp();
        app.Awaited = $"what comes when the child {what}";
        act();
        LetFramesPass(3);
        Diary.Add(new Deed(what, start, Stopwatch.GetTimestamp()));
    }
}
