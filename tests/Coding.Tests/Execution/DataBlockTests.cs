/*
 * Checks value-returning blocks by evaluating them in the engine's root scope and comparing the
 * results. The private Evaluate helpers make a block by type name, write the literals into its
 * parameters in order and ask its value provider for the result, so the operator cases need no
 * running program. Tests of variables, the timer and the environment values first play a strip
 * that changes the state and then read it back through the same helpers.
 */
using Programming;

namespace Coding.Tests.Execution;

public sealed class DataBlockTests : ExecutionTest
{
    /// <summary>
    /// Equality tolerates a difference that grows with the operands: 1000000 and 1000000.5 count as
    /// equal, 0.1 and 0.1000002 do not. Modulo keeps the sign of its first operand, and division by
    /// zero gives infinity instead of an exception. For UnaryMathOperator and AdvancedMath the
    /// first number picks the function, with angles in degrees: 20 takes 90 to 1, and 23 takes 1
    /// back to 90.
    /// </summary>
    [Theory]
    [InlineData("MinusOperator", 7f, 3f, 4f)]
    [InlineData("DivisionOperator", 1f, 0f, float.PositiveInfinity)]
    [InlineData("Modulo", -7f, 3f, -1f)]
    [InlineData("Modulo", 7f, -3f, 1f)]
    [InlineData("Modulo", 1f, 0f, float.NaN)]
    [InlineData("Exponent", -8f, 0.5f, float.NaN)]
    [InlineData("Min", 2f, 1f, 1f)]
    [InlineData("Max", 2f, 1f, 2f)]
    [InlineData("Atan2", 0f, -1f, MathF.PI)]
    [InlineData("EqualOperator", 1000000f, 1000000.5f, true)]
    [InlineData("EqualOperator", 0.1f, 0.1000002f, false)]
    [InlineData("NotEqualOperator", 0f, 0f, false)]
    [InlineData("GreaterThanOperator", 2f, 2f, false)]
    [InlineData("LessThanOperator", 1f, 2f, true)]
    [InlineData("AndOperator", true, false, false)]
    [InlineData("AndOperator", true, true, true)]
    [InlineData("OrOperator", false, true, true)]
    [InlineData("RandomOperator", 0.5f, 0.5f, 1)]
    [InlineData("UnaryMathOperator", 0f, -2.5f, -3f)]
    [InlineData("UnaryMathOperator", 5f, 1f, float.NaN)]
    [InlineData("AdvancedMath", 10f, 9f, 3f)]
    [InlineData("AdvancedMath", 20f, 90f, 1f)]
    [InlineData("AdvancedMath", 23f, 1f, 90f)]
    public void Operators_compute(string typeName, object a, object b, object expected) => Assert.Equal(expected, Evaluate(typeName, a, b));

    [Fact]
    public void Results_feed_other_operators()
    {
        var sum = Value("PlusOperator");
        (sum.Parameters[0].DefaultValueProvider as ConstantValue)!.SetValue(0.1f);
        Set(sum, 1, 0.2f);
        var comparison = Value("EqualOperator");
        Set(comparison, 0, 0.3f);
        // The sum block takes the place of a literal in parameter 1, so evaluating the comparison
        // first works out 0.1 + 0.2 through the plug.
        Plug(sum, comparison, 1);

        Assert.Equal(true, Evaluate(comparison));
    }

    [Fact]
    public void Random_numbers_keep_to_their_bounds_however_far_these_are_apart()
    {
        // Both bounds are inclusive and may come in falling order. With four equally likely
        // numbers, 200 draws miss a given one with a chance of 0.75^200, about 1 in 10^25.
        var drawn = Enumerable.Range(0, 200).Select(_ => (int)Evaluate("RandomOperator", 4f, 1f)!).ToHashSet();
        Assert.Equal([1, 2, 3, 4], drawn.Order());

        // Infinite bounds have no counterpart in int, so only the type is checked: the draw must
        // neither throw nor return a float.
        Assert.IsType<int>(Evaluate("RandomOperator", float.PositiveInfinity, float.NegativeInfinity));
    }

    /// <summary>
    /// The bounds 9.4 and 2.5 act as 9 and 3, so 12 becomes 9 and 1 becomes 3, while 7.5 lies
    /// between them and passes unrounded.
    /// </summary>
    [Theory]
    [InlineData(7.5f, 7.5f)]
    [InlineData(12f, 9f)]
    [InlineData(1f, 3f)]
    public void Clamp_takes_its_bounds_in_any_order(float value, float expected) => Assert.Equal(expected, Evaluate("Clamp", value, 9.4f, 2.5f));

    [Fact]
    public void Variables_keep_what_is_stored_and_a_scope_hides_one()
    {
        var scope = Instruction("VariableScope", 2f);
        Fill(scope, 0, Instruction("GlobalVariableStore", 2f, 5f), Instruction("GlobalVariableStore", 3f, true), Do(() => Trace.Add($"{Fetch(2)}")));

        Play(Strip(Instruction("GlobalVariableStore", 2f, 1f), scope));

        // The 5 stored inside the scope is gone with it, so variable 2 shows the outer 1 again.
        // Variable 3 isn't named by the scope and keeps its value, and 4 was never stored.
        Assert.Equal((1f, true, null), (Fetch(2), Fetch(3), Fetch(4)));
    }

    [Fact]
    public void The_timer_counts_from_its_preset_and_stands_still_when_stopped()
    {
        Assert.Equal(0.0, Read());

        Play(Strip(Instruction("TimerPreset", 5f), Instruction("WaitForTime", 2f), Instruction("TimerStop")));
        Assert.Equal(5, Read(), 0.1);

        World.StepSeconds(10);
        // Ten more seconds have passed, but the timer stopped after the wait: 5 preset + 2 waited
        // = 7.
        Assert.Equal(7, Read(), 0.1);

        double Read() => (double)Evaluate(Value("TimerRead"))!;
    }

    [Fact]
    public void The_host_hears_what_a_program_sends_only()
    {
        Engine.Environment.OnExecutionEnvironmentValueChanged += (id, index, value) => Trace.Add($"{id} {index} {value}");
        Engine.Environment.SetExecutionEnvironmentValue(1, 2, 7f);

        Play(Strip(Instruction("SetExecutionEnvironmentValue", 1f, 3f, 8f)));

        // The 7 that the host set itself raises no event, yet it can be read back below just like
        // the 8 that the program sent.
        Assert.Equal(["1 3 8"], Trace);
        Assert.Equal((7f, 8f, null), (Evaluate("GetExecutionEnvironmentValue", 1f, 2f), Evaluate("GetExecutionEnvironmentValue", 1f, 3f), Evaluate("GetExecutionEnvironmentValue", 2f, 2f)));
    }

    private static object? Fetch(int variable) => Evaluate("GlobalVariableFetch", (float)variable);

    private static object? Evaluate(string typeName, params object[] literals)
    {
        var block = Value(typeName);
        for (var i = 0; i < literals.Length; i++)
            Set(block, i, literals[i]);
        return Evaluate(block);
    }

    private static object? Evaluate(IDataBlock block) => block.ParameterValueProvider!.Evaluate(Engine.RootScope);
}
