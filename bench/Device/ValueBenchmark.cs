/*
 * Measures the way of one port value from a received line to a registered observer, once for a
 * single mode and once for two modes combined. Start connects a silent hub and adds a motor on
 * each of two ports, each with its own Observer. It also speaks the hub's input format messages,
 * which nobody else would send. The benchmarks then only repeat lines that were encoded
 * beforehand, so encoding isn't part of the figure.
 */
using BenchmarkDotNet.Attributes;
using Engine.Objects;
using KivoDeviceSDK;
using Pivra.Ble.Messages.Hub.Dynamics;

namespace Bench.Device;

/// <summary>
/// A hub's value from the plugin's line to an observer. Four hubs at 100 a second each may take 1 % of a core: aim under
/// 25 µs and 1 KB.
/// </summary>
[MemoryDiagnoser]
public class ValueBenchmark
{
    private const int SinglePort = 0;
    private const int CombinedPort = 1;

    private readonly string single = SilentHub.Line(new MessagePortValueSingle(0, SinglePort, [50]));
    /// <summary>
    /// Five data bytes are what one 8-bit and one 32-bit value need together, as AddMotor declares
    /// for modes 1 and 2.
    /// </summary>
    private readonly string combined = SilentHub.Line(new MessagePortValueCombined(0, CombinedPort, 0x0300, [50, 0, 1, 0, 0]));
    private SilentHub hub = null!;

    [GlobalSetup]
    public void Start()
    {
        hub = new SilentHub(World.CreateStepped());
        hub.Connect();

        hub.AddMotor(SinglePort).RegisterDelegate(new Observer());
        hub.Say(SilentHub.Line(new MessagePortInputFormatSingle(0, SinglePort, 1, 1, true)));

        var motor = hub.AddMotor(CombinedPort);
        motor.RegisterDelegate(new Observer());
        // Only modes 1 and 2 are combined, the one combination that AddMotor allows.
        motor.AddCombinedMode(2, 1);
        motor.AddCombinedMode(1, 1);
        motor.ActivateCombinedModes();
        hub.Say(SilentHub.Line(new MessagePortInputFormatCombined(0, CombinedPort, 0x80, 3)));
    }

    [Benchmark]
    public void Single() => hub.Say(single);

    [Benchmark]
    public void Combined() => hub.Say(combined);

    private sealed class Observer : IKivoGeneralServiceDelegate
    {
        public KivoValue? Last { get; private set; }

        public void DidChangeState(IKivoService service, ServiceState oldState, ServiceState newState)
        {
        }

        public void DidUpdateInputFormat(IKivoService service, KivoInputFormat? oldFormat, KivoInputFormat newFormat)
        {
        }

        public void DidUpdateInputFormatCombined(
            IKivoService service, KivoInputFormatCombined? oldFormat, KivoInputFormatCombined? newFormat)
        {
        }

        /// <summary>
        /// Keeps the value, so that the delivery ends in a visible effect and not in an empty
        /// method.
        /// </summary>
        public void DidUpdateValueData(IKivoService service, KivoValue? oldValue, KivoValue newValue) => Last = newValue;
    }
}
