using System.Numerics;
using Engine.Input;
using Modules.Common.Features;
using Modules.SnapSystem;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Projects;

public sealed class CompositeCanvasTests : ProjectTest
{
    private const string Lane = "StripParameter-1";

    private static PCompositeBlockDefinition Record => Project.compositeBlockDefinitions.Single();

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void A_block_in_use_keeps_its_lane(bool isInUse, int lanes)
    {
        var folder = Open(Store(isInUse ? FillLane(CanvasOf("Own")) : CanvasOf("Start"), OwnWithLane()));
        Edit("Own");

        Remove(Lane);
        Close();

        Open(folder);
        Assert.Equal(lanes, Record.numberOfInnerSequences);
    }

    /// <param name="edits">"+Type" adds a block, "-Type" removes one, "in" and "out" change the canvas.</param>
    [Theory]
    [InlineData("in +StripParameter-1 -StripParameter-1 out +Own in undo")]
    [InlineData("in +Parameter-B1 -Parameter-B1 +Parameter-N1 out +Own in undo undo")]
    [InlineData("in +Parameter-N1 -Parameter-N1 +Parameter-B1 out +Own in undo undo out")]
    [InlineData("+Own in +Parameter-N1")]
    [InlineData("+Own -Own in +StripParameter-1 out undo")]
    [InlineData("in +StripParameter-1 out +Own -Own in -StripParameter-1 out undo")]
    [InlineData("in +Parameter-N1 out +Own -Own in -Parameter-N1 +Parameter-B1 out undo")]
    [MayLog("ProjectDeserializer", "UndoRedoListener")]
    public void No_step_from_before_it_was_used_or_changed_keeps_the_project_shut(string edits)
    {
        var folder = Open(Store(CanvasOf("Start"), Composite("Own", CanvasOf("Start"))));
        foreach (var edit in edits.Split(' '))
        {
            Action act = edit switch
            {
                "in" => () => Edit("Own"),
                "out" => BackToMainCanvas,
                "undo" => UndoRedoListener.Instance.Undo,
                ['+', .. var typeName] => () => Add(typeName),
                _ => () => Remove(edit[1..]),
            };
            act();
            World.StepSeconds(1);
        }

        Close();

        Open(folder);
        Edit("Own");
        Assert.Equal("Own", Handler.EditedBlockId);
    }

    [Fact]
    public void Its_lanes_follow_its_canvas_only_while_no_other_block_uses_it()
    {
        var folder = Open(Store(CanvasOf("Start"), OwnWithLane(), Composite("Outer", FillLane(CanvasOf("Start Own")))));
        Edit("Own");
        Delete("Outer");
        Remove(Lane);
        Assert.Equal(0, Record.numberOfInnerSequences);

        Undo();
        Undo();
        Remove(Lane);
        Close();

        Open(folder);
        Assert.Equal([("Own", 1), ("Outer", 0)], Project.compositeBlockDefinitions.Select(block => (block.typeName!, block.numberOfInnerSequences)).OrderByDescending(block => block.Item1));
    }

    [Fact]
    public void A_parameter_goes_with_its_block_unless_a_use_has_a_value_for_it()
    {
        Open(Store(CanvasOf("Start Own"), Composite("Own", CanvasOf("Start"))));
        Edit("Own");
        Add("Parameter-N1");
        Undo();
        BackToMainCanvas();
        Assert.Empty(BlockOf("Own").Parameters);

        Edit("Own");
        Add("Parameter-N1");
        BackToMainCanvas();
        Edit("Own");
        Add("Parameter-B2");
        Remove("Parameter-B2");
        Remove("Parameter-N1");
        BackToMainCanvas();
        Assert.Single(BlockOf("Own").Parameters);
    }

    [Fact]
    public void What_was_thrown_away_comes_back_although_its_own_block_has_other_lanes_and_parameters_by_now()
    {
        Open(Store(FillLane(CanvasOf("Start", "Own"), "PlaySound"), OwnWithLane(), Composite("Outer", FillLane(CanvasOf("Start Own WaitForTime")))));
        Move(BlockOf("Start"), 40, 0);
        Change(() =>
        {
            foreach (var type in (string[])["PlaySound", "Own"])
                SnapSystemFacade.RealSnapBlockWorld.DeleteSnapBlock(BlockOf(type));
        });
        Delete("Outer");
        Edit("Own");
        Remove(Lane);
        Add("Parameter-B1");
        BackToMainCanvas();

        Undo();
        Undo();
        Assert.Equal(("Start | Own | PlaySound", (1, 2)), (Strips, Steps));
        Edit("Outer");
        Assert.Equal("Start Own WaitForTime", Strips);
    }

    [Fact]
    public void A_condition_that_gives_a_number_by_now_comes_back_beside_its_block()
    {
        var own = Composite("Own", new PCanvas(null, [new(new PDataBlock("ButtonInput"), default)], null));
        (own.blockType, own.outputType) = (BlockType.Reporter, PDataType.Bool);
        var main = CanvasOf("WaitForTrue");
        main.positionedSequences[0].PositionedObject.instructions[0].AddParameter(new PDataBlock("Own"));
        Open(Store(main, own));
        Change(SnapSystemFacade.RealSnapBlockWorld.DeleteAllSnapBlocks);
        Edit("Own");
        Remove("ButtonInput");
        Add("RandomOperator");
        BackToMainCanvas();

        Undo();

        Assert.Equal(("WaitForTrue", false), (Strips, BlockOf("Own").AnchorSnapPoint!.IsConnected));
    }

    [Fact]
    public void An_undo_waits_until_a_block_that_shrinks_away_is_gone()
    {
        Open(Store(CanvasOf("Start"), Composite("Own", CanvasOf("Start"))));
        World.Tap("Tabs/ModelBlock");
        World.StepSeconds(0.5);
        Add("Own");
        Remove("Own");

        PaletteUtil.DeleteBlockWithAnimation(PaletteManager.Instance.GetBlockPaletteViewFromType("Own")!, registerUndoEvent: true, null);
        UndoBringsItBack();
        UndoRedoListener.Instance.Redo();
        UndoBringsItBack();

        void UndoBringsItBack()
        {
            Undo();
            var view = PaletteManager.Instance.GetBlockPaletteViewFromType("Own");
            Assert.Equal(("Start", true, true), (Strips, Handler.HasCompositeBlock("Own"), view is { Transform.LocalScale.X: 1, LayoutElement.MinWidth: > 0 }));
        }
    }

    [Fact]
    public void Its_parameters_and_its_colour_follow_its_canvas()
    {
        Open(Store(CanvasOf("Start"), Composite("Own", CanvasOf("Start WaitForTime"))));
        Edit("Own");
        Add("Parameter-N1");
        Add("Parameter-B2");
        Add("Parameter-B3");
        Assert.Equal(("Num Bool Bool", false), Signature());

        Remove("Parameter-B2");
        Add("SetBlockColor");
        Assert.Equal(("Num Num Bool", true), Signature());

        Remove("Parameter-B3");
        Remove("SetBlockColor");
        Assert.Equal(("Num", false), Signature());

        static (string, bool) Signature() => (string.Join(' ', Record.parameters!.Select(parameter => parameter.type)), Record.colorable);
    }

    [Theory]
    [InlineData("Parameter-N1", "Speed 50 Left")]
    [InlineData("Parameter-B1", "  ")]
    public void What_its_author_has_set_stays_while_the_type_does(string parameterBlock, string kept)
    {
        var own = Composite("Own", CanvasOf("Start"));
        own.parameters = [new() { type = PDataType.Num, name = "Speed", maxValue = new(new ProgramValue(ParameterValueType.Number, 50)), sliderFillArea = "Left" }];
        Open(Store(CanvasOf("Start"), own));
        Edit("Own");

        Add(parameterBlock);

        var parameter = Record.parameters![0];
        Assert.Equal(kept, $"{parameter.name} {parameter.maxValue?.Value.NumericValue} {parameter.sliderFillArea}");
    }

    [Theory]
    [InlineData("Start", false)]
    [InlineData("Start Own", true)]
    public void Left_empty_it_goes_unless_it_is_in_use(string main, bool stays)
    {
        var folder = Open(Store(CanvasOf(main), Composite("Own", CanvasOf("Start"))));
        Edit("Own");
        Remove("Start");
        Close();

        Assert.Equal(stays, folder.DirectoryExists("CompositeBlocks/Own"));
        Open(folder);
    }

    [Fact]
    public void A_deleted_block_comes_back_with_its_files_also_after_a_save()
    {
        const string icon = "CompositeBlocks/Own/Pictures/icon.png";
        var folder = Open(Store(CanvasOf("Start"), Composite("Own", CanvasOf("Start"))));
        folder.SaveBinaryData(icon, [1, 2, 3]);
        Record.compositeBlockAudioBank!.AddAudioClip(new SerializedAudioClip(null, new float[441], 1, 44100, 0, 0.01f, null));
        Delete("Own");
        Assert.Single(Load(folder).compositeBlockDefinitions);

        Handler.SaveProject(forceSave: false, generateThumbnail: false, null);
        Assert.False(folder.DirectoryExists("CompositeBlocks/Own"));
        foreach (var isThere in (bool[])[true, false, true])
        {
            (isThere ? (Action)UndoRedoListener.Instance.Undo : UndoRedoListener.Instance.Redo)();
            World.StepSeconds(1);
            Assert.Equal(isThere, Handler.HasCompositeBlock("Own"));
        }

        Close();
        Open(folder);
        Assert.Equal([1, 2, 3], folder.LoadBinaryData(icon, isRequired: true));
        Assert.Equal(441, Record.compositeBlockAudioBank!.GetAudioInfo(-1000)?.Samples.Length);
    }

    [Theory]
    [InlineData("New", "Own")]
    [InlineData("New", "New")]
    public void Blocks_are_added_all_or_none(string first, string second)
    {
        Open(Store(CanvasOf("Start"), Composite("Own", CanvasOf("Start"))));

        var error = Assert.Throws<ArgumentException>(() => Handler.AddCompositeBlocks([Composite(first, new PCanvas()), Composite(second, new PCanvas())]));

        Assert.Equal(("Already has a block called " + second, "Own"), (error.Message, Record.typeName));
    }

    [Fact]
    public void A_new_sound_block_plays_its_own_recording_and_ends_no_strip()
    {
        var folder = Open("Start");
        Handler.UpdateCompositeBlockDefinition(CanvasUtility.CreateCompositeSoundBlockDefinition());
        Close();
        Open(folder);

        Assert.Equal(BlockShape.Regular, BlockDefinitionManager.Instance.GetBlockDefinition(Record.typeName!)!.Shape);
        var play = Record.canvas.positionedSequences.Single().PositionedObject.instructions[1];
        Assert.Equal(("PlaySoundWithEffects", -1000), (play.operation, Convert.ToInt32(play.literalParams![0])));
    }

    [Theory]
    [InlineData(true, 1, "to local project folder")]
    [InlineData(false, 0, "to PersistentDataPath")]
    public void A_changed_library_block_is_a_copy_in_the_project_or_in_the_users_library(bool isEditable, int inProject, string message)
    {
        const string name = "/Lights/Blink";
        FeatureManager.Instance.ActiveMode = FeatureManager.Mode.Development;
        var folder = Open("Start");
        ((ICompositeBlockDefinition)BlockDefinitionManager.Instance.GetBlockDefinition(name)!).SerializableBlockDefinition.editable = isEditable;
        Edit(name);
        Add("WaitForTime");
        BackToMainCanvas();

        Assert.Equal(inProject, Load(folder).compositeBlockDefinitions.Count);
        Assert.Contains(message, Assert.Single(Messages).Text);
    }

    private static PCompositeBlockDefinition OwnWithLane()
    {
        var own = Composite("Own", CanvasOf("Start", Lane));
        own.numberOfInnerSequences = 1;
        return own;
    }

    /// <summary>Puts blocks into the lane of the canvas's own block.</summary>
    private static PCanvas FillLane(PCanvas canvas, params string[] blocks)
    {
        var own = canvas.positionedSequences.SelectMany(strip => strip.PositionedObject.instructions).Single(block => block.operation == "Own");
        own.innerSequences = [new PSequence { instructions = [.. blocks.Select(block => new PInstruction(block, null))] }];
        return canvas;
    }

    private static void Add(string typeName) => Change(() => ProjectDeserializer.InstanceForVisibleCanvas.CreateAndPlaceStrip(
        BlockModelFactory.CreateBlock(typeName), Vector2.Zero, Handler.CurrentProgrammingCanvasView));

    private static void Remove(string typeName) => Change(() => SnapSystemFacade.RealSnapBlockWorld.DeleteSnapBlock(BlockOf(typeName)));

    private static void Delete(string typeName)
    {
        PaletteUtil.AddBlockDefinitionDeletedToUndo((ICompositeBlockDefinition)BlockDefinitionManager.Instance.GetBlockDefinition(typeName)!);
        Handler.DeleteCompositeBlockDefinition(typeName);
    }

    private void Undo()
    {
        UndoRedoListener.Instance.Undo();
        World.StepSeconds(2);
    }

    private static void Change(Action edit)
    {
        var step = new UndoEvent(UndoEvent.EventType.Instantiate);
        edit();
        UndoRedoListener.Instance.AddUndoEvent(step);
    }
}
