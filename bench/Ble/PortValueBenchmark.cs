using BenchmarkDotNet.Attributes;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Dynamics;
using Void = KivoDeviceSDK.Void;

namespace Bench.Ble;

/// <summary>A port value from its packet to its receiver: aim over 5 million a second, under 200 ns each.</summary>
[MemoryDiagnoser]
public class PortValueBenchmark
{
    private readonly byte[] single = new MessagePortValueSingle(0, 1, [50]).unparse();
    private readonly byte[] combined = new MessagePortValueCombined(0, 1, 3, [50, 0, 1, 0, 0]).unparse();
    private readonly Receiver receiver = new();

    [Benchmark]
    public void Single() => KivoMessage.parse(single).visitWith(receiver, null);

    [Benchmark]
    public void Combined() => KivoMessage.parse(combined).visitWith(receiver, null);

    /// <summary>Takes messages in the two steps in which a hub's device does.</summary>
    private sealed class Receiver : Abstract_KivoMessage_Visitor<object?>
    {
        private readonly Port port = new();

        public override void handle_MessagePortValueSingle(MessagePortValueSingle message, object? arg) =>
            port.Value = message.rawInputValue;

        public override void handle_MessagePortDynamicsRelated(MessagePortDynamicsRelated message, object? arg) =>
            message.visitWith(port, Void.Instance);
    }

    private sealed class Port : Abstract_MessagePortDynamicsRelated_Visitor<Void>
    {
        public byte[] Value { get; set; } = [];

        public override void handle_MessagePortValueCombined(MessagePortValueCombined message, Void arg) =>
            Value = message.rawInputValues;
    }
}
