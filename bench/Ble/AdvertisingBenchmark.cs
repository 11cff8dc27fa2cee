using BenchmarkDotNet.Attributes;
using Engine.Objects;
using KivoDeviceSDK;
using Pivra;

namespace Bench.Ble;

/// <summary>
/// A frame while 50 hubs advertise, each heard five times a second with another signal strength: aim a few microseconds
/// above an idle frame.
/// </summary>
[MemoryDiagnoser]
public class AdvertisingBenchmark
{
    private const int ReportsPerHub = 2;

    private readonly World world = World.CreateStepped();
    private string[] reports = [];
    private double due;
    private int next;

    [Params(0, 50)]
    public int Hubs { get; set; }

    [GlobalSetup]
    public void Start()
    {
        world.Platform.NativeClasses.Register("com.pivra.ble.BlePlugin", new SilentPlugin());
        App.Start(world);
        KivoDeviceManager.Initialize();
        reports = Enumerable.Range(0, Hubs * ReportsPerHub)
            .Select(i => $"DeviceStateChanged|00:16:53:00:00:{i % Hubs:X2}|Visible|UGl2cmE=|00001623-1212-efde-1623-785feabcd123|{-40 - i / Hubs}|AEAAewAA")
            .ToArray();
    }

    [Benchmark]
    public void Frame()
    {
        for (due += Hubs * 5.0 / World.FramesPerSecond; due >= 1; due--)
            world.Messages.Send("NativeBleMessageReceiver", "OnMessageReceived", reports[next++ % reports.Length]);
        world.RunFrame();
    }
}
