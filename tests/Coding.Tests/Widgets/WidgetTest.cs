using System.Numerics;
using Engine.Input;
using Programming;

namespace Coding.Tests.Widgets;

/// <summary>Base of tests that work controls by hand and by blocks.</summary>
public abstract class WidgetTest : ProjectTest
{
    protected static UIBlockWidgetPanel Panel => UIBlockWidgetPanel.Instance!;

    /// <summary>What a value block gives now.</summary>
    protected static object? Read(string typeName, params object[] literals) =>
        Filled(Value(typeName), literals).ParameterValueProvider!.Evaluate(ExecutionEngine.Instance.Environment.RootValueScope);

    /// <summary>Runs one block as a strip of its own.</summary>
    protected void Run(string typeName, params object[] literals)
    {
        var isDone = false;
        ExecutionManager.Instance.StartRootExecutionThread(Filled(Instruction(typeName), literals), delegate { isDone = true; });
        Assert.True(World.StepUntil(() => isDone));
    }

    /// <summary>Puts a finger on a thing and moves it by so many pixels.</summary>
    protected void Hold(string name, float right = 0, float up = 0, int finger = 1)
    {
        var start = World.PointOn(name);
        World.Input.Push(InputRecord.FingerDown(finger, start));
        World.Step();
        World.Input.Push(InputRecord.FingerMoved(finger, start + new Vector2(right, up)));
        World.Step();
    }

    /// <summary>Far from any control.</summary>
    protected void Lift(int finger = 1)
    {
        World.Input.Push(InputRecord.FingerUp(finger, new Vector2(640, 790)));
        World.Step();
    }

    private static T Filled<T>(T block, object[] literals)
        where T : IBlock
    {
        foreach (var (parameter, literal) in block.Parameters.Zip(literals))
            parameter.DefaultValueProvider.SetValue(literal);
        return block;
    }
}
