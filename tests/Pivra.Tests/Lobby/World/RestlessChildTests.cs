/*
 * Plays random input in the lobby and checks after each round that it can be brought back to its
 * overview with input on. Each of four rounds plays up to thirty deeds, sometimes restarts the
 * app, and then calls FindWayBack. Points to press come from Controls, which lists what a pointer
 * can really hit. All choices are drawn from one seeded Random, so a draw that is added, removed
 * or moved changes what a seed plays.
 */
using System.Numerics;
using Engine.Geometry;
using Engine.Input;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using Halix;

namespace Pivra.Tests.Lobby;

/// <summary>A child presses whatever there is, at any moment and with both hands. Afterwards the way back must be open.</summary>
public sealed class RestlessChildTests : LobbyTest
{
    /// <summary>
    /// The order is a ranking: the first name that can be pressed is taken.
    /// </summary>
    private static readonly string[] WaysOut = ["Close", "Ok", "Next", "Back", "Videos tab", "Primary"];

    /// <summary>
    /// What was done in the current round, for the message of a failed check.
    /// </summary>
    private readonly List<string> story = [];
    private Random dice = null!;

    private bool IsInLobby => Whole.IsAt(EScene.Lobby);

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void Whatever_is_pressed_the_lobby_comes_back_whole(int seed)
    {
        dice = new Random(seed);
        // Seed 0 plays a first start, seed 5 a later one since 5 % 4 is 1. In a first start no
        // activity is completed; otherwise about half of them are.
        var isFirstStart = seed % 4 == 0;
        Prefs.SetIsFirstTimeOpen(isFirstStart);
        Whole.ToLobby();
        foreach (var activity in DataStorage.ModelList!.Models.SelectMany(model => model.ThemeList.Themes).SelectMany(theme => theme.ActivityDatas))
            activity.SetCompleted(!isFirstStart && dice.Next(2) == 0);

        for (var round = 0; round < 4; round++)
        {
            story.Clear();
            if (round % 2 == 1)
                ChooseModel();
            // The round ends early when a deed has led out of the lobby.
            for (var turn = 0; turn < 30 && IsInLobby; turn++)
                Fiddle();
            if (dice.Next(4) == 0)
                StartAgain();
            FindWayBack();
        }
    }

    private void ChooseModel()
    {
        // At least one model must be interactive, because an empty array has no element to pick.
        var models = Array.FindAll(LobbyRoot.Instance.ModelButtons, button => button.IsInteractive);
        var model = models[dice.Next(models.Length)];
        story.Add(model.Model.ToString());
        model.OnClick();
    }

    private void StartAgain()
    {
        story.Add("restart");
        Whole.Restart();
        Whole.ToLobby();
    }

    private void Fiddle()
    {
        var (here, there) = (Somewhere(), Somewhere());
        var deed = dice.Next(12);
        story.Add($"deed {deed} at {World.Clock.Time:0.00}");
        // Of twelve equally likely numbers, one drags, one holds for 2.1 seconds, three press with
        // two fingers, two click 2 to 39 times, one resizes the window, and the remaining four
        // click once.
        switch (deed)
        {
            case 0:
                World.Drag(here, new Vector2(dice.NextSingle(), dice.NextSingle()) * World.Screen.Size);
                break;
            case 1:
                World.PressMouse(here);
                World.StepSeconds(2.1);
                World.ReleaseMouse(here);
                break;
            case 2 or 3 or 4:
                PressBoth(here, there, framesApart: dice.Next(3));
                break;
            case 5 or 6:
                for (var clicks = dice.Next(2, 40); clicks > 0; clicks--)
                    World.Click(here);
                break;
            case 7:
                Resize(dice.Next(800, 2600), dice.Next(600, 1200));
                break;
            default:
                World.Click(here);
                break;
        }

        // Half of the pauses last under ten frames, so that the next deed often falls into a
        // running animation.
        World.Step(dice.Next(2) == 0 ? dice.Next(10) : dice.Next(120));
    }

    private void PressBoth(Vector2 first, Vector2 second, int framesApart)
    {
        World.Input.Push(InputRecord.FingerDown(1, first));
        World.Input.Push(InputRecord.FingerDown(2, second));
        World.Step(2);
        World.Input.Push(InputRecord.FingerUp(1, first));
        // With 0 frames apart, both fingers lift in the same step.
        World.Step(framesApart);
        World.Input.Push(InputRecord.FingerUp(2, second));
        World.Step();
    }

    private Vector2 Somewhere()
    {
        (string Name, Vector2 Point)[] places =
        [
            .. Controls(),
            .. LobbyRoot.Instance.ModelButtons.Where(_ => Eye.IsClickEnabled).Select(button => (button.Model.ToString(), PointOn(button.Model))).Where(place => place.Item2.X > 0 && place.Item2.X < World.Screen.Width),
            ("anywhere", new Vector2(dice.NextSingle(), dice.NextSingle()) * World.Screen.Size),
        ];
        // Each place has the same chance, however many controls there are. The random point keeps
        // the array from ever being empty.
        var (name, point) = places[dice.Next(places.Length)];
        story.Add(name);
        return point;
    }

    /// <summary>Those that a pointer can meet at their middle.</summary>
    private IEnumerable<(string Name, Vector2 Point)> Controls()
    {
        foreach (var control in World.FindComponents<Selectable>())
        {
            var area = (RectTransform)control.Transform;
            var middle = area.PointToWorld(new Vector3(area.Rect.Center, 0));
            // A canvas with a camera needs its points projected. Without one, the world position
            // already is the screen position.
            var point = (control.Object.GetComponentInParent<Canvas>()?.EventCamera?.WorldToScreen(middle) ?? middle).AsVector2();
            var hits = new List<Hit>();
            if (new Rect(Vector2.Zero, World.Screen.Size).Contains(point))
                World.Views.FindHits(point, hits);
            // The topmost hit must belong to this control, be it the control itself or a label
            // inside it. One that is covered by something else is left out.
            if (hits is [var top, ..] && top.Object.GetComponentInParent<Selectable>() == control)
                yield return (control.Object.Name, point);
        }
    }

    private bool CanPress(string name) => Controls().Any(control => control.Name == name);

    private void FindWayBack()
    {
        for (var step = 0; step < 14; step++)
        {
            AwaitCalm();
            if (Eye.IsClickEnabled && CanPress("Primary"))
                break;

            World.Strike(KeyCode.Escape);
            // Listed once and after Escape, which may have closed something. Without the list, the
            // whole search for hits would run again for each name.
            var controls = Controls().ToList();
            if (WaysOut.SelectMany(name => controls.Where(control => control.Name == name)).ToList() is [var (way, point), ..])
            {
                story.Add("out by " + way);
                World.Click(point);
            }
        }

        Check(Eye.IsClickEnabled, $"The lobby stays deaf, with {string.Join(", ", Controls().Select(control => control.Name))} to press");
        // In the overview the camera stands at Z = -Distance.
        Check(Chosen is null && !LobbyScene.IsMenuOpen && !Eye.LobbyCamera.IsCovered && MathF.Abs(EyePosition.Z + LobbyCameraBuilder.Distance) < 0.01f, "The lobby isn't in its overview");
        Check(CanPress("Primary") && CanPress("Videos tab"), "A side panel is gone");
        Check(!CanPress("Back"), "The back button has stayed");
        // While drags are off the child can't scroll, so the first model must stand between a
        // tenth and nine tenths of the width.
        Check(Eye.IsDragEnabled || PointOn(ModelType.GettingStarted).X / World.Screen.Width is > 0.1f and < 0.9f, "The only model that answers is out of reach");
    }

    private void AwaitCalm()
    {
        var calm = 0;
        // Counts the checks in a row that find the input on and starts again at 0 when it is off,
        // so a short gap between two animations doesn't pass for calm. The code canvas counts as
        // calm whatever its input.
        Check(World.StepUntil(() => (calm = UIManager.Instance.InputEnabled || Whole.IsAt(EScene.CodeCanvas) ? calm + 1 : 0) > 80, seconds: 90), "The input stays off");
        if (IsInLobby)
            return;

        // Calm elsewhere isn't enough: the lobby is entered again and has to become calm too.
        Whole.ToLobby();
        AwaitCalm();
    }

    private void Check(bool isSound, string fault) => Assert.True(isSound, $"{fault}, after: {string.Join(" | ", story)}");
}
