using Engine.Input.Events;
using Modules.SnapSystem;
using Programming;

namespace Coding.Tests.Model;

public sealed class BlockTests : ProgramTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void A_tap_on_a_start_runs_its_strip_and_tells_the_host_each_block()
    {
        var (start, wait, sum) = (Instruction("Start"), Instruction("WaitForTime"), Value("PlusOperator"));
        Join(start, wait);
        Plug(sum, wait, 0);
        sum.Parameters[0].DefaultValueProvider.SetValue(60f);
        ExecutionEngine.Instance.InstructionExecutionHook += (type, block, active, _, _) => Hear(type, block, active);
        ExecutionEngine.Instance.DataBlockExecutionHook += (type, block, active, _, _, _) => Hear(type, block, active);

        ExecutionEngine.AllowExecuteOnSingleTap = false;
        Tap(start);
        World.StepSeconds(1);
        Assert.Empty(heard);

        ExecutionEngine.AllowExecuteOnSingleTap = true;
        Tap(start);
        World.StepSeconds(1);
        Assert.Equal(["+Start", "-Start", "+WaitForTime", "+PlusOperator"], heard);
        Assert.Equal(new HighlightingSource(start, wait), sum.HighlightedBy);

        ExecutionManager.Instance.GlobalStop();
        Assert.Null(sum.HighlightedBy);
    }

    [Fact]
    public void A_tap_on_a_trigger_arms_it()
    {
        var trigger = Instruction("StartOnTrue");
        SnapSystemConfiguration.SnapSoundRepo = new Sounds(heard);

        Tap(trigger);
        World.StepSeconds(1);

        Assert.True(ExecutionEngine.Instance.CurrentExecution!.HasAnyActiveTriggers);
        Assert.Equal(["EnableTrigger"], heard);
    }

    [Fact]
    public void An_interaction_can_take_the_tap_for_itself()
    {
        InteractionLifespan.SetInteraction(new TapTaker());

        Tap(Instruction("Start"));
        World.StepSeconds(1);

        Assert.Null(ExecutionEngine.Instance.CurrentExecution);
    }

    private static void Tap(IBlock block) => block.OnSingleTap(new PointerEventData(null));

    private void Hear(ExecutionType type, string block, bool active)
    {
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
}
