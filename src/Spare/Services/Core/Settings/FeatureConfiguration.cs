namespace Kivo.Core.Configuration;

/// <summary>Base of the settings of one feature.</summary>
public abstract class FeatureConfiguration;
