namespace Engine.Objects;

/// <summary>Components of a lower order get their update hooks first; 0 unless set. Within one order the hierarchy decides.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UpdateOrderAttribute(int order) : Attribute
{
    public int Order => order;
}
