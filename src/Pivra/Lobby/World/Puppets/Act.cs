namespace Halix;

/// <summary>
/// One turn of a <see cref="Puppet"/>. Each motion is given as the values that it passes at even intervals; all of them
/// start and end at rest.
/// </summary>
internal sealed record Act(float Seconds)
{
    /// <summary>Names of poses, parted by spaces, each held equally long.</summary>
    public string Poses { get; init; } = "";

    /// <summary>Units to the right. What drives goes a little downwards as it goes left, which is ahead.</summary>
    public float[] Drive { get; init; } = [];

    /// <summary>Units upwards.</summary>
    public float[] Hop { get; init; } = [];

    /// <summary>Degrees against the clock.</summary>
    public float[] Lean { get; init; } = [];

    /// <summary>In hundredths of its height.</summary>
    public float[] Stretch { get; init; } = [];

    /// <summary>The prop's degrees.</summary>
    public float[] Swing { get; init; } = [];

    /// <summary>Whole turns that the prop makes instead.</summary>
    public int Spin { get; init; }

    /// <summary>Hundredths by which the prop grows.</summary>
    public float[] Flare { get; init; } = [];

    public bool HasConfetti { get; init; }

    /// <summary>What a model's animator plays. Between its acts it stands still, and blinks every so many seconds.</summary>
    public static AnimatorPlan Plan(Act fidget, Act reaction, Act selected, float blinkEvery)
    {
        const string Idle = "Idle";
        const float Blend = 0.08f;
        var idle = new Act(blinkEvery).ToClip(isLooping: true)
            .Call<Puppet>(blinkEvery - 0.15f, static puppet => puppet.Strike("blink"));
        var plan = new AnimatorPlan().State(Idle, idle);
        (string Name, Act Act)[] acts =
        [
            (ModelButton.SelectedTrigger, selected),
            (ModelButton.UnselectedTrigger, new Act(0.5f) { Poses = "blink portrait", Stretch = [-4, 2] }),
            (ModelButton.ReactionTrigger, reaction),
            (ModelButton.FidgetTrigger, fidget),
        ];
        foreach (var (name, act) in acts)
            plan.Takes(ParameterKind.Trigger, name).State(name, act.ToClip()).GoSlowly(from: null, name, Blend, Condition.Is(name));
        foreach (var (name, _) in acts)
            plan.Go(name, Idle, Condition.Ended);
        return plan;
    }

    private Clip ToClip(bool isLooping = false)
    {
        var (drive, hop) = (Through(Drive), Through(Hop));
        var clip = new Clip(Seconds, isLooping)
            .Move<Puppet>("Drive", drive, static (puppet, x) => puppet.Body.Transform.Parent!.LocalPosition = new(x, x / 4, 0))
            .Move<Puppet>("Hop", hop, static (puppet, y) => puppet.Body.RectTransform.AnchoredPosition = new(0, y))
            .Move<Puppet>("Lean", Through(Lean), static (puppet, degrees) => puppet.Body.Turned(degrees))
            .Move<Puppet>("Stretch", Through(Stretch), static (puppet, hundredths) => puppet.Stretch(hundredths / 100))
            .Move<Puppet>("Swing", Spin == 0 ? Through(Swing) : Curve.EaseInOut(0, 0, Seconds, -360 * Spin), static (puppet, degrees) => puppet.Prop.Turned(degrees % 360))
            .Move<Puppet>("Flare", Through(Flare), static (puppet, hundredths) => puppet.Prop.Scaled(1 + hundredths / 100));

        var poses = Poses.Length > 0 ? Poses.Split(' ') : [Puppet.RestingPose];
        foreach (var (index, pose) in poses.Index())
            clip.Call<Puppet>(Seconds * index / poses.Length, puppet => puppet.Strike(pose));
        return HasConfetti ? clip.Call<Puppet>(0.15f, static puppet => puppet.Confetti.Play()) : clip;
    }

    private Curve Through(float[] values) =>
        new([.. values.Prepend(0).Append(0).Select((value, index) => new CurveKey(Seconds * index / (values.Length + 1), value))]);
}
