namespace Engine.Resources;

/// <summary>
/// Base of records that a bundle holds as JSON in the engine's dialect. Where a field is another asset, such as a text
/// or a sprite, the JSON has its name in the same bundle.
/// </summary>
public abstract class DataAsset;
