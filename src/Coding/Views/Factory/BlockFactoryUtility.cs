using System.Numerics;
using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>What the views and the bodies of blocks must agree on, by shape.</summary>
internal static class BlockFactoryUtility
{
    private const float StartParameterIconOffset = 51;
    private const float DataParameterIconOffset = -2;
    private const float ParameterIconOffset = 4;

    private const float ShareOfRaisedIcon = 0.76f;

    /// <summary>From the middle of the block, as a share of its height.</summary>
    private const float RaisedIconTop = 0.43f;

    private static readonly Vector2 OperatorIconSize = new(56, 48);
    private static readonly Vector2 InstructionIconSize = new(100, 100);
    private static readonly Vector2 ReporterIconSize = new(100, 60);
    private static readonly Vector2 SmallReporterIconSize = new(80, 48);

    public static Vector2 GetIconSize(IBlockDefinition definition) => definition.Shape switch
    {
        BlockShape.BinaryInput => OperatorIconSize,
        BlockShape.RegularData => HasParameters(definition) ? SmallReporterIconSize : ReporterIconSize,
        _ => InstructionIconSize,
    };

    public static Vector2 GetIconPosition(IBlockDefinition definition) => definition.Shape switch
    {
        BlockShape.Start => new Vector2(HasParameters(definition) ? 23.5f : 11, 0),
        BlockShape.End => new Vector2(-11, 0),
        BlockShape.BinaryInput => new Vector2(0, -14),
        BlockShape.RegularData => new Vector2(0, HasParameters(definition) ? 12 : 2),
        BlockShape.Switch => new Vector2(0, -DimensionConsts.UnitSize.Y),
        _ => Vector2.Zero,
    };

    /// <summary>Where the first parameter's slot begins for its icon.</summary>
    public static float GetParameterIconOffset(IBlockDefinition definition, bool palette)
    {
        var offset = definition.Shape switch
        {
            BlockShape.Start => StartParameterIconOffset,
            BlockShape.RegularData => DataParameterIconOffset,
            _ => ParameterIconOffset,
        };
        if (!palette)
            return offset;

        if (definition.ParameterDefinitions.Count > 1)
            offset += 10;
        return definition.Shape == BlockShape.RegularData ? offset : offset + 4;
    }

    public static void ApplyColorSet(IBlockDefinition definition, BlockViewBackgroundHandler backgroundHandler) =>
        backgroundHandler.ApplyColorSet(BlockCategoryColorLibrary.Instance.GetBlockColorSet(definition, "Final"));

    /// <summary>Whether the end of a strip is round.</summary>
    public static bool IsRoundedShape(BlockShape shape) => shape is BlockShape.Start or BlockShape.End;

    /// <summary>Makes room for the signs of parameters, which would else lie under the block's icon wherever their number is odd.</summary>
    public static void RaiseIcon(RectTransform icon, float blockHeight)
    {
        icon.SizeDelta *= ShareOfRaisedIcon;
        icon.SetAnchoredYPosition((RaisedIconTop * blockHeight) - (icon.SizeDelta.Y / 2));
    }

    private static bool HasParameters(IBlockDefinition definition) => definition.ParameterDefinitions.Count > 0;
}
