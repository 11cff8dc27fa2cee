using Cardboard;
using Engine.Objects;
using Engine.Routines;
using Engine.Ui;
using Kivo.Accounts;
using Kivo.Core.UI;
using Kivo.ProximityService;

namespace Desktop.Developers;

/// <summary>Opens the services' own windows, to which the app has no way.</summary>
internal sealed class WindowsCard(IIntegrationHubUIService ui)
{
    private const int CodeSize = 240;
    private const double AimingSeconds = 2;

    private Label note = null!;

    public void Build(Transform parent)
    {
        var card = parent.Card("Windows", share: 0.75f);
        card.Action("Account").OnClick(ui.ShowWindow);
        card.Action("Legal texts").OnClick(ui.OpenPolicyPanel);
        var name = card.Field("Name", "A name, from 5 letters");
        card.Action("Find user", Paints.Purple).OnClick(() => ui.OpenFriendsWindow(name.Text));
        var code = card.Field("Code", "The code on a box");
        code.Text = "8001-demo";
        card.Action("Register set", Paints.Green).OnClick(() =>
        {
            ui.ShowProductRegistrationWindow(product => Registered(product.ProductInfo!.Title), Refused);
            HoldUp(code.Text);
        });
        card.Action("In China", Paints.Green).OnClick(() =>
        {
            ui.ShowProductRegistrationWindowChina("developers", product => Registered(product.Title), Refused);
            HoldUp(code.Text);
        });
        note = card.Note("There is no camera: the scanner is shown a picture of this code.");
    }

    private void Registered(string? title) => note.Text = $"Registered: {title}.";

    private void Refused() => note.Text = "The code was refused.";

    private void HoldUp(string code) => note.CallAfter(AimingSeconds, () =>
    {
        if (code.Length > 0)
            note.World.FindComponent<ProximityServiceManager>()?.TakeFrame(QR.Encode(CodeSize, CodeSize, code).GetPixels(), CodeSize, CodeSize);
    });
}
