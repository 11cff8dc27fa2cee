namespace Engine.Ui;

public enum ScaleMode
{
    /// <summary>A canvas unit is always as many pixels.</summary>
    ConstantFactor,

    /// <summary>The canvas is always about as large as a reference screen.</summary>
    ReferenceResolution,
}
