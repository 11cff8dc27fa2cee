using KivoDeviceSDK;

namespace Coding.Tests.Device.Commands;

public sealed class ServiceCommandTrackerTests
{
    private readonly List<string> events = [];
    private readonly ServiceCommandTracker tracker;

    public ServiceCommandTrackerTests() => tracker = new ServiceCommandTracker(() => events.Add("ready"));

    /// <summary>Three commands are sent before the first report.</summary>
    [Theory]
    [InlineData("0A", "1+")]
    [InlineData("01 0A", "1+")]
    [InlineData("2A", "1+")]
    [InlineData("0C", "")]
    [InlineData("01 05 0A", "1- 2+")]
    [InlineData("01 0C", "1-")]
    [InlineData("01 0E", "1- 2+")]
    [InlineData("01 10 03 0A", "1+ 2+")]
    [InlineData("01 10 05 0A", "1- 2- 3+")]
    [InlineData("01 10 0A", "1+ 2+")]
    [InlineData("01 10 0C", "1- 2-")]
    [InlineData("01 10 0E", "1- 2- 3+")]
    public void Reports_end_the_oldest_commands(string reports, string ended)
    {
        var feedbacks = new List<ObservablePacketDropFeedback>();
        for (var i = 1; i <= 3; i++)
            feedbacks.Add(Send(i));

        foreach (var report in Convert.FromHexString(reports.Replace(" ", "")))
            tracker.FeedbackReceived(report);

        Assert.Equal(ended.Split(' ', StringSplitOptions.RemoveEmptyEntries), events.Where(entry => entry != "ready"));
        GC.KeepAlive(feedbacks);
    }

    [Fact]
    public void A_report_that_makes_no_sense_is_an_error_and_changes_nothing()
    {
        Send(1);
        Assert.Equal("Unexpected event: 3 in state: Idle", Assert.Throws<InvalidOperationException>(() => tracker.FeedbackReceived(3)).Message);
        Assert.Equal("Unexpected event: BusyFull in state: Idle", Assert.Throws<InvalidOperationException>(() => tracker.FeedbackReceived(16)).Message);

        tracker.FeedbackReceived(0x0A);
        Assert.Equal(["1+", "ready"], events);
    }

    [Fact]
    public void After_a_report_that_makes_no_sense_nothing_waits_once_the_port_is_idle()
    {
        Send(1);
        Send(2);
        Assert.Throws<InvalidOperationException>(() => tracker.FeedbackReceived(3));
        tracker.FeedbackReceived(0x0A);
        Send(3);
        tracker.FeedbackReceived(0x0A);

        Assert.Equal(["1+", "ready", "2-", "3+", "ready"], events);
    }

    [Fact]
    public void A_dropped_command_ends_alone_and_a_cleared_queue_ends_all()
    {
        Send(1);
        var second = Send(2);
        Assert.False(tracker.HasRoomForMoreQueued);

        second.OnDropped();
        Assert.True(tracker.HasRoomForMoreQueued);
        tracker.FeedbackReceived(0x01);
        Send(3);
        tracker.Clear();
        tracker.FeedbackReceived(0x01);

        Assert.Equal(["2-", "1-", "3-"], events);
    }

    [Fact]
    public void A_packet_that_is_dropped_after_its_command_was_given_up_is_no_error()
    {
        var feedback = Send(1);
        tracker.Clear();

        feedback.OnDropped();

        Assert.Equal(["1-"], events);
    }

    private ObservablePacketDropFeedback Send(int number)
    {
        var feedback = new ObservablePacketDropFeedback();
        tracker.CommandSent(isCompleted => events.Add($"{number}{(isCompleted ? '+' : '-')}"), feedback);
        return feedback;
    }
}
