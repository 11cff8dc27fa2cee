using System.Numerics;
using BuildingInstructions.Data;
using Modules.Common.Json;
using SkiaSharp;
using Tool.Models.Bricks;
using Tool.Models.Rendering;

namespace Tool.Models.Pictures;

/// <summary>The instructions for a stage: what is to be built, the pages that build it, and the finished thing.</summary>
internal sealed class Booklet(Model model, BuildStage stage, IEnumerable<Page> pages)
{
    /// <summary>The folder of the pictures in the bundle: an activity's "_identifier".</summary>
    public const string PictureFolder = "pages";

    private const int Width = 1200;
    private const int Height = 960;
    private const float LargestScale = 64;

    /// <summary>Canvas units for a pixel, on a screen of 1280 × 800 units.</summary>
    private const float Zoom = 0.62f;

    /// <summary>What the stage will be stands in a corner of each page, and grows threefold when it is tapped.</summary>
    private const int GoalSize = 540;
    private const float GoalZoom = 0.28f;

    public BuildStage Stage => stage;

    public static IEnumerable<Booklet> Of(Model model) => PagePlanner.Plan(model).GroupBy(page => page.Stage, (stage, pages) => new Booklet(model, stage, pages));

    public IEnumerable<Leaf> Print()
    {
        var studio = new Studio(model) { Stage = stage, Size = new(Width, Height) };
        yield return new Leaf(studio.Portrait());

        foreach (var (index, page) in pages.Index())
        {
            yield return new Leaf(Take(page))
            {
                // The cover is page 1, as on the viewer's slider.
                Number = index + 2,
                Parts = page.Plugged is null ? PartsPicture.Of(page.Added) : page.IsContinued ? null : PartsPicture.OfCable(),
                IsTurned = page.IsTurned,
                WarnsEyes = page.Added.Any(brick => brick.Shape == Devices.Sensor),
            };
        }

        using var finished = studio.Take(model.Poses.GetValueOrDefault("cheer", model.Portrait));
        yield return new Leaf(Confetti.Around(finished));
    }

    /// <summary>Writes the sources of the stage's bundle.</summary>
    public void WriteInto(string folder)
    {
        using var small = new Studio(model) { Stage = stage, Size = new(GoalSize, GoalSize), HasShadow = false }.Portrait();
        var goal = Stored(small, folder, "goal.webp", GoalZoom, GoalZoom);
        var steps = new List<BuildingInstructionStep>();
        foreach (var leaf in Print())
        {
            using (leaf)
                steps.Add(Store(leaf, $"{steps.Count:00}", folder, goal));
        }

        var parser = new LibraryJsonParser();
        parser.Initialize();
        File.WriteAllText(Path.Combine(folder, "Entry.json"), parser.SerializeToJson(new BuildingInstruction([.. steps])) + "\n");
    }

    private static BuildingInstructionStep Store(Leaf leaf, string name, string folder, BuildingInstructionStepElement goal)
    {
        var step = new BuildingInstructionStep { PageNumber = leaf.Number ?? BuildingInstructionStep.NoNumber };

        // The viewer zooms the size of the main picture along with it, but takes those of the small ones as they stand.
        step.Add(ElementKeys.MAIN_INSTRUCTION_KEY, Stored(leaf.Main, folder, $"{name}-main.webp", Zoom, 1));
        if (leaf.Parts is not null)
            step.Add(ElementKeys.ELEMENT_KEY, Stored(leaf.Parts, folder, $"{name}-parts.webp", Zoom, Zoom));

        if (leaf.Number is not null)
            step.Add(ElementKeys.START_PIC_KEY, goal);

        if (leaf.WarnsEyes)
            step.Add(ElementKeys.EYE_WARNING_KEY, new InformationElement(InformationElementType.EyeWarning));

        if (leaf.IsTurned)
            step.Add(ElementKeys.ROTATE_KEY, new InformationElement(InformationElementType.RotateBricks));

        return step;
    }

    private static BuildingInstructionStepElement Stored(SKBitmap bitmap, string folder, string file, float zoom, float sizePerPixel)
    {
        bitmap.Save(Path.Combine(folder, PictureFolder, file));
        return new BuildingInstructionStepElement(file) { Size = Vector2.Round(new Vector2(bitmap.Width, bitmap.Height) * sizePerPixel), ZoomValue = zoom };
    }

    private static SKBitmap Take(Page page)
    {
        var added = page.Plugged?.Pieces().ToList() ?? [.. page.Added.Select(brick => brick.Solid)];
        List<Solid> solids =
        [
            .. added,
            .. page.Built.Except(page.Added).Select(brick => brick.Solid),
            .. page.Cables.Where(cable => cable != page.Plugged).SelectMany(cable => cable.Pieces()),
        ];
        var frame = Frame.Fitting(solids, page.View, Width, Height, LargestScale);
        var photo = new Photo(solids, frame) { Stressed = added }.Take();
        using (var canvas = new SKCanvas(photo))
            new PageMarks(canvas, frame).Draw(page);

        return photo.Trimmed();
    }
}
