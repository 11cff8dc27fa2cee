using Modules.Common.Extensions;

namespace Halix;

/// <summary>Fades all that is on and below its object. A curve that overshoots stops at the ends.</summary>
[Needs(typeof(CanvasGroup))]
public sealed class UICanvasGroupModifier : CurveModifier<float>
{
    /// <summary>Lets pointers through unless it is fully opaque.</summary>
    [Authored]
    public bool DisableRaycastOnNotOne { get; set; }

    /// <summary>Takes pointers, and lets its controls work, for as long as any of it shows. It overrules the other switch.</summary>
    [Authored]
    public bool BlockRaycastWhenVisible { get; set; }

    private CanvasGroup Group => field ??= GetComponent<CanvasGroup>()!;

    protected override void OnCreated()
    {
        base.OnCreated();
        ToggleRaycastBlocking();
    }

    protected override float ValueAt(float time) => From + (To - From) * Math.Clamp(Curve.At(time), 0, 1);

    protected override void Write(float value)
    {
        Group.Alpha = value;
        ToggleRaycastBlocking();
    }

    private void ToggleRaycastBlocking()
    {
        if (BlockRaycastWhenVisible)
            Group.BlocksHits = Group.IsInteractable = !Group.Alpha.Approximately(0);
        else if (DisableRaycastOnNotOne)
            Group.BlocksHits = Group.Alpha.Approximately(1);
    }
}
