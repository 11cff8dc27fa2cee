namespace Halix;

/// <summary>What can be built from the kit. Names and numbers are stored: in preference keys, folder names and records.</summary>
public enum ModelType
{
    Halixo = 0,
    GettingStarted = 1,
    Cat = 2,
    Guitar = 3,
    Factory = 4,
    CreativeCanvas = 5,
    Vehicle = 6,
    QuellithRemix = 7,
    BrennicRemix = 8,

    /// <summary>Belongs to no model.</summary>
    Generic = 9,
}
