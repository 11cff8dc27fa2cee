/*
 * Maps numbers to sound files and hands out decoded clips. LoadAudioBanks reads the config in each
 * bank's folder, and Register enters its sounds in audioPaths. GetAudioClip finds the sound there
 * and asks a bounded cache for its clip, which LoadForCache decodes and EvictFromCache later gives
 * up. The cache is emptied when the banks are read again, as after a change of culture, and when a
 * project closes with none to follow.
 */
using System.Globalization;
using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>
/// The clips of the sound library, numbered from 0 up: those that ship, and over them those in the user's documents.
/// A clip is decoded when it is first asked for.
/// </summary>
public sealed class ConfigurableAudioBank : IManager, IAudioBank
{
    private const int AudioCacheSize = 15;

    private static readonly ILog Logger = LogManager.GetLogger<ConfigurableAudioBank>();
    private static readonly ClassWide<IAudioBank?> Registered = new();

    /// <summary>
    /// The key is the bank's StartIndex plus the sound's number in that bank; a later entry
    /// replaces an earlier one with the same key.
    /// </summary>
    private readonly Dictionary<int, LibrarySound> audioPaths = [];
    private readonly BoundedCache<LibrarySound, AudioClip?> audioClipCache;
    private CanvasHandler? canvasHandler;
    private ZIBInterface? facade;

    public ConfigurableAudioBank() => audioClipCache = new(AudioCacheSize, LoadForCache, EvictFromCache);

    /// <summary>None until it has been initialised.</summary>
    public static IAudioBank? Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(UrlUtil.CoroutineUtil), typeof(CanvasHandler)];

    private static Uri UserSoundLibraryPath => UrlUtil.DocFolderUrl.Combine(SoundLibrary.FolderName);

    public void Initialize(IManagerBundle bundle)
    {
        LoadAudioBanks();
        facade = ZIBInterface.Instance;
        facade?.OnCultureInfoChanged += OnCultureInfoChanged;
        canvasHandler = bundle.GetManager<CanvasHandler>();
        canvasHandler.RegisterProjectOnLifespanChanged(OnLifespanChanged);
        Registered.Value = this;
    }

    public void TearDown()
    {
        facade?.OnCultureInfoChanged -= OnCultureInfoChanged;
        canvasHandler?.UnregisterProjectOnLifespanChanged(OnLifespanChanged);
        audioClipCache.Dispose();
    }

    /// <summary>The bank may give the clip up at the next call: whoever plays it takes a resource scope.</summary>
    public AudioClip? GetAudioClip(int index) => audioPaths.TryGetValue(index, out var sound) ? audioClipCache.Lookup(sound) : null;

    public void LoadAudioBanks()
    {
        // Dispose serves to empty the cache here: the same object goes on answering lookups
        // afterwards.
        audioClipCache.Dispose();
        audioPaths.Clear();
        LoadSoundBanks(SoundLibrary.Folder);
        // Read second, so that a user's sound takes the place of a shipped one with the same
        // number.
        LoadSoundBanks(UserSoundLibraryPath);
    }

    public void ClearCache()
    {
        Logger.Debug("Cleanup AudioBank");
        audioClipCache.Dispose();
    }

    private static bool IsValid(Uri bank, string json)
    {
        var persistence = PersistenceManager.Instance;
        if (persistence.JsonValidator.Validate(json, persistence.SoundBankSchemaTitle, out var messages))
            return true;

        foreach (var message in messages)
            Logger.Error("Could not load sound bank at " + bank + ": bad JSON: " + message);
        return false;
    }

    private void LoadSoundBanks(Uri folder)
    {
        var banks = UrlUtil.ListDirectories(folder);
        // A bank whose text is null has its reason in errors; the loop logs it and goes on with
        // the others.
        var texts = UrlUtil.ReadTextFiles(banks.ToDictionary(bank => bank, bank => bank.Combine(PSoundBankConfig.SoundBankConfigFileName)), out var errors);
        var count = 0;
        foreach (var bank in banks)
        {
            if (texts[bank] is not { } json)
                Logger.Error("Could not read sound bank config for '" + bank + "': " + errors[bank]);
            else if (IsValid(bank, json) && Register(bank, json))
                count++;
        }

        Logger.Info("Loaded " + count + " sound banks from " + folder);
    }

    private bool Register(Uri bank, string json)
    {
        try
        {
            var config = JsonParser.Parser.DeserializeJson<PSoundBankConfig>(json) ?? throw new InvalidDataException("The file is empty.");
            // The whole bank is worked out before any of it is entered, so a bad file name throws
            // here and leaves audioPaths as it was. With a StartIndex of 200, sound 5 gets the
            // number 205.
            var sounds = config.Sounds.ToDictionary(sound => config.StartIndex + sound.Key, sound => LibrarySound.In(bank, sound.Value));
            foreach (var (index, sound) in sounds)
                audioPaths[index] = sound;
            Logger.Info("Loaded sound bank at " + bank + " with " + sounds.Count + " sounds");
            return true;
        }
        catch (Exception error)
        {
            Logger.Error("Could not load sound bank at " + bank + ": " + error.Message + " (" + error.GetType().Name + ")");
            return false;
        }
    }

    private AudioClip? LoadForCache(LibrarySound sound)
    {
        Logger.Verbose("Sound cache: loading " + sound.Url.AbsoluteUri);
        // The culture at the time of loading picks the file, which is why a change of culture has
        // to empty the cache.
        var clip = sound.LoadSoundClip(facade?.CurrentCultureInfo ?? ZIBInterface.DefaultCulture);
        // The bank counts as an owner of the clip until EvictFromCache takes that back, so the two
        // calls must stay a pair.
        if (clip is not null)
            SharedResourceTracker.Instance.AddOwner(new DisposableEngineObject(clip, isEngineResource: false), this);
        return clip;
    }

    private void EvictFromCache(AudioClip? clip)
    {
        // A sound that couldn't be loaded has no clip, and LoadForCache added no owner for it.
        if (clip is null)
            return;

        Logger.Verbose("Sound cache: evicting " + clip.Name);
        SharedResourceTracker.Instance.RemoveOwner(new DisposableEngineObject(clip, isEngineResource: false), this);
    }

    private void OnCultureInfoChanged(CultureInfo culture) => LoadAudioBanks();

    private void OnLifespanChanged(ProjectLifespan? current, ProjectLifespan? next)
    {
        // Going straight from one project to another keeps the cached clips.
        if (next is null)
            ClearCache();
    }
}
