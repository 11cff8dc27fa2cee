using Tool.Art.Colors;
using Tool.Art.Icons;
using Tool.Art.Stickers;
using Tool.Art.Symbols;
using Tool.Art.Tiles;
using Tool.Art.Values;

namespace Tool.Art;

/// <summary>Everything that is drawn here.</summary>
internal static class Gallery
{
    private const string Programming = "resources/Programming";

    public static IEnumerable<ArtFile> Files =>
    [
        ProgramIcon.File,
        ArtFile.Json(Programming + "/ColorLibrary.json", new Dictionary<string, string>(BlockColors.All)),
        .. In(Programming + "/BlockIcons", BlockIcons),
        .. In(Programming + "/Sprites/Bodies", [.. InstructionTiles.All, .. ValueTiles.All, .. InputTiles.All]),
        .. In(Programming + "/Sprites/Values", CodePictures.All),
        .. In(Programming + "/Sprites/Kinds", KindPictures.All),
        .. In(Programming + "/Sprites/Sliders", SliderPictures.All),
        .. In(Programming + "/Sprites/Palette", PalettePictures.All),
        .. In(Programming + "/Sprites/Editors", EditorPictures.All),
        .. In(Programming + "/Sprites/Recorder", RecorderPictures.All),
        .. In("kit/Signs", KitSigns.All),
        .. In("bundles/uifreeplayicons", Sticker.All),
        .. VariableSymbols.Files,
        .. IconLibrary.Files,
        .. EnumLibrary.Files,
    ];

    private static IEnumerable<Picture> BlockIcons =>
    [
        .. FlowIcons.All, .. MotorIcons.All, .. LightIcons.All, .. TiltIcons.All, .. HubIcons.All,
        .. SoundIcons.All, .. DataIcons.All, .. MathIcons.All, .. PanelIcons.All, .. FormalParameterIcons.All,
    ];

    private static IEnumerable<ArtFile> In(string folder, IEnumerable<IDrawing> drawings) => drawings.Select(drawing => ArtFile.Of(folder, drawing));
}
