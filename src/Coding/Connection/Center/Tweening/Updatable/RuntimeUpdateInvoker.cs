namespace Modules.ConnectionCenter.Tweening.Updatable;

/// <summary>Makes a pass in every frame.</summary>
internal sealed class RuntimeUpdateInvoker : Component, IUpdateInvoker
{
    private UpdateInvoker Invoker => field ??= new UpdateInvoker(World.Clock);

    public void Add(IUpdatable updatable) => Invoker.Add(updatable);

    public void Remove(IUpdatable updatable) => Invoker.Remove(updatable);

    public void Update() => Invoker.Update();

    protected override void OnUpdate() => Update();
}
