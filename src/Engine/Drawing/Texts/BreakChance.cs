namespace Engine.Drawing.Texts;

/// <summary>How well a line may end between two characters.</summary>
internal enum BreakChance
{
    None,

    /// <summary>Allowed, but it may part what is read as one.</summary>
    Poor,

    Good,
}
