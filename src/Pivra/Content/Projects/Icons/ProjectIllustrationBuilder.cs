/*
 * Builds the photo and one hidden name tag for each entry of a table, then hands them to a
 * ProjectIllustration. That component later switches on the tag whose model matches the open
 * activity, and the photo once it has a picture. The proportions set here also matter at run time,
 * since the picture's size and the mask's decide how far an activity's picture can slide.
 */
using Cardboard;

namespace Halix;

public static class ProjectIllustrationBuilder
{
    private const float Opening = 68;
    private const float Rim = 5;

    /// <summary>
    /// A model missing here has no tag, so its projects show no name.
    /// </summary>
    private static readonly (ModelType Model, Color Paint)[] Tags =
    [
        (ModelType.Halixo, Paints.Blue), (ModelType.Cat, Paints.Orange), (ModelType.Guitar, Paints.Red), (ModelType.Factory, Paints.Yellow),
        (ModelType.Vehicle, Paints.Red), (ModelType.QuellithRemix, Paints.Green), (ModelType.BrennicRemix, Paints.Blue), (ModelType.CreativeCanvas, Paints.Purple),
    ];

    /// <summary>A small photo with a name tag, 264 × 72, to be placed beside the back button. Pointers pass through it.</summary>
    public static ProjectIllustration Build(Component parent)
    {
        var root = parent.Place("ProjectIllustration").Sized(264, 72);
        root.With<CanvasGroup>(group => group.BlocksHits = false);
        var tags = Array.ConvertAll(Tags, tag => BuildTag(root, tag.Model, tag.Paint));
        // The opening of 68 and a rim of 5 on both sides make 78.
        var photo = root.Paper("Photo").Left(width: Opening + 2 * Rim, height: Opening + 2 * Rim).PivotAt(0.5f, 0.5f).Turned(3).Inactive();
        var mask = photo.Place("Mask").Inset(Rim).Clipping();
        // A third wider than the opening, 90.67 to 68, which leaves room to slide sideways but
        // none up or down.
        var picture = mask.Picture("Picture", sprite: null).TopLeft(width: Opening * 4 / 3, height: Opening);

        return root.With<ProjectIllustration>(made =>
        {
            (made.IllustrationImage, made.MaskRectTransform, made.BackButtonIllustrationRoot) = (picture, mask, photo.Object);
            made.ProjectTags = [.. tags];
        });
    }

    private static ProjectIllustration.ProjectTag BuildTag(RectTransform root, ModelType model, Color paint)
    {
        // Starts at 68, so it reaches 10 under the photo's width of 78. The text's own inset of 18
        // puts the name at 86, clear of the photo.
        var tag = root.Paper(model + "Tag").Across(height: 46, left: Opening).Inactive();
        tag.Sliced("ClothTape").Right(right: -20, width: 60, height: 22).PivotAt(0.5f, 0.5f).Turned(86).Tinted(paint);
        return new(model, tag.Object, tag.Text("Name", "", Letters.Caption.OneLine).Stretch(left: 18, right: 32));
    }
}
