using System.Numerics;

namespace Programming;

/// <summary>Chooses the colour of a composite block, by the name of its set.</summary>
internal sealed class ColorSetAdorner : SmallLibAdorner
{
    public override Vector2 AdornerPreferredNonRetinaSize => AdornerBaseSize + AdornerPreferredNonRetinaSizeWithoutBase;

    /// <summary>The keys are left to the picker of kinds above it.</summary>
    protected override void EnableInputListener()
    {
    }

    protected override Color GetColor(SmallLibItem item) => BlockCategoryColorLibrary.Instance.GetColorSetFromNameOrDefault("Final_" + item.StringValue).TopColor;

    protected override object ValueOf(SmallLibItem item) => item.StringValue;

    protected override bool StandsFor(SmallLibItem item, object? value) => item.StringValue.Equals(value);
}
