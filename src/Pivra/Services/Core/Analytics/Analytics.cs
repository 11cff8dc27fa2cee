/*
 * Turns moments of the app into navigation states and custom events, and forwards them to trackers
 * taken from an ITrackerSource. OnCreated subscribes to the integration handler, whose completion
 * fills the three tracker fields together. States pass through TrackUIState to the navigation
 * tracking, while events go mostly through Send, which writes their values as text. A visit to the
 * building instructions spans two calls, a start and an end, with buildAnalytics holding it in
 * between. ConnectionState keeps its flags whether or not a tracker is there.
 */
using System.Globalization;
using Halix;
using Kivo.Core.Legal;
using Kivo.Core.Tracking;
using Modules.Common.Singletons;
using Tovmark.Kivo.CoreSDK;

namespace Pivra;

/// <summary>
/// Every moment that the app wants counted, with the names under which it is. It keeps and sends nothing itself: until
/// the facade hands it trackers, all is dropped.
/// </summary>
public sealed class Analytics : SceneSingleton<Analytics>
{
    private const string BuildingInstructions = "Building instructions";

    private ITrackerSource? source;
    private ITrackingService? trackingService;
    private INavigationTracking? navigationTracking;
    /// <summary>
    /// The visit to the building instructions that is under way, or null between visits. Its start
    /// sets it only while it is null, and its end empties it.
    /// </summary>
    private BuildAnalyticsData? buildAnalytics;

    /// <summary>Null when no theme of the activity's model holds it.</summary>
    public static string? GetActivityAnalyticsName(ActivityData? activity) =>
        activity is not null && DataStorage.GetThemeOf(activity) is { } theme
            ? $"Model:{activity.Model}_Theme:{theme.ReferenceName}_Activity:{activity.ReferenceName}"
            : null;

    /// <summary>
    /// Two pairs give "A:1;B:2" and none give an empty string. Separators inside a key or a value
    /// are not escaped.
    /// </summary>
    public static string StringifyDictionary(Dictionary<string, string> parameters) => string.Join(';', parameters.Select(pair => $"{pair.Key}:{pair.Value}"));

    public void OnIntegrationHandlerReady(ITrackerSource handler) =>
        (source, trackingService, navigationTracking) = (handler, handler.GetTrackingService(), handler.GetNavigationTracking());

    public void TrackUIState(string? state)
    {
        // The pattern fails for a missing source as well as for an offline one. The mode is asked
        // at each call, so a switch takes effect with the next state. Events from Send do not pass
        // this check.
        if (source is not { OfflineMode: false })
            return;

        Logger.Debug(FormattableString.Invariant($"UISTATE: {state} {World.Clock.RealTime}"));
        navigationTracking?.TrackState(state);
    }

    public void TrackUIState(SceneInfo? record)
    {
        switch (record)
        {
            case LobbySceneInfo lobby:
                TrackLobbySceneState(lobby);
                break;
            case CodeCanvasSceneInfo canvas:
                TrackCodeCanvasSceneState(canvas);
                break;
            case LoadingSceneInfo:
                TrackLoadingSceneState();
                break;
            case StartSceneInfo:
                TrackStartSceneState();
                break;
            default:
                // A null record lands here too, and no state is tracked.
                Logger.Error("TrackUIState of not known SceneInfo. Please fix.");
                break;
        }
    }

    public void TrackPrepurchasePanelOpen() => TrackUIState("Lobby:PrepurchasePanel");

    public void TrackPrepurchasePanelClosed() => TrackUIState("Lobby");

    public void TrackSettingsPanelOpened() => TrackUIState("Lobby:SettingsPanel");

    public void TrackSettingsPanelClosed() => TrackUIState("Lobby");

    public void TrackSettingsLanguages() => TrackUIState("Lobby:SettingsPanel:Language");

    public void TrackSettingsAdvancedSettings() => TrackUIState("Lobby:SettingsPanel:AdvancedSettings");

    public void TrackSettingsLegalType(PolicyType legalType) => TrackUIState("Lobby:SettingsPanel:Legal:" + legalType);

    public void TrackWhatsNewPanelOpened() => TrackUIState("WhatsNewPanel");

    public void TrackGoToUrl(string url) => navigationTracking?.BrowseToUrl(url);

    public void TrackConnectionHintsFailedToEstablishConnection() => Send("Connection Hints failed to establish connection");

    public void TrackConnectionState(bool isConnected)
    {
        // This must precede the event, which reads the flags back: a first connection is reported
        // as true, true, true, and the loss of it as true, true, false.
        ConnectionState.Update(isConnected);
        Send(
            "ConnectionState",
            (ConnectionState.HasEverBeenConnectedKey, ConnectionState.HasEverBeenConnected),
            (ConnectionState.HasEverBeenConnectedInSessionKey, ConnectionState.HasBeenConnectedInSession),
            (ConnectionState.IsConnectedKey, ConnectionState.IsConnected));
    }

    public void TrackCulture()
    {
        // Only the language counts, not the region: "da-DK" becomes "da" and is reported as
        // "Danish".
        var language = CultureInfo.GetCultureInfo(World.Platform.SystemLanguage.TwoLetterISOLanguageName).EnglishName;
        var parameters = Texts(("Device System language reported by Engine", language), ("App settings culture", Prefs.GetLanguageCulture("")));
        Logger.Debug("Track Culture -> " + StringifyDictionary(parameters));
        // The parameters are texts already, since the log needed them, so this goes past Send.
        trackingService?.TrackCustom("App Culture", parameters);
    }

    public void ChangeLanguage(string oldCulture, string newCulture) => Send("Change language through settings", ("Old Culture", oldCulture), ("New Culture", newCulture));

    public void TrackPlenkoAuthenticationClickEvent(bool intendedAuthenticationState, string entryPoint) =>
        Send("LoginStart", intendedAuthenticationState ? [("Location", entryPoint)] : []);

    public void TrackPlenkoProjectSharedEvent(ModelType modelType) => Send("ProjectShared", ("ProjectLocation", modelType));

    public void TrackPlenkoProjectReceivedEvent(ModelType modelType, bool didAccept, bool hasCompletedModel) =>
        Send("ProjectReceived", ("ProjectLocation", modelType), ("DidAccept", didAccept), ("HasCompletedModel", hasCompletedModel));

    public void TrackPlenkoProjectOpenedEvent(ModelType modelType) => Send("ProjectPackageOpened", ("ProjectLocation", modelType));

    public void TrackPlenkoManualSynchronisationEvent() => Send("SynchronizeManually");

    public void TrackBuildingInstructionsState(ActivityData activity, bool isFirstTimeInActivity, int firstPage)
    {
        // A second start does not replace a running visit, so the timer and first page of the
        // first one stay, and no state is tracked for the second.
        if (buildAnalytics is not null)
        {
            Logger.Warn("Trying to log BI state when timer is not null. Call dismissed");
            return;
        }

        TrackUIState($"{BuildingInstructions}:{activity.ReferenceName}");
        buildAnalytics = new BuildAnalyticsData(activity, new BuildingTimer(World.Clock), isFirstTimeInActivity, firstPage);
    }

    /// <summary>Ends the timing; that of another activity ends without an event.</summary>
    public void TrackBuildingInstructionsStateEnded(ActivityData activity, int lastPage, bool hasSeenLastPage)
    {
        Logger.Info("Analytics:BuildingInstructionsClosed");
        (var visit, buildAnalytics) = (buildAnalytics, null);
        // The field is empty by now, so the next start is accepted whichever way this method
        // returns.
        if (visit is null || !visit.MatchesData(activity))
            return;

        visit.LastPage = lastPage;
        // The time is read once, so that both events below carry the same value.
        var (name, time) = (GetActivityAnalyticsName(activity), visit.Timer.GetBuildingTime());
        Logger.Info(visit);
        Logger.Info("Analytics:BuildingInstructionsClosed:ActivityName: " + name);
        // An activity that no theme holds has no name to be counted under, so its visit ends with
        // log lines only.
        if (name is null)
            return;

        Send(
            "Building instructions time",
            (BuildingInstructions, name),
            ("Build time", time),
            ("Is first time in activity", visit.FirstTimeInActivity),
            ("First page", visit.FirstPage),
            ("Last page", lastPage));
        // Completion is an additional event: a visit that reached the last page sends both, any
        // other only the time.
        if (!hasSeenLastPage)
            return;

        Logger.Info("Log build completed event");
        Send("Building instructions completed", (BuildingInstructions, name), ("Build time", time));
    }

    /// <param name="startTime">The clock's real time when the video began.</param>
    public void LogVideoPlayedAnalyticsEvent(double startTime, VideoItemRepresentation representation, string url)
    {
        var video = representation.VideoItem?.Video;
        // A length that is missing or no whole number becomes -1, which makes the quotient below
        // negative and the percentage 0.
        var length = int.TryParse(video?.LengthInSeconds, CultureInfo.InvariantCulture, out var seconds) ? seconds : -1;
        // Measures the time since the start, not the position in the video, and rounds down to
        // tens: 90 seconds of 200 give 4.5, then 4, then 40. The added 0.01 lets a video that ends
        // a hair early reach 100, and keeps a length of 0 from dividing zero by zero.
        var percentage = (int)Math.Clamp((World.Clock.RealTime + 0.01 - startTime) / length * 10, 0, 10) * 10;
        Logger.Info($"Done playing video at url: {url}\n Watched percentage: {percentage}");
        Send(
            "Video Ended",
            ("Video Percentage Watched", percentage),
            ("Video Url", url),
            ("Video Name", video?.Title),
            ("Video ID", representation.PromotedItem?.Id?.Trim('{', '}')),
            ("Video Key", video?.Key));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        KivoIntegrationHandler.OnInitializationComplete += OnIntegrationHandlerReady;
    }

    protected override void OnDestroyed()
    {
        // The event belongs to the class and outlives this object; without this it would go on
        // calling a destroyed component.
        KivoIntegrationHandler.OnInitializationComplete -= OnIntegrationHandlerReady;
        base.OnDestroyed();
    }

    /// <summary>
    /// The invariant culture keeps numbers alike on every device, 12.5 never becoming "12,5". Null
    /// becomes an empty text, and a key given twice throws.
    /// </summary>
    private static Dictionary<string, string> Texts(params (string Key, object? Value)[] parameters) =>
        parameters.ToDictionary(parameter => parameter.Key, parameter => Convert.ToString(parameter.Value, CultureInfo.InvariantCulture) ?? "");

    private void Send(string eventName, params (string Key, object? Value)[] parameters) => trackingService?.TrackCustom(eventName, Texts(parameters));

    /// <summary>
    /// The narrowest choice wins: a selected theme hides the model, and the model hides the plain
    /// lobby.
    /// </summary>
    private void TrackLobbySceneState(LobbySceneInfo lobby) =>
        TrackUIState(lobby.ThemeSelected is { } theme ? "Theme:" + theme : lobby.ModelSelected ? "Model:" + lobby.Model : "Lobby");

    private void TrackCodeCanvasSceneState(CodeCanvasSceneInfo canvas) => TrackUIState(GetActivityAnalyticsName(DataStorage.GetActivity(canvas.ActivityId)));

    private void TrackLoadingSceneState() => TrackUIState("LoadingScene");

    private void TrackStartSceneState() => TrackUIState("StartScene");

    /// <summary>The connection to a hub, as it was reported.</summary>
    public static class ConnectionState
    {
        public const string HasEverBeenConnectedKey = "Has ever been connected";
        public const string HasEverBeenConnectedInSessionKey = "Has been connected in session";
        public const string IsConnectedKey = "Is connected";

        private static readonly ClassWide<bool> InSession = new();
        private static readonly ClassWide<bool> Now = new();

        public static bool HasEverBeenConnected => Prefs.GetHasEverConnected();

        public static bool HasBeenConnectedInSession => InSession.Value;

        public static bool IsConnected => Now.Value;

        internal static void Update(bool isConnected)
        {
            Now.Value = isConnected;
            // Once true it stays so through later disconnections, as nothing here sets it back.
            // The stored flag below is likewise written only on a connection.
            InSession.Value |= isConnected;
            if (isConnected)
                Prefs.SetHasEverConnected(true);
        }
    }
}
