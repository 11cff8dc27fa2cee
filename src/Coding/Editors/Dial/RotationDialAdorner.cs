/*
 * Keeps an angle in currentValue and shows it as a hand, a slice and a count of turns. Drags
 * arrive from RotationDial through SetDirection, buttons and keys through IncrementValue and
 * DecrementValue; all of them end in UpdateParameterValue, which redraws and then writes the
 * value. Opening the editor redraws without writing.
 */
using System.Globalization;
using System.Numerics;
using Modules.Common.Extensions;
using Modules.Common.Input;

namespace Programming;

/// <summary>Chooses whole degrees by turning, and keeps counting past a full turn.</summary>
internal sealed class RotationDialAdorner : BaseAdorner
{
    private const int UnitsPerRotation = 360;
    private const int SnapStep = 5;

    private bool ccwDirection;
    private int currentValue;

    /// <summary>On the hand; it is turned back so that it stays upright.</summary>
    [Authored]
    public RectTransform KnobRect { get; set; } = null!;

    /// <summary>The badge with the number of whole turns.</summary>
    [Authored]
    public EngineObject RotationsDisplayRoot { get; set; } = null!;

    [Authored]
    public Label RotationsDisplay { get; set; } = null!;

    /// <summary>The slice from the top to the hand.</summary>
    [Authored]
    public Image DialDynamic { get; set; } = null!;

    /// <summary>The hand.</summary>
    [Authored]
    public RectTransform DialRadiusDynamic { get; set; } = null!;

    [Authored]
    public Button IncrementButton { get; set; } = null!;

    [Authored]
    public Button DecrementButton { get; set; } = null!;

    /// <summary>
    /// Converts between the value's direction and clockwise; multiplying by it works both ways.
    /// </summary>
    private int Sense => ccwDirection ? -1 : 1;

    public static bool CCWDirectionForFlavour(ValueFlavour flavour) => flavour is BuiltinValueFlavour { Type: ValueFlavourType.RotationCCW };

    public override void Initialize(AdornerContainerView container)
    {
        base.Initialize(container);
        ccwDirection = CCWDirectionForFlavour(container.ValueFlavour);
        IncrementButton.Clicked += IncrementValue;
        DecrementButton.Clicked += DecrementValue;

        var submit = new EventData(World.Input.EventSystem);
        // Keys submit the button, so they take the same path as a tap.
        KeyboardInputListener.AddKeyJob(this, () => IncrementButton.OnSubmit(submit), KeyCodeUtils.GetKeyCodesForIncrease());
        KeyboardInputListener.AddKeyJob(this, () => DecrementButton.OnSubmit(submit), KeyCodeUtils.GetKeyCodesForDecrease());
        AdornerPreferredNonRetinaSize = new Vector2(130, 207.5f);
    }

    public override void OnAdornerBecomingVisible(object? initialValue)
    {
        base.OnAdornerBecomingVisible(initialValue);
        // A null value counts as 0, and 2.5 is rounded to 2.
        UpdateValue(Rounding.HalfToEven(Convert.ToDouble(initialValue)));
    }

    /// <summary>
    /// Adding in float can't wrap round as an int could; UpdateValue clamps the sum.
    /// </summary>
    public void IncrementValue() => UpdateParameterValue(currentValue + 1f);

    public void DecrementValue() => UpdateParameterValue(currentValue - 1f);

    public override void UpdateParameterValue(float newValue)
    {
        UpdateValue(newValue);
        // Writes currentValue, not newValue, as UpdateValue has clamped it and cut off any
        // fraction.
        SetRawValue(currentValue);
    }

    /// <summary>Turns the shortest way to the nearest step.</summary>
    /// <param name="degrees">Clockwise from the top.</param>
    public void SetDirection(float degrees)
    {
        // The remainder has the sign of the value: -400 gives -1 turn and -40.
        var (turns, rest) = Math.DivRem(currentValue, UnitsPerRotation);
        var angle = SnapStep * Rounding.HalfToEven(Sense * degrees / SnapStep);
        if (angle == rest)
            return;

        // A difference of more than half a turn means that the other way round is shorter. From
        // 355 to an angle of 5 it is 350, so a turn is added: 360 + 5 = 365. From -170 to 175 one
        // is taken off: -360 + 175 = -185.
        if (Math.Abs(angle - rest) > UnitsPerRotation / 2)
            turns += angle > rest ? -1 : 1;
        UpdateParameterValue(((float)turns * UnitsPerRotation) + angle);
    }

    private void UpdateValue(float newValue)
    {
        currentValue = Rounding.TowardsZero(Math.Clamp(newValue, Container.ValueProvider.MinValue, Container.ValueProvider.MaxValue));
        var (turns, rest) = Math.DivRem(currentValue, UnitsPerRotation);

        RotationsDisplayRoot.SetActive(turns != 0);
        if (turns != 0)
            RotationsDisplay.SetTextAndTruncateWithDots(turns.ToString(CultureInfo.InvariantCulture));

        // A value of 450 leaves 90 and fills 0.25. The slice runs clockwise for a positive value
        // and back for a negative one; a counterclockwise flavour swaps the two.
        DialDynamic.Fill = DialDynamic.Fill with { Amount = MathF.Abs(rest) / UnitsPerRotation, Clockwise = currentValue > 0 != ccwDirection };
        DialRadiusDynamic.Turned(-rest * Sense);
        KnobRect.Turned(rest * Sense);
    }
}
