/*
 * Fills the help card with a block's headline and description, pops it open, and adds the block's
 * picture when that arrives. A request goes from HelpRequestHandler to DisplayHelp, which shows
 * the texts at once and asks ZIBHub for the picture; OnHelpIconCreated then moves the texts aside
 * for it. The card number ties each picture to the request it was made for. Closing plays the pop
 * backwards, and DisableHelpObjects clears up at its end.
 */
using System.Numerics;
using Pivra.Localization;

namespace Halix;

/// <summary>Answers a long press on a block with a card that shows it and tells what it does.</summary>
public sealed class HelpController : Component
{
    private const float CardWidth = 1170;
    private const float Margin = 40;
    private const float Top = 50;

    private RectTransform? activeHelpBlock;

    /// <summary>Counts the cards, so that a picture that was asked for an earlier one is known.</summary>
    private int card;

    [Authored]
    public Transform BlockParent { get; set; } = null!;

    [Authored]
    public Button FullScreenButton { get; set; } = null!;

    /// <summary>The card.</summary>
    [Authored]
    public EngineObject Graphics { get; set; } = null!;

    [Authored]
    public Label HelpHeadline { get; set; } = null!;

    [Authored]
    public Label HelpOutput { get; set; } = null!;

    [Authored]
    public UIScaleModifier HelpScale { get; set; } = null!;

    public void HelpRequestHandler(string helpId)
    {
        if (StateManager.Instance is { CurrentFlowState: FlowState.Tutorial })
            return;

        // "/UserSound/" becomes "/UserSound", has one slash left and ends as "UserSound", which
        // gets no help. An id with two slashes, such as "/A/B", keeps its leading one.
        var id = helpId.TrimEnd('/');
        if (id.AsSpan().Count('/') == 1)
            id = id.TrimStart('/');
        if (id is not ("UserComposite" or "UserSound"))
            DisplayHelp(id);
    }

    public void DisplayHelp(string id)
    {
        var formatter = LocalizationManager.Instance.BlockHelpFormatter;
        var (headline, description) = (formatter.GetHeadline(id), formatter.GetDescription(id));
        if (headline.Length == 0 && description.Length == 0)
            return;

        (HelpHeadline.Text, HelpOutput.Text) = (headline, description);
        RemovePicture();
        // Until a picture comes, the texts take the whole width.
        PlaceTexts(left: Margin);
        // If the card was just closing, its handler would otherwise hide the new card when the pop
        // ends.
        HelpScale.onComplete -= DisableHelpObjects;
        HelpScale.Go(reverse: false, isImmediate: false);
        SetShown(true);

        // The finger is still down, and would drag the block on under the card.
        World.Input.EventSystem?.EndPresses();

        // The callback keeps this number, while the field moves on with the next card.
        var asking = ++card;
        ZIBHub.Instance.GenerateHelpIconGraphics(id, picture => OnHelpIconCreated(picture, asking));
    }

    public void CloseHelp()
    {
        // Removing first keeps it to one subscription, however often the shade is tapped.
        HelpScale.onComplete -= DisableHelpObjects;
        HelpScale.onComplete += DisableHelpObjects;
        HelpScale.Go(reverse: true, isImmediate: false);
    }

    protected override void OnCreated()
    {
        ZIBHub.CanvasInteractionEventHandler.onHelpRequest += HelpRequestHandler;
        FullScreenButton.Clicked += CloseHelp;
        Graphics.Transform.LocalScale = Vector3.Zero;
        SetShown(false);
    }

    protected override void OnDestroyed()
    {
        ZIBHub.CanvasInteractionEventHandler.onHelpRequest -= HelpRequestHandler;
        // A picture still on its way no longer matches and is destroyed on arrival.
        card++;
    }

    private void OnHelpIconCreated(EngineObject picture, int askedFor)
    {
        // The controller owns the picture it is given, so one that comes too late has to be
        // destroyed here.
        if (askedFor != card)
        {
            picture.World.Destroy(picture);
            return;
        }

        RemovePicture();
        activeHelpBlock = picture.Place();
        var size = activeHelpBlock.Size;
        activeHelpBlock.SetParent(BlockParent, keepWorldPlacement: false);
        // A picture 200 wide has its middle at 140; the texts then start at 280 and are 890 wide.
        activeHelpBlock.Center(x: size.X / 2 + Margin, y: -Top - size.Y / 2).HungAt(0, 1);
        PlaceTexts(left: size.X + 2 * Margin);
    }

    private void PlaceTexts(float left)
    {
        HelpHeadline.TopLeft(left, Top, width: CardWidth - left, height: 60);
        HelpOutput.TopLeft(left, 2 * Top, width: CardWidth - left, height: 180);
    }

    private void DisableHelpObjects(UIModifier modifier)
    {
        HelpScale.onComplete -= DisableHelpObjects;
        // Closing counts as well, so a late picture isn't put on the hidden card.
        card++;
        SetShown(false);
        RemovePicture();
    }

    private void SetShown(bool isShown)
    {
        FullScreenButton.Object.SetActive(isShown);
        Graphics.SetActive(isShown);
    }

    private void RemovePicture()
    {
        World.Destroy(activeHelpBlock?.Object);
        activeHelpBlock = null;
    }
}
