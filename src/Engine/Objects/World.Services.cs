using Engine.Bundles;
using Engine.Files;
using Engine.Platform;
using Engine.Preferences;
using Engine.Resources;
using Engine.Sound;
using Engine.Web;

namespace Engine.Objects;

public sealed partial class World
{
    private Folders? folders;
    private string? ownFolder;
    private IPreferences? preferences;
    private IPreferences? secrets;
    private SoundSystem? sound;
    private Task saving = Task.CompletedTask;

    /// <summary>The device that the app runs on. The window keeps its screen up to date.</summary>
    public PlatformIdentity Platform
    {
        get;
        set
        {
            field = value;
            PlacementStamp++;
            LayoutStamp++;
        }
    }

    /// <summary>What ships with the app, by path.</summary>
    public ResourceLibrary Resources { get; }

    /// <summary>What ships or is fetched in packs that come and go as a whole.</summary>
    public BundleLoader Bundles => field ??= new BundleLoader(this);

    public Folders Folders => folders ??= Folders.Under(ownFolder = Directory.CreateTempSubdirectory("world-").FullName);

    public IPreferences Preferences => preferences ??= PreferenceStore.In(Folders);

    /// <summary>The same contract as <see cref="Preferences"/>, encrypted for this user alone.</summary>
    public IPreferences Secrets => secrets ??= PreferenceStore.ProtectedIn(Folders);

    /// <summary>A stepped world has no network: only stand-ins and files answer.</summary>
    public WebAccess Web { get; }

    public Browser Browser => field ??= new Browser(Log);

    /// <summary>What the world plays and hears.</summary>
    public SoundSystem Sound => sound ??= new SoundSystem(this);

    /// <param name="compute">Must touch nothing of the world.</param>
    public BackgroundJob<T> RunInBackground<T>(Func<T> compute) => new(background, compute);

    /// <summary>
    /// Writes files beside the frames, since a disk may take as long as several of them. What is handed in first is written
    /// first, and the world's end waits for all. A stepped world does it at once.
    /// </summary>
    /// <param name="save">Must touch nothing of the world, and deal with its own faults.</param>
    public void SaveAside(Action save)
    {
        if (background.IsStepped)
            save();
        else
            saving = saving.ContinueWith(_ => save(), TaskScheduler.Default);
    }

    /// <summary>Frees all sizes of pictures that the screen doesn't show now.</summary>
    public void DropUnseenPictures() => display?.DropUnused();

    /// <summary>Collects garbage and hands free memory back to the system. It holds up a frame or two: call it behind a loading screen.</summary>
    public void ReleaseUnusedMemory()
    {
        if (!background.IsStepped)
            ProcessMemory.GiveBack();
    }

    private void SavePreferences()
    {
        foreach (var store in new[] { preferences, secrets })
        {
            try
            {
                store?.Save();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Error("Preferences couldn't be saved: " + error.Message);
            }
        }
    }

    private void DeleteOwnFolder()
    {
        if (ownFolder != null)
            Directory.Delete(ownFolder, recursive: true);
        ownFolder = null;
    }
}
