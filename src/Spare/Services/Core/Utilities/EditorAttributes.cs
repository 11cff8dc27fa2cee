namespace Kivo.Core;

/// <summary>For an editor: labels the elements of an array with the members of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NamedArrayAttribute(Type targetEnum) : Attribute
{
    public Type TargetEnum => targetEnum;
}

/// <summary>For an editor: shows a member without letting it be changed.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ReadOnlyAttribute : Attribute;
