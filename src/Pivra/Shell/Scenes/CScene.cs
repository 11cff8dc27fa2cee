using System.Collections;
using Pivra;

namespace Halix;

/// <summary>Loads and unloads one screen. Only the <see cref="SceneChanger"/> calls its steps.</summary>
public class CScene : Component
{
    [Authored]
    public EScene SceneType { get; set; }

    /// <summary>Once, when the app boots.</summary>
    public virtual void Setup()
    {
    }

    public virtual IEnumerator PreLoad() => OneFrame();

    public virtual IEnumerator Load() => OneFrame();

    /// <summary>When the loading screen or the old screen has gone.</summary>
    public virtual IEnumerator PostLoad() => OneFrame();

    public virtual IEnumerator Unload() => OneFrame();

    public virtual void SetInfo(SceneInfo? info)
    {
    }

    /// <summary>When a change behind a loading screen is wholly over. A seamless one doesn't call it.</summary>
    public virtual void OnLoaded()
    {
    }

    protected static bool ShouldShowWhatsNew() =>
        !KivoIntegrationHandler.Instance.OfflineMode && !Prefs.GetWhatsNewShown() && UIManager.Instance.Get<WhatsNewPanel>()?.HasContent() == true;

    private static IEnumerator OneFrame()
    {
        yield return Pause.NextFrame;
    }
}
