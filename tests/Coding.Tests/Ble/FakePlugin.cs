using Engine.Objects;

namespace Coding.Tests.Ble;

/// <summary>Stands where the BLE plugin stands: notes the commands, and says what a test tells it to.</summary>
public sealed class FakePlugin
{
    private readonly World world;

    public FakePlugin(World world)
    {
        this.world = world;
        world.Platform.NativeClasses.Register("com.pivra.ble.BlePlugin", this);
    }

    public List<string> Commands { get; } = [];

    public object? Application { get; private set; }

    /// <summary>Whether the thread of the last command had attached itself.</summary>
    public bool WasThreadAttached { get; private set; }

    public FakePlugin GetInstance() => this;

    public void SetApplication(object application) => Application = application;

    public void HandleMessageFromEngine(string command)
    {
        Commands.Add(command);
        WasThreadAttached = world.Platform.NativeClasses.IsThreadAttached;
    }

    public void Say(string line)
    {
        world.Messages.Send("NativeBleMessageReceiver", "OnMessageReceived", line);
        world.Step();
    }
}
