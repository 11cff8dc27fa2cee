/*
 * Installs the fake plugin and a recording log appender in the constructor, so both are in place
 * before a test starts the layer. Tests then talk through Plugin and read back log texts by level.
 */
using Coding.Tests.Framework.Logging;
using Kivo.Logger;
using Pivra.Ble;

namespace Coding.Tests.Ble;

/// <summary>Base of tests that start the BLE layer over a fake plugin.</summary>
public abstract class BleTest : AppTest
{
    /// <summary>
    /// Carries its own bars at both ends, so it fits directly between a device id and the last
    /// field.
    /// </summary>
    protected const string Hub = "|00001623-1212-efde-1623-785feabcd123|00001624-1212-efde-1623-785feabcd123|";

    private readonly RecordingAppender log = new();

    protected BleTest()
    {
        Plugin = new FakePlugin(World);
        LogManager.AddAppender(log);
    }

    protected FakePlugin Plugin { get; }

    protected IEnumerable<string> Logged(LogLevel level) =>
        log.Records.Where(record => record.Level == level).Select(record => record.Text);

    /// <summary>
    /// Relies on Initialize calling back before it returns; otherwise the result would be null.
    /// </summary>
    protected IBleBridge StartBle(BleSettings? settings = null)
    {
        IBleBridge? bridge = null;
        BleFactory.Initialize(settings ?? new BleSettings(), started => bridge = started.BleBridge);
        return bridge!;
    }
}
