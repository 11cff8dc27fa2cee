/*
 * Loads models from the shelf in the content folder, checks them all against the rules, and then
 * draws their instructions and poses. Set-ups are part of this only when no names are given.
 */
using Tool.Models;
using Tool.Models.Pictures;
using Tool.Models.Rules;

namespace Tool.Commands;

/// <summary>Makes the instructions and poses that ship.</summary>
internal sealed class ModelsCommand : IToolCommand
{
    public string Name => "models";

    public string Arguments => "CONTENT [NAMES…]";

    public string Summary => "draws the instructions and poses of some models, or all and the set-ups, into the content folder";

    public int Run(string[] args)
    {
        if (args is not [var content, .. var names] || !Directory.Exists(Path.Combine(content, "models")))
            throw new ArgumentException("Name the content folder.");

        var shelf = new ModelShelf(Path.Combine(content, "models"));
        // Names are looked up on the shelf's main list alone, so a set-up can't be asked for by
        // name here.
        List<Model> models = [.. (names is [] ? shelf.Names : names).Select(name => shelf[name])];
        List<Model> setups = names is [] ? [.. shelf.Setups.Names.Select(name => shelf.Setups[name])] : [];
        // All models are checked before the first picture is written, so that one that breaks a
        // rule doesn't leave the content half renewed.
        foreach (var model in models.Concat(setups))
            new ModelRules(model).Enforce();

        var pictures = new ModelPictures(content);
        setups.ForEach(pictures.WriteSetup);
        foreach (var model in models)
        {
            pictures.Write(model);
            Console.WriteLine(model.Name);
        }

        return 0;
    }
}
