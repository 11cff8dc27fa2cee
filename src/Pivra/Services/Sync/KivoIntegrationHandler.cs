using Modules.Common.Singletons;

namespace Pivra;

/// <summary>The app's one door to the online services.</summary>
public abstract class KivoIntegrationHandler : SceneSingleton<KivoIntegrationHandler>
{
    private static readonly ClassWide<Action<KivoIntegrationHandler>?> Waiting = new();
    private static readonly ClassWide<bool> IsConfigured = new();

    /// <summary>A handler that comes late is called at once.</summary>
    public static event Action<KivoIntegrationHandler> OnInitializationComplete
    {
        add
        {
            Waiting.Value += value;
            if (IsConfigured.Value)
                value(Instance);
        }

        remove => Waiting.Value -= value;
    }

    public abstract Kivo.Core.Localization.LocalizationManager LocalizationManager { get; }

    public abstract void SetLocale(string culture);

    protected void RaiseInitializationComplete()
    {
        IsConfigured.Value = true;
        Waiting.Value?.Invoke(this);
    }
}
