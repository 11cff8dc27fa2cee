/*
 * Holds a user's outfit and can write its items out as XML. ItemXml makes the root and calls
 * ElementOf for each item, which builds the plain fields with Member and the picture by hand.
 */
using System.Xml.Linq;

namespace Kivo.Social.Inventory;

/// <summary>A user's active outfit.</summary>
public sealed class UserAvatar
{
    /// <summary>
    /// A namespace is part of an element's name in XML, so a reader that looks for these elements
    /// finds none if the text here changes.
    /// </summary>
    private static readonly XNamespace Models = "http://schemas.datacontract.org/2004/07/AvatarInventory.Models.V3";
    private static readonly XNamespace Arrays = "http://schemas.datacontract.org/2004/07/Serialization.Arrays";
    private static readonly XNamespace Instances = "http://www.w3.org/2001/XMLSchema-instance";

    public string? userId { get; set; }

    public string? outfitId { get; set; }

    public string? outfitXml { get; set; }

    /// <summary>
    /// Null and an empty list both give a root element without children.
    /// </summary>
    public List<Item>? items { get; set; }

    /// <summary>The items as the service itself lists them in XML.</summary>
    public string ItemXml() => new XElement(Models + "ArrayOfItem", new XAttribute(XNamespace.Xmlns + "i", Instances), items?.Select(ElementOf)).ToString();

    /// <summary>
    /// The picture is written as a dictionary entry with the key "item"; without Images the value
    /// is empty. Declaring the d3p1 prefix on Images lets the elements inside use it instead of
    /// each declaring the namespace.
    /// </summary>
    private static XElement ElementOf(Item item) => new(
        Models + "Item",
        Member("FigureType", item.FigureType),
        Member("Id", item.Id),
        Member("IsExternalIp", $"{item.IsExternalIp}"),
        Member("ItemAssetsBundle", item.ItemAssetsBundle),
        Member("Name", item.Name),
        Member("Public", $"{item.Public}"),
        Member("SlotType", item.SlotType),
        Member("SupportedIn", item.SupportedIn),
        Member("Theme", item.Theme),
        Member("UnlockDate", item.UnlockDate.ToLongDateString()),
        new XElement(
            Models + "Images",
            new XAttribute(XNamespace.Xmlns + "d3p1", Arrays),
            new XElement(Arrays + "KeyValueOfstringanyURI", new XElement(Arrays + "Key", "item"), new XElement(Arrays + "Value", item.Images?.item))),
        Member("UnlockDate", item.UnlockDate.ToLongDateString()));

    /// <summary>
    /// Null text still gives an element, only an empty one, so an item without a theme keeps its
    /// Theme element.
    /// </summary>
    private static XElement Member(string name, string? text) => new(Models + name, text);
}
