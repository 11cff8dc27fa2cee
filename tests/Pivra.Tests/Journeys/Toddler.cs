using System.Numerics;
using Desktop;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Halix;
using Pivra.Tests.Services;
using StandIns;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Journeys;

/// <summary>A child who tries everything in the whole app, what is new to it first, and seldom waits.</summary>
internal sealed partial class Toddler(HeadlessApp app, int seed)
{
    /// <summary>In taps. It outlasts the minute in which an update waits for a hub that has gone.</summary>
    private const int Patience = 70;

    private static readonly KeyCode[] Keys = [KeyCode.Escape, KeyCode.Escape, KeyCode.Enter, KeyCode.Backspace, KeyCode.Delete, KeyCode.Tab, KeyCode.Space, KeyCode.Left, KeyCode.Right];
    private static readonly string[] Texts = ["7", "0", "a", " ", "../", "<b>", "ü猫", "Mimi the very, very, very long cat"];
    private static readonly int[] Pauses = [1, 1, 4, 12, 25, 25, 50, 90];

    private readonly Random random = new(seed);
    private readonly HandFollower follower = new(app);
    private readonly Reach reach = new(app.World, new Random(seed));

    /// <summary>Whether it keeps to the screen that it is on: it has no fancies, and takes no way out.</summary>
    public bool StaysPut { get; init; }

    /// <summary>All that it has done, to tell how it came to a fault.</summary>
    public List<string> Diary { get; } = [];

    private World World => app.World;

    private HubState Hub => app.Hub.State;

    public void Play(int moves)
    {
        for (var move = 0; move < moves && !app.Faults.Any(); move++)
        {
            Move();
            World.Step(OneOf(Pauses));
            PlayInTab();
        }
    }

    /// <summary>With the pointer alone, and whatever has become of the hub: it takes every way out that it sees, until a model opens its menu.</summary>
    public bool FindsLobbyThatAnswers()
    {
        var tried = new Reach(World, random);
        for (var tries = 0; tries < Patience; tries++)
        {
            World.StepSeconds(0.7);
            World.StepUntil(() => UIManager.Instance.InputEnabled && !SceneChanger.Instance.IsChanging, 4);
            World.StepSeconds(0.8);
            if (LobbyRoot.Instance is { SelectedModelButton: null } && reach.Model() is { } model)
            {
                Tap(model);
                if (World.StepUntil(() => UIManager.Instance.Get<UICardboardPanel>() is { IsVisible: true } || UIManager.Instance.Get<UICreativeCanvasPanel>() is { IsVisible: true }, 4))
                    return true;
            }

            app.Services.Tab.Close();

            // Now and then it tries something else: a way out may be deaf until a question is answered.
            if (tries % 8 < 7 && (tried.Control(Reach.LeadsOut) ?? tried.Control(Reach.LeadsOn)) is { } way)
                Tap(way);
            else if (!FollowHand())
                Tap(tried.Control() ?? reach.Anywhere());
        }

        return false;
    }

    private void Move()
    {
        if (random.Next(2) == 0 && (FollowHand() || OpenGate()))
            return;

        if (!StaysPut && random.Next(6) > 0 && FollowFancy())
            return;

        if (random.Next(8) == 0 && World.FindComponent<UIConnectionPanel>() is { Dialog.IsVisible: true })
            Mend();
        if (random.Next(6) == 0 && BuildingInstructionsController.IsBuildingInstructionPanelOpen() && reach.Control(name => name == "Handle") is { } tongue)
            Tap(tongue);
        if (random.Next(10) > 0)
            World.StepUntil(() => !SceneChanger.Instance.IsChanging);

        Action move = random.Next(100) switch
        {
            < 12 => () => Tap(reach.Control(Reach.LeadsOn) ?? Aim()),
            < 42 => () => Tap(Aim()),
            < 46 => () => Tap(reach.Anywhere()),
            < 50 => () => Tap(Aim(), times: 2),
            < 53 => () => TapOneAfterOther(Aim(), Aim()),
            < 56 => () => Hold(Aim(), () => World.StepSeconds(2.2)),
            < 60 => () => Hold(Aim(), OneOf<Action>(Strike, Resize, Minimise, Mishap)),
            < 67 => () => Drag(reach.Control(name => name.StartsWith("PaletteBlock", StringComparison.Ordinal)) ?? Aim(), reach.Anywhere()),
            < 74 => () => Drag(Aim(), random.Next(2) == 0 ? Aim() : reach.Anywhere()),
            < 77 => () => Drag(reach.Anywhere(), reach.Anywhere()),
            < 79 => () => TwoFingers(Aim(), Aim()),
            < 82 => Strike,
            < 84 => () => World.Type(Note("types", OneOf(Texts))),
            < 85 => () => World.TurnWheel(Note("turns the wheel by", random.Next(-3, 4))),
            < 87 => Resize,
            < 88 => Minimise,
            < 91 => Mishap,
            < 94 => Wave,
            _ => Mend,
        };
        move();
    }

    /// <summary>Ways out mostly get a second thought, or it would never stay anywhere.</summary>
    private Reach.Spot Aim() =>
        (random.Next(3) == 0 ? reach.Model() : null) ?? reach.Control(!StaysPut && random.Next(5) == 0 ? null : name => !Reach.LeadsOut(name)) ?? reach.Anywhere();

    private void Tap(Reach.Spot spot, int times = 1)
    {
        for (var i = 0; i < times; i++)
            World.Click(Note("taps", spot).Point);
    }

    private void TapOneAfterOther(Reach.Spot first, Reach.Spot second)
    {
        Tap(first);
        Tap(second);
    }

    private void Hold(Reach.Spot spot, Action meanwhile)
    {
        var end = spot.Point + new Vector2(0, OneOf(0, 0, 90, -90));
        World.PressMouse(Note("holds", spot).Point);
        World.MoveMouse(Vector2.Lerp(spot.Point, end, 0.5f));
        World.MoveMouse(end);
        meanwhile();
        World.Step(10);
        World.ReleaseMouse(end);
    }

    private void Drag(Reach.Spot from, Reach.Spot to) =>
        World.Drag(Note("drags", from).Point, from.Point + new Vector2(0, OneOf(0, 60)), Note("  to", to).Point);

    private void TwoFingers(Reach.Spot first, Reach.Spot second)
    {
        Note("puts two fingers on", (first, second));
        var step = new Vector2(0, OneOf(0, 20));
        Touch(InputRecord.FingerDown(1, first.Point), InputRecord.FingerDown(2, second.Point));
        for (var i = 1; i <= 4; i++)
            Touch(InputRecord.FingerMoved(1, first.Point + i * step), InputRecord.FingerMoved(2, second.Point - i * step));
        Touch(InputRecord.FingerUp(1, first.Point + 4 * step), InputRecord.FingerUp(2, second.Point - 4 * step));

        void Touch(InputRecord one, InputRecord other)
        {
            World.Input.Push(one);
            World.Input.Push(other);
            World.Step();
        }
    }

    private bool FollowHand()
    {
        if (follower.Look() is null || follower.Watch() is not { } gesture)
            return false;

        follower.Perform(Note("follows the hand", gesture));
        return true;
    }

    private bool OpenGate()
    {
        if (World.FindComponent<Kivo.Core.UI.ParentalGateWindow>() is not { QuestionText.Text.Length: > 0 })
            return false;

        World.AnswerGate(Note("has a parent answer the gate:", true));
        return true;
    }

    private void Strike() => World.Strike(Note("strikes", OneOf(Keys)));

    private void Resize() => World.Screen = Note("resizes to", new Screen(OneOf(800, 1024, 1280, 1913), OneOf(500, 640, 800, 1187), World.Screen.Dpi));

    private void Minimise()
    {
        World.RaiseFocus(false);
        World.RaisePaused(true);
        for (var frames = Note("minimises for frames:", OneOf(1, 200)); frames > 0 && World.RunsWhilePaused; frames--)
            World.Step();
        World.RaisePaused(false);
        World.RaiseFocus(true);
    }

    private void Mishap()
    {
        (string Name, Action Happen)[] mishaps =
        [
            ("off", app.Hub.SwitchOff),
            ("off", app.Hub.SwitchOff),
            ("out of reach", () => Hub.Radio.IsOutOfReach = true),
            ("drops packets", () => Hub.Radio.DropsPackets = true),
            ("slow", () => Hub.Radio.Delay = 0.7),
            ("no sensor", () => app.Hub.Unplug(Socket.C)),
            ("no motor", () => app.Hub.Unplug(Socket.D)),
            ("battery low", () => Hub.Battery = 3),
            ("overheats", () => Hub.IsOverheating = true),
            ("old firmware", app.Hub.InstallOldFirmware),
            ("Bluetooth off", () => app.Phone.SwitchedOn.Remove(PhoneFeature.Bluetooth)),
        ];
        var (name, happen) = OneOf(mishaps);
        Note("hub:", name);
        happen();
    }

    private void Wave() => (Hub.Distance, Hub.Color, Hub.IsButtonPressed) = Note("shows the hub", (random.Next(11), OneOf(Enum.GetValues<SensedColor>()), random.Next(4) == 0));

    /// <summary>Whatever it has done to the hub, that works again.</summary>
    public void Mend()
    {
        Note("hub:", "mended");
        (Hub.Radio.IsOutOfReach, Hub.Radio.DropsPackets, Hub.Radio.Delay, Hub.Battery, Hub.IsOverheating) = (false, false, 0, 100, false);
        app.Phone.SwitchedOn.Add(PhoneFeature.Bluetooth);
        if (app.Hub.FindPlugged(Socket.C) is null)
            app.Hub.Plug(Socket.C, IoType.VisionSensor);
        if (app.Hub.FindPlugged(Socket.D) is null)
            app.Hub.Plug(Socket.D, IoType.TachoMotor);
        app.Hub.SwitchOn();
    }

    private T OneOf<T>(params T[] choices) => choices[random.Next(choices.Length)];

    private T Note<T>(string deed, T what)
    {
        Diary.Add($"{World.Clock.Time:F2} {deed} {what}");
        return what;
    }
}
