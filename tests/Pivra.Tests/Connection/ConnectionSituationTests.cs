/*
 * Checks which task is due for a table of situations, with no world, hub or clock involved. Four
 * base situations are built on one another by copying, and the rows change only the flags they are
 * about, so a row has to be read together with its base. An expected default means that nothing is
 * due.
 */
using Halix;
using KivoDeviceSDK;
using static Halix.ConnectionTask;

namespace Pivra.Tests.Connection;

public sealed class ConnectionSituationTests
{
    [Fact]
    public void What_is_due_follows_from_the_situation_alone()
    {
        var alone = new ConnectionSituation { IsInCharge = true };
        var connecting = alone with { HubId = "mine" };
        var ready = connecting with { IsReadOut = true, IsCalibrated = true };
        // Several needs stand at once here, so the rows below show their order: firmware first,
        // then the missing plug, then the calibration. Each need shows only when those before it
        // are taken away.
        var needy = ready with { NeedsFirmware = true, MissingPlug = IOType.JovIOTypeVisionSensor, IsCalibrated = false };
        (ConnectionSituation Situation, DueTask Due)[] table =
        [
            (alone, new(Scan)),
            (alone with { IsListOpen = true }, default),
            (alone with { DoesWithoutHub = true }, default),
            (alone with { IsOutOfSight = true }, default),
            (connecting, new(Wait, "mine")),
            (connecting with { IsListOpen = true, DoesWithoutHub = true }, new(Wait, "mine")),
            (connecting with { IsOutOfSight = true }, default),
            (needy, new(OfferFirmware, "mine")),
            (needy with { NeedsFirmware = false }, new(AskForPlug, "mine", IOType.JovIOTypeVisionSensor)),
            (needy with { NeedsFirmware = false, MissingPlug = null }, new(Calibrate, "mine")),
            (needy with { IsListOpen = true }, default),
            (needy with { IsOutOfSight = true }, default),
            (ready, default),
            (needy with { IsUpdating = true, IsOutOfSight = true }, new(Update)),
            (needy with { IsUpdating = true, IsInCharge = false }, default),
        ];

        Assert.All(table, row => Assert.Equal(row.Due, row.Situation.Due));
    }
}
