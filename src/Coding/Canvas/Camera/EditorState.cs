namespace Programming;

/// <summary>What the open canvas belongs to.</summary>
public enum EditorState
{
    Project = 0,
    CompositeBlock = 1,
}
