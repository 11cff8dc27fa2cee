namespace Engine.Resources;

/// <summary>Something packaged that can be had as one or more types: a picture as sprite or texture, for example.</summary>
public interface IResource
{
    /// <summary>The same object each time, or null when it can't be had as this type.</summary>
    T? As<T>() where T : class;
}
