/*
 * Decides which knobs a value socket accepts: beyond the base criteria, the knob must offer data
 * of a type that legally converts to the socket's own.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>Takes a value. A taken socket takes no other block, not even in between.</summary>
public abstract class DataSocketBehaviour : SocketBehaviour<IValueProvider, IBlock>
{
    public abstract ParameterValueType Datatype { get; }

    public abstract IBlock Block { get; }

    public abstract IParameter Parameter { get; }

    public override IBlock SocketValue => Block;

    public override bool AllowsMiddleSnapping => false;

    public override bool OtherCompatibilityCriteria(KnobBehaviour<IValueProvider, IBlock> knob) =>
        base.OtherCompatibilityCriteria(knob) && knob is DataKnobBehaviour data && ModelUtil.TypeConversionIsLegal(data.Datatype, Datatype);

    /// <summary>
    /// Runs for plugging in and taking out alike. An override has to call it, or the parameter's
    /// flavour isn't marked for renewal.
    /// </summary>
    public override void OnConnectedTo(IValueProvider? oldOther, IValueProvider? newOther) =>
        ValueFlavourManager.MarkInputAsDirty(Parameter, Block.View?.SnapBlockWorld);
}
