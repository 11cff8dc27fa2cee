using System.Numerics;
using BuildingInstructions;
using BuildingInstructions.Data;
using BuildingInstructions.UI;
using Engine.Ui;
using Modules.Common.Json;
using Pivra.Tests.Shell;

namespace Spare.Tests.Tutorials;

public sealed class InstructionEditingTests : ShellTest, IEditableController
{
    public event Action<bool>? OnEditModeToggled;

    [Fact]
    public void In_edit_mode_moves_and_zooms_go_into_the_document_without_the_devices_scale()
    {
        Settings.IsPhone = true;
        var display = Showing(new Element());
        display.MovePixel(new Vector2(17, 0));
        Assert.Equal(Vector2.Zero, display.Element!.Position);

        OnEditModeToggled!(true);
        display.MovePixel(new Vector2(100, 0));
        display.Zoom(1.17f);
        Assert.Equal(100, display.Element.Position.X, 0.01f);
        Assert.Equal(2, display.Element.ZoomValue, 0.01f);

        display.ResetPositionAndSize();
        Assert.Equal((Vector2.Zero, 1), (display.Element.Position, display.Element.ZoomValue));
    }

    [Theory]
    [InlineData(SnappingDirection.Left, -20, 0)]
    [InlineData(SnappingDirection.Right, 80, 0)]
    [InlineData(SnappingDirection.Top, 0, 90)]
    [InlineData(SnappingDirection.Bottom, 0, -10)]
    public void Snapping_lines_up_one_edge(SnappingDirection edge, float x, float y)
    {
        var display = Showing(new Element { Size = new Vector2(100) });

        display.SnapToElement(Showing(new Element { Size = new Vector2(200), Position = new Vector2(30, 40) }), edge);

        Assert.Equal(new Vector2(x, y), display.Element!.Position);
    }

    [Fact]
    public void Settings_are_read_under_either_name_and_survive_their_file()
    {
        var read = PivraJsonParser.Parser.DeserializeJson<SettingsContent>("""{ "phoneScaleFactor": 2, "PhoneScaleFactor": 3, "EyeWarningSize": 1, "eyeWarningSize": 64 }""");

        PathUtility.SaveBuildingInstructionSettings(read);
        var saved = PathUtility.LoadBuildingInstructionSettings();

        Assert.Equal((3, 1, 64, 128), (saved.PhoneScaleFactor, saved.TabletScaleFactor, saved.EyeWarningSize, saved.RotateBlockSize));
    }

    private UIEditableBuildingInstructionElement Showing(Element element)
    {
        var display = OnCanvas(canvas => Square<UIEditableBuildingInstructionElement>(canvas, setUp: made => made.Image = made.GetComponent<Image>()!));
        display.SetEditToggle(this);
        display.SetRessource(element);
        return display;
    }
}
