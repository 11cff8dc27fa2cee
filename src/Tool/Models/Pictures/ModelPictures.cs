/*
 * Renders a model's booklets and poses into bundle folders below the content folder, and a setup's
 * picture into the resources. Write replaces what an earlier run left, while WriteSetup writes a
 * single file.
 */
using Tool.Models.Rendering;

namespace Tool.Models.Pictures;

/// <summary>Writes the pictures that ship into the content folder.</summary>
internal sealed class ModelPictures(string content)
{
    public static string InstructionsBundle(Model model, BuildStage stage) => $"buildinginstructions/{model.Name}/{stage.Name}".ToLowerInvariant();

    public static string PosesBundle(Model model) => $"models/{model.Name}".ToLowerInvariant();

    public void Write(Model model)
    {
        // Planning throws when a brick or cable can't be shown, so it comes before the old
        // pictures are deleted.
        var booklets = Booklet.Of(model).ToList();
        // Removes the folder above the stages' bundles, and with it those of stages that the model
        // no longer has. It needs at least one stage.
        Remove(Path.GetDirectoryName(FolderOf(InstructionsBundle(model, model.Stages[0])))!);
        foreach (var booklet in booklets)
            booklet.WriteInto(FolderOf(InstructionsBundle(model, booklet.Stage)));

        var poses = FolderOf(PosesBundle(model));
        Remove(poses);
        // Keys and values of the poses come in the same order, which is what pairs each name with
        // its picture.
        foreach (var (name, picture) in model.Poses.Keys.Zip(new Studio(model).Film(model.Poses.Values)))
        {
            using (picture)
                picture.Save(Path.Combine(poses, name + ".webp"), quality: 90);
        }
    }

    public void WriteSetup(Model setup)
    {
        using var picture = SetupPicture.Of(setup);
        picture.Save(Path.Combine(content, "resources", "SpecialSetups", setup.Name + ".webp"), quality: 90);
    }

    private static void Remove(string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }

    private string FolderOf(string bundle) => Path.Combine(content, "bundles", bundle + ".bundle");
}
