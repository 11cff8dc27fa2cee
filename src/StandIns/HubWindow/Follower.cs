using Engine.Ui;

namespace StandIns.HubWindow;

/// <summary>Lets a part of the window follow the hub, whoever has changed it.</summary>
public sealed class Follower : UiComponent
{
    public Action Follow { get; set; } = null!;

    protected override void OnCreated() => Follow();

    protected override void OnUpdate() => Follow();
}
