namespace Halix;

/// <summary>The picture that shows how to set a model up before its activity.</summary>
public enum ESetupIllustration
{
    None = 0,
    VoskerSensorUp = 1,
    VoskerSensorDown = 2,
}
