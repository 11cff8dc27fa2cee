namespace Kivo.Gallery;

/// <summary>What the service has been told so far of an album that is being uploaded.</summary>
public sealed class CreateAlbumModel(string? albumId = null)
{
    public string? AlbumId => albumId;

    public string? AlbumName { get; set; }

    public string? AlbumTag { get; set; }

    public string? AlbumDescription { get; set; }
}
