namespace Modules.ConnectionCenter.Tweening.Updatable;

/// <summary>Steps what was added, once in each pass. Adding and removing count from the next pass on.</summary>
internal interface IUpdateInvoker
{
    void Add(IUpdatable updatable);

    void Remove(IUpdatable updatable);

    void Update();
}
