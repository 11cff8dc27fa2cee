/*
 * Checks how many blocks of a type may still be taken, and that a slot is grey exactly when none
 * is left. What is left is the limit minus the blocks on the canvas, so taking, copying, deleting,
 * undo and redo all move it.
 */
using System.Numerics;
using Engine.Input;
using Programming;

namespace Coding.Tests.Palettes;

public sealed class PaletteLimitTests : PaletteTest
{
    /// <summary>
    /// Limits stand beside the Atomic part, so they can be appended to the text of ThreeTabs.
    /// </summary>
    private const string TwoWaits = ThreeTabs + ", 'BlockConsumables': [{ 'Name': 'WaitForTime', 'Count': 2 }]";

    [Fact]
    public void A_block_that_is_used_up_is_grey_and_stays_in_the_palette_until_one_comes_back()
    {
        OpenWith(TwoWaits);
        Take("WaitForTime", new Vector2(500, 400));
        Assert.False(View("WaitForTime").IsGreyedOut);
        Take("WaitForTime", new Vector2(900, 400));
        // Leaving the tab and coming back shows that the grey outlasts a change of tabs.
        Choose("B");
        Choose("A");
        Assert.Equal((0.5f, 0), (View("WaitForTime").CanvasGroup.Alpha, Manager.BlockRestrictionsLeft()["WaitForTime"]));

        Take("WaitForTime", new Vector2(900, 650));
        // Start and two waits: the third pull gave nothing.
        Assert.Equal(3, Blocks.Count);

        World.Drag(Grip(BlockOf("WaitForTime")), new Vector2(900, 60));
        World.StepSeconds(0.5);
        Assert.Equal((1f, 1), (View("WaitForTime").CanvasGroup.Alpha, Manager.BlockRestrictionsLeft()["WaitForTime"]));
    }

    [Fact]
    public void A_copy_takes_no_more_than_there_is()
    {
        // One of the two waits is on the canvas already. The first copy uses up the other, the
        // second stops in front of the wait and yields a lone Start, and the third yields nothing
        // and adds no undo step.
        Open(Store(CanvasOf("Start WaitForTime End")), Read(TwoWaits));
        Copy("Start");
        Copy("Start");
        Copy("WaitForTime");
        Assert.Equal(("Start WaitForTime End | Start WaitForTime End | Start", 2, true), (Strips, Steps.Undo, View("WaitForTime").IsGreyedOut));

        UndoRedoListener.Instance.Undo();
        UndoRedoListener.Instance.Undo();
        Assert.Equal((1, false), (Manager.BlockRestrictionsLeft()["WaitForTime"], View("WaitForTime").IsGreyedOut));
        UndoRedoListener.Instance.Redo();
        Assert.Equal((0, true), (Manager.BlockRestrictionsLeft()["WaitForTime"], View("WaitForTime").IsGreyedOut));

        void Copy(string typeName)
        {
            ZIBInterface.Instance!.EnterDuplicationMode(null, null);
            World.Click(Grip(Blocks.FindLast(block => block.Definition.TypeName == typeName)!));
            World.StepSeconds(0.8);
        }
    }

    /// <summary>
    /// A count never falls below zero, so 2 - 5 gives 0. Start had no limit: a delta of 1 sets one
    /// that the block on the canvas uses up, and 2 leaves 1.
    /// </summary>
    [Theory]
    [InlineData("WaitForTime", -5, 0)]
    [InlineData("End", -5, 0)]
    [InlineData("Start", 1, 0)]
    [InlineData("Start", 2, 1)]
    public void The_host_changes_limits(string typeName, int delta, int left)
    {
        OpenWith(TwoWaits);
        Manager.AdjustBlockCount(typeName, delta);
        Assert.Equal((left, left == 0), (Manager.BlockRestrictionsLeft()[typeName], View(typeName).IsGreyedOut));
    }

    [Fact]
    public void A_limit_of_the_host_that_ends_with_a_new_block_leaves_nothing_grey()
    {
        OpenWith(TwoWaits);
        Manager.AdjustBlockCount("End", -1);
        // Adding the block ends the limit set by the host, so End has no entry any more.
        PaletteUtil.AddNewBlockToPalette(Composite("Dance", CanvasOf("Start")));

        Assert.Equal((false, false), (Manager.BlockRestrictionsLeft().ContainsKey("End"), View("End").IsGreyedOut));
    }

    [Fact]
    public void Counts_in_the_old_form_hold_where_there_is_no_other_and_the_host_is_warned()
    {
        // BlockConsumables wins for WaitForTime: 2, not 9. Start has its 1 on the canvas, and End
        // may not be used at all.
        OpenWith(TwoWaits + ", 'BlockCounts': { 'WaitForTime': 9, 'Start': 1, 'End': 0 }");

        Assert.Equal((2, true, true), (Manager.BlockRestrictionsLeft()["WaitForTime"], View("Start").IsGreyedOut, View("End").IsGreyedOut));
        Assert.Equal(MessageType.Warning, Assert.Single(Messages).Type);
    }
}
