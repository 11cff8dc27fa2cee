using System.Numerics;

namespace Programming;

/// <summary>The place on a block or a tab for what the host marks it with.</summary>
public sealed class MarkingSlot : UiComponent
{
    public bool IsMarked { get; private set; }

    /// <param name="createMarking">Asked only when there is none yet.</param>
    public void Mark(Func<RectTransform> createMarking)
    {
        if (IsMarked)
            return;

        var marking = createMarking();
        marking.SetParent(Transform, keepWorldPlacement: false);
        marking.AnchoredPosition3D = Vector3.Zero;
        marking.LocalScale = Vector3.One;
        LayerManager.SetLayer(marking, Object.Layer);
        IsMarked = true;
    }

    public void Clear()
    {
        foreach (var marking in Transform.Children.ToList())
            World.Destroy(marking.Object);
        IsMarked = false;
    }
}
