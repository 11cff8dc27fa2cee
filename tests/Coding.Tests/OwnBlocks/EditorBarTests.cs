/*
 * Drives the bar that shows while an own block's canvas is open: the brush with its colour and
 * kind pickers, the icon button and the ways back out. Tests about a single block start from
 * EditMine, which stores a project, opens it and enters "Mine"; the others store their own and
 * enter blocks themselves. Choices go through Pick, and results are read from the scene, from the
 * definition in memory or after Reopen, where just what was saved still counts.
 */
using System.Numerics;
using Engine.Input;
using Engine.Ui;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.OwnBlocks;

public sealed class EditorBarTests : OwnBlockTest
{
    private const string Brush = "CustomizeButton";

    [Fact]
    public void A_colour_that_is_the_only_change_is_shown_and_saved()
    {
        EditMine();

        Tap(Brush);
        Pick("Red");
        // The second tap on the brush closes the pickers again, so no interaction may be left when
        // the preview is checked.
        Tap(Brush);

        Assert.Null(InteractionLifespan.CurrentInteraction);
        Assert.EndsWith("Final_Red", World.Find("InstructionPreview(Clone)")!.GetComponentInChildren<Image>()!.Material!.Name);
        Reopen();
        Assert.Equal(("Red", BlockType.Instruction), (OwnBlock.colorName, OwnBlock.blockType));
    }

    [Fact]
    public void A_double_click_opens_the_pickers_and_escape_leaves_the_block_open_with_them()
    {
        EditMine();

        // World.Tap returns without waiting, so the second tap follows after 0.2 s and makes a
        // double click; the inherited Tap would let 1.2 s pass in between.
        World.Tap(Brush);
        World.StepSeconds(0.2);
        Tap(Brush);
        World.Strike(KeyCode.Escape);
        World.StepSeconds(1);

        Assert.Equal(("Mine", true), (Handler.EditedBlockId, World.FindComponent<ColorSetAdorner>() is not null));
    }

    [Fact]
    public void Only_a_reporter_has_an_output_and_no_lane()
    {
        EditMine();
        Tap("Tabs/ModelBlock");
        Assert.True(IsShown("PaletteBlockStripParameter-1"));
        Tap(Brush);

        Pick("Reporter");
        Assert.False(IsShown("PaletteBlockStripParameter-1"));
        Assert.Equal((BlockType.Reporter, PDataType.Num), (OwnBlock.blockType, OwnBlock.outputType));
        Assert.True(IsShown("ReporterPreview(Clone)") && !IsShown("InstructionPreview(Clone)"));

        // Coming from Reporter, the output type must go back to null, and the saved record must
        // show it.
        Pick("Trigger");
        Reopen();
        Assert.Equal((BlockType.Trigger, null), (OwnBlock.blockType, OwnBlock.outputType));
    }

    [Fact]
    public void The_bar_makes_way_for_the_chooser_and_a_new_icon_is_saved_at_once()
    {
        EditMine();

        Tap("BlockButton");
        Assert.False(IsShown(Brush));
        var icon = ChooseAnotherIcon();

        Assert.Same(CompositeBlockIcons.GetCompositeSprite(OwnBlock), World.FindComponent<CompositeBlockPreview>()!.IconImage.Sprite);
        // Loads the folder anew while the block is still open, so neither leaving nor closing can
        // have done the saving.
        Assert.Equal(icon, Load(Handler.ProjectLocation).compositeBlockDefinitions[0].iconFilePath);
        Tap("GlobalBack");
        Assert.Null(Handler.EditedBlockId);
    }

    /// <summary>
    /// In the last case the main canvas holds Mine itself, so its kind is withheld although the
    /// host allows it. Colours are offered in all three.
    /// </summary>
    [Theory]
    [InlineData("Start", true, true)]
    [InlineData("Start", false, false)]
    [InlineData("Start Mine", true, false)]
    public void The_kind_is_offered_unless_the_host_forbids_it_or_the_block_is_in_use(string program, bool hostAllows, bool isOffered)
    {
        ViewCustomizationManager.Instance.SetCompositeBlockTypeEditingActive(hostAllows);
        EditMine(program);

        Tap(Brush);

        Assert.NotNull(World.FindComponent<ColorSetAdorner>());
        Assert.Equal(isOffered, World.FindComponent<BlockTypeAdorner>() is not null);
    }

    [Theory]
    [InlineData("Reporter")]
    [InlineData("Trigger")]
    public void A_strip_that_was_thrown_away_comes_back_without_a_block_of_another_kind_by_now(string kind)
    {
        Open(Store(CanvasOf("Start Mine WaitForTime"), Composite("Mine", CanvasOf("Start"))));
        // The whole strip has to go, since a block that is in use isn't offered another kind.
        World.Drag(Grip(BlockOf("Start")), new Vector2(640, 60));
        World.StepSeconds(1);
        Assert.Empty(Blocks);
        Edit("Mine");
        World.StepSeconds(1);
        Tap(Brush);
        Pick(kind);
        BackToMainCanvas();

        UndoRedoListener.Instance.Undo();
        World.StepSeconds(1);

        // Mine was an instruction when the strip was thrown away. Undo leaves it out and closes
        // the gap: "Start Mine WaitForTime" comes back as "Start WaitForTime".
        Assert.Equal("Start WaitForTime", Strips);
    }

    [Fact]
    public void No_way_out_of_a_block_leaves_an_entry_on_the_back_button()
    {
        Open(Store(CanvasOf("Start"), Composite("Mine", CanvasOf("Start")), Composite("Other", CanvasOf("Start"))));
        Action[] waysOut = [() => Tap("GlobalBack"), () => World.Strike(KeyCode.Escape), BackToMainCanvas, Reopen];

        Assert.All(waysOut, leave =>
        {
            // Going from Other straight into Mine skips the main canvas, so an entry left behind
            // by Other would still show after Mine is left.
            Edit("Other");
            Edit("Mine");
            World.StepSeconds(1);
            Assert.True(IsShown("GlobalBack") && IsShown(Brush));

            leave();
            World.StepSeconds(1);
            Assert.Null(Handler.EditedBlockId);
            Assert.False(IsShown("GlobalBack") || IsShown(Brush));
        });
    }

    /// <summary>
    /// Single throws unless exactly one shown item has that name, so a closed picker fails here.
    /// </summary>
    private void Pick(string item) => Tap(World.PointOn(World.FindComponents<SmallLibItemView>().Single(view => view.SmallLibItem.Name == item)));

    /// <summary>
    /// The program fills the main canvas; Mine itself holds just a Start.
    /// </summary>
    private void EditMine(string program = "Start")
    {
        Open(Store(CanvasOf(program), Composite("Mine", CanvasOf("Start"))));
        Edit("Mine");
        World.StepSeconds(1);
    }
}
