using System.Globalization;
using BuildingInstructions.UI;
using static BuildingInstructions.Data.ElementKeys;
using Page = BuildingInstructions.Data.BuildingInstructionStep;

namespace Halix;

/// <summary>Puts a page into its five slots.</summary>
public sealed class BuildingInstructionsView : Component
{
    private BuildingInstructionsViewContent? shown;

    [Authored]
    public UIElement MainElement { get; set; } = null!;

    [Authored]
    public UIElement StartImage { get; set; } = null!;

    [Authored]
    public UIElement Element { get; set; } = null!;

    [Authored]
    public UIStaticElement EyeWarning { get; set; } = null!;

    [Authored]
    public UIStaticElement RotateMessage { get; set; } = null!;

    [Authored]
    public Sprite EyeWarningSprite { get; set; } = null!;

    [Authored]
    public Sprite RotateSprite { get; set; } = null!;

    [Authored]
    public Label PageText { get; set; } = null!;

    [Authored]
    public UIElementsOverview ElementsOverview { get; set; } = null!;

    private UIElement[] Slots => [MainElement, StartImage, Element, EyeWarning, RotateMessage];

    public void SetView(BuildingInstructionsViewContent content)
    {
        shown = content;
        Fill(MainElement, MAIN_INSTRUCTION_KEY);
        Fill(StartImage, START_PIC_KEY);
        Fill(Element, ELEMENT_KEY);
        Fill(EyeWarning, EYE_WARNING_KEY, EyeWarningSprite);
        Fill(RotateMessage, ROTATE_KEY, RotateSprite);
        PageText.Text = content.PageNumber == Page.NoNumber ? "" : content.PageNumber.ToString(CultureInfo.InvariantCulture);
        ElementsOverview.CalculateExpandableSizes();

        void Fill(UIElement slot, string key, Sprite? sign = null)
        {
            var (picture, element) = content.HasElement(key) ? content.Get(key) : default;
            slot.SetVisibility(element is not null);
            slot.SetRessource(element, sign ?? picture);
        }
    }

    /// <summary>A slot that holds nothing stays hidden.</summary>
    public void SetElementVisibility(bool isVisible)
    {
        foreach (var slot in Slots)
            slot.SetVisibility(isVisible && slot.Element is not null);
    }

    /// <summary>Lets go of the page, whose pictures would else load themselves again.</summary>
    public void Clear()
    {
        shown = null;
        foreach (var slot in Slots)
            slot.SetRessource(null);
    }

    /// <summary>Reads the signs, which would else hold up the first page that has one.</summary>
    public void ReadSignsAhead()
    {
        World.Runner.StartRoutine(EyeWarningSprite.Texture.ReadAhead(World));
        World.Runner.StartRoutine(RotateSprite.Texture.ReadAhead(World));
    }

    protected override void OnScreenChanged()
    {
        if (shown is not null)
            SetView(shown);
    }
}
