using System.Numerics;

namespace Halix;

/// <summary>The latest few steps of a drag.</summary>
internal sealed class DragBuffer(int size)
{
    private readonly Queue<Vector2> steps = new(size + 1);

    public void Add(Vector2 step)
    {
        steps.Enqueue(step);
        if (steps.Count > size)
            steps.Dequeue();
    }

    /// <summary>Leaves it empty.</summary>
    public Vector2 TakeSum()
    {
        var sum = Vector2.Zero;
        while (steps.TryDequeue(out var step))
            sum += step;
        return sum;
    }
}
