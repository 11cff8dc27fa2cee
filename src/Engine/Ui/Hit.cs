using Engine.Cameras;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>A graphic that lies under a point of the screen, and the camera that sees it there, if its canvas has one.</summary>
public readonly record struct Hit(Graphic Graphic, Camera? Camera)
{
    public EngineObject Object => Graphic.Object;
}
