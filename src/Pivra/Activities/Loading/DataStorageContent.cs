namespace Halix;

public sealed record DataStorageContent(ModelList Models, Configuration? Config);
