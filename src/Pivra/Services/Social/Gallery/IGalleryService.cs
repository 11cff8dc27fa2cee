using Kivo.Core.Promises;
using Kivo.Gallery.Models;

namespace Kivo.Gallery;

/// <summary>The public pictures, each in an album of its own. Nothing is rejected: a failure resolves with null.</summary>
public interface IGalleryService
{
    /// <param name="albumTag">A catalogue tag's id, or none: see <see cref="GalleryTags"/>.</param>
    /// <param name="onCompleteCallback">Is told whether the album was finished.</param>
    void UploadPicture(string albumName, string? albumTag, string? albumDescription, byte[] imageBytes, Action<bool>? onCompleteCallback);

    /// <summary>The first page of the approved ones.</summary>
    Promise<PictureModel?> GetPictures(string tag, DateTime from, DateTime to);

    /// <param name="url">A page's <see cref="PictureModel.NextPage"/> or <see cref="PictureModel.PreviousPage"/>.</param>
    Promise<PictureModel?> GetPicturesNextUrl(string url);

    Promise<List<AlbumModel>?> GetAlbumList();

    /// <param name="includePreModerated">The service takes no such choice: it changes nothing.</param>
    Promise<AlbumModel?> GetAlbum(string id, bool includePreModerated);
}
