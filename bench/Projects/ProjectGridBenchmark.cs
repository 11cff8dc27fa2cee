/*
 * Measures how long the project grid takes to appear and how long a scrolled frame takes, with few
 * and with many projects. MakeProjects creates the projects as copies of one template, and Show
 * opens the grid for Scroll. For List, StartAnew restarts the app before each iteration so that no
 * tiles exist, and CountTiles checks afterwards that all of them were made within the measured
 * call. Both benchmarks end in RunFrame, which steps the world and draws it.
 */
using BenchmarkDotNet.Attributes;
using Desktop;
using Engine.Drawing;
using Halix;

namespace Bench.Projects;

/// <summary>200 projects are to be listed in under 0.3 s, and to scroll as smoothly as five.</summary>
[MemoryDiagnoser]
public class ProjectGridBenchmark
{
    private readonly PixelTexture screen = new(1280, 800);

    private HeadlessApp app = null!;
    private ProjectsView view = null!;
    private int frame;

    [Params(5, 200)]
    public int Projects { get; set; }

    [GlobalSetup]
    public void MakeProjects()
    {
        app = new HeadlessApp();
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
        app.ToLobby();
        var template = FreePlayUtility.GetUserActivities(ModelType.CreativeCanvas)[1].GetProjectFolder();
        template.GenerateThumbnail();
        // The thumbnail isn't there as soon as it is asked for. It must exist before the copies
        // are made, since they take it along.
        app.Until(() => template.FileExists("thumbnail.png"));
        for (var made = 0; made < Projects; made++)
            FreePlayUtility.CreateProjectDuplicate(template, updateCreationDate: true, destinationFolder: "", copyThumbnail: true);
        Show();
    }

    [GlobalCleanup]
    public void Quit() => app.Dispose();

    /// <summary>In a lobby that has no tiles for them yet.</summary>
    [IterationSetup(Target = nameof(List))]
    public void StartAnew()
    {
        // Or the lobby would come back with the list open.
        PersistenceManager.SetPersistenceState(EScene.Lobby, new LobbySceneInfo());
        // Only a restart removes the tiles that an earlier listing or the setup's Show has made.
        app.Restart();
        app.ToLobby();
        if (app.World.FindComponent<UIProjectActivityButton>() is not null)
            throw new InvalidOperationException("The projects are listed already: there is nothing to measure.");
    }

    [IterationCleanup(Target = nameof(List))]
    public void CountTiles()
    {
        // Guards the number of steps in List: if the tiles needed more frames, the figure would
        // leave out part of the work.
        if (app.World.FindComponents<UIProjectActivityButton>().Count != Projects)
            throw new InvalidOperationException("The listing hadn't ended: give it more frames.");
    }

    /// <summary>Up to the first picture of the grid.</summary>
    [Benchmark]
    public void List()
    {
        UIManager.Instance.Show<UICreativeCanvasPanel>();
        app.World.Step(3);
        RunFrame();
    }

    [Benchmark]
    public void Scroll()
    {
        var content = view.ScrollRect.Content!;
        // The way is what the content sticks out beyond the viewport, so scrolling stays between
        // its two ends.
        var way = content.Height - view.ScrollRect.Viewport.Height;
        // Moves 13.3 a frame from one end to the other and back. With a way of 1,000, frame 0
        // gives 1,000, frame 75 gives 2.5 and frame 76 gives 10.8.
        content.AnchoredPosition = content.AnchoredPosition with { Y = MathF.Abs(13.3f * frame++ % (2 * way) - way) };
        RunFrame();
    }

    private void Show()
    {
        UIManager.Instance.Show<UICreativeCanvasPanel>();
        app.World.StepSeconds(2);
        view = UIManager.Instance.Get<UICreativeCanvasPanel>()!.ProjectsView;
    }

    private void RunFrame()
    {
        app.World.Step();
        // Draws without asking whether the display is outdated, so each measured frame includes a
        // picture.
        screen.Write(pixels => app.World.Display.Draw(pixels));
    }
}
