namespace Engine.Objects;

/// <summary>Names a component class that must be on the same object; it is added first where it is missing.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NeedsAttribute(Type component) : Attribute
{
    public Type Component => component;
}
