/*
 * Shows and hides a page by switching its object on and off, with the close button wired to Close.
 */
namespace Kivo.Core.UI;

public sealed class ParentalGatePage : Component
{
    [Authored]
    public Button CloseButton { get; set; } = null!;

    public void Show() => Object.SetActive(true);

    public void Close() => Object.SetActive(false);

    protected override void OnCreated() => CloseButton.Clicked += Close;
}
