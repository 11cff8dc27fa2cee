using System.Numerics;

namespace Programming;

/// <summary>A point that editors can open at, and on which side of it.</summary>
public sealed class AdornerPanInformation
{
    private Vector2? fixedPosition;

    /// <param name="attachmentTransform">On the canvas of blocks.</param>
    public AdornerPanInformation(Transform attachmentTransform, AdornerPosition adornerPosition) =>
        (AttachmentTransform, AdornerPosition) = (attachmentTransform, adornerPosition);

    public AdornerPanInformation(Vector2 screenPosition, AdornerPosition adornerPosition) =>
        (ScreenPosition, AdornerPosition) = (screenPosition, adornerPosition);

    public Transform? AttachmentTransform { get; }

    public AdornerPosition AdornerPosition { get; }

    public bool IsPositionFixed => fixedPosition is not null;

    /// <summary>In pixels from the lower left. Setting it fixes it.</summary>
    public Vector2 ScreenPosition
    {
        get => fixedPosition ?? CameraManager.Instance.ProgrammingCamera.WorldToScreen(AttachmentTransform!.Position).AsVector2();
        set => fixedPosition = value;
    }

    public override string ToString() => $"[AdornerPanStrategy: AdornerPosition={AdornerPosition}, ScreenPosition={ScreenPosition}]";
}
