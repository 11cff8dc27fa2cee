using System.Collections;
using System.Numerics;
using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>
/// Takes pictures of blocks with a camera of its own, at the end of the frame, when all stands in its place. A picture
/// belongs to whoever asked for it; one that fails is handed over as none.
/// </summary>
public sealed class ThumbnailGenerator : Component, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<ThumbnailGenerator>();
    private static readonly ClassWide<ThumbnailGenerator> Registered = new();

    private readonly List<Request> waiting = [];
    private CameraManager cameraManager = null!;
    private Vector2 defaultDimensions;
    private int unfinished;

    public static ThumbnailGenerator Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(CameraManager)];

    /// <summary>Until the last picture that was asked for has been handed over.</summary>
    public bool GeneratingThumbnail => unfinished > 0;

    public Camera SnapShotCamera { get; private set; } = null!;

    public void Initialize(IManagerBundle bundle)
    {
        cameraManager = bundle.GetManager<CameraManager>();
        defaultDimensions = World.Screen.Size;
        SnapShotCamera = Object.AddComponent<Camera>(made =>
        {
            made.IsOrthographic = cameraManager.ProgrammingCamera.IsOrthographic;
            made.OrthographicSize = cameraManager.CurrentZoom;
            made.ClearColor = Color.White;
            made.Enabled = false;
        });
        Transform.Position = cameraManager.CurrentPosition;
        Transform.Rotation = cameraManager.Transform.Rotation;
        Registered.Value = this;
    }

    public void TearDown() => cameraManager = null!;

    /// <param name="cullingMask">The layers to be seen, one bit for each.</param>
    /// <param name="uploadToGPU">Makes no difference while the processor draws.</param>
    /// <param name="backgroundColor">Without one, what is empty stays clear.</param>
    /// <param name="zoom">Without one, that of the canvas.</param>
    /// <param name="dimensions">In pixels; without them, those that the screen had at the start.</param>
    public void GenerateThumbnail(
        Action<PixelTexture?>? callbackWhenDone, uint cullingMask, Vector3 cameraWorldPosition, bool uploadToGPU, Color? backgroundColor, float? zoom, Vector2? dimensions)
    {
        var request = new Request(callbackWhenDone, cullingMask, cameraWorldPosition, backgroundColor ?? Color.Clear, zoom, dimensions ?? defaultDimensions);
        unfinished++;
        waiting.Add(request);
        StartRoutine(ServeAtEndOfFrame(request));
    }

    /// <summary>From where the canvas is seen.</summary>
    public void GenerateThumbnail(Action<PixelTexture?>? callbackWhenDone, uint cullingMask, bool uploadToGPU, Color? backgroundColor, float? zoom, Vector2? dimensions) =>
        GenerateThumbnail(callbackWhenDone, cullingMask, cameraManager.CurrentPosition, uploadToGPU, backgroundColor, zoom, dimensions);

    /// <summary>Of the origin, from as close as can be.</summary>
    public void GenerateThumbnail(Action<PixelTexture?>? callbackWhenDone, uint cullingMask, Vector2? dimensions) =>
        GenerateThumbnail(callbackWhenDone, cullingMask, Vector3.Zero, uploadToGPU: true, Color.Clear, CameraManager.MinZoom, dimensions);

    /// <summary>For whoever is about to change what is to be seen, and can't wait for the end of the frame.</summary>
    public void RenderNow()
    {
        foreach (var request in waiting.ToArray())
            Serve(request);
    }

    private IEnumerator ServeAtEndOfFrame(Request request)
    {
        yield return Pause.EndOfFrame;
        Serve(request);
    }

    private void Serve(Request request)
    {
        if (!waiting.Remove(request))
            return;

        try
        {
            var picture = Render(request);
            if (request.Callback is null)
                World.Destroy(picture);
            else
                request.Callback(picture);
        }
        finally
        {
            unfinished--;
        }
    }

    private PixelTexture? Render(Request request)
    {
        try
        {
            ArgumentOutOfRangeException.ThrowIfLessThan(MathF.Min(request.Dimensions.X, request.Dimensions.Y), 1, "dimensions");
            Transform.Position = request.Position;
            SnapShotCamera.Layers = request.Layers;
            SnapShotCamera.ClearColor = request.Background;
            SnapShotCamera.OrthographicSize = CameraManager.HalfHeightAt(request.Zoom ?? cameraManager.CurrentZoom, request.Dimensions.X / request.Dimensions.Y);
            var picture = World.Display.Capture(SnapShotCamera, (int)request.Dimensions.X, (int)request.Dimensions.Y);
            picture.Name = "Thumbnail: " + World.Clock.UtcNow;
            return picture;
        }
        catch (Exception error)
        {
            Logger.Error("The thumbnail couldn't be drawn", error);
            return null;
        }
    }

    private sealed record Request(Action<PixelTexture?>? Callback, uint Layers, Vector3 Position, Color Background, float? Zoom, Vector2 Dimensions);
}
