namespace Modules.Common.Authoring;

/// <summary>A note that an authoring tool shows with a field.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PANoteAttribute(string note, bool forceTop) : Attribute
{
    public string Note { get; } = note;

    /// <summary>Whether it stands above the field.</summary>
    public bool ForceTop { get; } = forceTop;
}
