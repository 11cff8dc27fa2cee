/*
 * Shows the title, prepares the app behind it and hands over to the lobby. SceneChanger runs Load,
 * which brings up the title panel, and then PostLoad, a chain of set-up steps and waits in which
 * later steps rely on earlier ones. The last step asks for a seamless change to the lobby. During
 * that change SceneChanger calls Unload, which keeps the old scene until the gate has opened.
 */
using System.Collections;
using Pivra;
using Pivra.Services.Sync;
using Programming;

namespace Halix;

/// <summary>The title. Behind it the catalogue is read, content is installed and the coding component starts; then its gate opens on the lobby.</summary>
public sealed class StartScene : CScene
{
    private UITitlePanel? _titlePanel;

    /// <summary>
    /// Null as long as neither source reports an error; that of the bundles goes before that of the
    /// catalogue.
    /// </summary>
    private static string? ContentError => AssetBundleUtility.Error ?? DataStorage.Error;

    public override IEnumerator Load()
    {
        World.Scenes.LoadAdditive(ShellBlueprints.Start);
        yield return AudioManager.Instance.DoChangeSoundCollections("Lobby");
        yield return Pause.NextFrame;
        yield return Pause.NextFrame;

        DataStorage.Reload();
        // An error ends the wait too, or a catalogue that can't be read would hold the loading
        // screen for good.
        yield return Pause.Until(() => DataStorage.IsReady || ContentError is not null);
        UIManager.Instance.Show<UITitlePanel>();
    }

    public override IEnumerator PostLoad()
    {
        if (ContentError is { } error)
        {
            // Leaving here skips LoadPersistence, so no change to the lobby begins.
            Notice.ShowStartFailure(World, error);
            yield break;
        }

        if (ActivityInstaller.Instance is { } installer)
            yield return installer.DoInstallEverything();

        SorelProjectFolder.EmptyBin();
        ProjectRescue.RestoreRecords();
        ZIBHub.Instance.InitZIB();
        yield return Pause.Until(() => ZIBHub.Instance.IsZIBInitialized);
        FreePlayUtility.DrawMissingThumbnails();

        // Whether the policy is asked for depends on the services' offline mode.
        yield return Pause.Until(() => KivoIntegrationHandler.IsInitialized);
        ShowPrivacyPolicy();
        // Online, ShowPrivacyPolicy has already stored the acceptance; offline, this can last
        // until the user accepts.
        yield return Pause.Until(Prefs.GetPrivacyPolicyAccepted);

        var sync = SynchronisationController.Instance;
        sync.Setup(Prefs.GetAutoSync());
        SynchronisationController.AutoSynchronise();
        if (!sync.InitialSynchronisationDone)
            yield return Pause.NextFrame;

        World.Scenes.Active = World.Scenes.Find(ProgrammingScene.Name)!;
        _titlePanel = UIManager.Instance.Get<UITitlePanel>();
        // Attached before the change to the lobby is asked for, so that the gate can't finish
        // unheard.
        _titlePanel?.OnGateAnimationComplete += () =>
        {
            ShowWhatsNew();
            LobbyParcel.UpdateAny();
            sync.LobbyLoaded = true;
        };
        Analytics.Instance.TrackCulture();
        // SceneChanger clears IsChanging before it runs PostLoad, so this request isn't turned
        // down.
        SceneChanger.Instance.LoadPersistence();
    }

    public override IEnumerator Unload()
    {
        if (_titlePanel.IsAlive())
        {
            yield return _titlePanel.DoWaitForGate();
            yield return Pause.NextFrame;
        }

        _titlePanel = null;
        yield return World.Scenes.Unload(ShellBlueprints.Start);
    }

    private static void ShowWhatsNew()
    {
        if (ShouldShowWhatsNew() && !Prefs.GetIsFirstTimeOpen())
            UIManager.Instance.Show<WhatsNewPanel>();
    }

    /// <summary>Online, the services ask for consent where they need it.</summary>
    private static void ShowPrivacyPolicy()
    {
        var popup = UIManager.Instance.Get<PrivacyPolicyPopupPanel>()!;
        if (!KivoIntegrationHandler.Instance.OfflineMode || Prefs.GetPrivacyPolicyAccepted())
        {
            Prefs.SetPrivacyPolicyAccepted();
            popup.DestroyPanel();
            return;
        }

        popup.Show(immediate: false);
        popup.SetInputEnabled(true);
    }
}
