/*
 * Starts the programming scene and fills its current canvas with one snap block for each known
 * block type. Open loads the scene before it touches the canvas and its managers, reads the colour
 * table from the resources, lets LayTiles place the blocks and adds a button that zooms to fit.
 * The camera is switched on and centred last.
 */
using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Objects;
using Engine.Resources;
using Engine.Ui;
using Engine.Ui.Controls;
using Modules.SnapSystem;
using Newtonsoft.Json;
using Programming;
using StandIns.Archives;

namespace Desktop.Workbench;

/// <summary>Lays a tile for every type of block on the programming canvas, to drag them about, and to pan and zoom over them.</summary>
public static class CanvasScene
{
    private const int Columns = 18;
    private const float Distance = 1.1f;

    public static void Open(World world)
    {
        ArchiveUtil.Register(world.Platform.NativeClasses);
        world.CreateObject("Table").AddComponent<Camera>(made => (made.Order, made.Layers, made.ClearColor) = (-1, 0, Color.FromHex("#c8a878")));
        world.Scenes.LoadAdditive(ProgrammingScene.Name);

        SnapSystemConfiguration.ProgrammingParentTransform = CanvasHandler.Instance.CurrentCanvasTransform;
        var kit = new Kit(world.Resources);
        LayTiles(kit, JsonConvert.DeserializeObject<Dictionary<string, string>>(world.Resources.Load<TextResource>("Programming/ColorLibrary")!.Text)!);
        AddFitButton(kit, world.CreateObject("Screen").AddComponent<Canvas>().Transform);
        CameraManager.Instance.ToggleCamera(true);
        CameraManager.Instance.CameraWorldPosition = Vector3.Zero;
    }

    private static void LayTiles(Kit kit, Dictionary<string, string> tones)
    {
        // Counts on across the categories, so that each begins right after the one before it,
        // without a new row.
        var place = 0;
        foreach (var category in BlockDefinitionManager.Instance.BlockDefinitionMetadataViews.GroupBy(type => type.Category))
        {
            var enamel = Kit.Enamel(Tone("Top"), Tone("Bottom"), Tone("Highlight"), Tone("Shadow"));
            foreach (var type in category)
            {
                var block = BlockModelFactory.CreateBlock(type.TypeName);
                var view = SnapSystemViewFactory.Instance.CreateSnapBlockView(new Tile(kit, block, enamel), block, SnapSystemFacade.RealSnapBlockWorld);
                CanvasHandler.Instance.CurrentProgrammingCanvasView.SetAsChild(view);
                // Place 20 stands in column 20 % 18 - 9 = -7 and row -20 / 18 = -1, thus at (-7.7,
                // -1.1). Both divisions are of integers and drop the fraction.
                block.View!.SetWorldPosition(new Vector2((place % Columns) - (Columns / 2), -place / Columns) * Distance);
                place++;
            }

            // A category without a tone of its own takes that of Undefined; if that is missing
            // too, the lookup throws.
            string Tone(string name) => tones.GetValueOrDefault($"Final_{category.Key}_{name}") ?? tones[$"Final_Undefined_{name}"];
        }
    }

    private static void AddFitButton(Kit kit, Transform screen)
    {
        var button = kit.Button(screen, "Show all", Kit.Blue);
        button.RectTransform.Pin(Vector2.One, new Vector2(-18, -18), new Vector2(130, Kit.RowHeight));
        button.Clicked += () => CameraManager.Instance.ZoomToFit();
    }
}
