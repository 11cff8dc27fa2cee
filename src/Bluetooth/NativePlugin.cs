using Engine.Objects;

namespace Bluetooth;

/// <summary>
/// A Bluetooth plugin as the app finds it: it takes commands as lines of text, from any thread, and answers with event
/// lines, which the engine delivers as messages.
/// </summary>
public abstract class NativePlugin
{
    public const string ClassName = "com.pivra.ble.BlePlugin";

    private const string Receiver = "NativeBleMessageReceiver";
    private const string ReceiverMethod = "OnMessageReceived";

    private object? application;

    protected NativePlugin(World world)
    {
        Events = new EventLines(line =>
        {
            EventSent?.Invoke(line);
            world.Messages.Send(Receiver, ReceiverMethod, line);
        });
        world.Platform.NativeClasses.Register(ClassName, this);
    }

    /// <summary>Raised with every event line, as it leaves for the app.</summary>
    public event Action<string>? EventSent;

    protected EventLines Events { get; }

    public NativePlugin GetInstance() => this;

    public void SetApplication(object newApplication) => application = newApplication;

    public void HandleMessageFromEngine(string line)
    {
        if (application is null)
            throw new InvalidOperationException("setApplication must come before any command.");
        Enqueue(line);
    }

    /// <summary>Keeps the command for the thread that runs the plugin's <see cref="Central"/>.</summary>
    protected abstract void Enqueue(string line);
}
