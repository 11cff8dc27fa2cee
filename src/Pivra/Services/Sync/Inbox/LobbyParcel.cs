using Halix;

namespace Pivra.Services.Sync;

/// <summary>Stands at the creative canvas while a friend's project waits there to be opened.</summary>
public sealed class LobbyParcel : Component
{
    /// <summary>Lets the lobby's parcel look again, if there is a lobby.</summary>
    public static void UpdateAny() => App.World.FindComponent<LobbyParcel>(withInactive: true)?.UpdateParcelState();

    public void UpdateParcelState()
    {
        if (DataStorage.ModelList?.GetThemes(ModelType.CreativeCanvas)?.Themes.FirstOrDefault(theme => !theme.IsFreePlay) is { } creative)
            Object.SetActive(KivoIntegrationHandler.Instance is not { OfflineMode: true } && creative.HasUnopenedProjects());
    }

    protected override void OnFirstUpdate() => UpdateParcelState();
}
