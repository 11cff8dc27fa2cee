using System.Collections;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using BuildingInstructions.Data;
using Cardboard;
using Engine.Drawing;
using Engine.Objects;
using Halix;
using KivoDeviceSDK;
using Modules.Common.Input;
using Modules.Common.Json;
using Pivra;
using Pivra.Services.Sync;
using Programming;
using Programming.Palette;
using Programming.Persistence;

namespace Desktop;

/// <summary>
/// The splash waits for a second. Meanwhile other cores do what the start and the child's first deeds would otherwise have
/// to do when they come to it. Nothing relies on that.
/// </summary>
internal static class WarmUp
{
    private static readonly string[] FoldersOfDrawings =
    [
        "Shell", "Menu", "Projects", "Tutorial", "Signs", "Connection",
        "Programming/Sprites/Recorder", "Programming/Sprites/Editors", "Programming/Sprites/Kinds",
    ];

    /// <summary>Their tables take long to make, and know nothing of the running app.</summary>
    private static readonly Type[] Tables = [typeof(BuiltinValueFlavour), typeof(IOTypes), typeof(KeyCodeUtils)];

    private static readonly Type[] Records =
        [typeof(ActivityTheme), typeof(ActivityData), typeof(CodeCanvasSceneInfo), typeof(PivraProjectMetaData), typeof(PMetaData), typeof(PalettePersistenceModel), typeof(BuildingInstruction)];

    public static IEnumerator Run(World world)
    {
        // The first picture goes first.
        yield return null;
        yield return null;

        Task.Run(() => LibraryJsonParser.GetToKnow(Records));
        Task.Run(LoadCode);
        foreach (var folder in FoldersOfDrawings)
            world.Runner.StartRoutine(ReadDrawings(world, folder));
        world.Runner.StartRoutine(CanvasRehearsal.Run(world));
    }

    private static void LoadCode()
    {
        // The canvas looks for its managers among all classes, the first record with a stored name for its own, and the first
        // save needs the system's ciphers.
        _ = typeof(App).Assembly.GetTypes();
        _ = typeof(AppResources).Assembly.GetTypes();
        _ = RandomNumberGenerator.GetBytes(1);
        foreach (var table in Tables)
            RuntimeHelpers.RunClassConstructor(table.TypeHandle);
    }

    private static IEnumerator ReadDrawings(World world, string folder)
    {
        foreach (var drawing in world.SpritesIn(folder).Select(sprite => sprite.Texture).OfType<VectorTexture>())
            yield return drawing.ReadAhead(world);
    }
}
