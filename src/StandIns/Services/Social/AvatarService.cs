/*
 * Serves pictures of avatars and lists of their parts, as XML or JSON. Serve registers the routes;
 * each handler builds a new Avatar from an account's id, so picture and lists agree without any
 * stored outfit. The XML routes take the id from server.UserOf, while Picture and Outfit take it
 * from the path.
 */
using System.Xml.Linq;
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Server;

namespace StandIns.Services.Social;

/// <summary>Draws each account's avatar, and tells what it wears.</summary>
internal sealed class AvatarService(ServiceServer server, AccountBook accounts)
{
    private const string Inventory = Hosts.AvatarInventory + "api/v3/";

    public void Serve()
    {
        server.On("GET", Hosts.Avatars + "api/v3/avatar/{id}/{kind}", Picture);
        server.On("GET", Inventory + "items", request =>
        {
            // Called only to refuse a request that lacks the parameter; its value isn't used.
            request.Parameter("request.platform");
            return Xml("ArrayOfItem", new Avatar(server.UserOf(request).Id));
        });
        server.On("GET", Inventory + "outfits/active", request => Xml("Outfit", new Avatar(server.UserOf(request).Id)));
        server.On("GET", Inventory + "items/active/{id}", Outfit);
    }

    private static WebAnswer Xml(string root, Avatar avatar) =>
        new(200, new XElement(root, avatar.Parts.Select(part => new XElement("Item", new XElement("Name", part.Name), new XElement("SlotType", part.Slot)))).ToString(), "application/xml");

    /// <summary>
    /// Returns the id from the account found, not the text in the path, since the avatar is hashed
    /// from the exact characters.
    /// </summary>
    private string KnownId(ServiceRequest request) => accounts.Find(request.Step("id"))?.Id ?? throw new Refusal(404, "no_such_user");

    private WebAnswer Picture(ServiceRequest request)
    {
        // The kind is checked first, in exact letter case, so a wrong one gives "no_such_kind"
        // even when the account is unknown too.
        var side = request.Step("kind") switch { "Head" => 96, "BigHead" => 256, "Large" => 512, _ => throw new Refusal(404, "no_such_kind") };
        return Answers.Png(new Avatar(KnownId(request)).Draw(), side);
    }

    private WebAnswer Outfit(ServiceRequest request)
    {
        // The result isn't used: the outfit shown belongs to the id in the path, whoever asks.
        server.UserOf(request);
        // An unknown account is refused with 404 before a missing platform is with 400.
        var (id, platform) = (KnownId(request), request.Parameter("platform"));
        var items = new Avatar(id).Parts.Select(part => new { id = $"{part.Slot}-{part.Name}", name = part.Name, slotType = part.Slot, supportedIn = platform, @public = true });
        return Answers.Json(new { userId = id, outfitId = id, items });
    }
}
