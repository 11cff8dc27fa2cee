using System.Collections;
using Halix;
using Kivo.Core.Promises;
using Modules.Common.Singletons;

namespace Pivra.Services.Sync;

/// <summary>Keeps what is on the device in step with the user's account: a run passes the four synchronisers, one after the other.</summary>
public sealed class SynchronisationController : SceneSingleton<SynchronisationController>
{
    private const int Idle = -1;

    /// <summary>In seconds.</summary>
    private const double LongestFarewell = 5;

    private static readonly Pause Breath = Pause.Seconds(1);

    private readonly LessonPrograms lessonPrograms = new();

    private KivoIntegrationHandler? integrationHandler;
    private Synchroniser[] synchronisers = [];
    private int currentSynchroniserIndex = Idle;
    private LobbyProgress? progress;
    private bool isChangeOfUserUnsaved;
    private bool hasLeftOutWork;
    private bool isAwaited;
    private Routine? nextTry;

    /// <summary>All steps have had their turn. Projects may still be on their way.</summary>
    public event Action? OnSynchronisationCompleted;

    /// <summary>Somebody has logged in or out. The device's state is that user's by now, and other projects may be theirs to see.</summary>
    public event Action? OnUserChanged;

    /// <summary>Projects on this device may have come, gone or changed, without the child's doing.</summary>
    public event Action? OnProjectsChanged;

    /// <summary>From then on a run shows the lobby's bar.</summary>
    public bool LobbyLoaded { get; set; }

    /// <summary>The first run has ended, or there was nobody to run it for.</summary>
    public bool InitialSynchronisationDone { get; private set; }

    public PivraProgressSynchroniser PivraProgressSynchroniser { get; private set; } = null!;

    public PivraSharingIgnoreListSynchroniser PivraSharingIgnoreListSynchroniser { get; private set; } = null!;

    public PivraProjectsAppStateSynchroniser PivraProjectsAppStateSynchroniser { get; private set; } = null!;

    public PivraProjectSynchroniser PivraProjectSynchroniser { get; private set; } = null!;

    public PivraProjectSharingController PivraProjectSharingController { get; private set; } = null!;

    /// <summary>Whether a login, a change of focus, a pause and quitting each start a run.</summary>
    public bool AutoSynchronisationEnabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Prefs.SetAutoSync(value);
        }
    }

    /// <summary>Whether a run is going, or a project that one has sent off is still on its way.</summary>
    public bool IsBusy => currentSynchroniserIndex != Idle || PivraProjectSynchroniser.HasTransfers;

    /// <summary>The id of whoever is logged in.</summary>
    internal string? User => integrationHandler is { OfflineMode: false, KivoidService.IsAuthenticated: true } ? integrationHandler.ProfileService.UserProfile?.UserID : null;

    public static void AutoSynchronise() => Instance?.SynchroniseIfAutomatic();

    /// <summary>Call it when a project has come from the cloud, or its picture was drawn anew.</summary>
    public static void TellOfProjects() => Instance?.OnProjectsChanged?.Invoke();

    /// <summary>Call it when the catalogue is there.</summary>
    public void Setup(bool enableAutoSync)
    {
        PivraProgressSynchroniser.Setup();
        TakeInUser();
        AutoSynchronisationEnabled = enableAutoSync;
    }

    /// <summary>A call during a run is dropped.</summary>
    /// <param name="isAsked">Whether the child has asked for it, and wants to hear if the cloud can't be reached.</param>
    public void Synchronise(bool isAsked = false)
    {
        if (!TakeInUser())
        {
            Logger.Info("Synchronise: user not logged in or app in offline mode. Ending synchronisation");
            InitialSynchronisationDone = true;
            return;
        }

        isAwaited |= isAsked;
        hasLeftOutWork = IsBusy;
        if (currentSynchroniserIndex != Idle)
            return;

        progress = LobbyLoaded ? LobbyProgress.Begin("Progress/Synchronizing") : null;
        RunStep(0);
    }

    /// <summary>
    /// Locks the activities again. Whoever isn't logged in any more, or can't be reached after a start without a network, keeps
    /// what they have reached: it may be a sibling without an account who begins.
    /// </summary>
    /// <returns>False when that can't be written now; then nothing is locked.</returns>
    public bool StartOver()
    {
        if (SynchronisationUtil.LatestUser is not { Length: > 0 } owner || owner == User)
        {
            Prefs.ResetProgress();
            PivraProgressSynchroniser.UpdateResetTimestamp();
            return true;
        }

        try
        {
            lessonPrograms.PutAsideFor(owner);
            PivraProgressSynchroniser.PutAsideFor(owner);
            PivraProgressSynchroniser.Reset();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error("Nobody can start over until the progress can be put aside: " + error.Message);
            return false;
        }
    }

    /// <summary>For a child who is about to log out. What hasn't left by then may make two projects of one later.</summary>
    /// <returns>Resolved when all has left, or after a few seconds.</returns>
    public Promise SendLastWork()
    {
        var end = new Promise();
        SynchroniseIfAutomatic();
        StartRoutine(ResolveWhenSent(end));
        return end;
    }

    protected override void Init()
    {
        base.Init();
        synchronisers =
        [
            PivraProgressSynchroniser = new(),
            PivraSharingIgnoreListSynchroniser = new(),
            PivraProjectsAppStateSynchroniser = new(),
            PivraProjectSynchroniser = new(PivraProjectsAppStateSynchroniser),
        ];
        PivraProjectSharingController = new(PivraProjectsAppStateSynchroniser, PivraSharingIgnoreListSynchroniser);
        RememberUser();
        KivoIntegrationHandler.OnInitializationComplete += OnIntegrationHandlerInitialized;
        World.IsBusy = IsSendingLastWork;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        KivoIntegrationHandler.OnInitializationComplete -= OnIntegrationHandlerInitialized;
        if (integrationHandler is null)
            return;

        integrationHandler.KivoidService.OnAuthenticationChanged -= OnAuthenticationChanged;
        integrationHandler.LifeCycleService.ApplicationFocus -= SynchronisationWrapper;
        integrationHandler.LifeCycleService.ApplicationPause -= SynchronisationWrapper;
        integrationHandler.LifeCycleService.ApplicationQuit -= SynchroniseIfAutomatic;
    }

    private void OnIntegrationHandlerInitialized(KivoIntegrationHandler facade)
    {
        integrationHandler = facade;
        facade.KivoidService.OnAuthenticationChanged += OnAuthenticationChanged;
        facade.LifeCycleService.ApplicationFocus += SynchronisationWrapper;
        facade.LifeCycleService.ApplicationPause += SynchronisationWrapper;
        facade.LifeCycleService.ApplicationQuit += SynchroniseIfAutomatic;
    }

    /// <summary>Call it when a run has been started for that. One that was under way may have passed the last work by.</summary>
    private bool IsSendingLastWork()
    {
        if (!IsBusy && hasLeftOutWork)
            SynchroniseIfAutomatic();
        return IsBusy;
    }

    private IEnumerator ResolveWhenSent(Promise end)
    {
        var latest = World.Clock.RealTime + LongestFarewell;
        while (IsSendingLastWork() && World.Clock.RealTime < latest)
            yield return null;
        end.Resolve();
    }

    private void SynchronisationWrapper(bool _) => SynchroniseIfAutomatic();

    private void SynchroniseIfAutomatic()
    {
        if (AutoSynchronisationEnabled)
            Synchronise();
    }

    private void OnAuthenticationChanged()
    {
        if (integrationHandler is { OfflineMode: false, KivoidService.IsAuthenticated: false })
        {
            Prefs.SetLastLoggedInAs(SynchronisationUtil.LatestUser);
            Prefs.SetCurrentlyLoggedInAs("");
        }

        TakeInUser();
        OnUserChanged?.Invoke();
        SynchroniseIfAutomatic();
    }

    /// <summary>Preferences that were lost don't tell any more whose state this is, but its own files do.</summary>
    private void RememberUser()
    {
        try
        {
            if (SynchronisationUtil.LatestUser.Length == 0 && synchronisers.OfType<IUserState>().Select(state => state.Owner).FirstOrDefault(owner => owner is { Length: > 0 }) is { } user)
                Prefs.SetLastLoggedInAs(user);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error("Nobody knows whose state this is: " + error.Message);
        }
    }

    /// <summary>
    /// Lets the device's state be that of whoever is logged in. The preferences name them only when the state of the one
    /// before is out of the way, so a change that was cut off is made again.
    /// </summary>
    /// <returns>Whether there is such a user now.</returns>
    private bool TakeInUser()
    {
        if (User is not { Length: > 0 } user)
            return false;

        try
        {
            return TakeIn(user);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (nextTry is { IsDone: false })
                return false;

            Logger.Error("Nothing is synchronised until the change of user can be written: " + error.Message);
            nextTry = StartRoutine(TakeInLater());
            return false;
        }
    }

    /// <summary>Until that has worked, what the child reaches would count as the former user's.</summary>
    private IEnumerator TakeInLater()
    {
        do
            yield return Breath;
        while (User is { Length: > 0 } && !TakeInUser());

        OnUserChanged?.Invoke();
        SynchroniseIfAutomatic();
    }

    /// <exception cref="IOException">The disk refuses something just now. What is done already isn't lost by another try.</exception>
    private bool TakeIn(string user)
    {
        List<IUserState> states = [lessonPrograms, .. synchronisers.OfType<IUserState>()];
        if (SynchronisationUtil.LatestUser is { Length: > 0 } before && before != user)
        {
            // Only the catalogue knows which preferences are progress, and where the projects lie.
            if (!PivraProjectSynchroniser.CanReadProjects)
                return false;

            states.ForEach(state => state.PutAsideFor(before));
            Array.ForEach(synchronisers, synchroniser => synchroniser.Reset());
            Prefs.SetLastLoggedInAs(user);
            isChangeOfUserUnsaved = true;
        }

        if (Prefs.GetCurrentlyLoggedInAs() != user)
            Prefs.SetCurrentlyLoggedInAs(user);

        // Otherwise the next start would take this user's state for that of the one before.
        if (isChangeOfUserUnsaved && !Prefs.TrySave())
            throw new IOException("The preferences can't be saved.");

        states.ForEach(state => state.TakeBackFor(user));
        if (isChangeOfUserUnsaved)
            LobbyParcel.UpdateAny();
        isChangeOfUserUnsaved = false;
        return true;
    }

    private void RunStep(int index)
    {
        currentSynchroniserIndex = index;
        Logger.Info($"{nameof(Synchronise)}: synchronising with {synchronisers[index].GetType().Name}");
        synchronisers[index].Synchronise(OnSyncProcessComplete);
    }

    private void OnSyncProcessComplete()
    {
        Logger.Info(nameof(OnSyncProcessComplete));
        var done = currentSynchroniserIndex + 1;
        progress?.MoveTo((float)done / synchronisers.Length);
        if (done < synchronisers.Length)
        {
            RunStep(done);
            return;
        }

        (InitialSynchronisationDone, currentSynchroniserIndex) = (true, Idle);
        if (isAwaited && !PivraProjectsAppStateSynchroniser.IsUpToDate)
            progress?.EndWith(LobbyProgress.Offline);
        else
            progress?.End();
        (progress, isAwaited) = (null, false);
        OnSynchronisationCompleted?.Invoke();
        TellOfProjects();
    }
}
