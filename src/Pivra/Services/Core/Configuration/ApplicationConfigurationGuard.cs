using Kivo.Core.UI;
using Pivra;

namespace Kivo.Core.Configuration;

/// <summary>Shows an alert while the configuration switches the app off, and one while it finds the app too old.</summary>
public sealed class ApplicationConfigurationGuard
{
    private const int ALERT_POOL_SIZE = 2;

    private readonly Dictionary<State, AlertPopup> shown = [];

    public ApplicationConfigurationGuard(ConfigurationManager configurationManager)
    {
        GuardApplicationConfiguration(configurationManager.applicationConfiguration);
        configurationManager.ApplicationConfigurationChanged += GuardApplicationConfiguration;
    }

    public enum State
    {
        ShowKillSwitch,
        ShowTooOldVersion,
        Ok,
    }

    private ObjectPool<AlertPopup> AlertPool => field ??= MakePool(KivoRoot.Instance!);

    public void GuardApplicationConfiguration(ApplicationConfiguration configuration)
    {
        Guard(State.ShowTooOldVersion, configuration.MinimumVersion is { } least && Version.Parse(App.World.Platform.AppVersion) < least, configuration);
        Guard(State.ShowKillSwitch, configuration.KillSwitch, configuration);
    }

    private static ObjectPool<AlertPopup> MakePool(KivoRoot root) =>
        new(root.World.Resources.Load<Template>(root.resourcesManager.KivoSettings.uiPrefabs.alertPopup), root.Transform, ALERT_POOL_SIZE);

    private void Guard(State reason, bool holds, ApplicationConfiguration configuration)
    {
        if (holds && !shown.ContainsKey(reason))
        {
            var dialog = Dialog.For(reason, configuration);
            (shown[reason] = AlertPool.GetFirstAvailable()).Show(dialog.Title, dialog.Message);
        }
        else if (!holds && shown.Remove(reason, out var alert))
        {
            alert.Close();
        }
    }

    public sealed record Dialog(string Title, string Message)
    {
        public static Dialog For(State state, ApplicationConfiguration configuration) => state switch
        {
            State.ShowKillSwitch => new(configuration.KillSwitchTitle ?? "", configuration.KillSwitchMessage ?? ""),
            State.ShowTooOldVersion => new(configuration.MinimumVersionTitle ?? "", configuration.MinimumVersionMessage ?? ""),
            State.Ok => throw new ArgumentException("Cannot create a dialog from the ok state."),
            _ => throw new ArgumentException($"Unknown state received: '{state}'"),
        };
    }
}
