/*
 * Checks the packed pictures against the models they belong to. The page plan is worked out afresh
 * from the model's text and laid beside the instructions stored in the bundle of each stage, so a
 * stored booklet that lags behind its model shows up as a difference. Pose pictures and setup
 * illustrations are loaded from the packed content too.
 */
using BuildingInstructions.Data;
using Engine.Drawing;
using Engine.Resources;
using Halix;
using Modules.Common.Json;
using Tool.Catalogue;
using Tool.Models;
using Tool.Models.Pictures;

namespace Tool.Tests;

/// <summary>A failure here mostly means that a model's text has changed, and <c>Tool models content NAME</c> has not run since.</summary>
public sealed class ModelPicturesTests
{
    [Theory]
    [MemberData(nameof(ModelTests.Shipped), MemberType = typeof(ModelTests))]
    public void EveryStageAndPoseShipsWithItsPictures(string name)
    {
        var model = ModelShelf.Shipped[name];
        var parser = new LibraryJsonParser();
        parser.Initialize();
        using var content = new PackedContent();
        TestWorld.Watch(content.World);

        foreach (var planned in PagePlanner.Plan(model).GroupBy(page => page.Stage))
        {
            var bundle = content.Open(ModelPictures.InstructionsBundle(model, planned.Key))!;
            var pages = parser.DeserializeJson<BuildingInstruction>(bundle.Load<TextResource>("Entry")!.Text)!.StepEntries!;

            // The stored booklet has one page more than the plan at either end, and neither is
            // turned. A plan of two pages with the second turned must therefore read false, false,
            // true, false.
            Assert.Equal([false, .. planned.Select(page => page.IsTurned), false], pages.Select(page => page.Has(ElementKeys.ROTATE_KEY)));
            Assert.All(pages, page => Assert.True(page.Has(ElementKeys.MAIN_INSTRUCTION_KEY)));
            Assert.All(
                pages.SelectMany(page => page.Elements).Select(entry => entry.Value).OfType<BuildingInstructionStepElement>(),
                picture => Assert.NotNull(bundle.Load<Texture>($"{Booklet.PictureFolder}/{picture.Path}")));
        }

        var poses = content.Open(ModelPictures.PosesBundle(model))!;
        // Single demands that all poses share one width and height; a second size, or a model
        // without poses, fails here.
        Assert.Single(model.Poses.Keys.Select(pose => poses.Load<Texture>(pose)!).DistinctBy(picture => (picture.Width, picture.Height)));
    }

    [Theory]
    [InlineData(ESetupIllustration.VoskerSensorUp)]
    [InlineData(ESetupIllustration.VoskerSensorDown)]
    public void EverySetupHasItsPicture(ESetupIllustration setup)
    {
        using var content = new PackedContent();
        TestWorld.Watch(content.World);

        Assert.NotNull(content.World.Resources.Load<Sprite>($"SpecialSetups/{setup}"));
    }
}
