namespace Halix;

/// <summary>The groups under which a content editor shows a member of a record. The app doesn't read them.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PASubject(params PASubject.Subject[] subjects) : Attribute
{
    public enum Subject
    {
        General,
        MenuSetup,
        UnlockConditions,
        Blocks,
        Palette,
        PredefinedSetup,
        DynamicBriefings,
        BuildingInstruction,
        Hints,
        Tutorial,
        Misc,
    }

    public IReadOnlyList<Subject> Subjects { get; } = subjects.Length > 0 ? subjects : [Subject.Misc];
}
