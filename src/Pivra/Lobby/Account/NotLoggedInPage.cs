using Pivra;

namespace Halix;

/// <summary>Tells why a screen that needs an account shows nothing.</summary>
public sealed class NotLoggedInPage : Component
{
    [Authored]
    public Label MessageText { get; set; } = null!;

    protected override void OnCreated() => MessageText.Saying("NotLoggedIn/MainText");
}
