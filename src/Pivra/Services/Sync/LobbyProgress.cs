using System.Collections;
using Halix;

namespace Pivra.Services.Sync;

/// <summary>One job's turn on the lobby's bar. Where there is no lobby, or none any more, it does nothing.</summary>
internal sealed class LobbyProgress(LobbyLoadingBar? bar)
{
    /// <summary>Of the text for whatever fails without a network.</summary>
    public const string Offline = "Progress/Offline";

    private static readonly Pause TimeToRead = Pause.Seconds(4);

    /// <param name="key">Of the text that tells what is going on.</param>
    public static LobbyProgress Begin(string key)
    {
        var bar = UIManager.Instance?.Get<LobbyLoadingBar>();
        bar?.Begin(TextLocaliser.GetLocalisedString(key));
        return new LobbyProgress(bar);
    }

    public void MoveTo(float share)
    {
        if (bar.IsAlive())
            bar.LoadingBar.SetProgress(share, immediate: false);
    }

    /// <summary>Leaves on the bar what has become of it, for as long as it takes to read.</summary>
    public void EndWith(string key)
    {
        if (!bar.IsAlive())
            return;

        bar.LoadingBar.SetText("", TextLocaliser.GetLocalisedString(key));
        bar.LoadingBar.SetProgress(0, immediate: true);
        CoroutineRunner.GetOrCreate().RunCoroutine(EndLater());
    }

    public void End()
    {
        if (bar.IsAlive())
            bar.End();
    }

    private IEnumerator EndLater()
    {
        yield return TimeToRead;
        End();
    }
}
