namespace StandIns.Services.Native;

/// <summary>A question in the phone's own dialog. Only its first answer counts.</summary>
internal sealed class NativeAlert(string title, string message, string yesText, string noText, object callback)
{
    private const int PositiveButton = -1;
    private const int NegativeButton = -2;

    public event Action? Answered;

    public string Title => title;

    public string Message => message;

    public string YesText => yesText;

    public string NoText => noText;

    public bool IsAnswered { get; private set; }

    public void Answer(bool isYes)
    {
        if (IsAnswered)
            return;

        IsAnswered = true;
        PluginThread.Call(callback, "onButtonTapped", isYes ? PositiveButton : NegativeButton);
        Answered?.Invoke();
    }
}
