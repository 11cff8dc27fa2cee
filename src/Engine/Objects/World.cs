namespace Engine.Objects;

public sealed partial class World
{
    public void Destroy(Destroyable thing)
    {
    }
}
