/*
 * Watches motor positions while template programs run, and while a child uses a control that a
 * tutorial has brought. Time is simulated, so the tests step the world themselves and read the
 * same hub state that the programs drive.
 */
using Desktop;
using Halix;
using StandIns.Hubs;

namespace Pivra.Tests.Course;

/// <summary>What programs do to motors. The limits are the models' ranges, in positions of their motors.</summary>
public sealed class MovesTests : WholeAppTest
{
    /// <summary>It leaves the hub connected, with whatever its motors have counted.</summary>
    private const int OfAnotherModel = 411;

    [Theory]
    [InlineData(511, Socket.D, -20, 20)]
    [InlineData(512, Socket.A, -25, 0)]
    [InlineData(512, Socket.B, -25, 0)]
    [InlineData(513, Socket.D, -80, 0)]
    [InlineData(514, Socket.D, -90, 90)]
    public void A_template_s_program_swings_its_part_within_its_room_and_back(int template, Socket socket, int least, int most)
    {
        Whole.Open(OfAnotherModel);
        // A count far outside the limits is left behind on purpose: if the template didn't start
        // from a new zero, its first sample would already be out of range.
        Whole.Hub.State.Motors[socket].Angle = 1000;
        Whole.Leave();
        Whole.Open(template);
        Whole.Hub.State.Distance = 1;
        var motor = Whole.Hub.State.Motors[socket];
        var positions = new HashSet<int>();

        ZIBHub.Instance.ToggleExecution(true);
        for (var end = World.Clock.Time + 6; World.Clock.Time < end; World.Step())
            positions.Add(motor.Position);

        Assert.All(positions, position => Assert.InRange(position, least, most));
        // A motor that never moved would pass the other two checks, so the part must get more than
        // 10 from zero.
        Assert.Contains(positions, position => Math.Abs(position) > 10);
        Assert.Equal(0, motor.Position);
    }

    [Theory]
    [InlineData(612, "push:JoystickBoard", Socket.A)]
    [InlineData(622, "push:SliderBoard", Socket.D)]
    [InlineData(821, "push:Button", Socket.D)]
    public void A_bubble_tells_of_the_control_that_a_tutorial_has_brought_and_that_moves_the_model(int activity, string deed, Socket socket)
    {
        Whole.Open(activity);
        new HandFollower(Whole).PlayUntil(() => World.FindComponent<UIWidgetBriefing>() is not null, seconds: 20);
        World.StepSeconds(2);
        Assert.NotNull(World.FindComponent<UIWidgetBriefing>());
        // The model must still be at rest here, so that the movement below can be put down to the
        // push. A control that isn't found makes the deed do nothing, and the last check then
        // fails.
        Assert.Equal(0, Whole.Hub.State.Motors[socket].Position);

        new Deeds(Whole, deed).DoNext();

        Assert.NotEqual(0, Whole.Hub.State.Motors[socket].Position);
    }
}
