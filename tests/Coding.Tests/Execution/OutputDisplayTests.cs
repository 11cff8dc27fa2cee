/*
 * Checks when a value block shows its current result on the display attached to it. One fetch
 * block is followed from lying free on the canvas, through being plugged into another block and
 * picked up again, until displays are switched off for the whole engine. A frame passes after each
 * change before the display is read.
 */
using Modules.SnapSystem;
using Modules.SnapSystem.Engine;
using Programming;

namespace Coding.Tests.Execution;

public sealed class OutputDisplayTests : ExecutionTest
{
    [Fact]
    public void Free_data_blocks_show_what_the_program_sees()
    {
        var display = new Display();
        var fetch = OnCanvas(Value("GlobalVariableFetch"), display);
        Set(fetch, 0, 3f);
        World.Step();
        // A variable that was never stored is shown as 0, and the true stored next is shown as 1.
        Assert.Equal((true, 0f), (display.IsEnabled, display.Value));

        Play(Strip(Instruction("GlobalVariableStore", 3f, true)));
        Assert.Equal(1f, display.Value);

        var wait = Instruction("WaitForTime");
        Plug(fetch, wait, 0);
        World.Step();
        Assert.False(display.IsEnabled);

        SnapModelLogic.PickUp(fetch);
        World.Step();
        Assert.True(display.IsEnabled);

        Engine.EnableOutputDisplays = false;
        World.Step();
        // The display held a number before, so the null shows that switching off also clears the
        // value and doesn't merely stop updating it.
        Assert.Equal((false, null), (display.IsEnabled, display.Value));
    }

    private IDataBlock OnCanvas(IDataBlock block, IOutputDisplay display)
    {
        block.OutputDisplay = display;
        SnapSystemFacade.RealSnapBlockWorld.AddView(World.CreateObject(block.Name()).AddComponent<SnapBlockView>(view => view.SnapBlock = block));
        return block;
    }

    private sealed class Display : IOutputDisplay
    {
        public bool IsEnabled { get; private set; }

        public object? Value { get; private set; }

        public void SetSuspended(bool suspended)
        {
        }

        public void SetEnabled(bool enabled) => IsEnabled = enabled;

        public void SetDisplayedValue(object? value, ParameterValueType valueType, ValueFlavour valueFlavour) => Value = value;
    }
}
