namespace Engine.Animation;

/// <param name="clip">None leaves everything as it is.</param>
/// <param name="timeParameter">A number that sets the place in the clip, from 0 to 1, in place of time.</param>
public sealed class AnimatorState(string name, Clip? clip, string? timeParameter = null)
{
    /// <summary>Raised when an animator goes over to another state, with what it leaves.</summary>
    public event Action<Animator, StateInfo>? Left;

    public string Name => name;

    public Clip? Clip => clip;

    internal string? TimeParameter => timeParameter;

    internal void RaiseLeft(Animator animator, StateInfo info) => Left?.Invoke(animator, info);
}
