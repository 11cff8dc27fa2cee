namespace Engine.Ui.Building;

/// <summary>Where children stand in a row or a column that has room to spare.</summary>
public enum Align
{
    /// <summary>At the left, or at the top.</summary>
    Start,

    Center,

    End,

    /// <summary>They take all the room.</summary>
    Fill,
}
