/*
 * Runs hint programs on the simulated hub and checks where the model gets to on a Floor that its
 * motors move. Apart from the tutorial test, each opens an activity, loads one program, which also
 * empties Ran, adds the floor and then starts execution. The floor has to be there before the
 * motors turn, since it takes the angles it finds on creation as its zero. Ran and IsRunning tell
 * the waits when to stop.
 */
using System.Numerics;
using Desktop;
using Halix;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Course;

/// <summary>Where the models get to on the floor: they must go the ways that the pictures show.</summary>
public sealed class DrivingTests : HintTest
{
    [Theory]
    [InlineData(12)]
    [InlineData(16)]
    [InlineData(22)]
    public void The_fire_engine_follows_papers_that_are_laid_as_in_the_picture(float paperSize)
    {
        var activity = OpenUnguided(621);
        Load(activity, Programs(activity).First());
        var floor = AddFloor(Floor.Course(paperSize));

        ZIBHub.Instance.ToggleExecution(true);
        Whole.Until(() => Ran.Contains("/Vehicle/Siren"));

        Assert.Equal(SensedColor.Red, floor.Below);
    }

    [Fact]
    public void The_fire_engines_first_program_takes_the_corner_of_the_first_picture()
    {
        Whole.Open(621);
        Whole.Build();
        // Each paper reaches 8 cells from its middle, so the red one covers 42 to 58 along both
        // axes. Driving straight on along x never touches it; the model has to turn right over the
        // yellow one.
        var floor = AddFloor(Floor.Paper(SensedColor.Yellow, 50, 0, 16), Floor.Paper(SensedColor.Red, 50, 50, 16));

        new HandFollower(Whole).FinishTutorial();

        Assert.Equal(SensedColor.Red, floor.Below);
    }

    [Fact]
    public void The_fire_engine_comes_home_when_it_has_driven_round_the_block()
    {
        var activity = OpenUnguided(611);
        Load(activity, Programs(activity).ElementAt(1));
        var floor = AddFloor();

        ZIBHub.Instance.ToggleExecution(true);
        Whole.Until(() => !IsRunning);

        // The heading comes from the difference between the wheels and is not wrapped, so a full
        // round to the right gives 360 and standing still gives 0.
        Assert.Equal(360, floor.Heading, tolerance: 5);
        Assert.InRange(Vector2.Distance(Vector2.Zero, floor.Place), 0, 4);
    }

    [Fact]
    public void The_fire_engine_finds_its_way_between_two_cups_to_the_candles()
    {
        const float HalfCup = 3, HalfEngine = 5, Nose = 17, Tail = -3;
        Vector2[] cups = [new(6, -19), new(41, -14)];
        var activity = OpenUnguided(611);
        Load(activity, Programs(activity).First());
        var floor = AddFloor();

        ZIBHub.Instance.ToggleExecution(true);
        Whole.Until(() =>
        {
            // Checked at each poll, not just at the end, as the engine could brush a cup and drive
            // on. Seen from the wheels, a cup is hit with X between -6 and 20 and Y less than 8 to
            // either side; at the start the first cup is at (6, -19), which is clear.
            Assert.DoesNotContain(cups.Select(floor.SeenFromWheel), cup => cup.X is > Tail - HalfCup and < Nose + HalfCup && Math.Abs(cup.Y) < HalfEngine + HalfCup);
            return !IsRunning;
        });

        var candles = floor.SeenFromWheel(new Vector2(60, -29));
        Assert.True(candles.X > Nose && Math.Abs(candles.Y) < HalfEngine, $"They stand at {candles}.");
    }

    [Fact]
    public void The_bear_meets_one_iceberg_after_the_other()
    {
        var activity = OpenUnguided(811);
        Load(activity, Programs(activity).First());
        var floor = AddFloor();
        (floor.Model, floor.Icebergs) = (Floor.Chassis.PolarHauler, [Floor.Thing(46, 0, 8), Floor.Thing(40, 43, 8), Floor.Thing(-2, 57, 8)]);
        var met = new List<int?>();

        ZIBHub.Instance.ToggleExecution(true);
        Whole.Until(() =>
        {
            // A growl that is new since the last poll adds the index of the iceberg then ahead, or
            // null if none is in sight, which would fail the comparison below.
            if (Ran.Count(type => type == "/BrennicRemix/Growl") > met.Count)
                met.Add(floor.Ahead);
            return Ran.Contains("/BrennicRemix/NorthernLights");
        });

        Assert.Equal([0, 1, 2], met);
    }
}
