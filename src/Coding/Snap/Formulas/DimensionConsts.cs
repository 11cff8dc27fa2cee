using System.Numerics;
using Modules.SnapSystem.Formula;
using static Modules.SnapSystem.SnapPointDimensionComponent;

namespace Modules.SnapSystem;

/// <summary>
/// The measures of blocks in canvas units, and the dimension formulas made of them: what a block's snap points reckon
/// with is what its view draws.
/// </summary>
public static class DimensionConsts
{
    /// <summary>Half the width of each parameter slot of a block in the palette that has several.</summary>
    public const float PaletteMultiParamWidth = 48;

    /// <summary>Between the parameters of an instruction and what follows them.</summary>
    public const float InstructionPadding = 4;

    public const float LoopForeverPadding = 10;

    /// <summary>What start and end blocks without parameters are wider than others.</summary>
    public const float TriggerPadding = 22;

    public const float TriggerWithParameterPadding = 47;

    public const float RightConnectorWidth = 10;

    public const float DataBlockEdgeWidth = 8;

    /// <summary>Where the first parameter slot of an instruction starts.</summary>
    public const float ParameterBaseOffset = -15;

    public const float DataBlockParameterBaseOffset = -6;

    /// <summary>To the right of the last parameter.</summary>
    public const float ParameterRightOffset = 10;

    /// <summary>The bar of an enclosing block above its lane.</summary>
    public const float EnclosingTopHeight = 20;

    public const float SmallSideWidth = 64;

    public const float SwitchMiddleWidth = 44;

    public const float SwitchRightWidth = 44;

    /// <summary>Two lanes end at one place, or at least this far apart.</summary>
    public const float MinimumLaneStretch = 23;

    /// <summary>Between the two lanes of a switch.</summary>
    public const float InnerAir = 16;

    public const float DataBlockPadding = 2;

    public const float DataBlockAir = 3;

    /// <summary>Also the least depth of a parameter slot.</summary>
    public const float DataBlockHeight = 85;

    public const float BinaryOperatorMiddleWidth = 56;

    public const float BinaryOperatorArmHeight = 31;

    /// <summary>The closing right part of a loop.</summary>
    public const float EnclosingInstructionRightWidth = 50;

    public const float DefaultEmptyInnerWidth = 150;

    public const float DefaultEmptyInnerWidthPalette = 36;

    /// <summary>To the left of a context block's lane.</summary>
    public const float ContextblockExtraLeftWidth = 50;

    public const float ContextblockExtraLeftWidthSmall = 9;

    public const float ContextblockGradientBorderSize = 19;

    public const float ContextblockBottomBorder = 4;

    /// <summary>Half the width of an instruction's parameter slot, and half the height of an instruction.</summary>
    public static readonly Vector2 UnitSize = new(75, 77);

    public static readonly Vector2 DataBlockUnitSize = new(70, 62.5f);

    public static readonly Vector2 VisualFlowSnapPointOffset = new(0, -0.5f);

    public static readonly SnapPointDimension DataBlockHorizontalUnitSize = new(DataBlockUnitSize.X, DataBlockUnitSize.X, 0);

    public static readonly SnapPointDimension HorizontalUnitSize = new(UnitSize.X, UnitSize.X, 0);

    public static readonly SnapPointDimension VerticalUnitSize = new(UnitSize.Y, UnitSize.Y, 0);

    public static readonly SnapPointFormula ZeroFormula = 0;

    public static readonly SnapPointFormula DataBlockHeightFormula = DataBlockHeight;

    public static readonly SnapPointFormula HorizontalUnitFormula = UnitSize.X;

    public static readonly SnapPointFormula VerticalUnitFormula = UnitSize.Y;

    public static readonly SnapPointFormula EnclosingInstructionRightWidthFormula = EnclosingInstructionRightWidth;

    public static readonly SnapPointFormula DefaultEmptyInnerWidthFormula = DefaultEmptyInnerWidth;

    public static readonly SnapPointDimensionFormula HorizontalUnitDimensions = new(HorizontalUnitFormula, HorizontalUnitFormula, ZeroFormula);

    public static readonly SnapPointDimensionFormula VerticalUnitDimensions = new(VerticalUnitFormula, VerticalUnitFormula, ZeroFormula);

    public static readonly SnapPointDimensionFormula HorizontalAdaptToPeerFormula = AdaptToPeer(HorizontalUnitFormula, ZeroFormula);

    /// <summary>Parameter slots.</summary>
    public static readonly SnapPointDimensionFormula HorizontalAdaptToPeerParameterFormula = AdaptToPeer(HorizontalUnitFormula, DataBlockHeightFormula);

    /// <summary>Flow connections.</summary>
    public static readonly SnapPointDimensionFormula VerticalAdaptToPeerFormula = AdaptToPeer(VerticalUnitFormula, ZeroFormula);

    /// <summary>The start of a lane.</summary>
    public static readonly SnapPointDimensionFormula InnerDefaultFormula = AdaptToPeer(VerticalUnitFormula, DefaultEmptyInnerWidthFormula);

    private static SnapPointDimensionFormula AdaptToPeer(SnapPointFormula leastSide, SnapPointFormula leastDepth) =>
        new(new Max(leastSide, new Peer(Side1)), new Max(leastSide, new Peer(Side2)), new Max(leastDepth, new Peer(Depth)));
}
