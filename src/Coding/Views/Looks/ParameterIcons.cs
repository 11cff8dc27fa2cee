/*
 * Chooses the sprite that marks a parameter. IconForParameter prefers a library icon named by the
 * definition; without one it goes by value type, with a fixed sprite for booleans and a table from
 * flavour to sprite name for numbers. Library icons are loaded into a shared scope, while the
 * others are asked of SpriteRepo by name on each call.
 */
using Kivo.Logger;
using Pivra;
using static Programming.ValueFlavourType;

namespace Programming.Block.View;

/// <summary>The signs that tell a block's parameters apart by the kind of value that they take.</summary>
internal static class ParameterIcons
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(ParameterIcons));

    /// <summary>Owns the icons that children gave to parameters, each loaded once.</summary>
    private static readonly ClassWide<ResourceScope> CustomIcons = new(() => new ResourceScope());

    /// <summary>
    /// Kinds may share a sign, as Rotation and RotationCCW do; one without an entry, such as
    /// HubPort, gets no icon.
    /// </summary>
    private static readonly Dictionary<ValueFlavourType, string> ParameterIconNamesByFlavour = new()
    {
        [Plain] = "icnParamPlain",
        [Speed] = "icnParamSpeed",
        [Power] = "icnParamPower",
        [Rotation] = "icnParamRotation",
        [RotationCCW] = "icnParamRotation",
        [RotationPosition] = "icnParamPosition",
        [Time] = "icnParamTime",
        [Steering] = "icnParamSteering",
        [HubColorOut] = "icnParamColor",
        [VisionColorOut] = "icnParamColor",
        [VisionColorIn] = "icnParamColor",
        [Percentage] = "icnParamPercent",
        [SignedPercentage] = "icnParamPercent",
        [Volume] = "icnParamVolume",
        [SoundID] = "icnParamSound",
        [VariableID] = "icnParamVariable",
        [Dimension] = "icnDimension",
        [Hexadecimal] = "icnHexadecimal",
    };

    public static Sprite? ParameterIconByFlavour(ValueFlavour? valueFlavour) =>
        valueFlavour is BuiltinValueFlavour && ParameterIconNamesByFlavour.TryGetValue(valueFlavour.Type, out var name) ? SpriteNamed(name) : null;

    /// <summary>The definition's own icon, if it has one; else that of its kind, which not every kind has.</summary>
    public static Sprite? IconForParameter(IParameterDefinition parameterDef)
    {
        // A path to a library item decides alone: if it can't be loaded, the unknown sprite is the
        // result and the value type isn't tried.
        if (IconLibrary.IconNameRefersToLibraryItem(parameterDef.CustomFlavourIconPath))
            return LoadCustomIcon(parameterDef.CustomFlavourIconPath);

        // A number's flavour is known here only under a constant rule; with any other rule the
        // cast yields null, and so does the lookup.
        return parameterDef.ValueType switch
        {
            ParameterValueType.Boolean => SpriteNamed("icnParamBool"),
            ParameterValueType.Number => ParameterIconByFlavour((parameterDef.ValueFlavourRule as ConstantValueFlavourRule)?.ValueFlavour),
            _ => null,
        };
    }

    private static Sprite? LoadCustomIcon(string path)
    {
        if (IconLibrary.Instance.Load(path, CustomIcons.Value) is { } icon)
            return icon;

        Logger.Warn("Unknown icon: " + path);
        return SpriteRepo.Instance?.UnknownSprite;
    }

    private static Sprite? SpriteNamed(string name) => SpriteRepo.Instance?.GetSpriteFromName(name);
}
