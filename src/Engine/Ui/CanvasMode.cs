namespace Engine.Ui;

public enum CanvasMode
{
    /// <summary>Lies over everything; its world units are the screen's pixels.</summary>
    Overlay,

    /// <summary>Fills the view of its camera, whatever that shows.</summary>
    Camera,

    /// <summary>Stands in the world like any other thing.</summary>
    World,
}
