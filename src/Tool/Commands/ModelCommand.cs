/*
 * Loads one model, from a file or from the shipped shelf, and draws it. With a pose it takes one
 * large picture before the rules are enforced; without, it draws the sheet of pages only after
 * they have passed.
 */
using Tool.Models;
using Tool.Models.Pictures;
using Tool.Models.Rendering;
using Tool.Models.Rules;

namespace Tool.Commands;

/// <summary>Shows a model to its designer.</summary>
internal sealed class ModelCommand : IToolCommand
{
    public string Name => "model";

    public string Arguments => "NAME|FILE PNG [POSE]";

    public string Summary => "checks a model, and draws it with all its pages on one sheet, or large in one pose";

    public int Run(string[] args)
    {
        // The slice takes at most one further word, so pose is an empty array or holds just one
        // name.
        if (args is not [var name, var target, .. { Length: < 2 } pose])
            throw new ArgumentException($"Write: {Name} {Arguments}. The models are: {string.Join(", ", ModelShelf.Shipped.Names)}.");

        // An existing file wins over a shipped model of the same name.
        var model = File.Exists(name) ? ModelShelf.Read(name) : ModelShelf.Shipped[name];
        if (pose is [var unknown] && !model.Poses.ContainsKey(unknown))
            throw new ArgumentException($"There is no pose \"{unknown}\". There are: {string.Join(", ", model.Poses.Keys)}.");

        // A pose is drawn even of a model that is refused: the picture helps to find the fault.
        var rules = new ModelRules(model);
        if (pose is [var chosen])
        {
            using var picture = new Studio(model).Take(model.Poses[chosen]);
            picture.Save(target);
        }

        // Must come before planning and the sheet, which are meant for models that keep the rules.
        // A model that is refused here has its pose saved already.
        rules.Enforce();
        var pages = PagePlanner.Plan(model);
        Console.WriteLine($"{model.Name}: {model.Bricks.Count()} bricks on {pages.Count} pages, {pages.Count(page => page.IsTurned)} of them turned.");
        // With a pose, the target holds that picture by now, and a sheet would overwrite it.
        if (pose is [])
        {
            using var sheet = ModelSheet.Of(model);
            sheet.Save(target);
        }

        return 0;
    }
}
