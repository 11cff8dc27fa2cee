namespace Halix;

/// <summary>What the loading scene shows. The numbers are stored.</summary>
public enum ELoadingPanelType
{
    /// <summary>A seamless change, without the loading scene.</summary>
    None = 0,
    Logo = 1,
    CardboardActivity = 2,
    CardboardFreeplay = 3,
    CreativeCanvas = 4,
}
