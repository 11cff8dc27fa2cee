/*
 * Stands for the drop zone as a manager that Initialize registers as the shared Instance. In this
 * class the zone takes part in no drop: no pointer counts as over it, no blocks are accepted and
 * the display methods do nothing. Derived classes can override the closing methods, and
 * AttemptToClose leads to ClosePreview unless overridden.
 */
using System.Numerics;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>The place on the screen where blocks are dropped to become one composite block.</summary>
public class CompositeBlockDropZone : IManager, IDropZone
{
    private static readonly ClassWide<CompositeBlockDropZone?> Registered = new();

    /// <summary>
    /// Null is a valid answer before Initialize, so callers have to check for it. Only this class
    /// and derived ones can replace it.
    /// </summary>
    public static CompositeBlockDropZone? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public IReadOnlyList<Type>? DependencyTypes => null;

    public DropZoneLayout? CurrentDropZoneLayout { get; set; }

    public Transform? DropZoneAsParent => null;

    public void Initialize(IManagerBundle bundle) => Instance = this;

    public void TearDown()
    {
    }

    public virtual void ClosePreview(bool animate, bool forceClose)
    {
    }

    public virtual void ForceClose()
    {
    }

    /// <param name="interaction">What the user does instead; there are things that leave the preview open.</param>
    public virtual void AttemptToClose(InteractionLifespan? interaction) => ClosePreview(animate: true, forceClose: false);

    public bool IsOverDropZone(Vector2 pointerPosition, Camera? camera) => false;

    /// <summary>
    /// Refuses every list of blocks, an empty one included.
    /// </summary>
    public bool WillAccept(IReadOnlyList<ISnapBlock> snapBlocks) => false;

    public void ShowZoneAsSelected(bool selected)
    {
    }

    public void ShowZoneAsRejecting()
    {
    }

    public void ShowBlockAsOverZone(ISnapBlockView blockView)
    {
    }

    public void ShowBlockAsNotOverZone(ISnapBlockView blockView)
    {
    }

    public void HandleDrop(IReadOnlyList<ISnapBlock> snapBlocks)
    {
    }
}
