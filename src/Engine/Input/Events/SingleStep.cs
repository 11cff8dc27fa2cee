using Engine.Objects;

namespace Engine.Input.Events;

/// <summary>
/// Stands beside a button that a double click is to press only once: a second press would close again what the first has
/// opened, or lead a step further than was meant.
/// </summary>
public sealed class SingleStep : Component;
