using System.Numerics;
using Desktop;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Halix;
using Pivra.Tests.Course;
using StandIns.HubTable;
using Tutorial;

namespace Pivra.Tests.Journeys;

/// <summary>
/// A child who can't read, with the hub's table beside the app. It has fits of trying all that lies there, whatever the app is
/// about. In between it does as the app's pictures show, with what beckons on the table.
/// </summary>
internal sealed class Meddler : IDisposable
{
    /// <summary>In seconds for one action, fits included.</summary>
    private const double Patience = 400;

    private readonly World table = TestWorld.Create();
    private readonly Queue<InputRecord?> frames = [];
    private readonly HeadlessApp app;
    private readonly Deeds deeds;
    private readonly Random random;
    private readonly Reach reach;
    private int moves;
    private double nextFit;

    public Meddler(HeadlessApp app, int seed, Deeds deeds)
    {
        (this.app, this.deeds, random) = (app, deeds, new Random(seed));
        reach = new Reach(table, random);
        moves = random.Next(1, 60);
        nextFit = app.World.Clock.Time + random.Next(60);
        table.Screen = new Screen(HubScene.Width, HubScene.Height, 96);
        HubScene.Build(table, app.Hub);
        app.World.Phases.Input += RunTable;
    }

    public List<string> Diary { get; } = [];

    public void Dispose()
    {
        app.World.Phases.Input -= RunTable;
        table.Dispose();
    }

    /// <returns>False when it has met a dead end, or something has failed.</returns>
    public bool FinishesTutorial(int activity)
    {
        var opened = app.Open(activity, connects: false);
        try
        {
            new HandFollower(app) { WithoutHand = DoAsShown }.PlayUntil(() => Prefs.GetTutorialComplete(opened), Patience);
        }
        catch (TimeoutException deadEnd)
        {
            Diary.Add(deadEnd.Message);
            return false;
        }

        return !app.Faults.Any();
    }

    private void DoAsShown()
    {
        if (frames.Count > 0)
            return;

        if (UIManager.Instance.Get<UIConnectionPanel>() is not { Dialog.IsVisible: true })
            deeds.DoNext();
        else
            _ = Tap(table, "Leave it") || TapWhatBeckons() || Tap(app.World, "Firmware/Update") || Tap(app.World, "Message/Dismiss");
    }

    private bool Tap(World world, string name)
    {
        if (world.Spy(name) is not { } point)
            return false;

        world.Click(Note("taps as shown", name, point));
        return true;
    }

    private bool TapWhatBeckons()
    {
        if (table.FindComponents<Image>().Find(image => image is { Object.Name: "Ring", Enabled: true }) is not { } ring)
            return false;

        table.Click(Note("taps what beckons", ring.Object.Path, TutorialHandUtility.GetScreenPoint(ring.Transform, Vector2.Zero)));
        return true;
    }

    private void RunTable()
    {
        if (frames.TryDequeue(out var input))
        {
            if (input is { } record)
                table.Input.Push(record);
        }
        else if (moves > 0 && app.World.Clock.Time > nextFit)
        {
            moves--;
            Meddle();
            if (random.Next(12) == 0)
                nextFit = app.World.Clock.Time + random.Next(40);
        }

        table.Step();
    }

    private void Meddle()
    {
        var spot = reach.Control() ?? reach.Anywhere();
        var end = random.Next(4) == 0 ? reach.Anywhere().Point : spot.Point;
        frames.Enqueue(InputRecord.MousePressed(Note("tries", spot.Name, spot.Point)));
        for (var step = 1; step <= 6 && end != spot.Point; step++)
            frames.Enqueue(InputRecord.MouseMoved(Vector2.Lerp(spot.Point, end, step / 6f)));
        Wait(random.Next(6) == 0 ? 100 : 2);
        frames.Enqueue(InputRecord.MouseReleased(end));
        Wait(random.Next(3) == 0 ? 100 : 15);
    }

    private void Wait(int atMost)
    {
        for (var frame = random.Next(atMost); frame >= 0; frame--)
            frames.Enqueue(null);
    }

    private Vector2 Note(string deed, string thing, Vector2 point)
    {
        Diary.Add($"{app.World.Clock.Time:F2} {deed}: {thing} at {point:F0}");
        return point;
    }
}
