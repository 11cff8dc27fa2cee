/*
 * Checks when a Toggle tells of its value and how a ToggleGroup keeps its members to one that is
 * on. The constructor places red and blue side by side in one group, and both write their events
 * to heard in the order they arrive. Tests of a lone toggle first take red out of the group, since
 * a group that does not allow none would refuse to switch it off.
 */
using Engine.Input;
using Engine.Tests.Input;
using Engine.Ui.Controls;

namespace Engine.Tests.Ui.Controls;

public sealed class ToggleTests
{
    private readonly TestScreen screen = new();
    private readonly List<string> heard = [];
    private readonly ToggleGroup group;
    private readonly Toggle red;
    private readonly Toggle blue;

    public ToggleTests()
    {
        group = screen.Canvas.Object.AddComponent<ToggleGroup>();
        red = Add("red", 0);
        blue = Add("blue", 100);
    }

    [Fact]
    public void A_new_value_is_told_at_once_and_the_same_value_not()
    {
        red.Group = null;
        red.IsOn = true;
        red.IsOn = true;
        screen.World.Click(new(50, 50));
        red.SetWithoutEvent(true);
        Assert.True(red.IsOn);
        Assert.Equal(["red on", "red off"], heard);
    }

    [Fact]
    public void A_group_keeps_one_on_and_a_tap_on_it_tells_so_again()
    {
        // Tapping blue switches red off before blue tells that it is on. The wait of a second
        // keeps the next tap on blue from counting as the second half of a double click.
        screen.World.Click(new(50, 50));
        screen.World.Click(new(150, 50));
        screen.World.StepSeconds(1);
        screen.World.Click(new(150, 50));
        Assert.Equal(["red on", "red off", "blue on", "blue on"], heard);
        Assert.Same(blue, group.ActiveToggle);

        heard.Clear();
        group.AllowsNone = true;
        screen.World.StepSeconds(1);
        screen.World.Click(new(150, 50));
        Assert.Equal(["blue off"], heard);

        heard.Clear();
        red.IsOn = true;
        // Switching blue on silently still puts red out, and that happens silently too, so heard
        // holds just the earlier change.
        blue.SetWithoutEvent(true);
        Assert.Equal((false, true), (red.IsOn, blue.IsOn));
        Assert.Equal(["red on"], heard);
    }

    [Fact]
    public void A_double_click_switches_it_once()
    {
        red.Group = null;
        screen.World.Click(new(50, 50));
        screen.World.Click(new(50, 50));
        Assert.Equal(["red on"], heard);
    }

    [Fact]
    public void A_copy_of_a_group_keeps_its_state_to_itself()
    {
        red.IsOn = true;
        heard.Clear();
        // The copied toggles belong to the copied group. The handlers that fill heard do not come
        // along, so changes in the copy leave it empty.
        var copy = screen.World.Instantiate(screen.Canvas.Object);
        var copies = copy.GetComponentsInChildren<Toggle>();
        Assert.True(copies[0].IsOn);
        Assert.Same(copy.GetComponent<ToggleGroup>(), copies[1].Group);

        copies[1].IsOn = true;
        Assert.False(copies[0].IsOn);
        Assert.True(red.IsOn);
        Assert.Empty(heard);
    }

    private Toggle Add(string name, float left)
    {
        var toggle = screen.Add(name, new(left, 0, 100, 100)).AddComponent<Toggle>();
        toggle.Group = group;
        toggle.ValueChanged += isOn => heard.Add($"{name} {(isOn ? "on" : "off")}");
        return toggle;
    }
}
