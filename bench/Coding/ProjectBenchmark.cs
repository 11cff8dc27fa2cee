using BenchmarkDotNet.Attributes;
using Engine.Objects;
using Pivra;
using Programming;
using Programming.Persistence;
using StandIns.Archives;

namespace Bench.Coding;

/// <summary>
/// A project of 2,000 blocks, a quarter of them plugged into others: aim under 100 ms to load it up to the blocks in
/// memory, and under 50 ms to write its files.
/// </summary>
[MemoryDiagnoser]
public class ProjectBenchmark
{
    private PProject project = null!;

    [GlobalSetup]
    public void MakeProject()
    {
        var world = new World(new WorldSetup { Resources = AppResources.Load() });
        App.Start(world, AppResources.ListBlueprints());
        ArchiveUtil.Register(world.Platform.NativeClasses);
        world.Scenes.LoadAdditive(ProgrammingScene.Name);

        var strips = Enumerable.Range(0, 50).Select(_ => new PSequence { instructions = [.. Enumerable.Range(0, 30).Select(MakeBlock)] });
        var canvas = new PCanvas([.. strips.Select(strip => new Positioned<PSequence>(strip, default))], null, null);
        var folder = new ProjectFolder(Path.Combine(world.Folders.PersistentData, "project"), SaveStrategy.NormalSave);
        project = new PProject(new PMetaData("a", "b", "c", null, 0), folder, new PProgram(canvas, null, null, null), null, null);
        Save();
    }

    [GlobalCleanup]
    public void DeleteProject() => App.World.Dispose();

    [Benchmark]
    public int Load()
    {
        var loaded = PersistenceManager.Instance.LoadProject(
            project.ProjectLocation, allowProjectUpgrade: true, failOnValidationError: true, failOnWarnings: true);
        return ProjectDeserializer.InstanceForVisibleCanvas.CreateSequences(loaded.program.mainCanvas).Count;
    }

    /// <summary>Changes metadata and program first, since files that stay the same aren't written.</summary>
    [Benchmark]
    public void Save()
    {
        project.metaData!.paletteLevel ^= 1;
        project.program.autoPlayOnStartup ^= true;
        PersistenceManager.Instance.SaveProjectToDisk(project, evenIfReadOnly: false);
    }

    private static PInstruction MakeBlock(int index)
    {
        var block = new PInstruction("DrivebaseBothSpeedSteering", [50f, 0f]);
        if (index % 3 == 0)
            block.AddParameter(new PDataBlock("JoystickSpeed")).AddParameter(null);
        return block;
    }
}
