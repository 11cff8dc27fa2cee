namespace Modules.ConnectionCenter.Tweening.Updatable;

public interface IUpdatable
{
    void Update(float deltaTime);
}
