using StandIns.Hubs.Devices;
using StandIns.Hubs.Messages;
using StandIns.Hubs.Motors;

namespace StandIns.Hubs.Ports;

/// <summary>
/// Carries out a port's commands and tells the app how far they are. The app counts on it that every command is told
/// completed or discarded once, and follows only certain steps: so a command that takes the place of another is always
/// told together with the other's end.
/// </summary>
internal sealed class CommandQueue(int port, IoDevice device, MessageWriter writer)
{
    private Run? run;
    private (Command Command, byte[] Data)? waiting;

    public void Take(Command command, bool isImmediate, ref MessageReader data)
    {
        if (run == null)
        {
            run = device.Execute(command, ref data);
            Tell(run == null ? Feedback.Completed | Feedback.Idle : Feedback.BusyEmpty);
        }
        else if (isImmediate)
        {
            run = device.Execute(command, ref data);
            waiting = null;
            Tell(Feedback.Discarded | (run == null ? Feedback.Completed | Feedback.Idle : Feedback.BusyEmpty));
        }
        else if (waiting == null)
        {
            waiting = (command, data.Rest.ToArray());
            Tell(Feedback.BusyFull);
        }
        else
        {
            throw new BadMessageException(ErrorKind.BufferOverflow);
        }
    }

    public void Advance()
    {
        switch (run?.State)
        {
            case MovementState.Replaced:
                run = null;
                waiting = null;
                Tell(Feedback.Discarded | Feedback.Idle);
                break;
            case MovementState.Completed when waiting is { } next:
                waiting = null;
                Tell(Feedback.Completed | Feedback.BusyEmpty);
                var data = new MessageReader(next.Data);
                run = device.Execute(next.Command, ref data);
                if (run == null)
                    Tell(Feedback.Completed | Feedback.Idle);
                break;
            case MovementState.Completed:
                run = null;
                Tell(Feedback.Completed | Feedback.Idle);
                break;
        }
    }

    private void Tell(Feedback feedback) => writer.Begin(MessageType.CommandFeedback).Byte(port).Byte((int)feedback).Send();
}
