using Tool.Art.Icons;

namespace Tool.Art;

/// <summary>All pictures that are drawn here, by the folder of the packaged resources in which they lie.</summary>
internal static class Gallery
{
    public static IEnumerable<(string Folder, IEnumerable<Picture> Pictures)> All =>
    [
        ("Programming/BlockIcons", [.. FlowIcons.All, .. MotorIcons.All, .. LightIcons.All, .. TiltIcons.All, .. HubIcons.All, .. SoundIcons.All, .. DataIcons.All, .. MathIcons.All, .. PanelIcons.All, .. ParameterIcons.All]),
    ];
}
