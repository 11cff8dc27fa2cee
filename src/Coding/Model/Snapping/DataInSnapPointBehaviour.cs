/*
 * Feeds its parameter from whatever is plugged in: a connection makes the newcomer the active
 * value, and a disconnection puts the literal back. The base class then marks the flavours as
 * outdated, and ZIBInterface hears which block came or went.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>The socket of a block's parameter.</summary>
internal sealed class DataInSnapPointBehaviour(IParameter parameter, IBlock block) : DataSocketBehaviour, ISnapPointWithSnapPreviewAction
{
    public override ParameterValueType Datatype => parameter.ParameterDefinition.ValueType;

    public override IBlock Block => block;

    public override IParameter Parameter => parameter;

    public override void OnConnectedTo(IValueProvider? oldOther, IValueProvider? newOther)
    {
        parameter.ActiveValue = newOther ?? parameter.DefaultValueProvider;
        base.OnConnectedTo(oldOther, newOther);

        // An exchange signals twice: first that the old block has gone, without a name, then that
        // the new one has come.
        if (oldOther is not null)
            SignalSnap(null);
        if (newOther is not null && Peer is DataKnobBehaviour knob)
            SignalSnap(knob.Block);
    }

    public void OnPreviewStart() => parameter.OnSnapPreviewChanged(true);

    public void OnPreviewEnd() => parameter.OnSnapPreviewChanged(false);

    private void SignalSnap(IBlock? reporter) =>
        ZIBInterface.Instance?.SignalSnappedToAParameter(block.Name(), reporter?.Name(), reporter is not null, parameter.Position);
}
