namespace Modules.SnapSystem;

/// <typeparam name="KT">What knobs offer to sockets.</typeparam>
/// <typeparam name="ST">What sockets offer to knobs.</typeparam>
public abstract class KnobBehaviour<KT, ST> : CommonSnapPointBehaviour, IKnobBehaviour
{
    /// <summary>A knob that gets another socket, or none, hears of it.</summary>
    public SocketBehaviour<KT, ST>? Peer
    {
        get;
        set
        {
            var old = field;
            field = value;
            OnConnectedTo(SocketBehaviour<KT, ST>.SocketValueOf(old), SocketBehaviour<KT, ST>.SocketValueOf(value));
        }
    }

    public override ISnapPointBehaviour? AnyPeer => Peer;

    public virtual KT? KnobValue => default;

    public static KT? KnobValueOf(KnobBehaviour<KT, ST>? knob) => knob is null ? default : knob.KnobValue;

    public override void OnDisconnect() => Peer = null;

    public virtual void OnConnectedTo(ST? oldOther, ST? newOther)
    {
    }
}
