using System.Collections;
using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>Reads and writes the thumbnails of projects. They come in several sizes: whoever shows one scales it.</summary>
public sealed class ThumbnailManager : Component, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<ThumbnailManager>();
    private static readonly ClassWide<ThumbnailManager> Registered = new();

    private ThumbnailGenerator? generator;

    public event Action<IProjectInfo>? OnThumbnailUpdated;

    public static ThumbnailManager Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(ThumbnailGenerator)];

    public void Initialize(IManagerBundle bundle)
    {
        generator = bundle.GetManager<ThumbnailGenerator>();
        Registered.Value = this;
    }

    public void TearDown() => generator = null;

    /// <param name="callback">Given the picture, which is then its own; none when there is none that can be read.</param>
    public void LoadThumbnail(IProjectInfo projectInfo, Action<Texture?> callback) =>
        StartRoutine(Load(projectInfo.ProjectLocation, projectInfo.Thumbnail, callback));

    /// <exception cref="IOException">It can't be written, or the metadata names something else than a picture.</exception>
    public void SaveThumbnail(PProject project, byte[] png)
    {
        var name = project.metaData?.thumbnail;
        if (!PersistenceUtil.IsPictureName(name))
            throw new IOException($"'{name}' is not the name of a picture.");

        project.ProjectLocation.SaveBinaryData(name, png);
        OnThumbnailUpdated?.Invoke(new ProjectInfo(project));
    }

    private IEnumerator Load(IProjectFolder folder, string? name, Action<Texture?> callback)
    {
        if (!PersistenceUtil.IsPictureName(name) || !folder.FileExists(name))
        {
            callback(null);
            yield break;
        }

        while (generator is { GeneratingThumbnail: true })
            yield return null;

        using var request = folder.AsyncLoadBinaryData(name);
        yield return request.Send();

        var picture = request.Error is null ? PixelTexture.Decode(request.Bytes, nameof(ThumbnailManager)) : null;
        if (picture is null)
            Logger.Warn($"The thumbnail of {folder.DebugName} can't be read: {request.Error ?? "it is no picture"}");
        callback(picture);
    }
}
