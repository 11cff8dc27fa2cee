/*
 * Builds up a number as text in input, with the sign apart in isInputNegative. Pad buttons and the
 * keyboard both lead to its editing methods, which finish in the private UpdateParameterValue;
 * that one parses the text and passes number and text to SetRawValue. Initialize creates the
 * buttons in a fixed order, and a button's place in allPadButtons is the index used for host
 * actions, reported positions and locks.
 */
using System.Globalization;
using System.Numerics;
using Modules.Common.Input;

namespace Programming;

/// <summary>For typing a number. The parameter shows what is typed, and takes it when the editor closes.</summary>
public sealed class NumberPadAdorner : BaseAdorner, ISignButtonHandler, IBackspaceButtonHandler
{
    private const string Minus = "-";

    private static readonly string[] Buttons = ["7", "8", "9", "4", "5", "6", "1", "2", "3"];

    /// <summary>As the host counts them: those of the header come first.</summary>
    private readonly List<AdornerItemView> allPadButtons = [];

    /// <summary>Without the sign.</summary>
    private string input = "";
    /// <summary>
    /// Kept apart so that the sign can be chosen before any digit and outlasts the clearing of
    /// input.
    /// </summary>
    private bool isInputNegative;

    public static string DecimalSeparator => CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator;

    [Authored]
    public Template ButtonTemplate { get; set; } = null!;

    [Authored]
    public RectTransform ButtonArea { get; set; } = null!;

    public string CombinedInput => isInputNegative ? Minus + input : input;

    public override void Initialize(AdornerContainerView container)
    {
        base.Initialize(container);
        SetupButtons();
        NumberPadKeyboardListener.Connect(this, KeyboardInputListener);
        AdornerPreferredNonRetinaSize = new Vector2(109.5f, 191);
    }

    /// <summary>Ignores what would make no number, or one that is too long or too large.</summary>
    public void AppendString(string stringToAppend)
    {
        var isSeparator = stringToAppend == DecimalSeparator;
        // A separator typed first becomes "0." where the point is the separator.
        if (input == "" && isSeparator)
            input = "0";

        var result = (input + stringToAppend).Trim();
        // Counts the digits on both sides of the separator. A second separator fails to parse, so
        // it is dropped here.
        if (result.Count(char.IsAsciiDigit) > ValueFlavour.DecimalsLimit || Parse(result) is not { } number || MathF.Abs(number) > ValueFlavour.ValueLimit)
            return;

        // A lone zero gives way to a digit: "0" and "5" give "5", not "05". A separator keeps it.
        input = input == "0" && !isSeparator ? stringToAppend : result;
        UpdateParameterValue();
    }

    public void NegateValue()
    {
        isInputNegative = !isInputNegative;
        UpdateParameterValue();
    }

    public void SetNegative()
    {
        // Unlike NegateValue, a repeated minus key leaves the number negative.
        if (!isInputNegative)
            NegateValue();
    }

    public void SetPositive()
    {
        if (isInputNegative)
            NegateValue();
    }

    public void OnSignButtonClicked() => NegateValue();

    public void OnBackspaceButtonClicked()
    {
        // With "-5", the first press leaves "-" and the second removes the sign. Slicing an empty
        // text would throw.
        if (input == "")
            isInputNegative = false;
        else
            input = input[..^1];
        UpdateParameterValue();
    }

    /// <summary>The first key replaces the value. The sign stays from when the pad was last shown.</summary>
    public override void OnAdornerBecomingVisible(object? initialValue)
    {
        base.OnAdornerBecomingVisible(initialValue);
        // Nothing is written here, so the parameter keeps its value until the first key.
        input = "";
    }

    public override void UpdateParameterValue(float newValue) => input = newValue.ToString(CultureInfo.CurrentCulture);

    public override bool ShouldUpdateRawValueContinuously() => false;

    public override void SendAdornerInfo(string blockId) =>
        ReportOpened(new AdornerInfo(blockId, nameof(AdornerType.Number), allPadButtons.ConvertAll(button => button.GetScreenSpaceRect())));

    public override bool OnSmallLibLockRequest(IAdornerInfo adornerInfoToLock, IReadOnlyDictionary<int, Action?>? allowedItems)
    {
        if (!base.OnSmallLibLockRequest(adornerInfoToLock, allowedItems))
            return false;

        // No list means that the buttons are unlocked; with a list, those whose index is missing
        // are locked.
        foreach (var (index, button) in allPadButtons.Index())
            button.SetInteractable(allowedItems?.ContainsKey(index) ?? true, changeColor: false);
        return true;
    }

    private static float? Parse(string text) =>
        float.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.CurrentCulture, out var number) ? number : null;

    /// <summary>Some languages write a minus that isn't the pad's, so only the digits are read. A typed "-0" is plain zero.</summary>
    private void UpdateParameterValue()
    {
        var number = input == "" ? 0f : Parse(input);
        // Subtracting from 0 leaves a plain 0 for zero, where a unary minus would give -0.
        SetRawValue(isInputNegative ? 0 - number : number, CombinedInput);
    }

    private void SetupButtons()
    {
        // With two header buttons at 0 and 1, the digits from 7 to 3 get 2 to 10, the sign 11,
        // zero 12 and the separator 13.
        allPadButtons.AddRange(Container.AdornerHeaderItems);
        foreach (var digit in Buttons)
            AddDigit(digit);
        AddButton(new NumpadButtonConfig("±", [.. NumberPadKeyboardListener.MinusKeys, .. NumberPadKeyboardListener.PlusKeys], NegateValue)
        {
            DisplaySprite = SpriteRepo.Instance?.GetSpriteFromName("btnPlusMinusToggle"),
            PressedDisplaySprite = SpriteRepo.Instance?.GetSpriteFromName("btnPlusMinusTogglePressed"),
        });
        // Picks the sign button just added, so it has to come before the next AddDigit.
        allPadButtons[^1].With<SingleStep>();
        AddDigit("0");
        AddButton(new NumpadButtonConfig(DecimalSeparator, NumberPadKeyboardListener.SeparatorKeys, () => AppendString(DecimalSeparator)));
    }

    private void AddDigit(string digit) => AddButton(new NumpadButtonConfig(digit, KeyCodeUtils.GetKeyCodesForIntegerString(digit), () => AppendString(digit)));

    private void AddButton(NumpadButtonConfig config)
    {
        // Read before the button is added, so it equals the button's place in the list. The
        // button's own action runs before the host's.
        var index = allPadButtons.Count;
        var button = World.Instantiate(ButtonTemplate, ButtonArea).GetComponent<NumberPadButton>()!;
        button.Initialize(this, KeyboardInputListener, config with { OnButtonPressed = config.OnButtonPressed + (() => RunHostAction(index)) });
        allPadButtons.Add(button);
    }
}
