using System.Globalization;
using System.Numerics;
using System.Text;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Drawing.Looks;
using Engine.Geometry;
using Engine.Objects;
using Kivo.Nodra;
using Pivra.Tests.Services;
using Helpers = Kivo.Nodra.Utilities;

namespace Spare.Tests.Services;

public sealed class NodraSceneTests : ServicesTest
{
    private static readonly Box Cube = new(Vector3.Zero, new Vector3(2));

    [Theory]
    [InlineData(0.3f, 0.2f, 0.1f)]
    [InlineData(0.1f, 3, 0.2f)]
    [InlineData(3, 0.1f, 0.2f)]
    [InlineData(0.2f, 0.1f, 3)]
    public void APlacedPartsBoneIsReadBackAsItWasWritten(float yaw, float pitch, float roll)
    {
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        var part = World.CreateObject("Part").AddComponent<ItemPart>();
        (part.Transform.Position, part.Transform.Rotation) = (new Vector3(1.5f, 0, -2), Quaternion.CreateFromYawPitchRoll(yaw, pitch, roll));

        var text = part.GetBoneTransformationString();
        var bone = NodraReaderTests.Read(NodraReaderTests.Tower.Replace("0,-1,0, 1,0,0, 0,0,1, 10,20,30", text))!.bricks[0].parts[0].bones[0]!;

        Assert.EndsWith(", -1.5, 0, -2", text);
        Assert.Equal(part.Transform.Position, bone.position);
        Assert.Equal(1, Math.Abs(Quaternion.Dot(part.Transform.Rotation, bone.rotation)), 1e-5);
    }

    [Fact]
    public void APartsMaterialsAndDecorationsAreWrittenByTheirNumbers()
    {
        var part = World.CreateObject("Part").AddComponent<ItemPart>();
        foreach (var (index, name) in new[] { "21 red", "21", "21 (copy)", "5" }.Index())
            Body($"Material_{index}", part.Transform).sharedMaterial = new Material(new GreyLook()) { Name = name };
        Body("Decoration_1", part.Transform).sharedMaterial = new Material(new GreyLook()) { ["_MainTex"] = new PixelTexture(1, 1, "77") };
        Body("Decoration_0", part.Transform).sharedMaterial = new Material(new GreyLook());

        Assert.Equal(("21,0,0,5", "0,77"), (part.GetMaterialsString(), part.GetDecorationsString()));

        Helpers.RendererState(part.Object, false);
        Assert.Equal(2, part.GetBounds().Count);
    }

    [Fact]
    public void TheHeadOfAFileIsWrittenAmongTheAppsDataAndNowhereElse()
    {
        var stream = new MemoryStream();
        using (var writer = Helpers.CreateXmlWriter(stream, new StringBuilder())!)
        {
            writer.WriteStartElement("NODRA");
            Helpers.WriteNodraMeta(writer, new Version(1, 2, 3));
            writer.WriteElementString("Bricks", null);
        }

        Helpers.WriteXmlToFile(stream, "towers/first");
        var text = Encoding.UTF8.GetString(File.ReadAllBytes(Path.Combine(World.Folders.PersistentData, "Resources", "towers", "first.xml")));

        Assert.StartsWith("<?xml", text, StringComparison.Ordinal);
        Assert.Contains("\t\t<Application name=\"Pivra\" versionMajor=\"1\" versionMinor=\"2\" />", text);
        Assert.True(NodraReaderTests.Read(text) is { bricks: [], nodraVersion: { Major: 5, Minor: 0 } });
        Assert.Throws<ArgumentException>(() => Helpers.WriteXmlToFile(stream, "../../beyond"));
    }

    [Theory]
    [InlineData(-0.25f, "-0.25")]
    [InlineData(100f, "100")]
    [InlineData(-1e-12f, "0")]
    public void NumbersAreWrittenWithoutNeedlessZeros(float number, string text) => Assert.Equal(text, Helpers.TruncateDecimalFloat(number));

    [Fact]
    public void TheBricksOfAFileAreMeasuredWhereTheirBonesPutThem()
    {
        var bone = NodraReaderTests.Read(NodraReaderTests.Tower)!.bricks[0].parts[0].bones[0]!;
        var (plate, peg) = (Body("Plate", shape: Cube with { Size = new(4, 2, 2) }), Body("Peg"));
        (plate.Transform.Position, plate.Transform.Rotation) = (bone.position, bone.rotation);
        var brick = World.CreateObject("Brick").AddComponent<ItemBrick>(made => made.parts = [plate.Object.AddComponent<ItemPart>(), peg.Object.AddComponent<ItemPart>()]);

        AssertNear(new Box(bone.position, new(4, 4, 2)), brick.parts[0].GetWholePartBounds(new Vector3(2, 1, 1)));
        AssertNear(Box.FromMinMax(new(-11, -1, -1), new(1, 22, 31)), ItemBrick.GetMultipleBrickBounds([brick]));

        plate.Enabled = peg.Enabled = false;
        Assert.Equal(default, brick.GetSingleBrickBounds());
    }

    [Fact]
    public void ACopyIsStrippedAndShrunkWithoutItsOriginal()
    {
        var original = Body("3001").Object;
        original.AddComponent<ItemPart>();
        Body("Child", original.Transform).Transform.Position = new Vector3(4, 0, 0);

        var copy = Helpers.ClearNonEssentialComponents(original, clone: true);
        Helpers.SanitizeName(copy);
        Helpers.SanitizeName(copy);
        Helpers.Rescale(copy, 0.5f);

        Assert.Equal(("3001", null), (copy.Name, copy.GetComponent<ItemPart>()));
        AssertNear(new Box(new(2, 0, 0), new(5.5f, 1.5f, 1.5f)), Helpers.GetAABounds(copy));

        original.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2);
        AssertNear(new Box(new(0, 2, 0), new(2, 6, 2)), Helpers.GetObjectBoundsWithOffset(original, out var offset));
        Assert.Equal(new Vector3(-2, 0, 0), offset);
    }

    [Fact]
    public void ACameraIsToldFromHowFarABoxFits()
    {
        var camera = World.CreateObject("Camera").AddComponent<Camera>(made => (made.IsOrthographic, made.FieldOfView, made.Aspect) = (false, 90, 1));
        var box = new Box(new(5, 6, 7), new(2, 3, 4));

        // From the side it shows a face of 3 by 4, whose diagonal is 5.
        var distance = Helpers.GetBoundsDistance(box, camera, targetXY: 0, targetXZ: 90);

        Assert.Equal(2.5 / Math.Tan(Math.PI / 8), distance, 1e-3);
        Assert.Equal(Vector3.Zero, camera.Transform.Position);
        Assert.True(Helpers.AreBoundsWithinFrustrum(Cube with { Center = new(0, 0, 3) }, camera, 1));
        Assert.False(Helpers.AreBoundsWithinFrustrum(Cube with { Center = new(0, 0, 3) }, camera, 2));
        Assert.False(Helpers.AreBoundsWithinFrustrum(Cube with { Center = new(0, 0, -3) }, camera, 1));
    }

    [Fact]
    public void APictureIsTrimmedAndDrawnThroughAMaterial()
    {
        var picture = new PixelTexture(6, 5);
        Assert.Same(picture, Helpers.TrimImage(picture));
        (picture[1, 1], picture[3, 2]) = (Helpers.GetDummyTexture("red")[0, 0], Color.White);

        var dark = Helpers.BlitTextures(Helpers.TrimImage(picture), new Material(new GreyLook()) { ["_Light"] = 0.6f });

        Assert.Equal((3, 2, true), (dark.Width, dark.Height, picture.IsCondemned));
        Assert.Equal(["990000", "00000000", "999999"], [dark[0, 0].ToHex(), dark[1, 0].ToHex(), dark[2, 1].ToHex()]);
    }

    [Fact]
    public void AResourceComesAsItIsOrAsACopyButNotAsAnotherType()
    {
        var material = new Material(new GreyLook()) { Name = "21" };
        World.Resources.Add("Materials/21", material);

        Assert.Same(material, Helpers.LoadObjectFromResources<Material>("21", copy: false, "Materials/"));
        Assert.True(Helpers.LoadObjectFromResources<Material>("21", copy: true, "Materials/") is { Name: "21" } copy && copy != material);
        Assert.Null(Helpers.LoadObjectFromResources<Material>("22", copy: true, "Materials/"));
        Assert.Throws<InvalidCastException>(() => Helpers.LoadObjectFromResources<Texture>("21", copy: false, "Materials/"));
    }

    [Fact]
    public void RectanglesAreSharesOfOthersAndVectorsAreNearByLengthOrDirection()
    {
        Assert.Equal(new Rect(200, 100, 100, 50), Helpers.RelAddTwoRects(new Rect(100, 50, 200, 100), new Rect(0.5f, 0.5f, 0.5f, 0.5f)));
        Assert.True(Helpers.ApproxVectorsMagnitudePercent(new(10, 0, 0), new(10, 0.9f, 0), 0.1f));
        Assert.False(Helpers.ApproxVectorsMagnitudePercent(new(10, 0, 0), new(10, 1.1f, 0), 0.1f));
        Assert.True(Helpers.ApproxVectors(new(10, 0, 0), new(11, 1, 0), 0.99f, 1));
        Assert.False(Helpers.ApproxVectors(new(1, 0, 0), new(1, 1, 0), 0.99f, 1));
        Assert.False(Helpers.ApproxVectors(new(1, 0, 0), new(3, 0, 0), 0.99f, 1));
    }

    private static void AssertNear(Box expected, Box actual) =>
        Assert.True(Vector3.Distance(expected.Min, actual.Min) + Vector3.Distance(expected.Max, actual.Max) < 1e-3, $"{actual} isn't {expected}.");

    private MeshRenderer Body(string name, Transform? parent = null, Box? shape = null)
    {
        var body = World.CreateObject(name, parent);
        body.AddComponent<MeshFilter>().mesh = new SolidMesh(Helpers.GetBoundsCorners(shape ?? Cube));
        return body.AddComponent<MeshRenderer>();
    }
}
