namespace Engine.Resources;

internal sealed class ObjectResource(object made) : IResource
{
    public T? As<T>() where T : class => made as T;
}
