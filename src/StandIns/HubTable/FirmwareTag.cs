using Cardboard;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui.Building;
using Engine.Ui.Controls;
using StandIns.Hubs;
using StandIns.Hubs.Updates;

namespace StandIns.HubTable;

/// <summary>Which firmware the hub has, or how far a new one has come.</summary>
internal sealed class FirmwareTag(SimulatedHub hub)
{
    private FirmwareUpdate Update => hub.State.Update;

    private bool IsUnderWay => Update.Stage is UpdateStage.Erasing or UpdateStage.Loading or UpdateStage.Loaded;

    private bool IsOld => hub.State.Firmware < hub.Model.Firmware;

    private (Sign Sign, Color Color) Mark => this switch
    {
        { IsUnderWay: true } => (Sign.Inbox, Paints.Purple),
        { Update.IsErased: true } => (Sign.Warning, Paints.Red),
        { IsOld: true } => (Sign.Warning, Paints.Orange),
        _ => (Sign.Gear, Paints.Blue),
    };

    public Button Build(Transform table)
    {
        var tag = table.Paper("Firmware").Sized(height: 66);
        tag.Tape(width: 48, height: 18);
        var mark = tag.Picture(Sign.Gear, size: 22).Named("Mark").TopLeft(left: 12, top: 12);
        tag.Text("Title", "", Letters.Small.Bold.OneLine).AlongTop(height: 24, top: 11, left: 40, right: 8)
            .Showing(() => (Update.Stage, Percent: (int)(100 * Update.Progress), Update.IsErased, IsOld), _ => Title());
        var version = tag.Text("Version", "", Letters.Small.OneLine).AlongBottom(height: 24, bottom: 7, left: 40, right: 28)
            .Showing(() => Update.IsErased ? null : hub.State.Firmware, firmware => firmware is null ? "all erased" : Printed(firmware));
        var more = tag.Picture(Sign.Next, size: 16).BottomRight(right: 10, bottom: 11).Tinted(Paints.Blue);
        var bar = tag.ProgressBar("Progress", Paints.Purple).AlongBottom(height: 22, bottom: 7, left: 10, right: 10);
        var filling = bar.Filling();

        Sign? shown = null;
        return tag.Pressable().With<Button>().Following(() =>
        {
            version.Enabled = more.Enabled = !IsUnderWay;
            bar.Object.SetActive(IsUnderWay);
            filling.FillAmount = Update.Progress;
            if (Mark.Sign != shown)
                mark.Sprite = mark.World.Sprite((shown = Mark.Sign).Value);
            mark.Color = Mark.Color;
        });
    }

    /// <summary>As the app writes it.</summary>
    private static string Printed(Version version) => $"{version.Major}.{version.Minor}.{version.Build:D2}.{version.Revision:D4}";

    private string Title() => Update.Stage switch
    {
        UpdateStage.Erasing => "Erasing …",
        UpdateStage.Loading => $"Loading, {(int)(100 * Update.Progress)} %",
        UpdateStage.Loaded => "Loaded",
        _ when Update.IsErased => "No firmware",
        _ => IsOld ? "Old firmware" : "Firmware",
    };
}
