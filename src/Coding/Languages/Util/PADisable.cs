namespace Tovmark.Localization;

/// <summary>Tells a scene editor when to grey a value out. The app doesn't read it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PADisable(PADisable.EType type = PADisable.EType.Both) : Attribute
{
    public enum EType
    {
        Editor = 0,
        Runtime = 1,
        Both = 2,
    }

    public EType Type => type;
}
