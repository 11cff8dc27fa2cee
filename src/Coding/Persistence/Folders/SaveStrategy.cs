namespace Programming;

/// <summary>How a project may be written to.</summary>
public enum SaveStrategy
{
    NeverSave = 0,
    NormalSave = 1,

    /// <summary>It is a template: what is made of it is saved as a copy.</summary>
    SaveInNewFolder = 2,
}
