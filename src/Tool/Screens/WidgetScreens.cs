using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Programming;

namespace Tool.Screens;

/// <summary>The controls around the canvas, as the samples show them.</summary>
internal static class WidgetScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        new("widgets-joystick", stage => Play(stage, "RemoteControl")),
        new("widgets-slider-counter", stage => Play(stage, "ControlDesk")),
        new("widgets-all-held", ShowAllHeld),
        new("widgets-play-canvas", stage => ShowPlayCanvas(stage)),
        new("widgets-play-canvas-held", ShowPlayCanvasHeld),
        new("widgets-duplicating", ShowDuplicating),
    ];

    private static World Play(Stage stage, string sample)
    {
        stage.Whole.OpenSample(sample);
        stage.World.Tap("Socket/Play");
        stage.World.StepSeconds(1);
        return stage.World;
    }

    private static void ShowDuplicating(Stage stage)
    {
        stage.Whole.OpenSample("RemoteControl");
        stage.World.Tap("Toolbar/Duplicate");
    }

    private static void ShowAllHeld(Stage stage)
    {
        var world = Play(stage, "RemoteControl");
        var panel = UIBlockWidgetPanel.Instance!;
        panel.UpdateBlockVisibility(UIBlockType.Slider, visible: true, updateUI: true);
        panel.UpdateBlockVisibility(UIBlockType.Counter, visible: true, updateUI: true);
        panel.SetSlider(-70);
        panel.SetCounter(-46758.9f);
        world.StepSeconds(0.5);
        Hold(world, finger: 1, "Joystick", by: new Vector2(50, 45));
        Hold(world, finger: 2, "ButtonPlace/Button", by: Vector2.Zero);
    }

    private static World ShowPlayCanvas(Stage stage)
    {
        var world = Play(stage, "ControlDesk");
        world.Tap("ButtonPlace/Button");
        world.StepSeconds(1.5);
        return world;
    }

    private static void ShowPlayCanvasHeld(Stage stage)
    {
        var world = ShowPlayCanvas(stage);
        world.Tap("ID: 4 Type: Button3/Upper");
        Hold(world, finger: 1, "Slider", by: new Vector2(0, -70));
        Hold(world, finger: 2, "ID: 3 Type: Button2/Upper", by: Vector2.Zero);
    }

    private static void Hold(World world, int finger, string name, Vector2 by)
    {
        var start = world.PointOn(name);
        world.Input.Push(InputRecord.FingerDown(finger, start));
        world.Step();
        world.Input.Push(InputRecord.FingerMoved(finger, start + by));
        world.Step();
    }
}
