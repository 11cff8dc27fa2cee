using Programming;

namespace Coding.Tests.Options;

public sealed class PlayerOptionsTests : AppTest
{
    private const string Key = "ZIBOptionUseNumPad";

    [Fact]
    public void An_option_is_stored_when_it_is_changed()
    {
        PlayerOptions.UseNumpad = false;
        Assert.False(World.Preferences.HasKey(Key));

        PlayerOptions.UseNumpad = true;
        Assert.Equal("True", World.Preferences.GetString(Key));
        Assert.True(new Option("UseNumPad", false).BoolValue);
    }

    [Theory]
    [InlineData("yes", false, 0)]
    [InlineData(" TRUE ", true, 0)]
    [InlineData("12", false, 12)]
    public void A_text_is_read_as_what_it_says(string text, bool truth, int number)
    {
        World.Preferences.SetString(Key, text);
        var option = new Option("UseNumPad", true);
        Assert.Equal((truth, number), (option.BoolValue, option.IntegerValue));
    }
}
