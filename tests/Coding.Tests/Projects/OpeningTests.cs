using System.Numerics;
using Coding.Tests.Persistence;
using Engine.Drawing;
using Engine.Objects;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Projects;

public sealed class OpeningTests : ProjectTest
{
    [Theory]
    [InlineData("Play Programming", CanvasType.Undefined, "Play Programming", "Play Programming", null)]
    [InlineData("Play", CanvasType.Programming, "Play", "Play", "uses both")]
    [InlineData(null, CanvasType.Programming, "Programming Palette", "Programming", "uses the old")]
    [InlineData(null, CanvasType.Play, "Play", "Play", "uses the old")]
    [InlineData(null, CanvasType.Undefined, "Programming Palette", "Programming", "uses neither")]
    [InlineData("Undefined Play", CanvasType.Undefined, "Undefined Play", "Play", "skipped")]
    public void It_starts_with_the_canvases_that_the_program_names(string? list, CanvasType oldForm, string settled, string shown, string? warning)
    {
        var project = Load(Store(CanvasOf("Start")));
        project.program.activeStartupCanvases = list?.Split(' ').Select(Enum.Parse<CanvasType>).ToList();
        project.program.preferredStartupCanvas = oldForm;

        Open(project);

        Assert.Equal((settled, shown), (string.Join(' ', project.program.activeStartupCanvases!), string.Join(' ', Handler.CurrentOpenCanvasTypes)));
        Assert.Equal(shown.Contains("Programming"), Handler.CurrentCanvasTransform.Object.ActiveSelf);
        Assert.Equal(warning is null ? [] : [true], Messages.Select(message => message.Type == MessageType.Warning && message.Text.Contains(warning!)));
    }

    [Fact]
    public void A_project_lies_the_same_after_one_that_showed_no_blocks()
    {
        var folder = Open(Samples.Copy(World, "SweetSorter", SaveStrategy.NeverSave));
        var bounds = Handler.CurrentProgrammingCanvasView.CalculateCanvasContentWorldBounds();
        Handler.SetCanvasVisibility(new CanvasVisibilitySettings(false, CanvasType.Programming), null);

        Open(folder);

        Assert.Equal(bounds, Handler.CurrentProgrammingCanvasView.CalculateCanvasContentWorldBounds());
    }

    [Fact]
    public void A_canvas_shown_for_a_time_takes_input_meanwhile_and_is_not_shown_twice()
    {
        Open("Start");
        var (wish, answers) = (new CanvasVisibilitySettings(true, CanvasType.Play) { VisibilityDuration = 5 }, new List<bool>());
        Handler.SetCanvasVisibility(wish, (_, success) => answers.Add(success));
        Handler.SetCanvasVisibility(wish, (_, success) => answers.Add(success));
        Assert.False(World.Input.EventSystem!.Enabled);

        World.Step(3);

        Assert.Equal([true, false], answers);
        Assert.True(World.Input.EventSystem.Enabled);
    }

    [Theory]
    [InlineData("Start WaitForTime", true)]
    [InlineData("Start NoSuchBlock", false)]
    [MayLog("ProjectDeserializer", "ProjectLifespan")]
    public void It_plays_by_itself_unless_its_canvas_cannot_be_built(string strip, bool opens)
    {
        var folder = Store(CanvasOf("Start WaitForTime", strip));
        var before = Samples.Read(folder.DebugName);
        var project = PersistenceManager.Instance.LoadUnvalidatedProject(folder, allowProjectUpgrade: false);
        project.program.autoPlayOnStartup = true;

        Assert.Equal(opens, Open(project));

        Assert.Equal((opens, opens), (Handler.CurrentProject is not null, ExecutionEngine.Instance.CurrentExecution is not null));
        Assert.Equal(opens ? [] : [(MessageType.ProgramError, "Error when loading program")], Messages);
        Assert.Equal(before, Samples.Read(folder.DebugName));
    }

    [Fact]
    public void Opening_and_closing_leaves_no_objects_behind()
    {
        var folder = Samples.Copy(World, "SweetSorter");
        var counts = new HashSet<int>();
        for (var i = 0; i < 3; i++)
        {
            Open(folder);
            Close();
            World.StepSeconds(1);
            counts.Add(World.FindComponents<Transform>(withInactive: true).Count);
        }

        Assert.Single(counts);
    }

    [Fact]
    [MayLog("ThumbnailGenerator")]
    public void A_stored_canvas_is_drawn_without_being_seen_and_a_picture_that_fails_is_none()
    {
        var generator = ThumbnailGenerator.Instance;
        var content = Handler.CreateCanvasContent(CanvasOf("Start WaitForTime"));
        var pictures = new List<PixelTexture?>();
        foreach (var size in (Vector2[])[Vector2.Zero, new(128, 80)])
            generator.GenerateThumbnail(Take, 1u << LayerManager.ThumbnailLayer, size);
        World.Step();

        Assert.Equal((false, null), (generator.GeneratingThumbnail, pictures[0]));
        Assert.Equal((0, 1), (pictures[1]![0, 0].A, pictures[1]![31, 62].A));
        Assert.Empty(Blocks);
        World.Destroy(content);

        void Take(PixelTexture? picture)
        {
            Assert.True(generator.GeneratingThumbnail);
            pictures.Add(picture);
        }
    }
}
