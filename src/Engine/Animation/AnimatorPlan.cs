namespace Engine.Animation;

/// <summary>The states that an animator can be in, and what leads from one to the other. Many animators may share a plan.</summary>
public sealed class AnimatorPlan
{
    private readonly Dictionary<string, ParameterKind> parameters = [];
    private readonly List<AnimatorState> states = [];
    private readonly List<Transition> transitions = [];

    public IReadOnlyDictionary<string, ParameterKind> Parameters => parameters;

    /// <summary>An animator starts in the first one.</summary>
    public IReadOnlyList<AnimatorState> States => states;

    internal List<Transition> Transitions => transitions;

    public AnimatorState this[string state] => states.Find(known => known.Name == state)
        ?? throw new ArgumentException($"There is no state \"{state}\"; there are: {string.Join(", ", states.Select(known => known.Name))}.");

    public AnimatorPlan Takes(ParameterKind kind, params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            parameters[name] = kind;
        return this;
    }

    /// <param name="timeParameter">A number that sets the place in the clip, from 0 to 1, in place of time.</param>
    public AnimatorPlan State(string name, Clip? clip = null, string? timeParameter = null)
    {
        states.Add(new AnimatorState(name, clip, timeParameter));
        return this;
    }

    /// <param name="from">None means any state.</param>
    public AnimatorPlan Go(string? from, string to, params Condition[] conditions) => GoSlowly(from, to, 0, conditions);

    /// <param name="fade">Seconds in which the values of one state pass over into those of the other.</param>
    public AnimatorPlan GoSlowly(string? from, string to, float fade, params Condition[] conditions)
    {
        transitions.Add(new Transition(from, to, fade, conditions));
        return this;
    }
}
