namespace Modules.SnapSystem;

internal interface ISocketBehaviour
{
    /// <returns>The action that links socket and knob; none when the candidate doesn't fit.</returns>
    Action? ValidateKnob(ISnapPointBehaviour knobCandidate);

    /// <summary>Whether dragged blocks may go in between this socket and what it is connected to.</summary>
    bool AllowsMiddleSnapping { get; }
}
