using Programming;

namespace Spare.Tests.Execution;

public sealed class MessageCentralTests : AppTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void A_message_reaches_its_channel_and_then_whoever_hears_all()
    {
        var (hub, third) = (MessageCentral.Instance, Listener("3"));
        hub.SubscribeToChannel(MessageCentral.CatchAllChannel, Listener("all"));
        hub.SubscribeToChannel(3, third);
        hub.SubscribeToChannel(4, Listener("4"));

        hub.SendMessageOnChannel(null!, 3, 1);
        hub.SendMessageOnChannel(null!, MessageCentral.CatchAllChannel, 2);
        hub.UnsubscribeToChannel(3, third);
        hub.UnsubscribeToChannel(5, third);
        hub.SendMessageOnChannel(null!, 3, 5);

        Assert.Equal(["3: 1", "all: 1", "all: 2", "3: 2", "4: 2", "all: 5"], heard);
    }

    private Action<IInstructionBlock, float> Listener(string name) => (_, value) => heard.Add($"{name}: {value}");
}
