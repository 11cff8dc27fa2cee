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
    public bool IsInUse => Ask("list", "short", "sink-inputs").Length > 0;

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
                catch (SocketException)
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
