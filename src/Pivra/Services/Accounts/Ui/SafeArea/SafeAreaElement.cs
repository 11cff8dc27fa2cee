namespace Kivo.Core.UI;

/// <summary>Keeps its rectangle, a child of one as large as the screen, clear of notches and rounded corners.</summary>
public sealed class SafeAreaElement : UiComponent
{
    private CanvasSafeAreaHelper? helper;

    public void Init(CanvasSafeAreaHelper canvasSafeAreaHelper)
    {
        helper = canvasSafeAreaHelper;
        if (IsActiveAndEnabled)
            helper.AddSafeAreaElement(this);
    }

    protected override void OnEnabled() => helper?.AddSafeAreaElement(this);

    protected override void OnDisabled() => helper?.RemoveSafeAreaElemenet(this);
}
