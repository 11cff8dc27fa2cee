using Tool.Art.Icons;
using Tool.Art.Tiles;
using Tool.Art.Values;

namespace Tool.Art;

/// <summary>Everything that is drawn here, by the folder of the packaged resources in which it lies.</summary>
internal static class Gallery
{
    public static (string Folder, IEnumerable<IDrawing> Drawings)[] All =>
    [
        ("Programming/BlockIcons", BlockIcons),
        ("Programming/Sprites/Bodies", [.. InstructionTiles.All, .. ValueTiles.All, .. InputTiles.All]),
        ("Programming/Sprites/Values", CodePictures.All),
        ("Programming/Sprites/Kinds", KindPictures.All),
        ("Programming/Sprites/Sliders", SliderPictures.All),
    ];

    private static IEnumerable<Picture> BlockIcons =>
    [
        .. FlowIcons.All, .. MotorIcons.All, .. LightIcons.All, .. TiltIcons.All, .. HubIcons.All,
        .. SoundIcons.All, .. DataIcons.All, .. MathIcons.All, .. PanelIcons.All, .. FormalParameterIcons.All,
    ];
}
