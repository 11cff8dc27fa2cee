namespace Engine.Sound.Mixing;

/// <summary>A level that takes a block to reach a new value: a jump would click.</summary>
internal struct Ramp
{
    public float Value { get; private set; }

    public void JumpTo(float value) => Value = value;

    /// <returns>Where the block starts, and what to add for each of its frames.</returns>
    public (float Level, float Change) Towards(float target, int frames)
    {
        var start = Value;
        Value = target;
        return (start, (target - start) / frames);
    }
}
