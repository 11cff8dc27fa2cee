namespace Modules.SnapSystem;

/// <inheritdoc cref="KnobBehaviour{KT,ST}"/>
public abstract class SocketBehaviour<KT, ST> : CommonSnapPointBehaviour, ISocketBehaviour
{
    /// <summary>A socket that gets another knob, or none, hears of it.</summary>
    public KnobBehaviour<KT, ST>? Peer
    {
        get;
        set
        {
            var old = field;
            field = value;
            OnConnectedTo(KnobBehaviour<KT, ST>.KnobValueOf(old), KnobBehaviour<KT, ST>.KnobValueOf(value));
        }
    }

    public override ISnapPointBehaviour? AnyPeer => Peer;

    public virtual bool AllowsMiddleSnapping => true;

    public virtual ST? SocketValue => default;

    public static ST? SocketValueOf(SocketBehaviour<KT, ST>? socket) => socket is null ? default : socket.SocketValue;

    /// <summary>Only knobs of the same two types fit, and of these only those that this socket accepts.</summary>
    public Action? ValidateKnob(ISnapPointBehaviour knobCandidate)
    {
        if (knobCandidate is not KnobBehaviour<KT, ST> knob || !OtherCompatibilityCriteria(knob))
            return null;

        return () =>
        {
            Peer = knob;
            knob.Peer = this;
        };
    }

    public virtual bool OtherCompatibilityCriteria(KnobBehaviour<KT, ST> knob) => true;

    public override void OnDisconnect() => Peer = null;

    public virtual void OnConnectedTo(KT? oldOther, KT? newOther)
    {
    }
}
