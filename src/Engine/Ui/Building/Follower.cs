using Engine.Objects;

namespace Engine.Ui.Building;

internal sealed class Follower : Component
{
    /// <summary>None on a copy of a live object: it would move the original.</summary>
    public Action? Follow { get; set; }

    protected internal override void OnCreated() => Follow?.Invoke();

    protected internal override void OnUpdate() => Follow?.Invoke();
}
