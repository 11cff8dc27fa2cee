using System.Runtime.CompilerServices;

namespace Testing;

/// <summary>
/// Each start of the app installs its files and waits until the disk has them. So temporary folders lie in memory, where the
/// machine has a roomy place for that and nobody has chosen another.
/// </summary>
internal static class MemoryDisk
{
    private const string Place = "/dev/shm";
    private const long LeastRoom = 1L << 30;

    [ModuleInitializer]
    public static void Use()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("TMPDIR") is not null || !Directory.Exists(Place) || new DriveInfo(Place).AvailableFreeSpace < LeastRoom)
            return;

        var folder = Directory.CreateDirectory(Path.Combine(Place, "pivra-tests-" + Path.GetRandomFileName()));
        Environment.SetEnvironmentVariable("TMPDIR", folder.FullName);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => folder.Delete(recursive: true);
    }
}
