using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Input;

/// <summary>The fingers on the screen in this frame, in the order in which they landed.</summary>
public sealed class TouchScreen
{
    private readonly List<Touch> touches = [];
    private readonly List<long> fingers = [];
    private readonly TapCounter taps = new();
    private readonly HashSet<object> oneFingerHolders = [];

    /// <summary>Those that have just lifted are in it for one frame more.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>How many fingers are on the screen.</summary>
    public int DownCount
    {
        get
        {
            var count = 0;
            foreach (var touch in touches)
                count += touch.IsDown ? 1 : 0;
            return count;
        }
    }

    /// <summary>Otherwise only one finger at a time counts, the first to land; others are lost in the next frame.</summary>
    public bool IsMultiTouch => oneFingerHolders.Count == 0;

    /// <summary>Lets only one finger count, until all who have asked for that release it.</summary>
    public void HoldToOneFinger(object holder) => oneFingerHolders.Add(holder);

    public void ReleaseFingers(object holder) => oneFingerHolders.Remove(holder);

    internal void BeginFrame()
    {
        for (var i = touches.Count - 1; i >= 0; i--)
        {
            if (touches[i].IsDown)
            {
                touches[i] = touches[i] with { Phase = TouchPhase.Resting, Delta = default };
                continue;
            }

            touches.RemoveAt(i);
            fingers.RemoveAt(i);
        }

        for (var i = 1; i < touches.Count && !IsMultiTouch; i++)
            Lose(fingers[i]);
    }

    /// <summary>A finger lands or lifts at most once a frame; what it does after that waits for the next one.</summary>
    internal bool HasLandedOrLifted(long finger) =>
        fingers.IndexOf(finger) is >= 0 and var index && touches[index].Phase is not (TouchPhase.Moved or TouchPhase.Resting);

    internal void Land(long finger, Vector2 position, double now)
    {
        if (fingers.Contains(finger) || (!IsMultiTouch && DownCount > 0))
            return;
        fingers.Add(finger);
        touches.Add(new Touch(FindFreeId(), position, default, TouchPhase.Began, CountTap(position, now)));
    }

    internal int CountTap(Vector2 position, double now) => taps.Add(position, now);

    internal void Move(long finger, Vector2 position, TouchPhase phase = TouchPhase.Moved)
    {
        var index = fingers.IndexOf(finger);
        if (index < 0)
            return;
        ref var touch = ref CollectionsMarshal.AsSpan(touches)[index];
        touch = touch with { Position = position, Delta = touch.Delta + position - touch.Position, Phase = phase };
    }

    internal void Lose(long finger)
    {
        var index = fingers.IndexOf(finger);
        if (index >= 0)
            touches[index] = touches[index] with { Phase = TouchPhase.Lost };
    }

    private int FindFreeId()
    {
        var id = 1;
        while (touches.Exists(touch => touch.Id == id))
            id++;
        return id;
    }
}
