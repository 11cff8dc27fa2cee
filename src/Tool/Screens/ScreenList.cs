/*
 * Joins the lists of all subsystems into one, in the order written here, and finds a screen by its
 * name. The joined list is built once, when the class is first used.
 */
namespace Tool.Screens;

/// <summary>Every screen of the app and of the stand-ins. Each subsystem has its own list beside this one.</summary>
internal static class ScreenList
{
    public static IReadOnlyList<ListedScreen> All { get; } =
    [
        .. KitScreens.All,
        .. ShellScreens.All,
        .. SceneScreens.All,
        .. GuidanceScreens.All,
        .. MenuScreens.All,
        .. LobbyScreens.All,
        .. DeveloperScreens.All,
        .. HubTableScreens.All,
        .. ConnectionScreens.All,
        .. CenterScreens.All,
        .. CodingScreens.All,
        .. LibraryScreens.All,
        .. PaletteScreens.All,
        .. EditorScreens.All,
        .. WidgetScreens.All,
        .. OwnBlockScreens.All,
        .. TutorialScreens.All,
        .. ServicesScreens.All,
        .. AccountWindowScreens.All,
        .. SharingScreens.All,
        .. ProjectScreens.All,
    ];

    /// <summary>
    /// The name must match exactly, capitals included. If two lists used the same name, the earlier
    /// one would win and the other could not be reached by name.
    /// </summary>
    public static ListedScreen Named(string name) =>
        All.FirstOrDefault(screen => screen.Name == name) ?? throw new ArgumentException($"There is no screen \"{name}\". The command without arguments lists them.");
}
