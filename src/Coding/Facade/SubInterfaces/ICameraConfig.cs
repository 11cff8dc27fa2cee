namespace Programming;

/// <summary>How a camera of the host's has to be set to be used beside the component.</summary>
public interface ICameraConfig
{
    uint LayerMask { get; }

    int CameraDepth { get; }

    int ClearFlags { get; }
}
