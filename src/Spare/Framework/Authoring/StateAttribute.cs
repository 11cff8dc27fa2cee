namespace Modules.Common.Authoring;

/// <summary>Tells an authoring tool that a field holds the state of a running object, not a setting.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class StateAttribute : Attribute;
