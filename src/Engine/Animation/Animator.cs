using Engine.Objects;

namespace Engine.Animation;

/// <summary>
/// Plays the clips of a plan, in its turn between the frame's updates and late updates. A trigger that was set before
/// makes the new state current in that same turn. It starts anew whenever its object is activated.
/// </summary>
[UpdateOrder(int.MinValue)]
public sealed class Animator : Component
{
    private readonly Dictionary<string, float> parameters = [];
    private readonly Predicate<Condition> holds;
    private ClipPlayer? player;
    private AnimatorState? state;
    private float time;

    public Animator() => holds = Holds;

    [Authored]
    public AnimatorPlan? Plan
    {
        get;
        set
        {
            field = value;
            Restart();
        }
    }

    /// <summary>0 pauses it.</summary>
    [Authored]
    public float Speed { get; set; } = 1;

    public StateInfo Current => new(State?.Name ?? "", Length, Length > 0 ? time / Length : 1);

    private AnimatorState? State => state ??= Plan?.States.FirstOrDefault();

    private ClipPlayer Player => player ??= new ClipPlayer(this);

    private float Length => State?.Clip?.Length ?? 0;

    public bool HasParameter(string name) => Plan?.Parameters.ContainsKey(name) == true;

    public void SetTrigger(string name) => SetFloat(name, 1);

    public void ResetTrigger(string name) => SetFloat(name, 0);

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    public float GetFloat(string name) => parameters.GetValueOrDefault(name);

    public void SetFloat(string name, float value)
    {
        if (HasParameter(name))
            parameters[name] = value;
        else
            World.Log.Warning($"The animator on '{Object.Name}' has no parameter \"{name}\". Ask HasParameter first.");
    }

    /// <param name="normalizedTime">Where it begins: 0 at the start of the clip, 1 at its end.</param>
    public void Play(string name, float normalizedTime = 0) => CrossFade(name, 0, normalizedTime);

    /// <param name="seconds">In which the present values pass over into those of the new state.</param>
    public void CrossFade(string name, float seconds, float normalizedTime = 0)
    {
        if (Plan == null)
            throw new InvalidOperationException($"The animator on '{Object.Name}' has no states: give it a plan first.");

        Enter(Plan[name], seconds);
        time = normalizedTime * Length;
    }

    /// <summary>Writes its present pose now. One that is activated after its turn would otherwise be drawn once without any.</summary>
    public void Pose()
    {
        if (State?.Clip is { } clip)
            Player.Play(clip, time, time, step: 0);
    }

    protected internal override void OnLateUpdate()
    {
        if (State == null)
            return;

        var start = time;
        var step = World.Clock.Delta * Speed;
        if (!TakeTransition())
            time += step;
        if (state!.TimeParameter is { } parameter)
            time = GetFloat(parameter) * Length;
        if (state.Clip is { } clip)
            Player.Play(clip, start, time, step);
    }

    /// <summary>It has no first update to wait for: it moves in the very frame in which it is activated.</summary>
    protected internal override void OnEnabled() => HasStarted = true;

    protected internal override void OnDisabled()
    {
        if (!Object.ActiveInHierarchy)
            Restart();
    }

    /// <summary>Flags and numbers stay as they were told, and lead it back to where it belongs.</summary>
    private void Restart()
    {
        (state, time, player) = (null, 0, null);
        if (Plan == null)
            return;

        foreach (var (name, kind) in Plan.Parameters)
        {
            if (kind == ParameterKind.Trigger)
                parameters.Remove(name);
        }
    }

    private void Enter(AnimatorState next, float fade)
    {
        var (left, info) = (State, Current);
        (state, time) = (next, 0);
        Player.Begin(fade);
        if (left != next)
            left?.RaiseLeft(this, info);
    }

    private bool TakeTransition()
    {
        foreach (var transition in Plan!.Transitions)
        {
            if ((transition.From ?? state!.Name) != state!.Name || !Array.TrueForAll(transition.Conditions, holds))
                continue;

            var wasTriggered = TakeTriggers(transition);
            if (transition.To == state.Name && !wasTriggered)
                continue;
            Enter(Plan[transition.To], transition.Fade);
            return true;
        }

        return false;
    }

    private bool TakeTriggers(Transition transition)
    {
        var wasTriggered = false;
        foreach (var condition in transition.Conditions)
        {
            if (condition.Parameter is { } name && Plan!.Parameters.GetValueOrDefault(name, ParameterKind.Bool) == ParameterKind.Trigger)
                wasTriggered |= parameters.Remove(name);
        }

        return wasTriggered;
    }

    private bool Holds(Condition condition)
    {
        if (condition.Parameter == null)
            return Current.NormalizedTime >= 1;
        var value = GetFloat(condition.Parameter);
        return value > condition.Above && value < condition.Below;
    }
}
