using System.Collections;
using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>How a block that is pulled out of the palette takes the size that it has on the canvas.</summary>
public abstract partial class BlockView
{
    /// <summary>When the camera sees as much as it can.</summary>
    private const float LongestSizeAnimation = 0.2f;

    private readonly List<EngineObject> hiddenBehindClones = [];
    private EngineObject? backgroundClone;
    private Routine? sizeAnimation;

    /// <param name="rootTransform">The engine's view, which moves over to the canvas.</param>
    public void StartSizeAnimation(Transform rootTransform)
    {
        InstantiateClones();
        sizeAnimation = StartRoutine(AnimateToCanvasSize(backgroundClone!.Transform, rootTransform));
    }

    public IEnumerator AnimateToCanvasSize(Transform t, Transform root)
    {
        var camera = CameraManager.Instance;
        var startScale = new Vector3(camera.CurrentZoom / CameraManager.MinZoom);
        t.LocalScale = startScale;
        do
            yield return null;
        while (root.Parent != SnapSystemConfiguration.ProgrammingParentTransform);

        var (startTime, duration) = (World.Clock.Time, camera.CurrentZoomPercent * LongestSizeAnimation);
        while (World.Clock.Time < startTime + duration)
        {
            t.LocalScale = Vector3.Lerp(startScale, Vector3.One, (float)(World.Clock.Time - startTime) / duration);
            yield return null;
        }

        t.LocalScale = Vector3.One;
        CleanUpClones();
    }

    protected override void OnDestroyed() => StopRoutine(sizeAnimation);

    /// <summary>Copies of what it shows grow in its place: the view itself has its full size from the beginning.</summary>
    protected virtual void InstantiateClones()
    {
        backgroundClone = CloneUnder(Transform, BlockViewBackgroundHandler.Object);
        BlockViewBackgroundHandler.SetClone(backgroundClone.GetComponent<BlockViewBackgroundHandler>()!);
        CloneOntoBackground(IconImage.Object);
    }

    protected void CloneOntoBackground(EngineObject picture)
    {
        if (picture.ActiveSelf)
            CloneUnder(backgroundClone!.Transform, picture);
    }

    private void CleanUpClones()
    {
        foreach (var original in hiddenBehindClones)
            original.SetActive(true);
        hiddenBehindClones.Clear();
        BlockViewBackgroundHandler.SetClone(null);
        backgroundClone!.SetActive(false);
        World.Destroy(backgroundClone);
    }

    private EngineObject CloneUnder(Transform parent, EngineObject original)
    {
        var clone = World.Instantiate(original, parent);
        original.SetActive(false);
        hiddenBehindClones.Add(original);
        return clone;
    }
}
