/*
 * Starts a dbus-daemon on a socket in its own temporary folder; Stop and Start can follow each
 * other within a test, and the address stays the same.
 */
using System.ComponentModel;
using System.Diagnostics;

namespace Bluetooth.Tests.Bus;

/// <summary>A bus daemon for one test, which is skipped where there is none.</summary>
internal sealed class PrivateBus : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("bus-");
    private Process? daemon;

    public PrivateBus() => Start();

    public string Address => $"unix:path={folder.FullName}/socket";

    public void Start()
    {
        try
        {
            daemon = Process.Start(new ProcessStartInfo("dbus-daemon", ["--session", "--nofork", "--print-address", "--address=" + Address])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
        }
        catch (Win32Exception)
        {
            // The constructor is about to throw, so nobody will call Dispose and the folder has to
            // go here.
            folder.Delete();
            Assert.Skip("There is no dbus-daemon on this machine.");
        }

        // Waits for the printed address, which means that the daemon listens. It is null if the
        // daemon has ended instead.
        Assert.NotNull(daemon.StandardOutput.ReadLine());
    }

    public void Stop()
    {
        daemon?.Kill();
        daemon?.WaitForExit();
        daemon?.Dispose();
        daemon = null;
    }

    public void Dispose()
    {
        Stop();
        folder.Delete(recursive: true);
    }
}
