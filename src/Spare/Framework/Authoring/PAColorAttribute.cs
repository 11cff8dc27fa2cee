/*
 * Turns the float components given to an attribute into a front and a back colour; the shorter
 * constructors fill in what is left out.
 */
namespace Modules.Common.Authoring;

/// <summary>The colours in which an authoring tool shows a field.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PAColorAttribute(
    float frontR, float frontG, float frontB, float frontA, float backR, float backG, float backB, float backA) : Attribute
{
    /// <summary>
    /// One colour for both: (1, 0, 0) gives opaque red in front and behind.
    /// </summary>
    public PAColorAttribute(float r, float g, float b, float a = 1)
        : this(r, g, b, a, r, g, b, a)
    {
    }

    /// <summary>
    /// Six numbers are two colours, both with alpha 1.
    /// </summary>
    public PAColorAttribute(float frontR, float frontG, float frontB, float backR, float backG, float backB)
        : this(frontR, frontG, frontB, 1, backR, backG, backB, 1)
    {
    }

    public Color Front { get; } = new(frontR, frontG, frontB, frontA);

    public Color Back { get; } = new(backR, backG, backB, backA);
}
