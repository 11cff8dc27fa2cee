/*
 * Lays out an operator from the dimensions of its two inputs. Initialize finds both snap points
 * and evaluates them once; from then on UpdateSizeForSnapPoint replaces the dimension of the input
 * that changed and lays everything out again with the other's last known one. Both parameter
 * points must exist and be bound to snap points before Initialize.
 */
using System.Numerics;
using Modules.SnapSystem;
using Modules.SnapSystem.Formula;

namespace Programming;

/// <summary>The view of a value that is made of two others.</summary>
internal sealed class OperatorBlockView : BlockView
{
    private SnapPoint? leftInput;
    private SnapPoint? rightInput;
    private SnapPointDimension inLeftDims;
    private SnapPointDimension inRightDims;

    private OperatorBackgroundHandler Background => field ??= (OperatorBackgroundHandler)BlockViewBackgroundHandler;

    public override void Initialize()
    {
        base.Initialize();
        leftInput = GetSnapPointViewDefinition(BlockModelFactory.GetParameterSnapPointName(0))!.SnapPoint!;
        rightInput = GetSnapPointViewDefinition(BlockModelFactory.GetParameterSnapPointName(1))!.SnapPoint!;

        var environment = new NormalFormulaEnvironment();
        (inLeftDims, inRightDims) = (environment.Evaluate(leftInput), environment.Evaluate(rightInput));
        UpdateVisualDimensions();
    }

    public override void UpdateSizeForSnapPoint(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        base.UpdateSizeForSnapPoint(snapPoint, dimension, connected, onlyVisual);
        // Until Initialize has found the inputs, neither comparison matches and the call ends
        // here.
        if (snapPoint == leftInput)
            inLeftDims = dimension;
        else if (snapPoint == rightInput)
            inRightDims = dimension;
        else
            return;
        UpdateVisualDimensions();
    }

    private void UpdateVisualDimensions()
    {
        // Inputs with totals of 40 and 60 give 100 plus the width of the middle.
        var width = inLeftDims.Total + inRightDims.Total + DimensionConsts.BinaryOperatorMiddleWidth;
        RectTransform.Size = new Vector2(width, DimensionConsts.DataBlockHeight);
        Background.UpdateForInputDimensions(inLeftDims, inRightDims);
        ReportSize(RectTransform.Size);
        // Comes last, so that the display follows the output point to where the new layout has put
        // it.
        PlaceOutputDisplay((Block as IDataBlock)?.OutputDisplay);
    }
}
