using System.Numerics;
using Coding.Tests.Framework.Logging;
using Desktop;
using Engine.Geometry;
using Engine.Input;
using Engine.Platform;
using Engine.Sound.Devices;
using Halix;
using Kivo.Logger;
using Newtonsoft.Json.Linq;
using Pivra.Tests.Lobby.Menu;
using Pivra.Tests.Tutorials;
using Programming;
using StandIns.Hubs.Devices;
using Tests;
using Tutorial;
using Utilities;

namespace Pivra.Tests.Course;

/// <summary>Takes every activity from its tile to its completion, as a child without a microphone would.</summary>
public sealed class CourseTests : MenuTest
{
    private const int SecondsForHint = 20;
    private const int SecondsForBubble = 5;

    /// <summary>Each with its <see cref="Deeds"/>.</summary>
    private static readonly (int Id, string Deeds)[] Course =
    [
        (11, ""),
        (12, ""),
        (13, ""),
        (21, "near far"),
        (22, "green red"),
        (23, "knock near far"),
        (31, "green green far near near far"),
        (32, ""),
        (33, ""),

        (111, ""),
        (112, ""),
        (113, "near far"),

        (211, "red far"),
        (212, "near far"),
        (213, "red far green far"),
        (221, "near far"),
        (222, "near far"),
        (223, "near far"),

        (311, ""),
        (312, "distance:3 distance:6"),
        (313, ""),
        (321, ""),
        (322, ""),
        (323, ""),

        (711, "near green far"),
        (721, ""),

        (411, ""),
        (412, ""),
        (413, "red blue"),
        (421, ""),
        (422, ""),
        (423, "red blue"),

        (611, ""),
        (612, "push:JoystickBoard"),
        (613, ""),
        (621, "yellow green red"),
        (622, "push:SliderBoard"),
        (623, "red"),

        (811, "near far"),
        (821, "push:Button"),
    ];

    private readonly RecordingAppender log = new();

    public static TheoryData<int, string> Rows => [.. Course];

    /// <summary>The device layer warns of every ordinary connection, and a tutorial of the missing microphone.</summary>
    private IEnumerable<string> Warnings => log.Records
        .Where(record => record.Level >= LogLevel.WARN && !record.ClassName.StartsWith(nameof(KivoDeviceSDK), StringComparison.Ordinal))
        .Where(record => !record.Text.EndsWith(AudioCreationStep.NoMicrophone, StringComparison.Ordinal))
        .Select(record => $"{record.ClassName}: {record.Text}");

    private static IEnumerable<ActivityTheme> GuidedThemes => Enum.GetValues<ModelType>()
        .Where(model => model is not (ModelType.CreativeCanvas or ModelType.Generic))
        .SelectMany(model => DataStorage.ModelList!.GetThemes(model)?.Themes ?? []);

    [Theory]
    [MemberData(nameof(Rows))]
    public void An_activity_is_played_from_its_tile_to_its_completion(int id, string words)
    {
        Prefs.SetMusicVolume(0);
        Prefs.SetSFXVolume(0);
        ToLobby();
        LogManager.AddAppender(log);
        var (activity, deeds, palette) = (DataStorage.GetActivity(id)!, new Deeds(Whole, words), new PaletteWatch(World));

        OpenByItsTile(activity);
        Whole.Connect();
        Whole.Build();
        if (activity.HasTutorial())
            new HandFollower(Whole) { WithoutHand = deeds.DoNext }.FinishTutorial();
        World.StepSeconds(1);
        if (!Whole.IsAt(EScene.CodeCanvas))
            Whole.Open(id);
        RunLastHint(activity, deeds);
        Whole.Leave();

        Assert.Empty(palette.Flashes);
        Assert.True(IsCompleted(activity));
        Assert.All(WaitingFor(activity), next => Assert.True(next.IsUnlocked()));
        Assert.False(Warnings.Any(), string.Join('\n', Warnings));
    }

    /// <summary>With the blocks where the app, or the hand, has put them.</summary>
    [Theory]
    [InlineData(800, 500)]
    [InlineData(1280, 800)]
    [InlineData(1366, 768)]
    [InlineData(584, 1280)]
    public void No_activitys_bubble_is_cut_off(int width, int height)
    {
        World.Screen = new Screen(width, height, 96);
        ToLobby();
        var window = new Rect(Vector2.Zero, World.Screen.Size);

        var seen = Course.Where(row => DataStorage.GetActivity(row.Id)!.DynamicBriefings is [_, ..])
            .ToDictionary(row => row.Id, row => WatchBubbles(row.Id, new Deeds(Whole, row.Deeds)));

        Assert.Contains(seen.Values, places => places is not []);
        Assert.DoesNotContain(seen, activity => activity.Value.Exists(place => !window.Contains(place.Min) || !window.Contains(place.Max)));
    }

    /// <summary>A window may be narrow during a lesson, and wide at the next visit.</summary>
    [Theory]
    [InlineData(22, "green red", "/Halixo/OnRed")]
    [InlineData(622, "push:SliderBoard", "Start")]
    public void The_beginning_of_what_a_lesson_has_built_is_in_view_in_any_window(int id, string words, string beginning)
    {
        World.Screen = new Screen(701, 1040, 96);
        Whole.Open(id);
        new HandFollower(Whole) { WithoutHand = new Deeds(Whole, words).DoNext }.FinishTutorial();
        World.StepSeconds(1);
        Assert.True(IsInView());

        World.Screen = new Screen(1280, 800, 96);
        World.StepSeconds(1);
        Assert.True(IsInView());

        bool IsInView()
        {
            var block = Tutorial.TutorialUtility.BlocksOnCanvas.Single(block => block.Definition.TypeName == beginning);
            var (window, place) = (new Rect(Vector2.Zero, World.Screen.Size), TutorialHandUtility.GetScreenRect(block.View!.ContentView!.RectTransform));
            return window.Contains(place.Min) && window.Contains(place.Max);
        }
    }

    [Theory]
    [InlineData(582, 500)]
    [InlineData(2793, 2090)]
    public void The_warning_covers_no_block_of_its_lesson(int width, int height)
    {
        World.Screen = new Screen(width, height, 96);
        Whole.Open(613);
        World.StepSeconds(1);

        var (window, note) = (new Rect(Vector2.Zero, World.Screen.Size), TutorialHandUtility.GetScreenRect(UIManager.Instance.Get<UIWarningPanel>()!.RectTransform));
        Assert.True(window.Contains(note.Min) && window.Contains(note.Max));
        var blocks = Tutorial.TutorialUtility.BlocksOnCanvas.Select(block => TutorialHandUtility.GetScreenRect(block.View!.ContentView!.RectTransform)).ToList();
        Assert.Equal(4, blocks.Count);
        Assert.DoesNotContain(blocks, note.Overlaps);
    }

    /// <summary>On the palette it would be thrown away.</summary>
    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1280, 800)]
    [InlineData(1366, 768)]
    [InlineData(1920, 1080)]
    public void The_question_that_a_lesson_leaves_to_the_child_can_be_plugged_in(int width, int height)
    {
        World.Screen = new Screen(width, height, 96);
        Whole.Open(31);
        new HandFollower(Whole) { WithoutHand = new Deeds(Whole, "green green far near near far").DoNext }.FinishTutorial();
        World.StepSeconds(1);
        var choice = Tutorial.TutorialUtility.BlocksOnCanvas.Single(block => block.Definition.TypeName == "IfSwitch");
        var socket = choice.GetSnapPointByName(BlockModelFactory.GetParameterSnapPointName(0))!.AttachPoint!;
        var question = TutorialHandUtility.GetScreenRect(Tutorial.TutorialUtility.FindBlockRectTransformInPalette("EqualOperator")!).Center;

        World.Drag(question, question + new Vector2(0, 40), TutorialHandUtility.GetScreenPoint(socket, Vector2.Zero) - new Vector2(0, 30));

        World.StepSeconds(1);
        Assert.NotNull(choice.Parameters.Single().ActiveValue);
    }

    [Fact]
    public void A_tutorial_types_the_digit_that_its_text_names()
    {
        Whole.Open(112);

        new HandFollower(Whole).FinishTutorial();

        Assert.Equal(3, Convert.ToSingle(Tutorial.TutorialUtility.BlocksOnCanvas.SelectMany(block => block.Parameters).Single().DefaultValueProvider.Value));
    }

    [Fact]
    public void With_a_microphone_the_cat_greets_in_the_childs_voice()
    {
        World.Sound.Microphone.Device = new FedMicrophone { Signal = time => 0.2 * Math.Sin(3000 * time) };
        Whole.Open(222);
        var palette = new PaletteWatch(World);

        new HandFollower(Whole) { WithoutHand = new Deeds(Whole, "near far").DoNext }.FinishTutorial();

        Assert.Empty(palette.Flashes);
        var project = ZIBHub.Instance.CurrentProjectPath!;
        Whole.Leave();

        var ownBlocks = Directory.GetFiles(project, "compositeBlock.json", SearchOption.AllDirectories);
        var recording = Path.GetFileName(Path.GetDirectoryName(Assert.Single(ownBlocks, file => File.ReadAllText(file).Contains("UserSound", StringComparison.Ordinal))))!;
        Assert.Contains(ownBlocks.Select(File.ReadAllText), block => block.Contains("/Cat/Wave", StringComparison.Ordinal) && block.Contains(recording, StringComparison.Ordinal));
    }

    [Fact]
    public void Every_activity_has_its_row()
    {
        Whole.ToLobby();

        Assert.Equal(GuidedThemes.SelectMany(theme => theme.ActivityDataIds).Order(), Course.Select(row => row.Id).Order());
    }

    private static bool IsCompleted(ActivityData activity) => Prefs.GetActivityCompleted(activity);

    private static IEnumerable<AbstractProgram> WaitingFor(ActivityData activity) => GuidedThemes
        .SelectMany(theme => theme.ActivityDatas.Prepend<AbstractProgram>(theme))
        .Where(other => other.UnlockConditions is [{ } only] && only.GetAbstractProgram() == activity);

    /// <summary>Completes just what stands before it, and only what is open by then: so it needs no long press.</summary>
    private static void Reach(ActivityData activity)
    {
        AbstractProgram[] gates = [DataStorage.GetThemeOf(activity)!, activity];
        foreach (var earlier in gates.SelectMany(gate => gate.UnlockConditions ?? []).Select(condition => condition?.GetAbstractProgram()).OfType<ActivityData>())
        {
            Reach(earlier);
            earlier.SetCompleted(true);
        }

        Assert.All(gates, gate => Assert.True(gate.IsUnlocked()));
    }

    private void OpenByItsTile(ActivityData activity)
    {
        Reach(activity);
        Prefs.SetRequirementShown(PopupPanelController.GetBoxSetTypeRequirementForModel(activity.Model), true);
        Open(activity.Model);
        if (World.FindComponents<ThemeButton>().Find(button => button.Theme == DataStorage.GetThemeOf(activity)) is { } theme)
        {
            theme.OnClicked();
            Settle();
        }

        World.Tap(World.FindComponents<ActivityButton>().Single(button => button.Data == activity));
        Whole.Until(() => Whole.IsAt(EScene.CodeCanvas));
    }

    /// <summary>It must make the hub or the speaker do something.</summary>
    private void RunLastHint(ActivityData activity, Deeds deeds)
    {
        var file = Path.Combine(PathUtility.DefaultActivityZIBFolderPath(activity), activity.Hints!.Last(hint => hint.ProgramPath.Length > 0).ProgramPath);
        ZIBHub.Instance.ToggleExecution(false);
        CanvasHandler.Instance.LoadMainCanvas(JObject.Parse(File.ReadAllText(file))["mainCanvas"]!.ToString());
        var ear = new Ear(World).Listen(0.1, after: 2);
        var before = Outputs();

        ZIBHub.Instance.ToggleExecution(true);
        for (var fifth = 1; ear.IsSilent && Outputs() == before; fifth++)
        {
            Assert.True(fifth < 5 * SecondsForHint, "The hint's program does nothing.");
            ear.Listen(0.2);
            if (fifth % 5 == 0)
                deeds.DoNext();
        }
    }

    /// <returns>Where those of the tutorial lie, and the first one of the program that it leaves.</returns>
    private List<Rect> WatchBubbles(int id, Deeds deeds)
    {
        var places = new List<Rect>();
        var hasTutorial = Whole.Open(id).HasTutorial();
        Whole.Build();
        if (hasTutorial)
            new HandFollower(Whole) { WithoutHand = LookAndAct }.FinishTutorial();

        (Whole.Hub.State.Distance, Whole.Hub.State.Color) = (10, SensedColor.None);
        World.StepSeconds(1);
        ZIBHub.Instance.ToggleExecution(true);
        World.StepUntil(SeesAny, SecondsForBubble);
        return places;

        void LookAndAct()
        {
            SeesAny();
            deeds.DoNext();
        }

        bool SeesAny()
        {
            var bubbles = World.FindComponents<UIBriefing>().FindAll(bubble => bubble is { IsExpanded: true, IsAnimating: false });
            places.AddRange(bubbles.Select(bubble => TutorialHandUtility.GetScreenRect(bubble.PivotRectTransform)));
            return bubbles is not [];
        }
    }

    private string Outputs() => string.Join(' ', [.. Whole.Hub.State.Motors.Values.Select(motor => motor.Position), .. Whole.Hub.State.Lights.Values.Cast<object>()]);
}
