using Engine.Cameras;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>A graphic that lies under a point of the screen, or in the way of a ray.</summary>
/// <param name="Camera">The one that sees it there, if its canvas has one.</param>
/// <param name="Distance">From where the ray began, or from the camera.</param>
public readonly record struct Hit(Graphic Graphic, Camera? Camera, float Distance)
{
    public EngineObject Object => Graphic.Object;
}
