using Engine.Input;

namespace Pivra.Tests.Host;

/// <summary>What a crash would take.</summary>
public sealed class WorkKeeperTests : BridgeTest
{
    [Theory]
    [InlineData("Start", 5)]
    [InlineData("StartOnTrue", 5)]
    [InlineData("Start WaitForTrue", 60)]
    public void Work_is_stored_when_the_hand_rests_and_beside_an_endless_strip_after_a_minute(string strip, double seconds)
    {
        var project = Enter(ProgramOf(strip, "PlaySound"));
        project.StartExecution();
        var before = Stored;

        Move(BlockOf("PlaySound"), 0, -100);
        World.StepSeconds(seconds - 1);
        Assert.Equal(before, Stored);

        World.StepSeconds(2);
        Assert.NotEqual(before, Stored);
    }

    [Fact]
    public void A_child_who_never_rests_for_long_has_its_work_stored_within_a_minute_but_never_while_it_drags()
    {
        Enter(ProgramOf("Start", "PlaySound"));
        var before = Stored;
        for (var moves = 0; moves < 11; moves++)
        {
            Move(BlockOf("PlaySound"), 0, moves % 2 == 0 ? -100 : 100);
            World.StepSeconds(4);
        }

        Assert.Equal(before, Stored);
        World.PressMouse(Grip(BlockOf("PlaySound")));
        World.StepSeconds(20);
        Assert.Equal(before, Stored);

        World.ReleaseMouse(Grip(BlockOf("PlaySound")));
        World.StepSeconds(1.5);
        Assert.NotEqual(before, Stored);
    }

    private string Stored => File.ReadAllText(CodePath + "/program.json");
}
