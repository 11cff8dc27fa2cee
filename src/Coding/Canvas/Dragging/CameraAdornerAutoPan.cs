using System.Collections;
using System.Numerics;
using Modules.Common.Input;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Makes room on the screen for the editor of a value.</summary>
public sealed class CameraAdornerAutoPan : Component, IManager
{
    private const float AnimationTime = 0.1f;
    private const float LockTime = 0.11f;

    private static readonly ClassWide<CameraAdornerAutoPan> Registered = new();

    private Routine? animationRoutine;

    public static CameraAdornerAutoPan Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(CameraManager), typeof(PanInteractionHandler)];

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    /// <param name="delta">How far the editor reaches beyond the screen, in pixels, y running downwards.</param>
    public void MoveCameraToFitAdorner(IAdornerPlaceable adorner, Vector3 delta, Action onAnimationComplete)
    {
        var way = new Vector3(-delta.X, delta.Y, 0);
        if (way == Vector3.Zero)
        {
            InteractionLocker.Instance.LockInteraction(this, 2 * World.Clock.Delta);
            StartRoutine(CompleteInNextFrame(onAnimationComplete));
        }
        else if (adorner.AnimateToFit)
        {
            var camera = CameraManager.Instance;
            camera.AnimateCameraTo(camera.CurrentPosition - (way * camera.PixelsToWorld), camera.CurrentZoom, AnimationTime);
            StopRoutine(animationRoutine);
            InteractionLocker.Instance.LockInteraction(this, LockTime);
            animationRoutine = StartRoutine(Move(adorner.ContainerRectTransform, way, onAnimationComplete));
        }
        else
        {
            adorner.ContainerRectTransform.Position += way;
            adorner.TopTriangleTransform.Position -= new Vector3(way.X, 0, 0);
            StartRoutine(CompleteInNextFrame(onAnimationComplete));
        }
    }

    private static IEnumerator CompleteInNextFrame(Action onAnimationComplete)
    {
        yield return null;
        onAnimationComplete();
    }

    private IEnumerator Move(Transform container, Vector3 way, Action onAnimationComplete)
    {
        var (startTime, startPosition) = (World.Clock.Time, container.Position);
        while (World.Clock.Time < startTime + AnimationTime && container.IsAlive())
        {
            var share = AnimationHelper.Instance.EaseInOutCurve.At((float)(World.Clock.Time - startTime) / AnimationTime);
            container.Position = startPosition + (way * share);
            yield return null;
        }

        if (container.IsAlive())
            container.Position = startPosition + way;
        onAnimationComplete();
    }
}
