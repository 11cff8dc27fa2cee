namespace Engine.Ui.Controls;

public enum ScrollMovement
{
    /// <summary>The content goes wherever it is dragged.</summary>
    Free,

    /// <summary>It can be pulled beyond its ends, and springs back.</summary>
    Elastic,

    Clamped,
}
