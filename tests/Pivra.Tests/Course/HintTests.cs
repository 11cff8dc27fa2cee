/*
 * Plays the programs of hints against sensor readings that change as they run, and judges them by
 * the block types gathered in Ran. Readings come from Deeds, from a Floor or ParcelTable that
 * follows the motors, or from the test itself. Loading a program empties Ran, so counts and
 * comparisons begin afresh with each hint.
 */
using Halix;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Course;

public sealed class HintTests : HintTest
{
    private const int SecondsForHint = 90;
    private const int SecondsForDeed = 4;

    /// <summary>Also both lanes of every choice, so a program that ends begins again.</summary>
    [Theory]
    [MemberData(nameof(CourseTests.Rows), MemberType = typeof(CourseTests))]
    public void Each_block_of_a_hint_has_its_turn(int id, string words)
    {
        var (activity, deeds) = (OpenUnguided(id), new Deeds(Whole, words));
        // The floor writes the colour below the sensor at each update, so it overrules a colour
        // that a deed holds up. The extra red paper at 200 is for a model that drives straight on
        // past the course.
        var floor = activity.Model == ModelType.Vehicle ? AddFloor([.. Floor.Course(paperSize: 16), Floor.Paper(SensedColor.Red, 200, 0, 16)]) : null;
        if (activity.Model == ModelType.Factory)
            AddTable();

        foreach (var hint in Programs(activity))
        {
            var blocks = Load(activity, hint);
            // Each turn is one simulated second, and it ends as soon as no type is missing from
            // Ran. Deeds fall on seconds 0, 4, 8 and so on, and carry on from hint to hint without
            // starting over.
            for (var second = 0; blocks.Except(Ran).Any(); second++)
            {
                Assert.True(second < SecondsForHint, $"Hint {hint.Id}: {string.Join(", ", blocks.Except(Ran))} never ran.");
                if (!IsRunning)
                {
                    // A new run must start from the floor's zero again, or the papers would lie in
                    // the wrong places for it.
                    floor?.Restart();
                    ZIBHub.Instance.ToggleExecution(true);
                }

                World.StepSeconds(1);
                if (second % SecondsForDeed == 0)
                    deeds.DoNext();
            }

            ZIBHub.Instance.ToggleExecution(false);
            World.StepSeconds(0.5);
        }
    }

    /// <summary>Somebody comes near first, and a moment later the sensor sees the colour of what they hold.</summary>
    [Theory]
    [InlineData(31, "green", "RollToHand Wave Cheer")]
    [InlineData(31, "red", "RollToHand Wave Back")]
    [InlineData(213, "red", "WaitForHand Eat")]
    [InlineData(213, "green", "WaitForHand Refuse")]
    [InlineData(711, "red", "Roar Fire")]
    public void A_model_chooses_as_the_picture_shows(int id, string held, string moves)
    {
        var activity = OpenUnguided(id);
        Load(activity, Programs(activity).First());
        var deeds = new Deeds(Whole, $"near {held}");

        deeds.DoNext();
        ZIBHub.Instance.ToggleExecution(true);
        World.StepSeconds(0.5);
        deeds.DoNext();
        World.StepUntil(() => !IsRunning, seconds: 15);

        // Keeps the last part of each type that starts with a slash, once and in order of first
        // running: "/Cat/Snore" would give "Snore".
        Assert.Equal(moves, string.Join(' ', Ran.Where(type => type.StartsWith('/')).Select(type => type.Split('/')[^1]).Distinct()));
    }

    [Fact]
    public void The_dice_are_thrown_once_for_each_stroke()
    {
        var activity = OpenUnguided(223);
        Load(activity, Programs(activity).First());
        var hub = Whole.Hub.State;
        ZIBHub.Instance.ToggleExecution(true);

        for (var stroke = 1; stroke <= 3; stroke++)
        {
            hub.Distance = 1;
            World.StepSeconds(12);
            // The hand stays near for the whole 12 seconds, so an exact count shows that holding
            // it there doesn't throw again. Taking it away for a second makes the next approach a
            // new stroke.
            Assert.Equal(stroke, Ran.Count(type => type is "/Cat/Startle" or "/Cat/Snore"));
            hub.Distance = 10;
            World.StepSeconds(1);
        }
    }

    [Fact]
    public void The_night_shift_counts_and_stamps_the_red_parcels_only()
    {
        var activity = OpenUnguided(423);
        var table = AddTable();
        var stamped = new List<SensedColor>();
        Load(activity, Programs(activity).ElementAt(1));

        ZIBHub.Instance.ToggleExecution(true);
        Whole.Until(() =>
        {
            // The colour has to be read while the stamp is at work, as the table turns on. With
            // motor D at 90, blue is under the sensor and red under the stamp.
            if (Ran.Count(type => type == "/Factory/Stamp") > stamped.Count)
                stamped.Add(table.UnderStamp);
            return Ran.Contains("/Factory/HomeTime");
        });

        Assert.Equal([SensedColor.Red, SensedColor.Red], stamped);
        Assert.Equal(2, Ran.Count(type => type == "/Factory/Count"));
    }
}
