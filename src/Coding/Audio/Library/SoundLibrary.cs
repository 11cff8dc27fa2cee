/*
 * Presents the shipped sounds as a catalogue to browse. SoundBigLibrary reads the names of the
 * categories, each category reads the config of its folder, and its items carry the number by
 * which their preview is played. The catalogue is built anew at each call, and each access to
 * Categories reads the category files again, so a caller that needs it repeatedly should hold on
 * to what it got. Initialize has to come first, as it creates the file access that they share.
 */
using Kivo.Logger;
using Modules.Common.Manager;
using Modules.Common.Platform;
using Newtonsoft.Json;
using Pivra;

namespace Programming;

/// <summary>The sounds that ship with the app as a child sees them: categories, pictures, previews. It keeps nothing between calls.</summary>
public sealed class SoundLibrary : IManager
{
    internal const string FolderName = "SoundLibrary/";

    private static readonly ILog Logger = LogManager.GetLogger<SoundLibrary>();
    private static readonly ClassWide<SoundLibrary?> Registered = new();

    private UrlLibraryAccess libraryAccess = null!;

    /// <summary>None until it has been initialised.</summary>
    public static SoundLibrary? Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(AndroidNativeUtil)];

    internal static Uri Folder => UrlUtil.PlatformDependentStreamingAssetsPath.Combine(UrlUtil.StreamingAssetsPrefix, FolderName);

    public void Initialize(IManagerBundle bundle)
    {
        libraryAccess = new UrlLibraryAccess(Folder);
        Registered.Value = this;
    }

    public void TearDown()
    {
    }

    public ITypedBigLib<int> SoundBigLibrary() => new SoundBigLib(libraryAccess);

    /// <summary>
    /// A new sprite, the caller's to own, or else the shared one for unknown things. It reads the whole catalogue, so
    /// keep what it gives.
    /// </summary>
    public Sprite? GetIconForIndex(int index)
    {
        var items = SoundBigLibrary().Categories.SelectMany(category => category.Items).Cast<SoundBigLibItem>();
        // The unknown sprite stands for a number that no category has; a sound that is found is
        // loaded without a fallback.
        return items.FirstOrDefault(item => item.SoundIndex == index) is { } found
            ? libraryAccess.Load(found.ItemID, fallbackSprite: null)
            : SpriteRepo.Instance?.UnknownSprite;
    }

    /// <summary>
    /// An unreadable file gives null, which the callers turn into an empty list, so that one bad
    /// category doesn't take the others with it.
    /// </summary>
    private static T? Read<T>(UrlLibraryAccess access, string path)
        where T : class
    {
        try
        {
            return access.LoadJson<T>(path);
        }
        catch (Exception error) when (error is JsonException or IOException)
        {
            Logger.Warn("Unreadable file in the sound library: " + path + " error: " + error.Message);
            return null;
        }
    }

    private sealed class SoundBigLib(UrlLibraryAccess access) : ITypedBigLib<int>
    {
        private readonly List<string> categories = Read<PSoundIndex>(access, PSoundIndex.ConfigFileName)?.categories ?? [];

        public IReadOnlyList<IBigLibCategory> Categories => categories.ConvertAll(name => new SoundBigLibCategory(access, name));

        public int ValueForItem(IBigLibItem item)
        {
            if (item is SoundBigLibItem sound)
                return sound.SoundIndex;

            // A foreign item doesn't throw: the caller gets int.MinValue and has to tell it from a
            // sound's number.
            Logger.Error("IBigLibItem is not a SoundBigLibItem");
            return int.MinValue;
        }
    }

    private sealed class SoundBigLibCategory(UrlLibraryAccess library, string categoryName) : IBigLibCategory
    {
        /// <summary>
        /// JSON can set Sounds to null in spite of its default; the pattern catches that, and the
        /// category is then empty.
        /// </summary>
        private readonly PSoundBankConfig categoryIndex =
            Read<PSoundBankConfig>(library, categoryName + "/" + PSoundBankConfig.SoundBankConfigFileName) is { Sounds: not null } bank ? bank : new();

        public int ItemCount => categoryIndex.Sounds.Count;

        /// <summary>
        /// The number is formed as in ConfigurableAudioBank, so that both mean the same sound: a
        /// StartIndex of 200 and a key of 5 give 205.
        /// </summary>
        public IReadOnlyList<IBigLibItem> Items =>
            [.. categoryIndex.Sounds.Select(sound => new SoundBigLibItem(library, "/" + categoryName + "/" + sound.Value, categoryIndex.StartIndex + sound.Key))];

        public ILoadOperation<Sprite> LoadIcon() => library.AsyncLoadIcon(categoryName + "/category.png")!;
    }

    private sealed class SoundBigLibItem(UrlLibraryAccess library, string itemID, int soundIndex) : IBigLibItem
    {
        private AudioJob? currentAudioJob;

        public string ItemID => itemID;

        public int SoundIndex => soundIndex;

        public bool HasPreview => true;

        public ILoadOperation<Sprite> LoadIcon() => library.AsyncLoad(itemID) ?? new DummyLoadOperation<Sprite>(null);

        public void PreviewAction(Action? onPreviewComplete) =>
            currentAudioJob = AudioPlaybackEngine.Instance?.PlayAudioClip(AudioPlaybackOptions.PreviewOf(soundIndex, onPreviewComplete));

        public void InterruptPreview()
        {
            // The done callback isn't cancelled, so that whoever started the preview can still
            // learn of its end.
            currentAudioJob?.StopPlayback(cancelDoneCallback: false);
            currentAudioJob = null;
        }
    }
}
