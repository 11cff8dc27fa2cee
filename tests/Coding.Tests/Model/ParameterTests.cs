using Coding.Tests.Framework.Logging;
using Kivo.Logger;
using Modules.SnapSystem.Engine;
using Programming;

namespace Coding.Tests.Model;

public sealed class ParameterTests : ProgramTest
{
    public static TheoryData<object?, float, int, bool> Values => new()
    {
        { null, 0, 0, false },
        { 2.5f, 2.5f, 3, true },
        { -2.5f, -2.5f, -3, true },
        { 7, 7, 7, true },
        { 1e300, float.MaxValue, int.MaxValue, true },
        { float.NegativeInfinity, float.MinValue, int.MinValue, true },
        { float.NaN, 0, 0, false },
        { float.Epsilon, float.Epsilon, 0, false },
        { true, 1, 1, true },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void Values_are_read_as_what_a_block_needs(object? value, float number, int whole, bool truth)
    {
        var parameter = ParameterWith(value);

        Assert.Equal((number, whole, truth), (parameter.NumberValue(null!), parameter.IntValue(null!), parameter.BooleanValue(null!)));
        Assert.Equal(value is null ? null : [number], parameter.FloatArrayValue(null!));
        Assert.Null(parameter.StringValue(null!));
    }

    [Fact]
    public void A_text_is_no_number_however_it_reads()
    {
        var log = new RecordingAppender();
        LogManager.AddAppender(log);
        var parameter = ParameterWith("7");

        Assert.Equal((0, false, "7"), (parameter.IntValue(null!), parameter.BooleanValue(null!), parameter.StringValue(null!)));
        Assert.Empty(parameter.FloatArrayValue(null!)!);
        Assert.Equal(
            ["Cannot cast parameter with type String to number", "Cannot cast object parameter to boolean", "Cannot cast parameter with type String to Vector2"],
            log.Records.Where(record => record.Level == LogLevel.WARN).Select(record => record.Text));
    }

    [Fact]
    public void The_literal_counts_unless_something_is_plugged_in()
    {
        var (wait, reporter) = (Instruction("WaitForTime"), Value("TachoMotorGetSpeed"));
        var heard = new List<bool>();
        reporter.ParameterValueProvider = new ConstantValue(8f);
        wait.FirstParameter.SubscribeOnUsingDefaultVPChanged(heard.Add);
        Assert.Equal(1, wait.FirstParameter.NumberValue(null!));

        Plug(reporter, wait, 0);
        Assert.Equal(8, wait.FirstParameter.NumberValue(null!));

        SnapModelLogic.PickUp(reporter);
        Assert.Equal(1, wait.FirstParameter.NumberValue(null!));
        Assert.Equal([true, false, true], heard);
    }

    private static IParameter ParameterWith(object? value)
    {
        var parameter = Instruction("WaitForTime").FirstParameter;
        parameter.DefaultValueProvider.SetValue(value);
        return parameter;
    }
}
