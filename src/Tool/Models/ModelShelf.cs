/*
 * Lists the model files of a folder by name and reads one when asked, handing its text to
 * ModelText.
 */
using Engine.Files;

namespace Tool.Models;

/// <summary>The texts of models in a folder.</summary>
internal sealed class ModelShelf(string folder)
{
    public const string Extension = ".model";

    public static ModelShelf Shipped { get; } = new(Folders.Shipped("models"));

    /// <summary>
    /// Read from disk at each use; sorted by character code, so capitals come before small letters.
    /// </summary>
    public IEnumerable<string> Names => Directory.GetFiles(folder, "*" + Extension).Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);

    /// <summary>The small models that show how the sensor is mounted.</summary>
    public ModelShelf Setups => new(Path.Combine(folder, "setups"));

    /// <summary>
    /// Matches without regard to case, then opens the file under its name on disk, which matters
    /// where file systems tell case apart. An unknown name throws.
    /// </summary>
    public Model this[string name] => Names.FirstOrDefault(known => known.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } found
        ? Read(Path.Combine(folder, found + Extension))
        : throw new ArgumentException($"There is no model \"{name}\". There are: {string.Join(", ", Names)}.");

    public static Model Read(string file) => ModelText.Read(Path.GetFileNameWithoutExtension(file), File.ReadAllText(file));
}
