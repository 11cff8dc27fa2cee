using System.Numerics;

namespace Programming;

/// <summary>An unseen sheet that swallows presses. A click on it, or the Return key, asks what it guards to close.</summary>
public sealed class InputBlocker : UiComponent, IPointerDownHandler, IPointerClickHandler
{
    /// <summary>In frames; so that the click which made it doesn't end it.</summary>
    public const int InputDelay = 2;

    private Action? onClickCallback;
    private bool destroyAfterCallback;
    private Transform? toBlockFor;
    private long instantiationFrame;

    /// <param name="toBlockFor">The blocker lies on it, or on its root, and ends with it.</param>
    public void Initialize(Action? callback, Transform toBlockFor, bool destroyAfterCallback, bool attachToRoot)
    {
        onClickCallback += callback;
        (this.toBlockFor, this.destroyAfterCallback) = (toBlockFor, destroyAfterCallback);

        var parent = attachToRoot ? toBlockFor.Root : toBlockFor;
        Object.Layer = parent.Object.Layer;
        Transform.SetParent(parent, keepWorldPlacement: false);
        Transform.SetAsFirstSibling();
        Transform.LocalScale = Vector3.One;
        RectTransform.OffsetMin = new Vector2(-10, -10);
        RectTransform.OffsetMax = new Vector2(10, 0);
        RectTransform.AnchoredPosition3D = new Vector3(RectTransform.AnchoredPosition, 0);
    }

    public void OnPointerDown(PointerEventData eventData)
    {
    }

    public void OnPointerClick(PointerEventData eventData) => TryRaise();

    protected override void OnCreated() => instantiationFrame = World.Clock.Frame;

    protected override void OnUpdate()
    {
        if (toBlockFor is not null && !toBlockFor.IsAlive())
            World.Destroy(Object);
        else if (World.Input.Keyboard.WentDown(KeyCode.Enter))
            TryRaise();
    }

    private void TryRaise()
    {
        if (Object.IsCondemnedInHierarchy || World.Clock.Frame < instantiationFrame + InputDelay)
            return;

        onClickCallback?.Invoke();
        if (destroyAfterCallback)
            World.Destroy(Object);
    }
}
