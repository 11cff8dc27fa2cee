using System.Numerics;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Input;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;

namespace Engine.Tests.Ui;

public sealed class BuildingTests : IDisposable
{
    private static readonly Dictionary<string, (Action<RectTransform> Place, Rect Expected)> Placings = new()
    {
        ["nowhere"] = (_ => { }, new(150, 50, 100, 100)),
        ["top left"] = (thing => thing.TopLeft(left: 10, top: 20, width: 30), new(10, 80, 30, 100)),
        ["bottom right"] = (thing => thing.BottomRight(right: 10, bottom: 20, width: 30, height: 40), new(360, 20, 30, 40)),
        ["along the top"] = (thing => thing.AlongTop(height: 30, top: 5, left: 10, right: 20), new(10, 165, 370, 30)),
        ["along the right"] = (thing => thing.AlongRight(width: 30, right: 5, top: 10, bottom: 20), new(365, 20, 30, 170)),
        ["another pivot"] = (thing => thing.Stretch(left: 10, top: 20).PivotAt(x: 0, y: 1), new(10, 0, 390, 180)),
        ["held at its middle"] = (thing => thing.TopLeft().HeldAt(x: 0.5f, y: 0.5f), new(-50, 150, 100, 100)),
    };

    private readonly World world = TestWorld.Create();
    private readonly RectTransform room;

    public BuildingTests()
    {
        world.CreateObject("Event system").AddComponent<EventSystem>();
        room = world.CreateObject("Canvas").AddComponent<Canvas>().Place("Room").BottomLeft(width: 400, height: 200);
    }

    public static TheoryData<string> Verbs => [.. Placings.Keys];

    public void Dispose() => world.Dispose();

    [Theory]
    [MemberData(nameof(Verbs))]
    public void A_thing_stands_where_it_is_said_to(string verb)
    {
        var thing = room.Place("Thing");
        Placings[verb].Place(thing);

        Assert.Equal(Placings[verb].Expected, AreaOf(thing));
    }

    [Fact]
    public void A_row_gives_what_is_left_to_those_that_grow()
    {
        room.Row(spacing: 10, padding: Border.All(20));
        var first = room.Area("First", Color.White).Square(50);
        var second = room.Place("Second").Sized(height: 20).GrowWide();
        room.Area("Decoration", Color.White).OutOfLine();
        world.Step();

        Assert.Equal([new Rect(20, 75, 50, 50), new Rect(80, 90, 300, 20)], [AreaOf(first.RectTransform), AreaOf(second)]);
    }

    [Fact]
    public void The_hand_taps_what_shows_of_a_thing_and_says_what_lies_in_the_way()
    {
        var clicks = 0;
        room.Place("Menu").Area("Play", Color.White).With<Button>().Clicked += () => clicks++;
        var cover = room.Area("Cover", Color.Clear).Spanning(toX: 0.55f);
        world.Step();

        world.Tap("Room/Play");
        cover.Stretch();

        Assert.Equal(1, clicks);
        Assert.Contains("meets 'Canvas/Room/Cover'", Assert.Throws<InvalidOperationException>(() => world.Tap("Play")).Message);
        Assert.Contains("Nothing is named", Assert.Throws<InvalidOperationException>(() => world.Tap("Cover/Play")).Message);
    }

    [Theory]
    [InlineData("scene")]
    [InlineData("template")]
    [InlineData("template in a scene")]
    [InlineData("template in a build")]
    public void What_a_builder_has_left_unset_is_logged_once_with_its_path(string builtAs)
    {
        static void Build(EngineObject home) => home.Transform.Add<Wired>("Inner").Inactive();
        void Copy() => world.Instantiate(new Template("Outer", Build));

        world.Scenes.Register("scene", made => Build(made.CreateObject("Outer(Clone)")));
        world.Scenes.Register("template in a scene", _ => Copy());
        if (builtAs == "template")
            Copy();
        else if (builtAs == "template in a build")
            world.Build(Copy);
        else
            world.Scenes.LoadAdditive(builtAs);

        Assert.StartsWith("Wired.Needed on 'Outer(Clone)/Inner' isn't set", Assert.Single(world.TakeErrors()).Text);
    }

    private static Rect AreaOf(RectTransform thing) => new(thing.PointToWorld(new Vector3(thing.Rect.Min, 0)).AsVector2(), thing.Size);

    private sealed class Wired : Component
    {
        [Authored]
        public Label Needed { get; set; } = null!;

        [Authored]
        public Label? Optional { get; set; }
    }
}
