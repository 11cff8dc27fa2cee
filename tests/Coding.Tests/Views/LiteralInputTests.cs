/*
 * Checks that a literal stays within what its parameter allows, and that its editor tells a real
 * change from a passing one. Limits come from the flavour set on a parameter, from a custom
 * enumeration, or from the minimum and maximum of the ports around it. Some tests go through a
 * shown block, while others stay on the model or call SettleUnseen, which settles flavours without
 * needing a view. PlugInto and Limited build the nested ports for the inherited limits.
 */
using Engine.Input.Events;
using Programming;

namespace Coding.Tests.Views;

public sealed class LiteralInputTests : ViewTest
{
    /// <summary>
    /// Volume 70 is cut to 10. HubColorOut keeps 0 and 10 at its ends, yet 1, which lies between
    /// them, turns into 0, so a colour is checked by more than its range.
    /// </summary>
    [Theory]
    [InlineData(ValueFlavourType.Volume, 7f, 7f)]
    [InlineData(ValueFlavourType.Volume, 70f, 10f)]
    [InlineData(ValueFlavourType.HubColorOut, 1f, 0f)]
    [InlineData(ValueFlavourType.HubColorOut, -3f, 0f)]
    [InlineData(ValueFlavourType.HubColorOut, 40f, 10f)]
    [InlineData(ValueFlavourType.VariableID, 4000f, 4000f)]
    public void A_value_stays_within_its_flavour(ValueFlavourType flavour, float value, float kept)
    {
        var wait = Instruction("WaitForTime");
        Show(wait);
        // The value goes in before the flavour, so it is the change of flavour that has to pull it
        // into range.
        wait.FirstParameter.DefaultValueProvider.SetValue(value);
        wait.FirstParameter.ValueFlavour = new BuiltinValueFlavour(flavour);
        Assert.Equal(kept, Convert.ToSingle(wait.FirstParameter.DefaultValueProvider.Value));
    }

    /// <summary>
    /// In "/Moods" 7 comes down to 3, while a name that yields no limits must leave the value
    /// alone, so 7 stays 7 and no stored choice is lost.
    /// </summary>
    [Theory]
    [InlineData("/Moods", 2f, 2f)]
    [InlineData("/Moods", 7f, 3f)]
    [InlineData("/OfALaterVersion", 7f, 7f)]
    [MayLog("CustomEnum")]
    public void A_value_stays_within_an_enumeration_that_nobody_has_loaded_yet(string name, float value, float kept)
    {
        var parameter = Instruction("WaitForTime").FirstParameter;
        parameter.DefaultValueProvider.SetValue(value);

        parameter.ValueFlavour = new CustomEnumValueFlavour(name);

        Assert.Equal(kept, Convert.ToSingle(parameter.DefaultValueProvider.Value));
    }

    /// <summary>Each level allows what it allows itself; one without a limit hides those around it.</summary>
    [Theory]
    [InlineData(new[] { 0, 3 }, new[] { 0, 3 })]
    [InlineData(new[] { 0, 3, 1, 9 }, new[] { 1, 3 })]
    [InlineData(new[] { 0, 3, -1, -1 }, new[] { -1, -1 })]
    [MayLog("InstructionBlockDefinition")]
    public void Ports_inherit_the_limits_of_what_they_are_plugged_into(int[] limitsFromOutside, int[] expected)
    {
        // The array holds pairs of minimum and maximum from the outermost level inwards. For { 0,
        // 3, 1, 9 } the instruction allows 0 to 3 and the block plugged into it 1 to 9, and the
        // larger minimum with the smaller maximum leaves 1 to 3.
        IBlock owner = BlockModelFactory.CreateInstruction(new InstructionBlockDefinition(
            "Outer", Category.Hardware, BlockShape.Regular, [Limited(limitsFromOutside, 0)], false, 1, default, 0, null));
        // Starts at 1 because pair 0 already went to the instruction.
        for (var level = 1; level < limitsFromOutside.Length / 2; level++)
            owner = PlugInto(owner, Limited(limitsFromOutside, level));

        // This port sets no limits of its own, and that hides nothing: the question is only what
        // reaches it from outside.
        var innermost = PlugInto(owner, new ParameterDefinition("port", ParameterValueType.Number));
        var (min, max) = ValueRange.GetInheritMinMax(innermost);
        // Here -1 stands for "no limit", as it does in the rows, since an int array cannot hold
        // null.
        Assert.Equal(expected, new[] { min ?? -1, max ?? -1 });
    }

    [Theory]
    [InlineData("CountLoop", "ButtonSensor", -1)]
    [InlineData("EventTrigger", "TachoMotorGetPosition", 0)]
    public void A_sensor_keeps_its_port_wherever_it_is_plugged_in(string owner, string sensor, float port)
    {
        var (block, value) = (Instruction(owner), Value(sensor));
        value.Parameters[0].DefaultValueProvider.SetValue(port);
        Plug(value, block, 0);

        // Both ways of settling flavours run over the block, first with its view and then without,
        // and neither may replace the port chosen before plugging in.
        Show(block);
        ValueFlavourUpdater.SettleUnseen([block]);

        Assert.Equal(port, Convert.ToSingle(value.Parameters[0].DefaultValueProvider.Value));
    }

    [Fact]
    public void What_runs_unseen_stays_within_its_flavours_too()
    {
        var light = Instruction("SetHubLightIndexColor");
        light.FirstParameter.DefaultValueProvider.SetValue(40f);

        // Nothing is shown here, so this call alone must bring 40 down to 10.
        ValueFlavourUpdater.SettleUnseen([light]);

        Assert.Equal(10, Convert.ToSingle(light.FirstParameter.DefaultValueProvider.Value));
    }

    [Fact]
    public void A_tap_opens_the_editor_and_only_a_new_value_is_a_step()
    {
        var wait = Instruction("WaitForTime");
        var literal = Show(wait).Object.GetComponentInChildren<LiteralInput>()!;

        literal.OnPointerClick(new PointerEventData(null));
        var interaction = Assert.IsType<InputAdornerInteractionLifespan>(InteractionLifespan.CurrentInteraction);
        // A temporary value changes only the displayed text. Setting 1, which the block already
        // had, ends without a change, and only 6 reaches the parameter and counts as one.
        literal.SetTemporaryValue("8", problematic: false);
        Assert.Equal(("8", false), (literal.DisplayText.Text, interaction.HasValueChanged));
        literal.SetValue(1);
        Assert.Equal(("1", false), (literal.DisplayText.Text, interaction.HasValueChanged));
        literal.SetValue(6);
        Assert.Equal((6f, true), (wait.FirstParameter.DefaultValueProvider.Value, interaction.HasValueChanged));
    }

    private static ParameterDefinition Limited(int[] limits, int level)
    {
        // Level 1 of { 0, 3, 1, 9 } takes the entries at 2 and 3, so 1 and 9. A negative entry
        // becomes null, which means unlimited.
        var (min, max) = (limits[2 * level], limits[(2 * level) + 1]);
        return new("port", ParameterValueType.Number, minValue: min < 0 ? null : min, maxValue: max < 0 ? null : max);
    }

    /// <summary>
    /// Returns the new inner block, so that calling this again with the result goes one level
    /// deeper.
    /// </summary>
    private static IBlock PlugInto(IBlock owner, ParameterDefinition parameter)
    {
        var value = BlockModelFactory.CreateRegularDataBlock(new DataBlockDefinition(
            "PortWithIOType", Category.Math, BlockShape.RegularData, ParameterValueType.Number,
            new ConstantValueFlavourRule(new BuiltinValueFlavour(ValueFlavourType.HubPort)), [parameter], false, 1, default, null, []));
        Plug(value, owner, 0);
        return value;
    }
}
