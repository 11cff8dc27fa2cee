using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Tests.Input;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Ui.Layouts;

namespace Engine.Tests.Ui.Controls;

public sealed class DropDownTests
{
    private static readonly Vector2 Place = new(150, 310);

    private readonly TestScreen screen = new();
    private readonly DropDown levels;
    private readonly List<int> heard = [];

    public DropDownTests()
    {
        var item = new Template("Item", made =>
        {
            made.AddComponent<Image>().RectTransform.Size = new Vector2(100, 30);
            made.AddComponent<DropDownItem>();
        });
        levels = screen.Add("levels", new(100, 300, 100, 20)).AddComponent<DropDown>();
        levels.ListTemplate = new Template("List", made =>
        {
            var list = made.AddComponent<DropDownList>();
            list.ItemTemplate = item;
            list.Content = list.RectTransform;
            made.AddComponent<VerticalLayout>();
            made.AddComponent<SizeFitter>().Height = FitMode.Preferred;
        });
        levels.ValueChanged += heard.Add;
        levels.Options = ["low", "middle", "high"];
    }

    [Fact]
    public void An_item_that_is_tapped_below_it_is_chosen_and_closes_the_list()
    {
        Assert.Equal("low", levels.SelectedText);
        screen.World.Click(Place);
        Assert.True(levels.IsOpen);

        screen.World.Click(new(150, 300 - 45));
        Assert.Equal(("middle", false), (levels.SelectedText, levels.IsOpen));
        Assert.Equal([1], heard);
        Assert.Empty(screen.World.Log.Errors);
    }

    [Fact]
    public void A_tap_beside_the_list_closes_it_and_reaches_nothing_else()
    {
        var other = screen.Add("other", new(400, 300, 100, 100)).AddComponent<Button>();
        other.Clicked += () => heard.Add(99);
        screen.World.Click(Place);
        screen.World.Click(new(450, 350));
        Assert.False(levels.IsOpen);
        screen.World.Click(Place);
        screen.World.Strike(KeyCode.Escape);
        Assert.False(levels.IsOpen);
        Assert.Empty(heard);
    }

    [Fact]
    public void A_resize_closes_the_list()
    {
        screen.World.Click(Place);
        screen.World.Screen = screen.World.Screen with { Width = 900 };
        screen.World.Step();
        Assert.False(levels.IsOpen);
    }

    [Fact]
    public void At_the_lower_edge_the_list_stands_on_it()
    {
        levels.RectTransform.Position = new(150, 20, 0);
        screen.World.Click(new(150, 20));
        screen.World.StepSeconds(0.6);
        screen.World.Click(new(150, 30 + 15));
        Assert.Equal([2], heard);
    }
}
