namespace Modules.ConnectionCenter.Tweening.Updatable;

internal interface IUpdatable
{
    void Update(float deltaTime);
}
