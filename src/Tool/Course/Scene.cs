/*
 * Renders an SVG of the course to a bitmap. Draw loads the document, replaces the link of each
 * image by the picture itself as PNG data, and hands the result to Render, which adds the shared
 * filters and rasterises it. The pictures have to be embedded first, because the renderer gets the
 * drawing as bare text, with no folder in which to look up links. A linked SVG that has images of
 * its own goes through Draw again, so drawings can be nested.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;
using Tool.Models;
using Tool.Models.Pictures;
using Tool.Models.Rendering;

namespace Tool.Course;

/// <summary>
/// A drawing of the course: an SVG whose images are other files of the content folder, or photos of a model such as
/// <c>href="model:Cat pose=purr stage=hungry view=20,15 head=30"</c>.
/// </summary>
internal static class Scene
{
    private const float PixelsPerUnit = 2;
    private const string OfModel = "model:";

    /// <summary>Filters for all drawings: "cut" makes a thing of board, "paper" glues it on, and "grain" is laid over the whole.</summary>
    private const string Craft = """
        <defs xmlns="http://www.w3.org/2000/svg">
          <filter id="cut" x="-100%" y="-100%" width="300%" height="300%" color-interpolation-filters="sRGB">
            <feMorphology in="SourceAlpha" operator="dilate" radius="1.5" result="shape"/>
            <feFlood flood-color="#ecd5ab"/><feComposite in2="shape" operator="in" result="rim"/>
            <feFlood flood-color="#b8925f"/><feComposite in2="shape" operator="in"/><feOffset dx="2.2" dy="-1.8" result="edge"/>
            <feFlood flood-color="#2c1708" flood-opacity="0.4"/><feComposite in2="shape" operator="in"/><feGaussianBlur stdDeviation="3"/><feOffset dx="4" dy="3" result="shadow"/>
            <feMerge><feMergeNode in="shadow"/><feMergeNode in="edge"/><feMergeNode in="rim"/><feMergeNode in="SourceGraphic"/></feMerge>
          </filter>
          <filter id="paper" x="-100%" y="-100%" width="300%" height="300%" color-interpolation-filters="sRGB">
            <feFlood flood-color="#2c1708" flood-opacity="0.36"/><feComposite in2="SourceAlpha" operator="in"/><feGaussianBlur stdDeviation="1.6"/><feOffset dx="1.2" dy="2" result="shadow"/>
            <feMerge><feMergeNode in="shadow"/><feMergeNode in="SourceGraphic"/></feMerge>
          </filter>
          <filter id="grain" x="0" y="0" width="100%" height="100%" color-interpolation-filters="sRGB">
            <feTurbulence type="fractalNoise" baseFrequency="0.45 0.3" numOctaves="2"/>
            <feColorMatrix values="0 0 0 0 0.17  0 0 0 0 0.09  0 0 0 0 0.03  0.2 0 0 0 -0.06"/>
          </filter>
        </defs>
        """;

    public static SKBitmap Draw(string file, string content)
    {
        var drawing = Read(file);
        foreach (var image in drawing.Descendants().Where(element => element.Name.LocalName == "image").ToArray())
        {
            var size = new SKSizeI(Pixels(image, "width"), Pixels(image, "height"));
            // Comparing local names accepts both href and xlink:href. Single throws if an image
            // has neither or both.
            var link = image.Attributes().Single(attribute => attribute.Name.LocalName == "href");
            // "model:Cat pose=purr" reaches Photograph as the words "Cat" and "pose=purr". Other
            // links are paths below the content folder, even when the SVG lies elsewhere.
            using var picture = link.Value.StartsWith(OfModel, StringComparison.Ordinal)
                ? Photograph(link.Value[OfModel.Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries), size, content)
                : Load(Path.Combine(content, link.Value), size, content);
            using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
            link.Value = "data:image/png;base64," + Convert.ToBase64String(png.AsSpan());
        }

        return Render(drawing, scale: _ => PixelsPerUnit);
    }

    private static XDocument Read(string file)
    {
        try
        {
            return XDocument.Load(file);
        }
        catch (Exception error) when (error is XmlException or FileNotFoundException)
        {
            // Turned into a FormatException, as the other mistakes in a drawing are, and with the
            // file's name, since a nested drawing may be the one at fault.
            throw new FormatException($"{file}: {error.Message}");
        }
    }

    /// <summary>Each use gets a copy: of two equally large things with one filter, the renderer would draw the first twice.</summary>
    private static void AddFilters(XElement drawing)
    {
        // The keys are written just as a drawing refers to a filter, such as "url(#cut)", so an
        // attribute's value can be looked up directly.
        var filters = XElement.Parse(Craft).Elements().ToDictionary(filter => $"url(#{filter.Attribute("id")!.Value})");
        // The uses are collected before the loop, because it rewrites the values that the query
        // tests and adds elements to the tree that it walks. The first use gets the id craft0, the
        // second craft1.
        foreach (var (index, use) in drawing.Descendants().Attributes("filter").Where(use => filters.ContainsKey(use.Value)).ToArray().Index())
        {
            var copy = new XElement(filters[use.Value]);
            copy.SetAttributeValue("id", $"craft{index}");
            use.Value = $"url(#craft{index})";
            drawing.AddFirst(copy);
        }
    }

    /// <summary>
    /// A width of 120 gives 240 pixels, and fractions of a pixel are cut off. The cast yields null
    /// for a missing attribute, which ends in the exception here.
    /// </summary>
    private static int Pixels(XElement image, string side) =>
        (int)(PixelsPerUnit * ((float?)image.Attribute(side) ?? throw new FormatException($"An image needs a {side}: {image}")));

    /// <summary>
    /// The order of the cases matters: the file must exist before its text is read, and an SVG with
    /// images must be caught before the plain one. Such a nested drawing ignores the wanted size
    /// and comes at the usual pixels per unit. A plain SVG is scaled until it covers the size on
    /// both sides: 100 × 50 for 200 × 200 takes the larger of 2 and 4 and becomes 400 × 200. Other
    /// pictures keep their own pixels.
    /// </summary>
    private static SKBitmap Load(string file, SKSizeI size, string content) => Path.GetExtension(file) switch
    {
        _ when !File.Exists(file) => throw new FormatException($"There is no picture {file}. Name it by its path below the content folder."),
        ".svg" when File.ReadAllText(file).Contains("<image", StringComparison.Ordinal) => Draw(file, content),
        ".svg" => Render(Read(file), own => MathF.Max(size.Width / own.Width, size.Height / own.Height)),
        _ => SKBitmap.Decode(file),
    };

    private static SKBitmap Render(XDocument drawing, Func<SKSize, float> scale)
    {
        // Must come before the document is turned into text, and changes the document that was
        // passed in.
        AddFilters(drawing.Root!);
        using var svg = SKSvg.CreateFromSvg(drawing.ToString());
        var size = svg.Picture!.CullRect.Size;
        var factor = scale(size);
        return Bitmaps.Drawn((int)MathF.Round(size.Width * factor), (int)MathF.Round(size.Height * factor), canvas =>
        {
            // Scaling the canvas and not a finished bitmap lets shapes be rasterised at their
            // final size, so they stay sharp.
            canvas.Scale(factor);
            canvas.DrawPicture(svg.Picture);
        });
    }

    private static SKBitmap Photograph(string[] words, SKSizeI size, string content)
    {
        var model = new ModelShelf(Path.Combine(content, "models"))[words[0]];
        // A word without "=" is its own value, which is how "noshadow" gets a key. A key given
        // twice makes ToDictionary throw.
        var wishes = words[1..].Select(word => word.Split('=')).ToDictionary(pair => pair[0], pair => pair[^1]);
        var pose = wishes.Remove("pose", out var name)
            ? model.Poses.GetValueOrDefault(name) ?? throw new FormatException($"{model.Name} has the poses {string.Join(", ", model.Poses.Keys)}, but no \"{name}\".")
            : model.Portrait;
        // Each Remove takes a wish out of the dictionary, so this must run before the leftovers
        // are used below. A view that isn't two values with a comma between them falls back to the
        // model's own.
        var studio = new Studio(model)
        {
            Size = size,
            HasShadow = !wishes.Remove("noshadow"),
            View = wishes.Remove("view", out var view) && view.Split(',') is [var turn, var tilt] ? new View(Number(turn), Number(tilt)) : model.View,
            Stage = wishes.Remove("stage", out var stage)
                ? model.Stages.Find(known => known.Name == stage) ?? throw new FormatException($"{model.Name} has no stage \"{stage}\".")
                : null,
        };
        // What is left by now counts as a change to the pose: of "pose=purr view=20,15 head=30"
        // that is "head=30".
        return studio.Take(ModelText.Changed(model, pose, wishes.Select(wish => $"{wish.Key}={wish.Value}")));
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
