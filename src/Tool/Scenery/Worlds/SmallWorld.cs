using SkiaSharp;
using static Tool.Scenery.Form;

namespace Tool.Scenery;

/// <summary>
/// The cardboard world of one model. Ground, back and front are drawn around the point on which the model stands; the prop,
/// which moves, and the confetti are drawn around their own middles.
/// </summary>
internal abstract class SmallWorld(string model)
{
    /// <summary>Where the back stands on the ground.</summary>
    protected const float Foot = -36;

    public virtual IEnumerable<Piece> Pieces =>
    [
        new(Named("Ground"), new SKRect(-220, -60, 220, 84), Ground),
        new(Named("Back"), new SKRect(-216, -428, 216, -8), Back) { HasHalo = true },
        new(Named("Front"), new SKRect(-220, -70, 220, 56), Front),
        Piece.Around(Named("Prop"), 130, 130, Prop),
        Piece.Around(Named("Confetti"), 44, 44, Confetti),
    ];

    protected static Form Plot => Polygon(-186, -52, 186, -52, 208, 48, -208, 48).Rounded(26);

    protected string Named(string piece) => $"{model}/{piece}";

    protected abstract void Ground(Sheet s);

    protected abstract void Back(Sheet s);

    protected abstract void Front(Sheet s);

    protected abstract void Prop(Sheet s);

    protected abstract void Confetti(Sheet s);
}
