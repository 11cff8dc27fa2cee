using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Kivo.Logger;
using Pivra;

namespace Tovmark.Localization;

/// <summary>The language library: knows the list of languages, has one of them loaded, and answers look-ups in that.</summary>
public sealed class Localization : Component
{
    private static readonly ILog Logger = LogManager.GetLogger<Localization>();
    private static readonly ClassWide<LibraryState> Shared = new(() => new LibraryState());

    private Languages? languages;
    private ELanguage currentLanguage = ELanguage.Unknown;

    /// <summary>A language has been switched in.</summary>
    public delegate void OnUpdated();

    /// <summary>The list has been loaded.</summary>
    public delegate void OnReady();

    /// <summary>Made when it is first asked for, but never again once it was destroyed.</summary>
    public static Localization? Instance => State.Instance ?? (State.IsDestroyed ? null : State.Instance = FindOrCreate());

    public static bool IsReady => State.IsReady;

    /// <summary>A switch that is asked for meanwhile is dropped.</summary>
    public static bool IsChanging => State.IsChanging;

    /// <summary>Whether any language has been switched in yet.</summary>
    public static bool isLoaded => State.IsLoaded;

    /// <summary>Whether keys that a document has twice are reported.</summary>
    public static bool verbose
    {
        get => State.IsVerbose;
        set => State.IsVerbose = value;
    }

    /// <summary>The keys that were looked up in a language that hasn't got them. Tests fail on them.</summary>
    public static ISet<string> MissedKeys => State.MissedKeys;

    public static ELanguage CurrentLanguage => Instance?.currentLanguage ?? ELanguage.Unknown;

    [Authored, PADisable]
    public bool autoLoadDefault { get; set; } = true;

    private static LibraryState State => Shared.Value;

    /// <typeparam name="TLoader">Brings the list.</typeparam>
    /// <typeparam name="TBundle">One of them brings each language.</typeparam>
    public static void Init<TLoader, TBundle>()
        where TLoader : LanguagesLoader, new()
        where TBundle : LanguageBundle, new() =>
        Instance?.StartRoutine(Instance.Initialize(new ConstructorHelper(typeof(TLoader)), new ConstructorHelper(typeof(TBundle))));

    public static void SetLanguage(ELanguage language)
    {
        Logger.Debug("SetLanguage: " + language);
        Instance?.StartRoutine(Instance.LoadLanguage(language));
    }

    public static void UnloadLanguage()
    {
        if (GetCurrent() is { IsLoaded: true } current)
            current.Unload();
    }

    /// <summary>Fetches a newer bundle of it, if there is one, for the next time that it is loaded.</summary>
    public static void DownloadLanguage(ELanguage language)
    {
        if (Instance is { languages: { } list } library && list.Get(language) is { } entry)
            library.StartRoutine(entry.Download(list.UseRemote, list.GetValidRemoteUrl()));
    }

    public static LanguageInformation? Get(ELanguage language) => Instance?.languages?.Get(language);

    public static LanguageInformation? GetCurrent() => Get(CurrentLanguage);

    public static bool HasLanguage(ELanguage language) => Get(language)?.Usable ?? false;

    public static LanguageInformation.EState GetLanguageState(ELanguage language) =>
        Get(language)?.GetState(Instance!.languages!) ?? LanguageInformation.EState.NotAvailable;

    public static LanguageInformation.EState GetLanguageLocalState(ELanguage language) =>
        Get(language)?.GetLocalState(Instance!.languages!) ?? LanguageInformation.EState.NotAvailable;

    public static bool TryGet(LanguageKey key, [NotNullWhen(true)] out LanguageValue? value)
    {
        value = null;
        return GetCurrent()?.TryGet(key, out value) == true;
    }

    public static string GetAsString(LanguageValue? value) => value?.Str ?? "";

    public static Texture? GetAsTexture(LanguageValue? value) => value is null ? null : GetCurrent()?.Bundle?.GetTexture(value.Str);

    public static Sprite? GetAsSprite(LanguageValue? value) => value is null ? null : GetCurrent()?.Bundle?.GetSprite(value.Str);

    public static AudioClip? GetAsAudioClip(LanguageValue? value) => value is null ? null : GetCurrent()?.Bundle?.GetAudioClip(value.Str);

    /// <summary>When the library is ready already, all ready listeners are called again at once.</summary>
    public static void AddReadyListener(OnReady listener)
    {
        if (State.IsDestroyed)
            return;

        State.Ready += listener;
        if (IsReady)
            State.Ready();
    }

    public static void RemoveReadyListener(OnReady listener) => State.Ready -= listener;

    /// <summary>When there is a language already, the listener is called at once.</summary>
    public static void AddUpdateListener(OnUpdated listener)
    {
        if (State.IsDestroyed)
            return;

        State.Updated += listener;
        if (isLoaded)
            listener();
    }

    public static void RemoveUpdateListener(OnUpdated listener) => State.Updated -= listener;

    /// <summary>Runs the steps on the library's object and waits for them. If they fail, the caller still goes on.</summary>
    public static IEnumerator Run(IEnumerator steps)
    {
        if (Instance is { } library)
            yield return library.StartRoutine(steps);
    }

    public IEnumerator LoadLanguage(ELanguage language)
    {
        Logger.Debug("LoadLanguage: " + language);
        if (!IsReady || IsChanging)
            yield break;

        var entry = languages!.Get(language);
        if (entry is not { Usable: true })
        {
            if (entry is null)
                Logger.Debug("Information is null. Aborting.");
            Logger.Debug("Information is unusable. Aborting.");
            yield break;
        }

        State.IsChanging = true;
        try
        {
            yield return Run(entry.Load(languages.UseRemote, languages.GetValidRemoteUrl()));
            if (entry.IsLoaded)
                SwitchTo(entry);
        }
        finally
        {
            State.IsChanging = false;
        }

        Logger.Debug($"LoadLanguage: {language}. Complete.");
    }

    protected override void OnCreated()
    {
        if (State.Instance is { } known && known != this)
        {
            World.Destroy(this);
            return;
        }

        State.Instance = this;
        Object.KeepAcrossScenes();
        State.Ready += () => Logger.Debug(nameof(OnReady));
        State.Updated += () => Logger.Debug(nameof(OnUpdated));
    }

    protected override void OnDestroyed()
    {
        if (State.Instance == this)
            Shared.Value = new LibraryState { IsDestroyed = true, MissedKeys = State.MissedKeys };
    }

    private static Localization FindOrCreate() =>
        App.World.FindComponent<Localization>() ?? App.World.CreateObject(nameof(Localization)).AddComponent<Localization>();

    private IEnumerator Initialize(ConstructorHelper constructorLanguages, ConstructorHelper constructorBundle)
    {
        var loader = constructorLanguages.Create<LanguagesLoader>()!;
        languages = new Languages();
        yield return Run(loader.Load(languages));
        GiveBundles(constructorBundle);
        State.IsReady = true;
        State.Ready?.Invoke();

        if (autoLoadDefault)
            yield return Run(LoadLanguage(languages.DefaultLanguage));

        if (loader.IsAvailableRemotely(languages))
        {
            yield return Run(loader.Download(languages));
            GiveBundles(constructorBundle);
        }
    }

    private void GiveBundles(ConstructorHelper constructorBundle)
    {
        foreach (var entry in languages!.Information.Where(entry => entry.Bundle is null))
            entry.SetBundle(constructorBundle.Create<LanguageBundle>());
    }

    /// <summary>Only now, when the new language has been read, does the old one go.</summary>
    private void SwitchTo(LanguageInformation entry)
    {
        if (GetCurrent() is { } current && current != entry)
            current.Bundle?.Unload();

        currentLanguage = entry.Key;
        State.IsLoaded = true;
        State.Updated?.Invoke();
    }
}
