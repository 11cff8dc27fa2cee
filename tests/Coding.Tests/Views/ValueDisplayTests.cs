/*
 * Checks how values are displayed. ParameterLookProvider turns a flavour and a number into a text,
 * an icon, a colour or nothing, and the first tests ask it directly. The others use an
 * OutputDisplay made from its prefab by MakeDisplay, which writes the number itself where there is
 * no look and colours it if the flavour does not know the value.
 */
using Engine.Drawing;
using Programming;
using Programming.Block.View;
using Programming.Block.Views;

namespace Coding.Tests.Views;

public sealed class ValueDisplayTests : ViewTest
{
    /// <summary>
    /// Text colour expected for a number that its flavour has no look for, such as 6 as a hub port.
    /// Other numbers are white.
    /// </summary>
    private static readonly Color Problem = Color.FromBytes(255, 64, 64);

    /// <summary>
    /// Each look is reduced to one string: its text, the name of its sprite or its colour in hex,
    /// with null for no look at all. The flavour decides as much as the number: 5 is 66ffcc as
    /// HubColorOut but 66ff66 as VisionColorIn. Several numbers may share a look, as 255 and -301
    /// do for a hub port.
    /// </summary>
    [Theory]
    [InlineData(ValueFlavourType.HubPort, 255, "icnPort-Internal")]
    [InlineData(ValueFlavourType.HubPort, 3, "D")]
    [InlineData(ValueFlavourType.HubPort, -2, "?")]
    [InlineData(ValueFlavourType.HubPort, 6, null)]
    [InlineData(ValueFlavourType.HubPort, 100, "A")]
    [InlineData(ValueFlavourType.HubPort, -301, "icnPort-Internal")]
    [InlineData(ValueFlavourType.SmallInteger, 10, "icnInteger-10")]
    [InlineData(ValueFlavourType.SmallInteger, 11, null)]
    [InlineData(ValueFlavourType.HubAddress, 3, "04")]
    [InlineData(ValueFlavourType.HubAddress, 4, null)]
    [InlineData(ValueFlavourType.Hexadecimal, 15, "F")]
    [InlineData(ValueFlavourType.Hexadecimal, 16, null)]
    [InlineData(ValueFlavourType.HubColorOut, 5, "66ffcc")]
    [InlineData(ValueFlavourType.VisionColorIn, 5, "66ff66")]
    [InlineData(ValueFlavourType.VisionColorIn, 0, "noColorIcon@2x")]
    [InlineData(ValueFlavourType.HubTiltOrientation, 2, "icnHubTilt-bottom_up")]
    [InlineData(ValueFlavourType.HubTiltOrientationConfig, 6, "icnHubTilt-auto")]
    [InlineData(ValueFlavourType.UnaryMathOperation, 13, "icnMath-log10")]
    [InlineData(ValueFlavourType.ButtonSensor, 0, "icnInteger-0")]
    [InlineData(ValueFlavourType.ButtonSensor, -1, "icnButton-Minus")]
    [InlineData(ValueFlavourType.MotorEndState, 2, "icnEndState-Hold")]
    [InlineData(ValueFlavourType.Speed, 50, null)]
    [MayLog("ParameterLookProvider")]
    public void Chosen_values_have_a_look(ValueFlavourType type, int value, string? look) =>
        Assert.Equal(look, ParameterLookProvider.GetLookFromFlavor(new BuiltinValueFlavour(type), value) switch
        {
            TextLook text => text.Value,
            IconLook icon => icon.IconSprite!.Name,
            ColorLook color => color.Color.ToHex(),
            _ => null,
        });

    [Fact]
    public void Every_value_that_can_be_chosen_has_its_picture()
    {
        var flavours = Enum.GetValues<ValueFlavourType>().Select(type => new BuiltinValueFlavour(type));
        // Only enumerations have a closed set of values that can be walked through.
        foreach (var flavour in flavours.Where(flavour => flavour.Category == ValueFlavourCategory.Enum))
        {
            // The values come as the underlying integers of each enumeration, whose types may
            // differ, hence the conversion. An icon look without a sprite counts as missing too,
            // so a new member without a picture fails here and is named in the message.
            foreach (var value in Enum.GetValuesAsUnderlyingType(flavour.GetEnumType()).Cast<object>().Select(Convert.ToInt32))
                Assert.False(ParameterLookProvider.GetLookFromFlavor(flavour, value) is null or IconLook { IconSprite: null }, $"{flavour} {value}");
        }
    }

    /// <summary>
    /// Large numbers stop at 9999.99, and -0.001 rounds to "0" without a minus sign. 4294967296 is
    /// 2 to the power of 32, too large for an int, and must still come out as the capped text
    /// instead of wrapping round to a valid port.
    /// </summary>
    [Theory]
    [InlineData(ValueFlavourType.Plain, 12345.678f, "9999.99")]
    [InlineData(ValueFlavourType.Plain, 2.5f, "2.5")]
    [InlineData(ValueFlavourType.Plain, 3f, "3")]
    [InlineData(ValueFlavourType.Plain, -0.001f, "0")]
    [InlineData(ValueFlavourType.Plain, null, "")]
    [InlineData(ValueFlavourType.HubPort, 6f, "6", true)]
    [InlineData(ValueFlavourType.HubPort, 4294967296f, "9999.99", true)]
    [MayLog("ParameterLookProvider")]
    public void Other_numbers_are_written(ValueFlavourType type, float? value, string text, bool isProblem = false)
    {
        var display = MakeDisplay();
        display.SetDisplayedValue(value, ParameterValueType.Number, new BuiltinValueFlavour(type));
        // Half a second passes before reading, so a display that needs some frames to catch up has
        // settled.
        World.StepSeconds(0.5);
        Assert.Equal((text, isProblem ? Problem : Color.White), (display.DisplayText.Text, display.DisplayText.Color));
    }

    [Fact]
    public void An_output_shows_only_while_it_is_enabled_and_not_suspended()
    {
        var display = MakeDisplay();
        display.SetSuspended(true);
        Assert.False(display.Object.ActiveSelf);
        display.SetSuspended(false);
        Assert.True(display.Object.ActiveSelf);
        display.SetEnabled(false);
        // Ending a suspension must not bring back a display that has been disabled meanwhile, so
        // the two states have to be kept apart.
        display.SetSuspended(false);
        Assert.False(display.Object.ActiveSelf);
    }

    private OutputDisplay MakeDisplay()
    {
        var display = World.Instantiate(BlockViewFactory.Instance.OutputDisplayPrefab).GetComponent<OutputDisplay>()!;
        // A new display stays hidden until it is enabled, which the tests of visibility build on.
        Assert.False(display.Object.ActiveSelf);
        display.SetEnabled(true);
        return display;
    }
}
