/*
 * Keeps the resource paths in one place and loads from the world's resources. Load turns a missing
 * resource into an exception that names the path, so callers needn't check for null.
 */
using Pivra;

namespace Modules.ConnectionCenter;

/// <summary>Where the centre finds what the connection's blueprints list for it.</summary>
internal static class ConnectionCenterResources
{
    /// <summary>
    /// Folders end with a slash, since names are simply appended.
    /// </summary>
    public const string TemplateFolder = "ConnectionCenter/Templates/";
    public const string DataFolder = "ConnectionCenter/Data/";
    public const string HubIndicator = DataFolder + "HubIndicator";
    public const string FirmwareLibrary = DataFolder + "FirmwareLibrary";

    public static HubSpriteProvider LoadHubIndicator() => Load<HubSpriteProvider>(HubIndicator);

    public static T Load<T>(string path) where T : class =>
        App.World.Resources.Load<T>(path) ?? throw new InvalidOperationException($"There is no resource \"{path}\": give the world AppResources.Load().");
}
