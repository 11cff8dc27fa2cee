using System.Numerics;
using Engine.Animation;
using Engine.Input;
using Halix;
using Pivra.Tests.Shell;

namespace Spare.Tests.Shell;

public sealed class GateTests : ShellTest
{
    [Fact]
    public void A_gate_springs_back_from_a_short_pull_and_opens_once_for_a_long_one()
    {
        var gate = AddGate();

        World.Drag(Middle, Middle - new Vector2(0, 100));
        World.Step(4);
        Assert.Equal(0.25f, gate.Animator.GetFloat(GateBehaviour.HandleValue), 0.001f);
        Assert.Empty(Heard);

        World.Drag(Middle, Middle - new Vector2(0, 210), Middle - new Vector2(0, 300));
        World.Click(Middle);
        gate.OpenDoor();
        World.StepSeconds(1);
        Assert.Equal(["open"], Heard);
    }

    [Fact]
    public void A_tapped_gate_opens_by_itself_whatever_is_pulled_meanwhile()
    {
        var gate = AddGate();

        World.Click(Middle);
        World.Drag(Middle, Middle + new Vector2(0, 40));
        World.StepSeconds(0.5);

        Assert.Equal(["open"], Heard);
        Assert.Equal(1.05f, gate.Animator.GetFloat(GateBehaviour.HandleValue), 0.001f);
    }

    private GateBehaviour AddGate() => OnCanvas(canvas => Square<GateBehaviour>(canvas, setUp: gate =>
    {
        gate.Canvas = canvas;
        gate.GateHandle = gate.Object.AddComponent<GateHandle>();
        gate.Animator = gate.Object.AddComponent<Animator>(made => made.Plan = new AnimatorPlan().Takes(ParameterKind.Float, GateBehaviour.HandleValue));
        (gate.DragCompletionValue, gate.ReturnSnapSpeed) = (200, 10);
        gate.onDragCompleted = () => Heard.Add("open");
    }));
}
