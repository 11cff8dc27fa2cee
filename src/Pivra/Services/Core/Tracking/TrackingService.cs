/*
 * Turns app events into files and decides whether this installation tracks at all. The public
 * Track methods lead to TrackAction, which renews an expired session and lets SaveEvent write the
 * file; TrackingDispatcher later posts it. Recording begins in the constructor, before the
 * configuration is known, and Configure then either starts the dispatcher or deletes what was
 * gathered. Page, launch time and session are shared by all events, so the order in which they
 * change matters.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Kivo.Accounts;
using Kivo.Core.Configuration;
using Kivo.Core.Native;
using Kivo.Core.Network;
using Kivo.Logger;

namespace Kivo.Core.Tracking;

/// <summary>Records how the app is used, a file for each event, unless the configuration or the sampling rules that out.</summary>
public sealed partial class TrackingService : ITrackingService
{

    private static readonly ILog Logger = LogManager.GetLogger<TrackingService>();

    private readonly IAuthenticationProvider authentication;
    private readonly PlatformIdentity platform;
    private readonly string trackManVersion;
    private readonly DateTimeWrapper time;
    private readonly TrackingFiles files;
    private readonly TrackingDispatcher dispatcher;
    private readonly ApplicationInstallInfo installInfo;
    /// <summary>
    /// True until Configure decides, so that events from the launch onwards aren't lost.
    /// </summary>
    private bool mayTrack = true;
    /// <summary>
    /// Null while no usable rate is known; events then carry -1.
    /// </summary>
    private int? samplingRate;
    private DateTimeOffset launchedAt;
    private DateTimeOffset pageBegunAt;
    private string pageName = "";

    public TrackingService(
        INetworkManager networkManager,
        ConfigurationManager configurationManager,
        IAuthenticationProvider authenticationProvider,
        LifeCycleManager lifeCycle,
        HubInfo hubInfo)
    {
        var world = lifeCycle.World;
        authentication = authenticationProvider;
        platform = world.Platform;
        trackManVersion = hubInfo.Version;
        time = new DateTimeWrapper(world.Clock);
        files = new TrackingFiles(world.Folders);
        dispatcher = new TrackingDispatcher(networkManager.HTTPService, files, lifeCycle);
        sessionhandler = new SessionHandler(time);
        // Both times must be set before the launch event below, which computes its seconds from
        // them.
        launchedAt = pageBegunAt = time.GetDateTime();

        var known = files.ReadInstallInfo();
        // The upper bound is exclusive, so the draw lies between 1 and 1000. Storing it keeps an
        // installation on the same side of an unchanged rate at later launches.
        installInfo = known ?? new ApplicationInstallInfo(launchedAt, world.Random.Next(1, 1001));
        if (known is null)
            files.Write(installInfo);
        // "true" marks a launch for which no readable install record was found.
        TrackAction("app.launch", known is null ? "true" : "false", null);

        configurationManager.FinalApplicationConfigurationLoaded += Configure;
        lifeCycle.ApplicationPause += HandleLifeCycle;
        lifeCycle.ApplicationQuit += () => TrackAction("app.quit", "", null);
    }

    public TrackingMode mode { get; set; }

    public ISessionHandler sessionhandler { get; set; }

    public bool HasConsent => dispatcher.HasConsent;

    /// <summary>
    /// "Android 14 (UP1A)" has its bracket at index 11 and is cut to the first 10 characters,
    /// "Android 14", which drops the space as well. Without a bracket the next arm takes the text
    /// whole.
    /// </summary>
    private string PlatformText => platform.Name switch
    {
        PlatformNames.Android when platform.OperatingSystem.IndexOf('(') is > 0 and var bracket => platform.OperatingSystem[..(bracket - 1)],
        PlatformNames.Android or PlatformNames.IOS => platform.OperatingSystem,
        _ => $"{platform.Name} {platform.OperatingSystem}",
    };

    /// <summary>
    /// "Open Page (2)" becomes "open_page_-2-": lower case first, then underscores for spaces, then
    /// a hyphen for each character that is still foreign.
    /// </summary>
    public static string EnforceNamingConvention(string inputValue) => ForeignCharacter().Replace(inputValue.ToLowerInvariant().Replace(' ', '_'), "-");

    /// <summary>
    /// Only the dispatcher heeds consent, when it collects a batch; recording goes on regardless.
    /// </summary>
    public void ConsentToTrack(bool hasconsent) => dispatcher.HasConsent = hasconsent;

    /// <summary>The time spent on the page before is told as its start minus now: the service expects it below zero.</summary>
    public void TrackNavigation(string pageName)
    {
        // One reading serves as the end of the old page and the start of the new, so no time falls
        // between them.
        var now = time.GetDateTime();
        var parameters = new Dictionary<string, string>
        {
            ["prevpagename"] = this.pageName,
            ["timespent_on_page"] = Whole((pageBegunAt - now).TotalSeconds).ToString(CultureInfo.InvariantCulture),
        };
        (this.pageName, pageBegunAt) = (pageName, now);
        // The page has already changed, so the event bears the new page's name and tells the old
        // one as "prevpagename".
        TrackAction("app.navigation", "", parameters);
    }

    public void TrackCustom(string eventName, Dictionary<string, string>? eventParameters) => TrackCustom(eventName, "", eventParameters);

    public void TrackCustom(string eventName, string actionTarget, Dictionary<string, string>? eventParameters) =>
        TrackAction("custom." + EnforceNamingConvention(eventName), actionTarget, eventParameters);

    public void TrackAction(string actionName, string actionTarget, Dictionary<string, string>? eventParameters)
    {
        if (!mayTrack)
            return;

        // Asked before SaveEvent, whose GetSessionID would also renew the session but without
        // resetting the times or writing the "app.cyclesession" event.
        if (sessionhandler.WillCycle())
        {
            // In a new session the seconds since launch count from its start, not from the app's.
            launchedAt = pageBegunAt = time.GetDateTime();
            SaveEvent("app.cyclesession", "", null);
        }

        SaveEvent(actionName, actionTarget, eventParameters);
    }

    /// <summary>
    /// Rounds down, also below zero: 12.4 seconds on a page are told as -13.
    /// </summary>
    private static int Whole(double amount) => (int)Math.Floor(amount);

    [GeneratedRegex(@"[^0-9a-z:\-\\_]")]
    private static partial Regex ForeignCharacter();

    /// <summary>
    /// Writes without asking mayTrack, so callers go through TrackAction. The experience stays null
    /// here because the dispatcher fills it in when it sends.
    /// </summary>
    private void SaveEvent(string action, string actionTarget, Dictionary<string, string>? parameters)
    {
        var now = time.GetDateTime();
        var level = authentication.AuthorizationLevel;
        var (seconds, days) = (Whole((now - launchedAt).TotalSeconds), Whole((now - installInfo.InstallTime).TotalDays));
        files.Write(new TrackingEventData(
            sessionhandler.GetSessionID(),
            PlatformText,
            platform.DeviceModel,
            experience: null,
            trackManVersion,
            platform.AppVersion.ToLowerInvariant(),
            Product.Name,
            samplingRate ?? -1,
            [new TrackingEventDataEntry(action, actionTarget, pageName, now, seconds, days, level > 0, level, parameters ?? [])]));
    }

    /// <summary>
    /// Settles what the constructor left open. The endpoint and experience go to the dispatcher
    /// first, because Start may post at its first tick.
    /// </summary>
    private void Configure(ApplicationConfiguration configuration)
    {
        dispatcher.Experience = configuration.Experience;
        // Without an endpoint events are still recorded, but the dispatcher posts none and they
        // expire.
        dispatcher.Endpoint = configuration.Endpoint("trackingservice") ?? "";
        if (dispatcher.Endpoint.Length == 0)
            Logger.Warn("Application configuration missing trackingservice endpoint");

        // Either the configuration's own flag or the custom value "1" is enough to turn tracking
        // on.
        mode = configuration.KivoTracking || configuration.CustomValue("kivotrackingenabledoverride") == "1" ? TrackingMode.Full : TrackingMode.Off;
        // A rate that isn't a whole number becomes null, which means no sampling: the installation
        // then tracks whatever its draw.
        samplingRate = int.TryParse(configuration.TrackingSampling, NumberStyles.Integer, CultureInfo.InvariantCulture, out var rate) ? rate : null;
        // A rate of 250 admits the draws 1 to 249.
        mayTrack = mode != TrackingMode.Off && (samplingRate is null || installInfo.SamplingRnd < samplingRate);
        Logger.Info("TRACKING = " + mayTrack);

        if (mayTrack)
            dispatcher.Start();
        else
            TrackingFiles.Delete(files.List());
    }

    /// <summary>
    /// Pausing ends the minute's ticks; coming back starts them with a tick at once, so waiting
    /// files needn't wait another minute.
    /// </summary>
    private void HandleLifeCycle(bool isPaused)
    {
        if (isPaused)
            dispatcher.Stop();
        else
            dispatcher.Start();
        // The pause event is written after the ticks have stopped, so its file waits for a later
        // start.
        TrackAction("app.lifecycle", isPaused ? "true" : "false", null);
    }
}
