using System.Numerics;
using Engine.Input;
using Engine.Ui;
using Programming;
using Programming.Palette;
using Programming.Persistence;

namespace Coding.Tests.Palettes;

/// <summary>Base of tests of the palette on the real screen. Palettes are written as JSON with single quotes.</summary>
public abstract class PaletteTest : ProjectTest
{
    /// <summary>Tab A with what runs a program, tab B with the motors, and one for the project's own blocks.</summary>
    protected const string ThreeTabs = """
        'Atomic': {
          'TabDefinitions': [{ 'Name': 'A', 'HexColor': 'FlowControl' }, { 'Name': 'B', 'HexColor': 'Hardware' }, { 'Name': 'Own' }],
          'Contents': [
            { 'Field': 'TypeName', 'Value': '^(Start|WaitForTime|End)$', 'Tab': 'A' },
            { 'Field': 'Category', 'Value': 'Hardware', 'Tab': 'B' },
            { 'Field': 'TypeName', 'Value': '^/' },
            { 'Field': 'Category', 'Value': 'Composite', 'Tab': 'Own' }]
        }
        """;

    protected static PaletteManager Manager => PaletteManager.Instance;

    protected static PaletteStateController State => PaletteStateController.Instance;

    protected static PaletteScrollView Strip => Manager.PaletteScrollView;

    /// <summary>What the strip shows, from left to right.</summary>
    protected static string Offered => string.Join(' ', Strip.Content!.Children.Where(slot => slot.Object.ActiveSelf)
        .Select(slot => slot.Object.Name.Replace("PaletteBlock", "").Replace("(Clone)", "")));

    protected static string TabNames => string.Join(' ', Manager.PaletteUIController.Tabs.Select(tab => tab.Object.Name));

    protected static PalettePersistenceModel Read(string members) =>
        JsonParser.Parser.DeserializeJson<PalettePersistenceModel>("{" + members.Replace('\'', '"') + "}")!;

    protected static BlockPaletteView View(string typeName) => Manager.GetBlockPaletteViewFromType(typeName)!;

    /// <summary>Opens a project with one start block.</summary>
    protected void OpenWith(string palette, params PCompositeBlockDefinition[] compositeBlocks)
    {
        Open(Store(CanvasOf("Start"), compositeBlocks), Read(palette));
        World.StepSeconds(0.5);
    }

    protected void Choose(string tab)
    {
        World.Tap("Tabs/" + tab);
        World.StepSeconds(0.3);
    }

    protected Vector2 PointOn(string typeName) => World.PointOn(View(typeName));

    /// <summary>Pulls a block out, and drops it.</summary>
    protected void Take(string typeName, Vector2 pixel)
    {
        var grip = PointOn(typeName);
        World.Drag(grip, grip + new Vector2(0, 30), pixel + Vector2.One, pixel);
        World.StepSeconds(0.8);
    }

    protected RectTransform NewMarking(string name) => World.CreateObject("Marking of " + name).AddComponent<RectTransform>();
}
