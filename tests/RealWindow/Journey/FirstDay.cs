using Observer;

namespace Journey;

/// <summary>A child's first time with the app, and what it finds when it comes back.</summary>
/// <param name="tell">Gets a line for each station that has been passed.</param>
public sealed class FirstDay(Child child, Action<string> tell)
{
    public const int Activity = 111;

    /// <summary>Less than the tutorial's program drives, and more than any calibration.</summary>
    private const int LeastDegrees = 180;

    /// <summary>On an empty data folder. It ends in the menu of the first model.</summary>
    public void Play()
    {
        child.WaitFor("scene", "Lobby");
        child.Expect("scenes", "Splash Start Lobby");
        tell("The splash and the title have led through the gate to the lobby.");

        child.WaitFor("lobby", "taps only");
        child.Choose("GettingStarted");
        child.Expect($"completed {Activity}", Wire.No);
        child.Open(Activity);
        tell("The first start has led to the first model, and its first activity is open.");

        child.LeafThroughInstructions();
        child.WaitFor("station", "Connection");
        child.WaitFor("hub", "off");
        child.Connect();
        tell("The model is built, and a press on the hub's button has connected it.");

        var (left, right) = (Angle("A"), Angle("B"));
        child.FollowGlove(Activity);
        (left, right) = (Angle("A") - left, Angle("B") - right);
        if (Math.Min(Math.Abs(left), Math.Abs(right)) < LeastDegrees)
            throw new JourneyException($"The tutorial's program should drive the cart, but its motors have turned by {left}° and {right}°.");
        tell($"The tutorial is done, and its program has turned the motors by {left}° and {right}°.");

        NameHub("Rolly");
        tell("The hub has the name that was typed.");

        child.Leave();
        child.WaitFor($"completed {Activity}");
        child.Find("Activity 112");
        tell("Back in the lobby, the activity is completed.");
    }

    /// <summary>In the next run on the same data folder.</summary>
    public void ComeBack()
    {
        child.Arrive();
        child.Expect($"completed {Activity}", Wire.Yes);
        child.Open(Activity);
        child.Connect();
        child.WaitFor("station", "Activity");
        tell("The menu is where it was left, and the activity opens without instructions and tutorial.");

        var before = Angle("A");
        child.Tap("the start block", child.FindBlock("Start"));
        child.WaitFor("angle A", seen => Math.Abs(int.Parse(seen) - before) >= LeastDegrees, $"to be {LeastDegrees}° from {before}°");
        tell("The child's program is still there, and turns the motor.");

        child.Leave();
        child.Open(112);
        tell("The next activity is unlocked.");
    }

    private int Angle(string socket) => int.Parse(child.App.Ask($"angle {socket}"));

    private void NameHub(string name)
    {
        child.Tap("Hub indicator");
        child.Tap("Hubs/Rename");
        child.Strike("ctrl+a");
        child.Type(name);
        child.Strike("Return");
        child.WaitFor("hub-name", name);
        child.Tap("Hub list(Clone)/Close");
    }
}
