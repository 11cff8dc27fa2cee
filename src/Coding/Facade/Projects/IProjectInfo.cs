namespace Programming;

/// <summary>What can be told of a project without opening it.</summary>
public interface IProjectInfo
{
    IProjectFolder ProjectLocation { get; }

    string CreationDate { get; }

    string ModificationDate { get; }

    string Name { get; set; }

    string? Thumbnail { get; }

    PaletteLevel PaletteLevel { get; set; }

    /// <summary>Stores what was changed here.</summary>
    void SaveToDisk();
}
