namespace Tovmark.Localization;

/// <summary>Makes objects of a class that was chosen at run time.</summary>
internal sealed class ConstructorHelper(Type? type)
{
    public Type? Type { get; } = type;

    /// <summary>None unless the class is a <typeparamref name="T"/> and can be made without arguments.</summary>
    public T? Create<T>() where T : class =>
        Type is { IsAbstract: false } && Type.IsAssignableTo(typeof(T)) ? (T?)Type.GetConstructor([])?.Invoke(null) : null;
}
