using Engine.Ui;

namespace StandIns.HubWindow;

/// <summary>Keeps the label beside it up to date. It is written anew only when the value has changed.</summary>
internal sealed class LiveText<T> : UiComponent
{
    private T? written;
    private bool isWritten;

    public Func<T> Value { get; set; } = null!;

    public Func<T, string> Text { get; set; } = null!;

    protected override void OnCreated() => OnUpdate();

    protected override void OnUpdate()
    {
        var value = Value();
        if (isWritten && EqualityComparer<T>.Default.Equals(value, written))
            return;
        (written, isWritten) = (value, true);
        GetComponent<Label>()!.Text = Text(value);
    }
}
