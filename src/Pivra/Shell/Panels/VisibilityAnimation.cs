namespace Halix;

/// <summary>A trigger that a panel sets to show or to hide. The panel waits for the end of the state that it leads to.</summary>
/// <param name="StateName">The name of the trigger.</param>
/// <param name="Delay">The seconds for which the animator is held at the start of that state.</param>
public readonly record struct VisibilityAnimation(Animator Animator, string StateName, float Delay = 0);
