using Engine.Objects;

namespace Engine.Input.Events;

/// <summary>
/// Stands beside a button that a double click is to press only once: a second press would close again what the first has
/// opened, or lead a step further than was meant.
/// </summary>
public sealed class SingleStep : Component
{
    /// <summary>Whether who goes on clicking gets ahead, as through pages: only the second of several quick clicks is left out.</summary>
    [Authored]
    public bool TakesHammering { get; set; }

    internal bool LeavesOut(int clickCount) => clickCount == 2 || !TakesHammering;
}
