using System.Numerics;
using Engine.Input;
using Programming;
using Programming.Block.Views;
using Programming.Persistence;

namespace Coding.Tests.Projects;

public sealed class DuplicationTests : ProjectTest
{
    private readonly List<string> heard = [];

    public DuplicationTests()
    {
        Open("Start WaitForTime PlaySound");
        StripDuplicator.BlocksDuplicatedCallback += names => heard.AddRange(names.Select(name => name.Split('#')[0]));
        InteractionLifespan.SetInteraction(new DuplicationInteraction(() => heard.Add("entered"), () => heard.Add("exited")));
    }

    [Fact]
    public void A_tap_lays_the_copy_below_and_brings_it_into_view()
    {
        var original = BlockOf("WaitForTime");
        World.Click(Grip(original));
        World.StepSeconds(0.8);

        Assert.Equal("Start WaitForTime PlaySound | WaitForTime PlaySound", Strips);
        Assert.Equal(["entered", "WaitForTime", "PlaySound", "exited"], heard);
        var way = Blocks[3].View!.GetWorldPosition() - original.View!.GetWorldPosition();
        Assert.Equal(0, way.X, 1e-4);
        Assert.Equal(-(BlockOf("Start").View!.ContentView!.RectTransform.Size.Y + 80) / 100, way.Y, 1e-4);
        Assert.False(StripDuplicator.HasEvent);
    }

    [Fact]
    public void A_copy_covers_nothing_and_the_camera_follows_no_further_than_it_must()
    {
        var original = BlockOf("Start");
        for (var i = 0; i < 2; i++)
        {
            InteractionLifespan.SetInteraction(new DuplicationInteraction(null, null));
            World.Click(Grip(original));
            World.StepSeconds(0.8);
        }

        var strips = Blocks.Where(block => block.Definition.TypeName == "Start").Select(start => CameraManager.Instance.CalculateWorldBounds(start).Front).ToList();
        Assert.Equal(3, strips.Count);
        Assert.All(strips, one => Assert.Single(strips, one.Overlaps));
        Assert.InRange(Pixel(strips[2].Min).Y / World.Screen.Height - PaletteManager.Instance.HeightPctWithTabs, 0, 0.03);
    }

    [Fact]
    public void The_live_value_of_a_copied_value_covers_nothing()
    {
        var canvas = CanvasOf("Start");
        canvas.positionedDataBlocks.Add(new(new PDataBlock("GlobalVariableFetch", [3f]), new Vector2(0, 2)));
        Open(Store(canvas));
        for (var i = 0; i < 2; i++)
        {
            InteractionLifespan.SetInteraction(new DuplicationInteraction(null, null));
            World.Click(Grip(BlockOf("GlobalVariableFetch")));
            World.StepSeconds(0.8);
        }

        var values = Blocks.OfType<IDataBlock>().ToList();
        Assert.Equal(3, values.Count);
        Assert.All(values, value => Assert.True(((OutputDisplay)value.OutputDisplay!).Object.ActiveInHierarchy));
        var areas = values.ConvertAll(value => CameraManager.Instance.CalculateWorldBounds(value).Front);
        Assert.All(areas, one => Assert.Single(areas, one.Overlaps));
    }

    [Fact]
    public void A_drag_carries_the_copy_away_and_leaves_the_original()
    {
        var original = BlockOf("PlaySound");
        var (place, grip) = (original.View!.GetWorldPosition(), Grip(original));
        World.Drag(grip, grip + new Vector2(0, -20), grip + new Vector2(0, -300));

        Assert.Equal(("Start WaitForTime PlaySound | PlaySound", place), (Strips, original.View.GetWorldPosition()));
        Assert.InRange(place.Y - Blocks[3].View!.GetWorldPosition().Y, 2.7, 3.1);
        Assert.False(StripDuplicator.HasEvent);
    }

    [Fact]
    public void A_copy_that_nobody_has_let_go_over_the_palette_is_thrown_away()
    {
        World.PressMouse(Grip(BlockOf("PlaySound")));
        World.MoveMouse(new Vector2(640, 60));
        Assert.Equal(4, Blocks.Count);

        InteractionLifespan.SetInteraction(null);

        Assert.Equal("Start WaitForTime PlaySound", Strips);
    }

    [Theory]
    [InlineData(9, "", 5)]
    [InlineData(2, "", 4)]
    [InlineData(0, "", 1)]
    [InlineData(9, "PlaySound", 2)]
    [InlineData(9, "Start", 0)]
    [InlineData(9, "WaitForTime", 5)]
    public void A_copy_ends_where_the_palette_has_no_more(int waitsLeft, string greyedOut, int copied)
    {
        Open("Start WaitForTime PlaySound WaitForTime WaitForTime");
        var allowance = new CopyAllowance(new Dictionary<string, int> { ["WaitForTime"] = waitsLeft }, type => type == greyedOut);

        var copy = new SaveContext(new PCanvas()).DuplicateSerializablePositionedSequence((IInstructionBlock)BlockOf("Start"), allowance.StopsAt);

        Assert.Equal(copied, copy.PositionedObject.instructions.Count);
    }
}
