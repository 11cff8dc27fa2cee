/*
 * Empties the folder of event files that TrackingService fills. Start runs ServerDispatcher as a
 * routine, and each tick first deletes expired files, then hands the rest to Post if there is an
 * endpoint and no post is under way. Post lets Collect pick a batch, merges it by session and
 * deletes the files only after the service has confirmed. After a failed post they are still there
 * for a later tick.
 */
using System.Collections;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;
using Newtonsoft.Json;

namespace Kivo.Core.Tracking;

/// <summary>Posts the event files in batches, one post at a time, and deletes those that arrived or grew too old.</summary>
/// <param name="runner">Runs its routine.</param>
internal sealed class TrackingDispatcher(IHTTPService http, TrackingFiles files, Component runner)
{
    private const int MostFilesInABatch = 52;

    private static readonly ILog Logger = LogManager.GetLogger<TrackingService>();
    private static readonly Pause BetweenTicks = Pause.Seconds(60);
    private static readonly TimeSpan LongestStay = TimeSpan.FromHours(6);

    private Routine? ticking;
    private Promise? post;

    /// <summary>Empty until the configuration names one.</summary>
    public string Endpoint { get; set; } = "";

    public string Experience { get; set; } = "";

    public bool HasConsent { get; set; }

    /// <summary>Ticks at once, and from then on every minute.</summary>
    public void Start()
    {
        // Ends an earlier routine first, so repeated starts don't leave several ticking.
        Stop();
        ticking = runner.StartRoutine(ServerDispatcher());
    }

    /// <summary>
    /// Leaves the post field as it is, so a Start soon afterwards doesn't send beside a post still
    /// under way.
    /// </summary>
    public void Stop()
    {
        runner.StopRoutine(ticking);
        ticking = null;
    }

    private IEnumerator ServerDispatcher()
    {
        while (true)
        {
            // A file's write time is its event's time, so this measures the event's age. Expired
            // files go even without an endpoint or consent.
            var byExpiry = files.List().ToLookup(file => runner.World.Clock.UtcNow - file.LastWriteTimeUtc > LongestStay);
            TrackingFiles.Delete(byExpiry[true]);
            // The pattern also lets the first post through, when the field is still null.
            if (Endpoint.Length > 0 && byExpiry[false].Any() && post is not { IsDone: false })
                post = Post(byExpiry[false]).Catch(error => Logger.Warn("Tracking data could not be posted: " + error.Message));
            yield return BetweenTicks;
        }
    }

    private async Promise Post(IEnumerable<FileInfo> waiting)
    {
        var (events, finished) = Collect(waiting);
        // Events of sessions A, B, A become two records, and A's holds both entries in order of
        // time. The other fields come from the session's first record. ReadEvent guarantees that
        // data[0] exists.
        var batch = events.GroupBy(record => record.sessionid).Select(session => session.First() with
        {
            experience = Experience.ToLowerInvariant(),
            data = [.. session.Select(record => record.data[0]).OrderBy(entry => entry.timestamp)],
        });

        var headers = new Dictionary<string, string> { ["Content-Type"] = "application/json", ["Accept"] = "application/json" };
        var answer = await http.Post(WebAddress.Parse(Endpoint + "data"), JsonConvert.SerializeObject(batch), headers: headers);
        // With any other answer the files stay and are sent again.
        if (answer.Text == "ok")
            TrackingFiles.Delete(finished);
    }

    /// <returns>The events to send, and the files that are of no more use once they have arrived.</returns>
    private (List<TrackingEventData> Events, List<FileInfo> Finished) Collect(IEnumerable<FileInfo> waiting)
    {
        var (events, finished) = (new List<TrackingEventData>(), new List<FileInfo>());
        // Counts events read, not files: the count is checked before each file, so reading stops
        // once 52 events are gathered.
        foreach (var file in waiting.TakeWhile(_ => events.Count < MostFilesInABatch))
        {
            var isEvent = file.Extension.Equals(".json", StringComparison.OrdinalIgnoreCase);
            // Event files held back for want of consent aren't finished, so they wait for consent
            // or expiry.
            if (isEvent && !HasConsent)
                continue;

            // Added before reading, so that unreadable events and files of other kinds are deleted
            // with the batch and don't return at each tick.
            finished.Add(file);
            if (isEvent && TrackingFiles.ReadEvent(file) is { } record)
                events.Add(record);
        }

        return (events, finished);
    }
}
