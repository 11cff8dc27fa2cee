using BuildingInstructions;

namespace Halix;

/// <summary>Our scroll events count whole notches of the wheel.</summary>
public sealed class WheelZoomSensitivityProvider : IZoomSensitivityProvider
{
    public float GetScale() => 0.1f;
}
