using System.Numerics;
using Programming;

namespace Halix;

/// <summary>Has the coding component draw one thumbnail after the other, since all share the one canvas that nobody sees.</summary>
public sealed class ThumbnailGenerationQueue(IZIBInterface zibInterface)
{
    private readonly Queue<ThumbnailGenerationJob> waiting = [];

    private bool isDrawing;

    /// <param name="onComplete">Owns the picture, which is none when it can't be drawn.</param>
    public void GenerateThumbnail(IProjectFolder projectFolder, ThumbnailGenerationOptions options, Action<PixelTexture?> onComplete)
    {
        waiting.Enqueue(new ThumbnailGenerationJob(projectFolder, options.ProgramFileName, options.Dimensions, onComplete));
        if (!isDrawing)
            StartNext();
    }

    private void StartNext()
    {
        isDrawing = waiting.TryDequeue(out var job);
        if (job is null)
            return;

        var options = new ThumbnailGenerationOptions { ProgramFileName = job.ProgramFileName, Dimensions = job.Dimensions };
        zibInterface.GenerateThumbnail(job.ProjectFolder, options, picture =>
        {
            try
            {
                job.OnComplete(picture);
            }
            finally
            {
                StartNext();
            }
        });
    }

    private sealed record ThumbnailGenerationJob(IProjectFolder ProjectFolder, string ProgramFileName, Vector2 Dimensions, Action<PixelTexture?> OnComplete);
}
