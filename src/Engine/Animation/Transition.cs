namespace Engine.Animation;

/// <param name="From">None means any state.</param>
/// <param name="Fade">Seconds in which the values pass over.</param>
internal sealed record Transition(string? From, string To, float Fade, Condition[] Conditions);
