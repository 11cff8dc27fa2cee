/*
 * Plays at random on a programming screen, then checks that the app comes to rest in good order.
 * Play makes one move at a time and PointOnAny finds it a target, both drawing on the one seeded
 * Random, so a seed repeats its choices. Afterwards the program is stopped, open interactions get
 * time to end, and the log, the input and the current interaction are checked. Last, ReadWork
 * compares what was stored unasked with what a forced save writes.
 */
using System.Globalization;
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;
using Programming;
using Programming.Persistence;
using Tool.Screens;

namespace Tool.Tests;

/// <summary>A child who taps and drags whatever is there, and seldom waits for anything.</summary>
public sealed class RandomPlayTests
{
    private const int Moves = 200;

    private static readonly KeyCode[] Keys = [KeyCode.Escape, KeyCode.Backspace, KeyCode.Enter, KeyCode.Delete, KeyCode.Minus];

    public static MatrixTheoryData<string, int> Starts => new(["coding-sample", "own-block-filled", "own-block-inside", "own-block-sound"], [1, 2]);

    [Theory]
    [MemberData(nameof(Starts))]
    public void The_programming_screen_logs_no_error_still_answers_and_has_all_work_stored_once_it_rests(string screen, int seed)
    {
        using var stage = new Stage(Stage.Desktop, CultureInfo.GetCultureInfo("en-US"));
        var (world, random) = (stage.World, new Random(seed));
        stage.Show(ScreenList.Named(screen));

        // Going back to the lobby would end most stories before they begin.
        world.FindComponents<Transform>(withInactive: true).Single(place => place.Object.Name == "Way back").With<CanvasGroup>().BlocksHits = false;

        // Stops at the first error, so the log isn't buried under whatever follows from it.
        for (var move = 0; move < Moves && world.Log.Errors.Count == 0; move++)
        {
            Play(world, random);
            // About one move in three is followed by only 2 steps, so the next one lands while
            // things are still under way.
            world.Step(random.Next(3) == 0 ? 2 : 25);
        }

        ExecutionManager.Instance.GlobalStop();
        world.StepSeconds(8);
        if (InteractionLifespan.CurrentInteraction is HardwareDialogLifeSpan)
            world.Tap("Hub list(Clone)/Close");
        world.StepSeconds(1);
        Assert.Equal("", string.Join('\n', world.Log.Errors.Select(error => error.Text + error.StackTrace)));
        Assert.True(world.Input.EventSystem!.Enabled, "The input has stayed locked.");
        Assert.True(InteractionLifespan.CurrentInteraction is BigLibLifespan or null or { Interruptable: true }, $"{InteractionLifespan.CurrentInteraction} has stayed.");

        InteractionLifespan.SetInteraction(null);
        world.StepSeconds(6);
        // This must be read before the forced save, or the comparison would hold even if nothing
        // had been stored by itself.
        var storedAtRest = ReadWork();
        CanvasHandler.Instance.SaveProject(forceSave: true, generateThumbnail: false, onDoneSaving: null);
        Assert.Equal(ReadWork(), storedAtRest);
    }

    /// <summary>What is stored of the child's work, wherever the camera stands.</summary>
    private static string ReadWork()
    {
        var persistence = PersistenceManager.Instance;
        var project = persistence.LoadProject(CanvasHandler.Instance.ProjectLocation, allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: false);
        // Own blocks are sorted, so their order in the project doesn't matter; the main canvas is
        // put in front after sorting and stays first.
        return string.Join('\n', project.compositeBlockDefinitions.Select(block => $"{block.blockType} {block.colorName} {block.iconFilePath} {Write(block.canvas)}").Order().Prepend(Write(project.program.mainCanvas)));

        // A fresh view state replaces the stored one, so that scrolling alone makes no difference.
        string Write(PCanvas canvas) => persistence.SerializeToJson(new PCanvas(canvas) { viewState = new PViewState() });
    }

    private static void Play(World world, Random random)
    {
        // Of 100 numbers, 35 click a Selectable, 25 click any Graphic, 30 drag, 5 strike a key, 4
        // turn the wheel and 1 resizes the screen.
        switch (random.Next(100))
        {
            case < 35:
                world.Click(PointOnAny<Selectable>(world, random));
                break;
            case < 60:
                world.Click(PointOnAny<Graphic>(world, random));
                break;
            case < 90:
                var start = PointOnAny<Graphic>(world, random);
                // The drag goes by way of a point 120 away from its start before it heads for the
                // target.
                world.Drag(start, start + new Vector2(0, 120), PointOnAny<Graphic>(world, random));
                break;
            case < 95:
                world.Strike(random.GetItems(Keys, 1)[0]);
                break;
            case < 99:
                world.TurnWheel(random.Next(-3, 4));
                break;
            default:
                world.Screen = new Screen(random.Next(800, 1920), random.Next(500, 1200), Stage.Desktop.Dpi);
                break;
        }
    }

    /// <summary>Anywhere, if it finds no such thing within reach.</summary>
    private static Vector2 PointOnAny<T>(World world, Random random) where T : UiComponent
    {
        var hits = new List<Hit>();
        var point = Vector2.Zero;
        for (var tries = 0; tries < 150; tries++)
        {
            point = world.Screen.Size * new Vector2(random.NextSingle(), random.NextSingle());
            hits.Clear();
            world.Views.FindHits(point, hits);
            // Only the topmost hit counts, so covered things aren't chosen, and graphics 700 wide
            // or more are passed over. T may sit on a parent, as with a label inside a button.
            // After 150 misses the last point tried is returned.
            if (hits is [var top, ..] && top.Graphic.RectTransform.Width < 700 && top.Object.GetComponentInParent<T>() != null)
                break;
        }

        return point;
    }
}
