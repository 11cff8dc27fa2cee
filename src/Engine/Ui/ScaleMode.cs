namespace Engine.Ui;

public enum ScaleMode
{
    /// <summary>A canvas unit is always as many pixels.</summary>
    ConstantFactor,

    /// <summary>The canvas is always about as large as a reference screen.</summary>
    ReferenceResolution,

    /// <summary>As large as a reference screen can be and still be seen whole.</summary>
    WholeReference,
}
