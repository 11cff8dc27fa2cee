/*
 * Turns model XML into a Nodra in two steps: Parse loads the document, and ReadNodra fills a model
 * that the caller has made. A null from Parse can be passed straight on, and gives false. Fill
 * goes through the root's version, camera, name, bricks and groups, while the small element
 * helpers at the end throw FormatException for whatever is missing. ReadNodra turns that into a
 * warning and false, so the steps in between needn't handle absent data themselves.
 */
using System.Numerics;
using System.Xml;
using Kivo.Logger;

namespace Kivo.Nodra;

/// <summary>Reads model files. Their frame is the scene's, mirrored in x.</summary>
public static class NodraReader
{
    /// <summary>
    /// Bounds the recursion, since a stack overflow can't be caught. The group at which reading
    /// starts counts as 1, so one at depth 257 is refused.
    /// </summary>
    public const int DeepestGroup = 256;

    private static readonly ILog Logger = LogManager.GetLogger(typeof(NodraReader));

    /// <summary>The document in a file; null when that is no XML, or has a DTD, whose entities could name other files or swell without end.</summary>
    public static XmlDocument? Parse(Stream file)
    {
        try
        {
            using var reader = XmlReader.Create(file, new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null });
            var document = new XmlDocument { XmlResolver = null };
            document.Load(reader);
            return document;
        }
        catch (XmlException error)
        {
            Warn(error);
            return null;
        }
    }

    /// <summary>After a failure the model may be partly filled, and is of no use.</summary>
    public static bool ReadNodra(XmlDocument? nodraDoc, Nodra nodra, bool readGroups, bool readCamera)
    {
        if (nodraDoc is null)
            return false;

        try
        {
            // ArgumentException is among those caught below because Version throws one for a
            // negative number.
            Fill(nodra, nodraDoc.Child("NODRA"), readGroups, readCamera);
            return true;
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            Warn(error);
            return false;
        }
    }

    /// <param name="m">Has the translation as its fourth row.</param>
    public static Vector3 GetPosition(Matrix4x4 m) => new(-m.M41, m.M42, m.M43);

    /// <param name="a">Acts on column vectors, whereas the runtime's matrices act on rows.</param>
    public static Quaternion GetRotation(Matrix4x4 a)
    {
        // If the runtime reads the matrix as the turn (x, y, z, w), its transpose is (-x, -y, -z,
        // w), and flipping X gives (x, -y, -z, w): the first turn mirrored in x. Only the upper
        // three rows and columns count, so a translation does no harm.
        var stored = Quaternion.CreateFromRotationMatrix(Matrix4x4.Transpose(a));
        return stored with { X = -stored.X };
    }

    /// <summary>Reads a group with all below it, and adds their parts to the group at the top.</summary>
    /// <exception cref="FormatException">A list of parts is faulty, or the tree is deeper than <see cref="DeepestGroup"/>.</exception>
    public static void ReadGroupTreeRecursively(Nodra.BrickGroup masterParent, Nodra.BrickGroup parent, XmlElement parentNode)
    {
        // Starting empty at the top keeps a second reading from doubling the parts; for a lower
        // group, its parts are added to those the top has already.
        List<int> allParts = parent == masterParent ? [] : [.. masterParent.partRefs];
        Read(parent, parentNode, depth: 1);
        // Must follow Read, which sets the top's own parts first. A top with parts 1 and 2 and a
        // child with 3 ends with 1, 2, 3, while the child keeps only 3.
        masterParent.partRefs = [.. allParts];

        void Read(Nodra.BrickGroup group, XmlElement element, int depth)
        {
            if (depth > DeepestGroup)
                throw new FormatException($"The groups are nested more than {DeepestGroup} deep.");

            group.partRefs = Utilities.StringToIntArray(element.Required("partRefs"));
            allParts.AddRange(group.partRefs);
            // Each child is read completely before the next one, which gives the depth-first
            // order.
            group.children = ReadGroups(element, group, (child, childElement) => Read(child, childElement, depth + 1));
        }
    }

    private static void Fill(Nodra nodra, XmlElement root, bool readGroups, bool readCamera)
    {
        nodra.nodraVersion = new Version(root.Integer("versionMajor"), root.Integer("versionMinor"));
        // The first camera found counts; without one the model's camera stays as it was.
        if (readCamera && root.Children("Cameras").SelectMany(cameras => cameras.Children("Camera")).FirstOrDefault() is { } camera)
            nodra.camera = new(camera.Float("distance"), camera.Float("fieldOfView"), Utilities.StringToFloatArray(camera.Required("transformation")));
        if (root.Optional("name") is { } name)
            nodra.name = name;

        // The spread runs the lazy query here, so a faulty brick throws inside ReadNodra's try.
        nodra.bricks = [.. root.Child("Bricks").Children("Brick").Select(ReadBrick)];
        // Each top group is passed as both master and parent, so it collects the parts of its own
        // tree only.
        if (readGroups && root["GroupSystems"] is { } systems)
            nodra.groups = ReadGroups(systems.Child("GroupSystem"), parent: null, (group, element) => ReadGroupTreeRecursively(group, group, element));
    }

    private static Nodra.BrickGroup[]? ReadGroups(XmlElement container, Nodra.BrickGroup? parent, Action<Nodra.BrickGroup, XmlElement> read)
    {
        var groups = new List<Nodra.BrickGroup>();
        foreach (var element in container.Children("Group"))
        {
            groups.Add(new Nodra.BrickGroup { parent = parent });
            read(groups[^1], element);
        }

        // No groups gives null rather than an empty array.
        return groups.Count > 0 ? [.. groups] : null;
    }

    private static Nodra.Brick ReadBrick(XmlElement brick) => new(brick.Required("designID"), [.. brick.Children("Part").Select(ReadPart)], brick.Integer("refID"));

    /// <summary>All bones must be sound, though only the last is kept.</summary>
    private static Nodra.Brick.Part ReadPart(XmlElement part) => new(
        [part.Children("Bone").Select(ReadBone).ToList().LastOrDefault()],
        part.Optional("decoration") is { } decorations ? Utilities.StringToIntArray(decorations) : null,
        part.Required("designID"),
        Utilities.StringToIntArray(part.Required("materials")),
        part.Integer("refID"));

    private static Nodra.Brick.Part.Bone ReadBone(XmlElement bone)
    {
        // Numbers after the twelfth are ignored.
        if (Utilities.StringToFloatArray(bone.Required("transformation")) is not { Length: >= 12 } t)
            throw new FormatException("A bone's transformation needs 12 numbers.");

        // Three rows of rotation, then the translation as the fourth: 3, 4, 5 in t[9] to t[11]
        // become the position (-3, 4, 5).
        var matrix = new Matrix4x4(t[0], t[1], t[2], 0, t[3], t[4], t[5], 0, t[6], t[7], t[8], 0, t[9], t[10], t[11], 0);
        return new(GetPosition(matrix), bone.Integer("refID"), GetRotation(matrix));
    }

    private static void Warn(Exception error) => Logger.Warn($"{error.Message}\t{error.StackTrace}");

    /// <summary>
    /// Looks at direct children only, in document order.
    /// </summary>
    private static IEnumerable<XmlElement> Children(this XmlNode parent, string name) => parent.ChildNodes.OfType<XmlElement>().Where(child => child.Name == name);

    /// <summary>
    /// The indexer gives the first child element of that name; later ones are passed over.
    /// </summary>
    private static XmlElement Child(this XmlNode parent, string name) => parent[name] ?? throw new FormatException($"{parent.Name} lacks the element {name}.");

    /// <summary>
    /// GetAttribute would return an empty string for a missing attribute; going through the node
    /// tells missing (null) from empty.
    /// </summary>
    private static string? Optional(this XmlElement element, string attribute) => element.GetAttributeNode(attribute)?.Value;

    private static string Required(this XmlElement element, string attribute) =>
        element.Optional(attribute) ?? throw new FormatException($"{element.Name} lacks the attribute {attribute}.");

    private static int Integer(this XmlElement element, string attribute) => Utilities.ReadInteger(element.Required(attribute));

    private static float Float(this XmlElement element, string attribute) => Utilities.ReadFloat(element.Required(attribute));
}
