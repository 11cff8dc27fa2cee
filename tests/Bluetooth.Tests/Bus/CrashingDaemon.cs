using Bluetooth.BlueZ;
using Tmds.DBus.Protocol;

namespace Bluetooth.Tests.Bus;

/// <summary>An "org.bluez" that comes and goes as fast as it can, until it is disposed.</summary>
internal sealed class CrashingDaemon : IDisposable
{
    private readonly Task lives;
    private volatile bool isOver;

    public CrashingDaemon(string address) => lives = Task.Run(() => ComeAndGo(address));

    public void Dispose()
    {
        isOver = true;
        lives.Wait();
    }

    private async Task ComeAndGo(string address)
    {
        using var bus = new DBusConnection(address);
        await bus.ConnectAsync();
        while (!isOver)
        {
            await bus.RequestNameAsync(Daemon.BusName, RequestNameOptions.Default);
            await bus.ReleaseNameAsync(Daemon.BusName);
        }
    }
}
