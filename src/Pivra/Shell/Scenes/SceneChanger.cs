using System.Collections;
using Modules.Common.Singletons;

namespace Halix;

/// <summary>The only way from one screen to another. It lives as long as the app, and its first update boots it.</summary>
public sealed class SceneChanger : SceneSingleton<SceneChanger>
{
    public const string SplashSceneName = "Splash";

    private const double SplashSeconds = 1;

    public event Action<EScene>? onSceneLoadStarted;

    public event Action? onSceneLoadEnded;

    /// <summary>In a seamless change, while both the old screen and the new one stand.</summary>
    public event Action? onSeamlessLoadingDestinationLoaded;

    /// <summary>From 0 to 1, only behind a loading screen.</summary>
    public event Action<float>? onProgressValueChanged;

    /// <summary>One controller for each scene. They live with the changer, and so outlive what they load.</summary>
    [Authored]
    public List<CScene> Scenes { get; set; } = [];

    public CScene? Current { get; private set; }

    /// <summary>From the start of any change until its destination is loaded.</summary>
    public bool IsChanging { get; private set; }

    /// <summary>From the start of a change behind a loading screen until its very end.</summary>
    public bool ChangeInProgress { get; private set; }

    /// <summary>Behind the loading panel that was last stored.</summary>
    public void ChangeScene(EScene to) =>
        ChangeScene(to, (PersistenceManager.GetPersistenceInfo<LoadingSceneInfo>(EScene.Loading) ?? new()).LoadingPanelType);

    /// <param name="loadingPanelType">Tells only whether the change is seamless: which panel shows is up to the stored record.</param>
    public void ChangeScene(EScene to, ELoadingPanelType loadingPanelType)
    {
        var destination = Get(to) ?? throw new ArgumentException($"No controller serves the scene {to}: add one to {nameof(Scenes)}.");
        UIManager.Instance.SetInputEnabled(false);
        StartRoutine(loadingPanelType == ELoadingPanelType.None ? DoChangeSceneSeamless(destination) : DoChangeScene(destination));
    }

    /// <summary>Ends the boot: the lobby then restores itself from its record.</summary>
    public void LoadPersistence()
    {
        if (!IsChanging)
            ChangeScene(EScene.Lobby, ELoadingPanelType.None);
    }

    public CScene? Get(EScene scene) => Scenes.Find(controller => controller.SceneType == scene);

    /// <summary>Of exactly that class.</summary>
    public T? Get<T>() where T : CScene => Scenes.Find(controller => controller.GetType() == typeof(T)) as T;

    public void OnProgressValueChanged(float value) => onProgressValueChanged?.Invoke(value);

    protected override void Init()
    {
        base.Init();
        Object.KeepAcrossScenes();
    }

    protected override void OnFirstUpdate()
    {
        if (World.Scenes.IsLoaded(SplashSceneName))
        {
            Setup();
            return;
        }

        ChangeScene(EScene.Splash, ELoadingPanelType.Logo);
        onSceneLoadEnded += Setup;
    }

    private void Setup()
    {
        onSceneLoadEnded -= Setup;
        SetupScenes();
        StartRoutine(SplashLoading());
    }

    private void SetupScenes() => Scenes.ForEach(controller => controller.Setup());

    private IEnumerator SplashLoading()
    {
        UILogger.Log("In splash loading");
        yield return Pause.Seconds(SplashSeconds);

        Current = Get<SplashScene>()!;
        yield return StartRoutine(Current.PostLoad());

        PersistenceManager.SetPersistenceState(EScene.Loading, new LoadingSceneInfo(ELoadingPanelType.Logo));
        ChangeScene(EScene.Start, ELoadingPanelType.Logo);
    }

    // Each step of a controller is a routine of its own, so that one that throws doesn't take the change with it.
    private IEnumerator DoChangeScene(CScene to)
    {
        OnProgressValueChanged(0.05f);
        UIManager.Instance.SetInputEnabled(false);
        while (IsChanging)
            yield return Pause.NextFrame;

        onSceneLoadStarted?.Invoke(to.SceneType);
        IsChanging = ChangeInProgress = true;
        var loading = (LoadingScene)Get(EScene.Loading)!;
        loading.SetDestination(to.SceneType);
        yield return StartRoutine(loading.Load());
        yield return StartRoutine(loading.PostLoad());

        ReportProgressBetween(0.1f, 0.2f);
        if (Current is not null)
            yield return StartRoutine(Current.Unload());
        World.DropUnseenPictures();
        World.ReleaseUnusedMemory();
        ReportProgressBetween(0.25f, 0.5f);
        yield return StartRoutine(to.PreLoad());
        ReportProgressBetween(0.6f, 0.8f);
        yield return StartRoutine(to.Load());
        World.ReleaseUnusedMemory();
        OnProgressValueChanged(1);
        Current = to;
        yield return Pause.NextFrame;

        yield return StartRoutine(loading.Unload());
        IsChanging = false;
        yield return StartRoutine(to.PostLoad());

        onSceneLoadEnded?.Invoke();
        ChangeInProgress = false;
        UIManager.Instance.SetInputEnabled(true);
        to.OnLoaded();
    }

    /// <summary>Doesn't switch the input on again. The app's start, which uses it, runs it within another change that does.</summary>
    private IEnumerator DoChangeSceneSeamless(CScene to)
    {
        while (IsChanging)
            yield return Pause.NextFrame;

        onSceneLoadStarted?.Invoke(to.SceneType);
        IsChanging = true;
        yield return StartRoutine(to.PreLoad());
        yield return StartRoutine(to.Load());
        World.ReleaseUnusedMemory();
        yield return Pause.NextFrame;

        onSeamlessLoadingDestinationLoaded?.Invoke();
        if (Current is not null)
            yield return StartRoutine(Current.Unload());
        Current = to;
        IsChanging = false;
        yield return StartRoutine(to.PostLoad());

        onSceneLoadEnded?.Invoke();
    }

    private void ReportProgressBetween(float least, float most) => OnProgressValueChanged(float.Lerp(least, most, World.Random.NextSingle()));
}
