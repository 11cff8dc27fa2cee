/*
 * Marks a behaviour as a knob, whatever its two type arguments are.
 */
namespace Modules.SnapSystem;

internal interface IKnobBehaviour;
