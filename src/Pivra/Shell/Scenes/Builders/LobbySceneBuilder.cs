using Pivra.Services.Sync;

namespace Halix;

/// <summary>The lobby is two scenes, which are loaded in this order. Each piece of them has a builder of its own.</summary>
internal static class LobbySceneBuilder
{
    /// <summary>The room, its models and its camera.</summary>
    public static void BuildWorld(World world)
    {
        LobbyWorldBuilder.Build(world);
    }

    /// <summary>The menus, panels and pop-ups over it.</summary>
    public static void BuildUI(World world)
    {
        ModelMenuBuilder.Build(world);
        LobbyPopupsBuilder.Build(world);
        CreativeCanvasPanelBuilder.Build(world);
        InboxBuilder.Build(LobbySidePanelsBuilder.Build(world));
        SharingBuilder.Build(world);
        AccountBuilder.Build(world);
        WhatsNewBuilder.Build(world);
    }
}
