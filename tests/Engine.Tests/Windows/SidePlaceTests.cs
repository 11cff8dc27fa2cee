using System.Drawing;
using Engine.Windows;

namespace Engine.Tests.Windows;

public sealed class SidePlaceTests
{
    private static readonly Rectangle Home = new(1300, 200, 600, 800);
    private static readonly Rectangle Screen = new(0, 0, 1920, 1080);
    private static readonly Rectangle Filling = new(0, 20, 1920, 1060);

    private readonly SidePlace place = new(Home, least: 210);

    [Theory]
    [InlineData("20,200 1280x800", "1300,200 600x800", 0)]
    [InlineData("700,200 1200x800", "100,200 600x800", 0)]
    [InlineData("20,200 1290x800", "1310,200 600x800", 0)]
    [InlineData("0,20 1920x1060", "1498,20 422x1060", 422)]
    [InlineData("0,20 800x580", "590,20 210x580", 210, 800)]
    public void It_lies_beside_the_main_window_and_only_without_room_over_its_side(string main, string expected, int covered, int screenWidth = 1920)
    {
        var found = new SidePlace(Home with { X = Math.Min(Home.X, screenWidth - 600) }, least: 210).Find(Read(main), Screen with { Width = screenWidth });

        Assert.Equal((Read(expected), covered), (found, SidePlace.FindCovered(found, Read(main))));
    }

    [Fact]
    public void Where_the_user_puts_it_over_the_main_window_it_stays_until_it_is_put_aside()
    {
        var (chosen, aside) = (new Rectangle(100, 300, 300, 400), new Rectangle(1200, 0, 500, 700));

        place.Learn(chosen, Filling);
        Assert.Equal([chosen, chosen], [place.Find(Filling, Screen), place.Find(new(20, 200, 1000, 800), Screen)]);
        Assert.Equal(0, SidePlace.FindCovered(chosen, Filling));

        place.Learn(aside, new(20, 200, 1000, 800));
        Assert.Equal([aside, new(1498, 20, 422, 1060)], [place.Find(new(20, 200, 1000, 800), Screen), place.Find(Filling, Screen)]);
    }

    [Fact]
    public void A_width_that_the_user_has_given_it_at_the_side_leaves_the_rest_to_the_main_window() =>
        Assert.Equal(620, SidePlace.FindCovered(new(1300, 20, 620, 1060), Filling));

    private static Rectangle Read(string place) => place.Split(',', ' ', 'x').Select(int.Parse).ToArray() is [var x, var y, var width, var height]
        ? new(x, y, width, height)
        : throw new FormatException(place);
}
