namespace Modules.Common.Authoring;

/// <summary>Tells an authoring tool that a field holds the key of a translated text.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PALocalizationAttribute : Attribute;
