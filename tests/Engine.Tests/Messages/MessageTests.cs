/*
 * Sends messages to objects by name and checks when they arrive and who hears them; the nested
 * Receiver collects the texts and answers "one" with a further message.
 */
using Engine.Objects;

namespace Engine.Tests.Messages;

public sealed class MessageTests
{
    [Fact]
    public void Messages_arrive_in_order_and_never_inside_the_call_that_caused_them()
    {
        var world = TestWorld.Create();
        var receiver = world.CreateObject("plug").AddComponent<Receiver>();
        // Renamed after its creation, the object is reachable only under its current name, so the
        // message to "plug" is lost.
        receiver.Object.Name = "socket";
        world.Messages.Send("socket", "Hear", "one");
        RunOnAnotherThread(() => world.Messages.Send("socket", "Hear", "two"));
        world.Messages.Send("plug", "Hear", "lost");
        Assert.Empty(receiver.Heard);

        world.Step();
        Assert.Equal(["one", "two"], receiver.Heard);
        // The echo was sent while the first step delivered "one", so it arrives one step later.
        world.Step();
        Assert.Equal(["one", "two", "echo of one"], receiver.Heard);
    }

    [Fact]
    public void All_components_hear_a_message_even_if_one_of_them_fails()
    {
        var world = TestWorld.Create();
        var socket = world.CreateObject("socket");
        // Without a list the first receiver throws in Hear, which must give one error and still
        // let the second hear.
        socket.AddComponent<Receiver>().Heard = null!;
        var second = socket.AddComponent<Receiver>();

        world.Messages.Send("socket", "Hear", "one");
        world.Step();
        Assert.Equal(["one"], second.Heard);
        Assert.Single(world.TakeErrors());
    }

    private static void RunOnAnotherThread(Action action)
    {
        var thread = new Thread(() => action());
        thread.Start();
        thread.Join();
    }

    private sealed class Receiver : Component
    {
        public List<string> Heard { get; set; } = [];

        private void Hear(string text)
        {
            Heard.Add(text);
            if (text == "one")
                World.Messages.Send(Object.Name, nameof(Hear), "echo of one");
        }
    }
}
