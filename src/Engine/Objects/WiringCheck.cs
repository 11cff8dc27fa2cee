namespace Engine.Objects;

/// <summary>
/// Looks for <see cref="AuthoredAttribute"/> members that builders have left unset. It waits for the end of the outermost
/// build, since the builder around a copy may still set what that lacks.
/// </summary>
internal sealed class WiringCheck(bool isOn)
{
    private readonly HashSet<(Template, bool)> sampled = [];
    private readonly HashSet<EngineObject> waiting = [];

    public void Add(EngineObject top)
    {
        if (isOn)
            waiting.Add(top);
    }

    /// <summary>All copies are built alike, so the first stands for them; one that another builder finishes only for such.</summary>
    public void AddCopy(Template template, EngineObject copy, bool isWithinBuild)
    {
        if (isOn && sampled.Add((template, isWithinBuild)))
            Add(copy);
    }

    public void Run()
    {
        if (waiting.Count == 0)
            return;

        var tops = waiting.Where(top => top.IsAlive() && !LiesWithinAnother(top)).ToList();
        waiting.Clear();
        tops.ForEach(AuthoredMembers.ReportUnset);
    }

    private bool LiesWithinAnother(EngineObject thing) => thing.Transform.Parent?.Object is { } parent && (waiting.Contains(parent) || LiesWithinAnother(parent));
}
