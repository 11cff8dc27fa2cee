/*
 * Looks up the view of the containing composite block among the local variables and, if its
 * content can show a signal colour, sets that from three percentages. Otherwise nothing happens.
 */
using Modules.SnapSystem;
using Programming.Blocks;

namespace Programming.AtomicBlocks;

/// <summary>Colours the composite block that is being run, as long as it runs.</summary>
internal sealed class SetBlockColorInstruction : SimpleInstruction
{
    private const float PercentToByte = 2.55f;

    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope)
    {
        var view = scope.LocalVariableScope.GetValue(CompositeInstructionBlock.VIEW_OF_CONTAINING_COMPOSITE_BLOCK_KEY) as ISnapBlockView;
        if (view?.ContentView is ISignallingView signallingView)
            signallingView.SetSignalColor(Color.FromBytes(Channel(parameters[0], scope), Channel(parameters[1], scope), Channel(parameters[2], scope)));
    }

    /// <summary>
    /// Clamped before the cast, as a byte holds only 0 to 255; 50 percent comes to 127.
    /// </summary>
    private static byte Channel(IParameter percent, IValueReadAccess scope) =>
        (byte)Rounding.TowardsZero(Math.Clamp(percent.NumberValue(scope) * PercentToByte, 0, 255));
}
