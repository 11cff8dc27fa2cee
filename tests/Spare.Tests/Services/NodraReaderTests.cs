using System.Numerics;
using System.Text;
using Kivo.Nodra;
using Pivra.Tests.Services;

namespace Spare.Tests.Services;

public sealed class NodraReaderTests : ServicesTest
{
    public const string Tower = """
        <NODRA versionMajor="5" versionMinor="0" name="Tower">
          <Cameras><Camera fieldOfView="80" distance="69.5" transformation="1, 2.5"/><Camera/></Cameras>
          <Bricks>
            <Brick refID="0" designID="wide">
              <Part refID="1" designID="plate" materials="21, 0" decoration="7">
                <Bone refID="8" transformation="1,0,0,0,1,0,0,0,1,0,0,0"/>
                <Bone refID="9" transformation="0,-1,0, 1,0,0, 0,0,1, 10,20,30, 99"/>
              </Part>
              <Part refID="2" designID="peg" materials="5"/>
            </Brick>
          </Bricks>
          <GroupSystems><GroupSystem>
            <Group partRefs="1,2"><Group partRefs="3"><Group partRefs="4,5"/></Group><Group partRefs="6"/></Group>
            <Group partRefs="7"/>
          </GroupSystem></GroupSystems>
        </NODRA>
        """;

    public static Nodra? Read(string xml, bool withExtras = true)
    {
        var model = new Nodra();
        return NodraReader.ReadNodra(NodraReader.Parse(new MemoryStream(Encoding.UTF8.GetBytes(xml))), model, withExtras, withExtras) ? model : null;
    }

    [Fact]
    public void AFileGivesItsBricksAndOfEachPartTheLastBoneMirrored()
    {
        var model = Read(Tower)!;
        var (plate, peg) = (model.bricks.Single().parts[0], model.bricks[0].parts[1]);
        var bone = plate.bones.Single()!;

        Assert.Equal((new Version(5, 0), "Tower", "wide", "plate"), (model.nodraVersion, model.name, model.bricks[0].designId, plate.designId));
        Assert.Equal((80, 69.5f, 2.5f), (model.camera!.fov, model.camera.distance, model.camera.transformation[1]));
        Assert.Equal([21, 0, 7], [.. plate.materials, .. plate.decorations!]);
        Assert.Equal((9, new Vector3(-10, 20, 30)), (bone.refId, bone.position));
        Assert.Equal(1, Quaternion.Dot(Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2), bone.rotation), 1e-5);
        Assert.Equal((null, null), (peg.bones.Single(), peg.decorations));
    }

    [Fact]
    public void ATopGroupHasAllPartsBelowItAndTheOthersOnlyTheirOwn()
    {
        var groups = Read(Tower)!.groups!;
        var (a, b) = (groups[0], groups[0].children![0]);
        var c = b.children!.Single();

        Assert.Equal(["1,2,3,4,5,6", "3", "4,5", "7"], new[] { a, b, c, groups[1] }.Select(group => string.Join(',', group.partRefs)));
        Assert.Equal((null, a, b, null), (a.parent, b.parent, c.parent, c.children));
        Assert.True(Read(Tower, withExtras: false) is { groups: null, camera: null });
    }

    [Theory]
    [InlineData("NODRA", "MODEL")]
    [InlineData("versionMinor=\"0\"", "versionMinor=\"-1\"")]
    [InlineData("Bricks>", "Stones>")]
    [InlineData("designID=\"peg\"", "")]
    [InlineData("materials=\"5\"", "materials=\"\"")]
    [InlineData("refID=\"2\"", "refID=\"2147483648\"")]
    [InlineData("1,0,0,0\"", "1,0,0\"")]
    [InlineData("10,20,30", "10,NaN,30")]
    [InlineData("GroupSystem>", "System>")]
    [InlineData("partRefs=\"4,5\"", "")]
    [InlineData("</NODRA>", "")]
    [InlineData("<NODRA", """<!DOCTYPE NODRA [<!ENTITY secret SYSTEM "secret.txt">]><NODRA""")]
    public void AFaultyFileFailsWithAWarning(string sound, string faulty)
    {
        Assert.Null(Read(Tower.Replace(sound, faulty)));
        Assert.Contains(Logged, line => line.Contains('\t'));
    }

    [Theory]
    [InlineData(NodraReader.DeepestGroup, true)]
    [InlineData(100_000, false)]
    public void GroupsThatAreNestedTooDeepFailTheRead(int depth, bool isRead)
    {
        var nest = string.Concat(Enumerable.Repeat("""<Group partRefs="1">""", depth).Concat(Enumerable.Repeat("</Group>", depth)));

        Assert.Equal(isRead, Read(Tower.Replace("""<Group partRefs="7"/>""", nest)) is not null);
    }
}
