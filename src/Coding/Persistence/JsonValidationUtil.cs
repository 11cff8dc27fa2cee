/*
 * Finds a schema's text among the app's resources by putting the folder before one of the names
 * listed here. A missing resource, or one whose text is null, ends in FileNotFoundException, so a
 * caller never gets null.
 */
using Pivra;

namespace Programming.Persistence;

/// <summary>The schemas that ship with the app.</summary>
internal static class JsonValidationUtil
{
    public const string ProjectMetadataSchema = "ProjectMetadata-schema";
    public const string ProgramSchema = "Program-schema";
    public const string SoundBankSchema = "SoundBank-schema";
    public const string CompositeBlockSchema = "CompositeBlock-schema";

    private const string Folder = "Programming/JsonSchemas/";

    public static string ReadSchema(string name) => App.World.Resources.Load<TextResource>(Folder + name)?.Text
        ?? throw new FileNotFoundException("The text resource \"" + Folder + name + "\" is missing: it must ship with the app.");
}
