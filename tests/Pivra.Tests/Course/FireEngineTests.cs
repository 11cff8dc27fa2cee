/*
 * Drives the fire engine by its wheel angles over a Floor and checks which paper its sensor ends
 * on, or how near it is to its starting point. The floor is added after the program is loaded or
 * the model is built, and before anything drives, because its zero is taken on creation.
 */
using System.Numerics;
using Desktop;
using Halix;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Course;

/// <summary>Where the fire engine gets to on the floor.</summary>
public sealed class FireEngineTests : HintTest
{
    [Theory]
    [InlineData(12)]
    [InlineData(16)]
    [InlineData(22)]
    public void It_follows_papers_that_are_laid_as_in_the_picture(float paperSize)
    {
        var activity = OpenUnguided(621);
        Load(activity, Programs(activity).First());
        // The size is the side of a paper: 12 leaves the sensor 44 to 56 around a middle of 50,
        // and 22 leaves it 39 to 61.
        var floor = AddFloor(Floor.Course(paperSize));

        ZIBHub.Instance.ToggleExecution(true);
        Whole.Until(() => Ran.Contains("/Vehicle/Siren"));

        Assert.Equal(SensedColor.Red, floor.Below);
    }

    [Fact]
    public void Its_first_program_takes_the_corner_of_the_first_picture()
    {
        Whole.Open(621);
        Whole.Build();
        var floor = AddFloor(Floor.Paper(SensedColor.Yellow, 50, 0, 16), Floor.Paper(SensedColor.Red, 50, 50, 16));

        new HandFollower(Whole).FinishTutorial();

        Assert.Equal(SensedColor.Red, floor.Below);
    }

    [Fact]
    public void It_comes_home_when_it_has_driven_round_the_block()
    {
        var activity = OpenUnguided(611);
        Load(activity, Programs(activity).First());
        var floor = AddFloor();

        ZIBHub.Instance.ToggleExecution(true);
        Whole.Until(() => !IsRunning);

        Assert.Equal(360, floor.Heading, tolerance: 5);
        Assert.InRange(Vector2.Distance(Vector2.Zero, floor.Place), 0, 4);
    }
}
