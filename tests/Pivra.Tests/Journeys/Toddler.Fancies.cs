using System.Text.RegularExpressions;
using Engine.Input;
using Engine.Objects;
using Halix;

namespace Pivra.Tests.Journeys;

/// <summary>What lies many taps deep is never reached by chance alone. So now and then it sets its heart on something.</summary>
internal sealed partial class Toddler
{
    /// <summary>In moves that bring it no nearer.</summary>
    private const int Perseverance = 12;

    private const string CreativeCanvas = nameof(ModelType.CreativeCanvas);

    private static readonly string[] IntoProject = [CreativeCanvas, "Parcel", "Card", "Dismiss"];

    /// <summary>The names of the controls on each way, as patterns.</summary>
    private static readonly string[][] Fancies =
    [
        ["Account", "Log in|Register|Log out", "Log in"],
        ["Secondary", "Log in|Take|Refuse", "Take|Throw away"],
        ["Primary", "Language", "Toggle_.*"],
        [CreativeCanvas, "Edit", "Share", "Log in|Everybody|Friend.*", "Send", "Go on"],
        [.. IntoProject, "ModelBlock", "NewComposite.*|PaletteBlock[^/]*", "Border", "CustomizeButton|BlockButton", "Item .*|Confirm"],
        [.. IntoProject, "ModelBlock", "NewComposite.*|PaletteBlock[^/]*", "Border", "flowcontrol"],
        [.. IntoProject, "UserSounds", "NewSound.*", "Record", "Close"],
        [.. IntoProject, "Play", "Joystick|Slider|Button|Upper", "Joystick|Slider|Button|Upper"],
    ];

    private string[] way = [];

    /// <summary>The moves until it has a new fancy: it stays for a while where the last has led it.</summary>
    private int content;

    private int setbacks;
    private bool hasSetOut;

    private bool FollowFancy()
    {
        if (way is [] && content-- > 0)
            return false;

        if (way is [])
            (way, content, setbacks, hasSetOut) = (OneOf(Fancies), random.Next(6, 30), 0, false);
        World.StepUntil(() => UIManager.Instance.InputEnabled && !SceneChanger.Instance.IsChanging, 4);
        World.StepSeconds(0.4);
        foreach (var (index, pattern) in way.Index())
        {
            if ((pattern == CreativeCanvas ? reach.Model(ModelType.CreativeCanvas) : reach.Control(name => Regex.IsMatch(name, $"^({pattern})$"))) is not { } step)
                continue;

            Tap(step);
            World.StepSeconds(0.6);
            (way, hasSetOut) = (way[(index + 1)..], true);
            return true;
        }

        if (++setbacks > Perseverance)
            way = [];
        return !hasSetOut && SeekBeginning();
    }

    /// <summary>Each way begins in the lobby, and the creative canvas stands at the table's left end.</summary>
    private bool SeekBeginning()
    {
        if (way is [CreativeCanvas, ..] && reach.Model() is { Point: var point })
            Drag(new Reach.Spot("the table", point with { X = 150 }), new Reach.Spot("the right", point with { X = World.Screen.Width - 1 }));
        else if (reach.Control(Reach.LeadsOut) is { } back)
            Tap(back);
        else
            return false;
        return true;
    }

    /// <summary>While a page is open, the app gets no input. It logs in, makes accounts, or closes the tab.</summary>
    private void PlayInTab()
    {
        if (app.Services.Tab.Page is null)
            return;

        using var tab = new TabVisit(app);
        var inTab = new Reach(tab.World, random);
        for (var moves = random.Next(8); moves > 0 && tab.IsOpen; moves--)
        {
            if (random.Next(4) == 0)
                tab.World.Type(Note("types in the tab", OneOf(Texts)));
            else
                tab.World.Click(Note("taps in the tab", inTab.Control(name => name != "Close") ?? inTab.Anywhere()).Point);
            tab.Pass(OneOf(Pauses));
        }
    }
}
