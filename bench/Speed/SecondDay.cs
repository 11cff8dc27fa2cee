using System.Drawing;
using Journey;

namespace Speed;

/// <summary>What the first day leaves out: free drags, zooming, an editor, hints, the lobby with its panels, and a project of the child's own. It ends where it began.</summary>
internal sealed class SecondDay(Child child)
{
    private readonly Point bare = child.At(900, 220);

    public void Play()
    {
        child.Arrive();
        child.Open(FirstDay.Activity);
        child.Connect();
        PlayOnCanvas();
        child.Leave();

        child.Open(112);
        child.Connect();
        child.FollowGlove(112);
        child.Leave();

        child.CloseMenu();
        LookAround();
        PlayFreely();
        child.Choose("GettingStarted");
    }

    private void PlayOnCanvas()
    {
        child.Drag("a block out of the palette, the first drag after a start", [child.FindBlock("PaletteBlock/GettingStarted/Back"), child.At(400, 300), child.At(800, 520)]);
        child.Drag("that block back to the palette", [child.FindBlock("/GettingStarted/Back"), child.At(640, 740)]);
        var start = child.FindBlock("Start");
        child.Drag("the whole strip", [start, child.At(300, 200), child.At(700, 500), start]);
        child.Drag("the canvas", [bare, child.At(600, 300), bare]);
        child.TurnWheel(bare, notches: -4);
        child.TurnWheel(bare, notches: 4);
        child.Tap("the start block", child.FindBlock("Start"));
        child.Tap("Stop control/Stop");
        child.Tap("Instructions/Handle");
        child.SkipInstructions();
    }

    private void PlayFreely()
    {
        // The first tap only opens its curtain.
        child.Drag("the lobby", [child.At(240, 150), child.At(1040, 150)]);
        child.Drag("the lobby", [child.At(240, 150), child.At(1040, 150)]);
        child.Tap("the curtain", child.Watch("model CreativeCanvas")[0]);
        child.LetFramesPass(180);
        child.Choose("CreativeCanvas");
        child.Tap("Templates/Empty");
        child.WaitFor("scene", "CodeCanvas");
        child.Connect();
        string[] taps = ["Tabs/hardware", "Tabs/sound", "Tabs/UserSounds", "NewSoundBlockButton(Clone)", "Board/Close"];
        foreach (var name in taps)
            child.Tap(name);
        child.Leave();
        child.CloseMenu();
    }

    private void LookAround()
    {
        child.Drag("the lobby, with a fling", [child.At(1100, 150), child.At(500, 150)], flings: true);
        child.Tap("Side panels/Primary");
        child.Tap("Side panels/Primary");
        child.WaitFor("lobby", "free");
        child.Choose("Cat");
        child.Tap("Theme 210");
        child.CloseMenu();
    }
}
