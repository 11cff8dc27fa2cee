/*
 * Advances a scroll view's content by one frame per Run. While the content is dragged, its
 * velocity is learnt from how far it has moved; otherwise that velocity carries it on, or a spring
 * draws it back. The velocity lives in the view, while the position at the end of the last Run is
 * kept here for the next comparison. The view also calls FollowDrag as a drag ends, to count
 * movement since that Run.
 */
using System.Numerics;
using Engine.Objects;

namespace Engine.Ui.Controls;

/// <summary>Moves what nobody holds: content glides on after a drag, slows down, and springs back from beyond its ends.</summary>
internal sealed class ScrollMotion
{
    private const float VelocityGain = 10;
    private const float Slowest = 1;
    private const float Nearest = 0.1f;

    /// <summary>What rounding leaves of a way back. Going it would take frames for ever.</summary>
    private const float Unseen = 0.01f;

    private Vector2 positionBefore;

    public void Run(ScrollView view)
    {
        if (view.IsDragged)
            FollowDrag(view);
        else
            Glide(view, view.World.Clock.UnscaledDelta);
        positionBefore = view.Content!.AnchoredPosition;
    }

    /// <summary>Takes up the speed of the hand.</summary>
    public void FollowDrag(ScrollView view)
    {
        var seconds = view.World.Clock.UnscaledDelta;
        // Without elapsed time there is no speed to compute, and the division would fail to give a
        // finite one.
        if (seconds <= 0 || !view.Content.IsAlive())
            return;
        var velocity = (view.Content.AnchoredPosition - positionBefore) / seconds;
        // Blending evens out jerks of the hand: a frame of 0.02 seconds takes over 20% of the new
        // speed, and one of 0.1 seconds or longer all of it.
        view.Velocity = view.HasInertia ? Vector2.Lerp(view.Velocity, velocity, MathF.Min(1, seconds * VelocityGain)) : Vector2.Zero;
    }

    private static void Glide(ScrollView view, float seconds)
    {
        var wayBack = view.Movement == ScrollMovement.Free ? Vector2.Zero : view.Measure().WayBack(Vector2.Zero);
        if (view.Velocity == Vector2.Zero && wayBack.Length() < Unseen)
            return;

        var way = Vector2.Zero;
        var velocity = view.Velocity;
        for (var axis = 0; axis < 2; axis++)
        {
            (way[axis], velocity[axis]) = wayBack[axis] != 0 && view.Movement == ScrollMovement.Elastic
                ? SpringBack(wayBack[axis], velocity[axis], view.Elasticity, seconds)
                : GlideOn(velocity[axis], view.HasInertia ? view.DecelerationRate : 0, seconds);
        }

        // The way is still only planned here, so it can be cut before the content moves.
        if (view.Movement == ScrollMovement.Clamped)
            StopAtEnds(view, ref way, ref velocity);
        view.Velocity = velocity;
        view.MoveContent(view.Content!.AnchoredPosition + way);
    }

    private static (float Way, float Velocity) SpringBack(float wayBack, float velocity, float softness, float seconds)
    {
        // The spring works on the distance from rest, the reverse of the way back. If a way back
        // of -20 gives a distance of 20 and the spring leaves 15, the content moves by -5. Once
        // both near and slow, it goes the whole way and stops exactly at its end.
        var distance = -wayBack;
        Spring.Run(ref distance, ref velocity, softness, seconds);
        return MathF.Abs(distance) < Nearest && MathF.Abs(velocity) < Slowest ? (wayBack, 0) : (wayBack + distance, velocity);
    }

    private static (float Way, float Velocity) GlideOn(float velocity, float kept, float seconds)
    {
        // The power makes the slowing independent of the frame rate: two frames of half a second
        // keep as much speed as one of a second. With 0 kept, any elapsed time stops the glide.
        velocity *= MathF.Pow(kept, seconds);
        return MathF.Abs(velocity) < Slowest ? (0, 0) : (velocity * seconds, velocity);
    }

    private static void StopAtEnds(ScrollView view, ref Vector2 way, ref Vector2 velocity)
    {
        // A planned way of 30 with only 10 left before the end gives a way back of -20, so the
        // content moves 10 and loses its speed on that axis.
        var wayBack = view.Measure().WayBack(way);
        way += wayBack;
        for (var axis = 0; axis < 2; axis++)
        {
            if (wayBack[axis] != 0)
                velocity[axis] = 0;
        }
    }
}
