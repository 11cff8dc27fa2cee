namespace Modules.Common.Authoring;

/// <summary>Marks an authored value as a set of flags, of which several may be chosen.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class EnumFlagAttribute(string? enumName = null) : Attribute
{
    public string? EnumName => enumName;
}
