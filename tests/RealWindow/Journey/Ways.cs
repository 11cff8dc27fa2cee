using System.Diagnostics;
using System.Drawing;

namespace Journey;

/// <summary>The ways through the app that several journeys take.</summary>
public static class Ways
{
    public const string MenuBack = "Lobby back button/Back";
    public const string CanvasBack = "Way back/Back";
    public const string NextPage = "Instructions/Next";

    private const string NextNews = "What's new/Next";
    private const string LastNews = "What's new/Ok";

    /// <summary>Drags the lobby until the model is well in view, and opens its menu.</summary>
    public static void Choose(this Child child, string model)
    {
        var (middle, reach, wall) = (child.At(640, 0).X, child.At(400, 0).X, child.At(0, 150).Y);
        for (var drags = 0; drags < 10; drags++)
        {
            var at = child.Watch($"model {model}")[0];
            if (Math.Abs(at.X - middle) <= reach * 5 / 4)
            {
                child.Tap($"the model {model}", at);
                child.Find(MenuBack);
                return;
            }

            var half = Math.Clamp((at.X - middle) / 2, -reach, reach);
            child.Drag("the lobby", [new Point(middle + half, wall), new Point(middle - half, wall)]);
        }

        throw child.Stuck($"No drag of the lobby brings the model {model} into view.");
    }

    public static void Open(this Child child, int activity)
    {
        child.Tap($"Activity {activity}");
        child.WaitFor("scene", "CodeCanvas");
    }

    public static void LeafThroughInstructions(this Child child)
    {
        child.Find(NextPage);
        for (var page = child.App.Ask("page"); page.Split(" of ") is [var number, var last] && number != last;)
        {
            child.Tap(NextPage);
            page = child.WaitFor("page", seen => seen != page, "to turn");
            child.LookAtPage();
        }

        child.CloseInstructions();
    }

    public static void SkipInstructions(this Child child)
    {
        var slider = child.Find("Instructions/Pages");
        child.Drag("the instructions' slider", [slider, slider with { X = slider.X - child.At(100, 0).X }, child.Find(NextPage)]);
        child.CloseInstructions();
    }

    /// <summary>Presses the hub's button if it is off, and waits until the activity has got past its connection.</summary>
    public static void Connect(this Child child)
    {
        if (child.WaitFor("hub", seen => seen is "off" or "on" or "connected", "to be on its table") == "off")
            child.TapBesideHub("Toy/Button");
        child.WaitFor("hub", "connected");
        child.WaitFor("station", seen => seen is "SpecialSetup" or "Tutorial" or "Activity", "to be past the connection");
    }

    /// <summary>Does what the glove shows, knowing nothing of the tutorial's record.</summary>
    public static void FollowGlove(this Child child, int activity)
    {
        const int mostGestures = 30;
        for (var count = 1; count <= mostGestures; count++)
        {
            var shown = child.Watch("glove", unless: () => child.Sees($"taught {activity}"));
            if (shown is [var start, var end])
                child.Drag($"as the glove shows (gesture {count} of activity {activity})", [start, start with { Y = start.Y - child.At(0, 24).Y }, end]);
            else if (shown is [var at])
                child.Tap($"as the glove shows (gesture {count} of activity {activity})", at);
            else
                return;
        }

        throw child.Stuck($"The tutorial of activity {activity} is still not over after {mostGestures} gestures.");
    }

    public static void Leave(this Child child)
    {
        child.Tap(CanvasBack);
        child.WaitFor("scene", "Lobby");
    }

    /// <summary>From any page of a model's menu to the table.</summary>
    public static void CloseMenu(this Child child) => child.TapUntil(MenuBack, () => child.App.Ask("lobby") == "free");

    /// <summary>For a start that comes back to a model's menu, perhaps with the news over it.</summary>
    /// <returns>How long after the process's start a pointer could first meet a button there.</returns>
    public static TimeSpan WaitForAnswer(this Child child)
    {
        child.WaitFor("scene", "Lobby");
        child.WaitFor($"point {(child.Sees("news") ? NextNews : MenuBack)}", Child.IsPlace, "to be a place");
        return Stopwatch.GetElapsedTime(child.App.StartedAt);
    }

    /// <summary>From such a start to the menu itself.</summary>
    public static void Arrive(this Child child)
    {
        child.WaitForAnswer();
        if (!child.Sees("news"))
            return;

        child.TapUntil(NextNews, () => Child.IsPlace(child.App.Ask($"point {LastNews}")));
        child.Tap(LastNews);
    }

    /// <summary>For a button that leads a step further each time.</summary>
    private static void TapUntil(this Child child, string name, Func<bool> isThere)
    {
        const int mostSteps = 6;
        for (var taps = 0; child.Watch($"point {name}", unless: isThere) is [var at]; taps++)
        {
            if (taps == mostSteps)
                throw child.Stuck($"{mostSteps} taps on \"{name}\" have led nowhere.");
            child.Tap($"\"{name}\"", at);
        }
    }

    /// <summary>A tap right after the one that has turned it would count as the second half of a double click.</summary>
    private static void LookAtPage(this Child child) => child.LetFramesPass(40);

    private static void CloseInstructions(this Child child)
    {
        child.Tap(NextPage);
        child.WaitFor("station", seen => seen != "BuildingInstructions", "to be past the instructions");
    }
}
