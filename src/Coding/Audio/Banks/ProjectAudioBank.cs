namespace Programming;

/// <summary>The recordings of a project.</summary>
public sealed class ProjectAudioBank(IInspectableReadableFolder projectFolder) : CustomAudioBank(projectFolder)
{
    /// <summary>Numbers below it belong to composite blocks.</summary>
    public const int LowestIndex = -999;

    public override int DefaultSoundIndex => -1;

    public override int MinSoundIndex => LowestIndex;

    public override int MaxSoundIndex => -1;
}
