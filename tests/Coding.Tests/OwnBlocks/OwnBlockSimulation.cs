/*
 * Plays seeded random games on a project with blocks A and B, where B already uses A. Each game
 * makes up to 40 edits through Edit, which picks an idea, runs it and lets Rest settle the scene
 * and save the canvas into the project. Describe turns a project into text, and Play compares that
 * text before closing and after opening again. Undo checks after each use that no step got lost.
 * When a game fails, its diary is written out.
 */
using System.Numerics;
using Modules.SnapSystem;
using Modules.SnapSystem.Engine;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.OwnBlocks;

/// <summary>Two own blocks are used, filled, changed and deleted at random, with undo and redo everywhere.</summary>
public sealed class OwnBlockSimulation(ITestOutputHelper output) : OwnBlockTest
{
    /// <summary>
    /// With 40 tries each, a seed makes up to 480 edits; fewer in practice, because an idea that
    /// isn't possible at the moment uses up its try.
    /// </summary>
    private const int Games = 12;
    private const int EditsInAGame = 40;

    private readonly List<string> diary = [];
    /// <summary>
    /// Replaced from the seed before the first game. All games of a seed share it, so a later game
    /// can be replayed only by running those before it.
    /// </summary>
    private Random random = new();

    /// <summary>More seeds find more.</summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("PIVRA_OWN_BLOCK_SEEDS") ?? "2"))];

    private static bool IsInside => Handler.EditedBlockId is not null;

    [Theory]
    [MemberData(nameof(Seeds))]
    [MayLog("UndoRedoListener", "ProjectDeserializer")]
    public void Whatever_was_built_is_there_again_and_all_of_it_can_be_undone(int seed)
    {
        random = new Random(seed);
        for (var game = 0; game < Games; game++)
        {
            // Cleared for each game, so the output holds just the edits that led to the failure.
            diary.Clear();
            try
            {
                Play();
            }
            catch
            {
                diary.ForEach(output.WriteLine);
                throw;
            }
        }
    }

    /// <summary>A line for each canvas that isn't empty.</summary>
    private static string Describe(PProject project) => string.Join(" // ", project.compositeBlockDefinitions
        .ConvertAll(own => $"{own.typeName}({own.parameters!.Count} {own.numberOfInnerSequences}): {Describe(own.canvas)}").Order().Where(line => !line.EndsWith(": "))
        .Append(Describe(project.program.mainCanvas)));

    private static string Describe(PCanvas canvas) => string.Join(" | ", canvas.positionedSequences.Select(strip => Describe(strip.PositionedObject))
        .Concat(canvas.positionedDataBlocks.Select(value => value.PositionedObject.operation)));

    /// <summary>
    /// Lanes follow their block in brackets, as in "Start LoopForever[WaitForTime]", so a block
    /// that moved into or out of a lane changes the text.
    /// </summary>
    private static string Describe(PSequence strip) => string.Join(' ', strip.instructions.Select(block =>
        block.operation + string.Concat((block.innerSequences ?? []).Select(lane => $"[{Describe(lane)}]"))));

    private void Play()
    {
        var folder = Open(Store(CanvasOf("Start"), Composite("A", CanvasOf("Start")), Composite("B", CanvasOf("Start A"))));
        for (var i = 0; i < EditsInAGame; i++)
            Edit();

        // Definitions are sorted in the text, so their order in the project doesn't count. Without
        // parameters or lanes, B reads "B(0 0): Start A".
        var built = Describe(Project);
        Close();
        Open(folder);
        Handler.CurrentProject!.SaveCanvas();
        Assert.Equal(built, Describe(Project));
        Close();
    }

    private void Edit()
    {
        // Any draws anew for each definition that Find looks at. With two candidates the first is
        // taken in 1/2 of cases, the second in 1/4 and none in 1/4; own is then null, and so are
        // the ideas that need it. The open block is never chosen, so it can't be put into itself,
        // entered again or deleted.
        var own = Project.compositeBlockDefinitions.Find(block => block.typeName == Any(["A", "B"]) && block.typeName != Handler.EditedBlockId);
        (string Name, Action? Do)[] ideas =
        [
            ("add", () => Add(Any(["WaitForTime", "Start", "LoopForever"]))),
            ("add own", own is null ? null : () => Add(own.typeName!)),
            ("add parameter", IsInside ? () => Add(Any(["StripParameter-1", "Parameter-N1", "Parameter-B1", "Parameter-N2"])) : null),
            ("change kind", IsInside ? ChangeKind : null),
            ("remove", Blocks.Count > 0 ? () => Change(() => PickUp().ForEach(SnapSystemFacade.RealSnapBlockWorld.DeleteSnapBlock)) : null),
            ("pack", own is not null && Blocks.Count > 0 ? () => Pack(own) : null),
            ("enter", own is null ? null : () => Edit(own.typeName!)),
            ("leave", IsInside ? BackToMainCanvas : null),
            ("delete", own is null || Handler.IsBlockInUse(own.typeName!) ? null : () => Delete(own.typeName!)),
            ("undo", Undo),
            ("undo", Undo),
            ("redo", UndoRedoListener.Instance.Redo),
        ];
        // Undo is listed twice among the twelve, so it comes up twice as often as any other idea.
        var (name, edit) = Any(ideas);
        if (edit is null)
            return;

        // The bare name goes in first, so an edit that throws is still the diary's last line. Once
        // it has worked, the full state replaces it.
        diary.Add(name);
        edit();
        Rest();
        diary[^1] = $"{name,-14} {Handler.EditedBlockId,-2} {Steps} {Describe(Project)}";
    }

    /// <summary>Every step can be applied, so none is lost.</summary>
    private void Undo()
    {
        // An undo moves one step over to redo, say from (3, 1) to (2, 2), and the sum stays 4. A
        // step that was thrown away would lower it.
        var steps = Steps.Undo + Steps.Redo;
        UndoRedoListener.Instance.Undo();
        Rest();
        Assert.Equal(steps, Steps.Undo + Steps.Redo);
    }

    private void Rest()
    {
        World.Step();
        World.StepUntil(() => !AnimationHelper.Instance.IsRunningAnimationQueue);
        // Brings the open canvas into the project's record, which is what Describe reads.
        Handler.CurrentProject!.SaveCanvas();
    }

    /// <summary>
    /// Throws on an empty list, which is why the ideas that pick from Blocks check the count first.
    /// </summary>
    private T Any<T>(IReadOnlyList<T> things) => things[random.Next(things.Count)];

    /// <summary>If the palette offers it now.</summary>
    private static void Add(string typeName)
    {
        if (!PaletteManager.DisabledBlockPredicate(Handler.CurrentProject!.CurrentCanvasModus!, BlockDefinitionManager.Instance.GetBlockDefinition(typeName)!))
            Change(() => ProjectDeserializer.InstanceForVisibleCanvas.CreateAndPlaceStrip(BlockModelFactory.CreateBlock(typeName), Vector2.Zero, Handler.CurrentProgrammingCanvasView));
    }

    /// <summary>Any block, with all that hangs from it.</summary>
    private List<ISnapBlock> PickUp() => SnapModelLogic.PickUp(Any(Blocks)).Blocks.ConvertAll(item => item.Block);

    /// <summary>
    /// The canvas is set up before the blocks are offered, and cleared whether or not they were
    /// accepted. Change makes the whole of it one undo step.
    /// </summary>
    private void Pack(PCompositeBlockDefinition own) => Change(() =>
    {
        CompositeBlockDropHandler.SetupCanvas(own);
        var blocks = PickUp();
        if (CompositeBlockDropHandler.WillAccept(blocks))
            CompositeBlockDropHandler.HandleDrop(blocks, new Vector2(0.5f));
        CompositeBlockDropHandler.Clear();
    });

    /// <summary>If the editor bar offers that now.</summary>
    private void ChangeKind()
    {
        var record = Handler.CurrentProject!.CurrentCanvasModus!.BlockDefinition!.SerializableBlockDefinition;
        if (record.numberOfInnerSequences > 0 || Handler.IsBlockInUse(record.typeName!))
            return;

        record.blockType = Any([BlockType.Instruction, BlockType.Trigger, BlockType.Reporter]);
        // Kind and output type change together before the save: only a reporter has an output.
        record.outputType = record.blockType == BlockType.Reporter ? PDataType.Num : null;
        Handler.SaveAndUpdateEditedBlock();
    }

    private static void Delete(string typeName)
    {
        // The undo entry needs the definition, which can be looked up only until the next line
        // deletes it.
        PaletteUtil.AddBlockDefinitionDeletedToUndo((ICompositeBlockDefinition)BlockDefinitionManager.Instance.GetBlockDefinition(typeName)!);
        Handler.DeleteCompositeBlockDefinition(typeName);
    }

    private static void Change(Action edit)
    {
        // Made before the edit and added after it, so the event spans the whole change.
        var step = new UndoEvent(UndoEvent.EventType.Instantiate);
        edit();
        UndoRedoListener.Instance.AddUndoEvent(step);
    }
}
