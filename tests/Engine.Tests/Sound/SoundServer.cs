using System.ComponentModel;
using System.Diagnostics;
using System.Net.Sockets;

namespace Engine.Tests.Sound;

/// <summary>A sound server for one test, with a loudspeaker and a microphone that only pretend. The test is skipped where there is none.</summary>
internal sealed class SoundServer(DirectoryInfo home) : IDisposable
{
    private Process? server;

    public string Address => "unix:" + Socket;

    /// <summary>Whether somebody sends it sound.</summary>
    public bool IsInUse => Streams.Length > 0;

    /// <summary>What it is sent, a line for each, with a number that no other gets.</summary>
    public string Streams => Ask("list", "short", "sink-inputs");

    private string Socket => Path.Combine(home.FullName, "server");

    public void Start()
    {
        var start = new ProcessStartInfo("pulseaudio",
        [
            "-n", "--daemonize=no", "--use-pid-file=no", "--exit-idle-time=-1", "--log-level=error",
            "-L", "module-null-sink", "-L", "module-null-source", "-L", "module-native-protocol-unix auth-anonymous=1 socket=" + Socket,
        ]) { RedirectStandardError = true };
        start.Environment["XDG_RUNTIME_DIR"] = start.Environment["HOME"] = home.FullName;
        try
        {
            server = Process.Start(start);
        }
        catch (Win32Exception)
        {
            Assert.Skip("There is no pulseaudio on this machine.");
        }

        SpinWait.SpinUntil(() => Ask("info").Length > 0, TimeSpan.FromSeconds(30));
    }

    public void Stop()
    {
        server?.Kill();
        server?.WaitForExit();
        server?.Dispose();
        server = null;
    }

    /// <summary>Its loudspeaker takes no sound for so long.</summary>
    public void FallSilent(TimeSpan duration)
    {
        Ask("suspend-sink", "0", "1");
        Thread.Sleep(duration);
        Ask("suspend-sink", "0", "0");
    }

    /// <summary>How often somebody wants to reach it while it is stopped. Nobody gets an answer.</summary>
    public int CountCallsWhile(Action action)
    {
        File.Delete(Socket);
        using var door = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        door.Bind(new UnixDomainSocketEndPoint(Socket));
        door.Listen();
        var counting = Task.Run(() =>
        {
            for (var calls = 0; ; calls++)
            {
                try
                {
                    door.Accept().Dispose();
                }
                catch (Exception error) when (error is SocketException or ObjectDisposedException)
                {
                    return calls;
                }
            }
        });
        action();
        door.Close();
        return counting.Result;
    }

    public void Dispose() => Stop();

    private string Ask(params string[] question)
    {
        using var client = Process.Start(new ProcessStartInfo("pactl", ["-s", Address, .. question]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        return client.StandardOutput.ReadToEnd();
    }
}
