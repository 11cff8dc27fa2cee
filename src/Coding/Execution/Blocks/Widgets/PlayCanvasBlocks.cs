/*
 * Lets a program switch between the programming and play canvases, show or hide single widgets,
 * and store or fetch widget values. Switching and widget visibility go through CanvasHandler,
 * whereas values go through the scope's environment, where they are kept by widget id. A value is
 * a single number or an array of them, and each of the two shapes has its own store instruction
 * and its own fetch class.
 */
using Kivo.Logger;

namespace Programming.AtomicBlocks;

/// <summary>Switches the two canvases one after the other. Its parameters say whether the blocks and the palette are there afterwards.</summary>
internal abstract class PlayCanvasSwitchInstruction(bool showsPlayCanvas) : SimpleInstruction
{
    private const float BottomAreaSeconds = 1.001f;

    private static readonly ILog Logger = LogManager.GetLogger<PlayCanvasSwitchInstruction>();

    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope)
    {
        var blocks = new CanvasVisibilitySettings(parameters[0].BooleanValue(scope), CanvasType.Programming);
        var bottom = parameters[1].BooleanValue(scope) ? BottomViewState.Palette : BottomViewState.Hide;
        var play = new CanvasVisibilitySettings(showsPlayCanvas, CanvasType.Play);

        // Showing play settles the programming canvas first and brings up play second; hiding play
        // takes it away first and settles the programming canvas second.
        var (first, second) = showsPlayCanvas ? (blocks, play) : (play, blocks);
        var handler = CanvasHandler.Instance;
        // The second switch is requested only from the callback of the first, which keeps the two
        // in order. The callback ignores its success flag, so a failed first switch doesn't hold
        // back the second.
        handler.SetCanvasVisibility(first, (_, _) =>
            handler.SetCanvasVisibility(second, static (type, success) => Logger.Debug($"Done toggling: {type} success: {success}")));
        // Requested straight after the first switch, outside the callbacks, so it doesn't wait for
        // either canvas.
        BottomUIHandler.Instance?.SetViewState(bottom, BottomAreaSeconds, null);
    }
}

internal sealed class PlayCanvasShowInstruction() : PlayCanvasSwitchInstruction(showsPlayCanvas: true);

internal sealed class PlayCanvasHideInstruction() : PlayCanvasSwitchInstruction(showsPlayCanvas: false);

internal sealed class PlayWidgetShowInstruction : SimpleInstruction
{
    /// <summary>
    /// The cast drops the fraction, so 3.9 addresses widget 3. An id for which no widget is found
    /// does nothing.
    /// </summary>
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        CanvasHandler.Instance.GetWidgetById((int)parameters[0].NumberValue(scope))?.ShowWidget();
}

internal sealed class PlayWidgetHideInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        CanvasHandler.Instance.GetWidgetById((int)parameters[0].NumberValue(scope))?.HideWidget();
}

internal sealed class PlayCanvasVariableStoreInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        scope.Environment.SetPlayCanvasValue(parameters[0].IntValue(scope), parameters[1].NumberValue(scope));
}

internal sealed class PlayCanvasDualVariableStoreInstruction : SimpleInstruction
{
    /// <summary>
    /// Both numbers are stored under one id as one array, so a later store to that id has to supply
    /// both again.
    /// </summary>
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope) =>
        scope.Environment.SetPlayCanvasValue(parameters[0].IntValue(scope), new[] { parameters[1].NumberValue(scope), parameters[2].NumberValue(scope) });
}

internal sealed class PlayCanvasVariableFetchValue(IParameter operand) : UnaryOperatorValue(operand)
{
    protected override object? GetValue(IParameter operand, IValueReadAccess scope) => scope.Environment.GetPlayCanvasValue(operand.IntValue(scope));
}

/// <summary>One number of a widget that has several, by its id and the index.</summary>
internal sealed class PlayCanvasArrayVariableFetchValue(IReadOnlyList<IParameter> operands) : TernaryOperatorValue(operands)
{
    private static readonly ILog Logger = LogManager.GetLogger<PlayCanvasArrayVariableFetchValue>();

    protected override object? GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope)
    {
        var id = operands[0].IntValue(scope);
        var value = scope.Environment.GetPlayCanvasValue(id);
        // With two numbers stored, index 0 or 1 gives a number, while -1 or 2 gives null without a
        // log line.
        if (value is IReadOnlyList<float> numbers)
            return operands[1].IntValue(scope) is >= 0 and var index && index < numbers.Count ? numbers[index] : null;

        // Null stays silent because the environment also answers null for a widget that doesn't
        // exist; only a value of another type is logged.
        if (value is not null)
            Logger.Info($"ArrayVariableFetchValue is trying to get array values from a none array widget, with ID: {id}. It has type: {value.GetType().Name} and not array");
        return null;
    }
}
