namespace Programming;

/// <summary>"palette.json": which blocks a project offers.</summary>
public sealed class PalettePersistenceModel;
