using System.Globalization;

namespace Programming;

/// <summary>The counter: a number with one decimal, at the right of its places.</summary>
public sealed class UIBlockDigitManager : Component
{
    public const int Places = 9;

    private const float Greatest = 999999.9f;

    private readonly List<UIBlockDigit> digits = [];

    [Authored]
    public Template DigitPrefab { get; set; } = null!;

    public void InitializeDigits()
    {
        while (digits.Count < Places)
            digits.Add(World.Instantiate(DigitPrefab, Transform).GetComponent<UIBlockDigit>()!);
    }

    /// <param name="value">What is no number shows as a dash.</param>
    public void SetNewValue(float value)
    {
        InitializeDigits();
        Span<char> text = stackalloc char[Places];
        text[0] = '-';
        var length = 1;
        if (!float.IsNaN(value))
            Shown(value).TryFormat(text, out length, "F1", CultureInfo.InvariantCulture);

        for (int place = 0, index = length - Places; place < Places; place++, index++)
            digits[place].SetValue(index < 0 ? UIBlockDigit.Blank : text[index]);
    }

    protected override void OnFirstUpdate() => InitializeDigits();

    protected override void OnDestroyed() => digits.Clear();

    /// <summary>What rounds to nothing has no sign.</summary>
    private static float Shown(float value) => MathF.Abs(value) < 0.05f ? 0 : Math.Clamp(value, -Greatest, Greatest);
}
