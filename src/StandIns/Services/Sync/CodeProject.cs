namespace StandIns.Services.Sync;

/// <summary>A project as the service keeps it.</summary>
internal sealed record CodeProject(string Id, string Owner, string Experience, string AppGeneratedId, double CreatedAt)
{
    public string? Name { get; set; }

    public string? BuildName { get; set; }

    public string? Category { get; set; }

    public string? FileName { get; set; }

    public byte[] Archive { get; set; } = [];

    public double UpdatedAt { get; set; }

    public List<string> SharedWith { get; set; } = [];

    public object Listed() => new
    {
        ID = Id,
        appGeneratedId = AppGeneratedId,
        name = Name,
        userId = Owner,
        category = Category,
        buildName = BuildName,
        originalFileName = FileName,
        fileExtension = Path.GetExtension(FileName),
        createdAt = CreatedAt,
        updatedAt = UpdatedAt,
    };

    public object Downloaded() => new { originalFileName = FileName, file = new { data = Archive, type = "Buffer" }, contentType = "application/zip" };
}
