using Cardboard;
using Pivra;

namespace Halix;

public static class PrivacyPopupBuilder
{
    /// <summary>On a canvas of its own, which goes with it.</summary>
    public static PrivacyPolicyPopupPanel Build(World world)
    {
        var dialog = world.PanelCanvas("Privacy", CanvasOrder.Loading + 2).Dialog("PrivacyPopup", width: 880);
        var list = dialog.Paper.List("Texts", padding: Border.Of(sides: Sizes.Gap)).Sized(width: 760, height: 500);
        var text = list.Content!.Text("Text", "", Letters.Body.OfSize(20).Rich.Unshrinking);

        var toggle = dialog.Answers.TickBox("Accept").Sounding();
        var agree = dialog.Answers.Text("Agree", "", Letters.Body).GrowWide();
        var go = dialog.Answers.Button("Continue", Sign.Next, Paints.Green).Saying("Common.Next").Sounding(EAudioClip.ButtonForward);
        return dialog.Panel<PrivacyPolicyPopupPanel>(made => (made.AcceptanceToggle, made.AcceptanceToggleLabel, made.ContinueButton, made.Text) = (toggle, agree, go, text));
    }
}
