using System.Numerics;

namespace Engine.Input;

/// <summary>A finger on the screen in this frame.</summary>
/// <param name="Id">Its own from landing to lifting; never that of the mouse.</param>
/// <param name="Position">In pixels from the lower left.</param>
/// <param name="Delta">How far it moved since the last frame.</param>
/// <param name="TapCount">How many touches in a row landed quickly at one place, this one included.</param>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase, int TapCount)
{
    public bool IsDown => Phase is not (TouchPhase.Ended or TouchPhase.Lost);
}
