using System.Collections;
using Engine.Drawing;
using Engine.Files;
using Engine.Input;
using Engine.Objects;
using Engine.Routines;
using Engine.Sound;
using Engine.Web;

namespace Engine.Movies;

/// <summary>
/// One playing of a <see cref="Movie"/> over the whole screen; a routine can yield it. The world runs on meanwhile, but
/// is neither seen nor heard, and gets no input. A tap or Escape ends it.
/// </summary>
public sealed class MoviePlayer : Component, IOperation
{
    private const int MostBytes = 256 << 20;
    private const double LongestSilence = 30;

    /// <summary>The second half of a double tap doesn't end what the first has started.</summary>
    private const double DeafAtFirst = 0.4;

    private MovieScreen screen = null!;
    private WebRequest? request;
    private Movie? opened;
    private double age;
    private bool isDismissed;
    private bool wasHeld;

    /// <summary>It has come to its end, was ended, or has failed.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Why it has failed; else null.</summary>
    public string? Error { get; private set; }

    /// <summary>Ends the movie that plays, if one does.</summary>
    /// <param name="address">A "http:", "https:" or "file:" address, or a path below the streaming assets.</param>
    public static MoviePlayer Play(World world, string address, Color background, MovieControls controls = default, MovieScaling scaling = default)
    {
        world.FindComponents<MoviePlayer>().ForEach(earlier => earlier.Stop());
        var home = world.CreateObject("Movie");
        home.KeepAcrossScenes();
        var player = home.AddComponent<MoviePlayer>();
        player.screen = new MovieScreen(world, background, controls, scaling);
        player.TakeOver(true);
        player.StartRoutine(player.Run(address));
        return player;
    }

    public void Stop()
    {
        if (IsDone)
            return;

        IsDone = true;
        TakeOver(false);
        request?.Dispose();
        Free();
        World.Destroy(Object);
    }

    protected internal override void OnUpdate()
    {
        age += wasHeld ? 0 : World.Clock.UnscaledDelta;
        wasHeld = false;
        if (isDismissed)
            Stop();
    }

    /// <summary>Its sound stands still with a paused world, and so must its pictures.</summary>
    protected internal override void OnAppPaused(bool isPaused) => wasHeld |= World.Sound.IsHeld;

    protected internal override void OnDestroyed() => Stop();

    /// <summary>Gives what is wrong with the file, instead of throwing it.</summary>
    private static string? Attempt(Action read)
    {
        try
        {
            read();
            return null;
        }
        catch (InvalidDataException error)
        {
            return error.Message;
        }
    }

    private void Free()
    {
        screen.Free();
        World.Destroy(opened?.Sound);
    }

    private void TakeOver(bool isMine)
    {
        World.Input.Diversion = isMine ? Watch : null;
        World.Display.Cover = isMine ? screen.Draw : null;
        World.Sound.Mix.IsForegroundOnly = isMine;
    }

    private void Watch(InputRecord record) => isDismissed |=
        record is { Kind: InputRecordKind.KeyPressed, Key: KeyCode.Escape } || (record.Kind is InputRecordKind.MousePressed or InputRecordKind.FingerDown && age > DeafAtFirst);

    private IEnumerator Run(string address)
    {
        // Each movie leaves megabytes of garbage, and little else that would start a collection.
        World.ReleaseUnusedMemory();
        yield return Fetch(address);
        if (Error is null && !IsDone)
        {
            yield return World.Runner.StartRoutine(Open(request!.Bytes));
            if (Error is null)
                yield return Project(opened!);
        }

        Stop();
    }

    /// <summary>It outlives a player that is stopped meanwhile, and frees what has come too late.</summary>
    private IEnumerator Open(byte[] bytes)
    {
        var opening = World.RunInBackground(() => Attempt(() =>
        {
            opened = new Movie(bytes);
            screen.MakeRoom(opened);
        }));
        yield return opening;
        if (IsDone)
            Free();
        else
            Error = opening.Result;
    }

    private IEnumerator Fetch(string address)
    {
        var isPath = !address.Contains("://", StringComparison.Ordinal);
        if (isPath && (Path.IsPathRooted(address) || address.Split('/', '\\').Contains("..") || address.Contains('\0')))
        {
            Error = $"'{address}' is no path below the streaming assets.";
            yield break;
        }

        request = World.Web.Get(isPath ? FileUrl.Of(Path.Combine(World.Folders.StreamingAssets, address)) : address);
        request.MostBytes = MostBytes;
        request.Send();
        var (received, lastNews) = (0, 0.0);
        do
        {
            if (request.BytesReceived > received)
                (received, lastNews) = (request.BytesReceived, age);
            screen.ShowWaiting(age);
            yield return Pause.NextFrame;
        }
        while (!request.IsDone && age - lastNews < LongestSilence);

        if (!IsDone)
            Error = request.IsDone ? request.Error : $"Nothing has come for {LongestSilence} s.";
    }

    /// <summary>Each picture is decoded beside the main thread while the one before it shows. Those that would come too late are left out.</summary>
    private IEnumerator Project(Movie movie)
    {
        var pixels = new byte[4 * movie.Width * movie.Height];
        var start = 0.0;
        for (var frame = 0; frame < movie.FrameCount; frame = Math.Max(frame + 1, movie.FrameAt(age - start)))
        {
            var next = frame;
            var decoding = World.RunInBackground(() => Attempt(() => movie.Decode(next, pixels)));
            do
                yield return Pause.NextFrame;
            while (!decoding.IsDone || (frame > 0 && age - start < movie.StartOf(frame)));

            if (IsDone || (Error = decoding.Result) is not null)
                yield break;

            screen.Show(pixels, (frame + 1f) / movie.FrameCount);
            if (frame > 0)
                continue;

            start = age;
            Object.AddComponent<AudioSource>(source => (source.Clip, source.IsForeground) = (movie.Sound, true)).Play();
        }

        while (age - start < movie.Length)
            yield return Pause.NextFrame;
    }
}
