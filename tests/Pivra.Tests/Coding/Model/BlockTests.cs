/*
 * Taps blocks and checks what follows: a run, an armed trigger, a tap that the current interaction
 * takes, or an edited comment. Tap calls OnSingleTap directly, and the world is stepped afterwards
 * where a run could follow. The execution hooks and the sound stub write into one list, heard, so
 * its order is what the tests compare. Small private classes replace the sound repository, the
 * interaction and the comment dialog.
 */
using Engine.Input.Events;
using Modules.SnapSystem;
using Programming;

namespace Pivra.Tests.Coding.Model;

public sealed class BlockTests : ProgramTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void ATapOnAStartRunsItsStripAndTellsTheHostEachBlock()
    {
        var (start, wait, sum) = (Instruction("Start"), Instruction("WaitForTime"), Value("PlusOperator"));
        Join(start, wait);
        Plug(sum, wait, 0);
        // With 60 as one input, the wait is still running after the one second stepped below, so
        // heard ends without a "-WaitForTime".
        sum.Parameters[0].DefaultValueProvider.SetValue(60f);
        ExecutionEngine.Instance.InstructionExecutionHook += (type, block, active, _, _) => Hear(type, block, active);
        ExecutionEngine.Instance.DataBlockExecutionHook += (type, block, active, _, _, _) => Hear(type, block, active);

        // With single taps switched off the tap must start nothing. The list is used again for the
        // second tap, so it has to be empty until then.
        ExecutionEngine.AllowExecuteOnSingleTap = false;
        Tap(start);
        World.StepSeconds(1);
        Assert.Empty(heard);

        ExecutionEngine.AllowExecuteOnSingleTap = true;
        Tap(start);
        World.StepSeconds(1);
        Assert.Equal(["+Start", "-Start", "+WaitForTime", "+PlusOperator"], heard);
        // The sum is highlighted for the strip's start and for the wait that uses its value, and
        // only until the global stop.
        Assert.Equal(new HighlightingSource(start, wait), sum.HighlightedBy);

        ExecutionManager.Instance.GlobalStop();
        Assert.Null(sum.HighlightedBy);
    }

    [Fact]
    public void ATapOnATriggerArmsIt()
    {
        var trigger = Instruction("StartOnTrue");
        // Shares the test's own list, so the key of the sound that is played shows up in heard.
        SnapSystemConfiguration.SnapSoundRepo = new Sounds(heard);

        Tap(trigger);
        World.StepSeconds(1);

        Assert.True(ExecutionEngine.Instance.CurrentExecution!.HasAnyActiveTriggers);
        Assert.Equal(["EnableTrigger"], heard);
    }

    [Fact]
    public void AnInteractionCanTakeTheTapForItself()
    {
        InteractionLifespan.SetInteraction(new TapTaker());

        Tap(Instruction("Start"));
        World.StepSeconds(1);

        Assert.Null(ExecutionEngine.Instance.CurrentExecution);
    }

    [Fact]
    public void AnInterruptedCommentKeepsItsText()
    {
        var dialog = new Dialog();
        var comment = (ICommentBlock)BlockModelFactory.CreateBlock("Comment");
        Assert.Equal("Tap to edit", comment.CommentContent);

        Tap(comment);
        dialog.Complete("Turns left");
        Assert.Equal("Turns left", comment.CommentContent);

        Tap(comment);
        // Ends the interaction in the middle of the edit. A dialog that is cancelled completes
        // with the text it was opened with, here "Turns left", so the comment must not change.
        InteractionLifespan.SetInteraction(null);
        Assert.Equal("Turns left", comment.CommentContent);
    }

    private static void Tap(IBlock block) => block.OnSingleTap(new PointerEventData(null));

    private void Hear(ExecutionType type, string block, bool active)
    {
        // Executions of other types reach the hooks too, and are left out here.
        if (type == ExecutionType.Program)
            heard.Add((active ? "+" : "-") + block);
    }

    private sealed class Sounds(List<string> heard) : ISnapSoundRepo
    {
        public void PlaySound(string key) => heard.Add(key);
    }

    private sealed class TapTaker : InteractionLifespan
    {
        public override void BeginLifespan()
        {
        }

        public override void EndLifespan()
        {
        }

        public override bool TakeBlockTap(IBlock block, PointerEventData eventData) => true;
    }

    private sealed class Dialog : CommentEditCanvas
    {
        private string text = "";

        public Dialog()
        {
            Instance = this;
        }

        /// <summary>
        /// Does nothing until ShowDialog puts the block's callback in its place.
        /// </summary>
        public Action<string> Complete { get; private set; } = _ => { };

        public override void ShowDialog(string defaultText, Action<string> onCompletion, Action onDelete) =>
            (text, Complete) = (defaultText, onCompletion);

        public override void Cancel() => Complete(text);
    }
}
