using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>Shows one of the two ghosts where a dragged block is to end. It stays while the child drags.</summary>
public sealed class UIForeshadowingBlockController : UiComponent
{
    /// <summary>The hand is seen to take its block first.</summary>
    private const float ConnectingDelay = 0.5f;

    private UIForeshadowingBlock? _current;
    private HandSpot? spot;

    [Authored]
    public UIForeshadowingBlock ConnectingBlock { get; set; } = null!;

    [Authored]
    public UIForeshadowingBlock StartBlock { get; set; } = null!;

    /// <summary>For a block that snaps to nothing.</summary>
    /// <param name="size">In the spot's units.</param>
    public void ShowStartBlock(HandSpot center, Vector2 size, bool hasStartShape)
    {
        StopAllRoutines();
        ShowBlock(hasStartShape ? StartBlock : ConnectingBlock, center, size);
    }

    /// <inheritdoc cref="ShowStartBlock" path="/param"/>
    public void ShowConnectingBlock(HandSpot center, Vector2 size)
    {
        StopAllRoutines();
        _current = ConnectingBlock;
        StartRoutine(ShowLater(center, size));
    }

    public void SetConnectedState(float distance)
    {
        if (_current is { IsActiveAndEnabled: true })
            _current.SetConnectedState(distance);
    }

    public void HideBlock()
    {
        StopAllRoutines();
        spot = null;
        ConnectingBlock.Inactive();
        StartBlock.Inactive();
    }

    protected override void OnLateUpdate() => Follow();

    private IEnumerator ShowLater(HandSpot center, Vector2 size)
    {
        yield return Pause.Seconds(ConnectingDelay);
        ShowBlock(ConnectingBlock, center, size);
    }

    private void ShowBlock(UIForeshadowingBlock ghost, HandSpot center, Vector2 size)
    {
        (_current, spot, RectTransform.Size) = (ghost, center, size);
        Follow();
        ConnectingBlock.Object.SetActive(ghost == ConnectingBlock);
        StartBlock.Object.SetActive(ghost == StartBlock);
        ghost.SetConnectedState(float.MaxValue);
    }

    private void Follow()
    {
        if (spot is null)
            return;

        spot.Place(RectTransform);
        this.Scaled(spot.Scale * ((RectTransform)Transform.Parent!).Width / World.Screen.Width);
    }
}
