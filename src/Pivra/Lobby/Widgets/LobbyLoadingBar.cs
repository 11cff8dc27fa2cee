namespace Halix;

/// <summary>Shows in the lobby that something is sent or fetched. It stays for as long as any such job lasts.</summary>
public sealed class LobbyLoadingBar : UIPanel
{
    private int jobs;

    [Authored]
    public UILoadingBar LoadingBar { get; set; } = null!;

    public void Show()
    {
        LoadingBar.SetProgress(0, immediate: true);
        Show(immediate: false);
    }

    /// <summary>Call <see cref="End"/> once for each.</summary>
    public void Begin(string text)
    {
        jobs++;
        LoadingBar.SetText("", text);
        Show();
    }

    public void End()
    {
        if (--jobs == 0)
            Hide(immediate: false);
    }
}
