namespace Modules.Common.Input;

public enum KeyEventType
{
    /// <summary>The key went down in this frame.</summary>
    OnKeyDown = 0,

    /// <summary>The key is held in this frame, the one of its press included.</summary>
    OnKey = 1,

    /// <summary>The key went up in this frame.</summary>
    OnKeyUp = 2,
}
