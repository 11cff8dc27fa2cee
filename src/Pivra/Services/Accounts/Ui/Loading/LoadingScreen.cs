using Kivo.Core.Promises;

namespace Kivo.Core.UI.Cadrelo;

/// <summary>The one loading animation of a screen.</summary>
internal sealed class LoadingScreen(Component screen)
{
    private Cadrelo? shown;
    private int showings;

    /// <summary>Shows it until the work has settled. Later work takes it over: the end of the earlier then leaves it alone.</summary>
    public async Promise During(Func<Promise> work)
    {
        var showing = ++showings;
        Hide();
        shown = KivoRoot.Instance!.cadreloManager.CadreloPool.GetFirstAvailable();
        shown.Show(screen.Transform);
        try
        {
            await work();
        }
        finally
        {
            if (showing == showings)
                Hide();
        }
    }

    private void Hide()
    {
        if (shown.IsAlive())
            shown.Hide();
        shown = null;
    }
}
