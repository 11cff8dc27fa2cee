namespace Kivo.Core.Network;

/// <summary>What the body of an answer is read as.</summary>
public enum SpecialNetworkObjectHandling
{
    /// <summary>A text.</summary>
    None,
    Texture,
    AssetBundle,
}
