namespace Modules.Common.Input;

/// <summary>What to do when any of some keys is pressed, held or released. It runs once a frame at most.</summary>
/// <param name="owner">Switches and removes its jobs together; once it is destroyed they are dropped.</param>
public sealed class KeyEventJob(object? owner, KeyEventType keyEventType, KeyCode[] keyCodes, Action onEvent)
{
    public bool IsActive { get; set; } = true;

    /// <summary>Whether it has run in this frame.</summary>
    public bool IsUsed { get; set; }

    /// <summary>Whether no other job gets its keys while it is active.</summary>
    public bool ClaimsKeys { get; init; }

    public object? Owner { get; } = owner;

    public Action OnEvent { get; } = onEvent;

    public KeyCode[] KeyCode { get; } = keyCodes;

    public KeyEventType KeyEventType { get; } = keyEventType;
}
