namespace Engine.Ui;

public enum ImageMode
{
    /// <summary>Stretched over the rectangle.</summary>
    Plain,

    /// <summary>Stretched in the middle, with an unstretched border.</summary>
    Sliced,

    /// <summary>Repeated at its natural size.</summary>
    Tiled,

    /// <summary>Shown up to <see cref="Image.FillAmount"/>.</summary>
    Filled,
}
