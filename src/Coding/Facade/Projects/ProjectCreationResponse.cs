namespace Programming;

/// <summary>A project that has just been made.</summary>
/// <param name="ProjectHandle">None when it couldn't be opened.</param>
public sealed record ProjectCreationResponse(IProjectFolder ProjectFolder, IProjectHandle? ProjectHandle);
