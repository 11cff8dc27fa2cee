/*
 * Checks and registers products for two services that share one list of registrations. Validation
 * looks a product up by code or number without storing anything, while Redeem and "addproduct"
 * both end in Register. The standard service ties registrations to the signed-in user and returns
 * them in full; the China service ties them to an app install and returns just the product. A
 * lookup that finds nothing travels as null up to Answer, which turns it into an empty 204.
 */
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Server;

namespace StandIns.Services.Social;

/// <summary>
/// Both registration services. A box's code is its product's number, "-" and anything, and is good for one owner; what is
/// no such code or number gets an empty answer.
/// </summary>
internal sealed class RegistrationService(ServiceServer server)
{
    private const string Standard = Hosts.Registration + "api/v1/registrations";
    private const string China = Hosts.RegistrationChina + "api/v1/registrations";

    private static readonly Product[] Products = [new("8001", "Pivra robot kit", 512), new("8002", "Pivra spare parts", 96)];

    public void Serve()
    {
        server.On("GET", Standard + "/validate", request => Validation(ProductOfCode(request.Parameter("code")), request.Parameter("code")));
        // Without a code there is nothing to look up among the registrations, so isRegistered is
        // false here.
        server.On("GET", Standard + "/validateProductNumber", request => Validation(ProductOf(request.Parameter("ProductNumber")), code: null));
        server.On("POST", Standard + "/redeem", request => Answer(Redeem(UserOf(request), request)?.Told()));
        // No code means no check for an earlier owner: each call adds another registration, even
        // of the same product.
        server.On("POST", Standard + "/addproduct", request => Answer(Register(UserOf(request), ProductOf(BodyOf(request).ProductNumber), code: null)?.Told()));
        server.On("GET", Standard, List);

        server.On("GET", China + "/validate", request => Answer(ProductOfCode(request.Parameter("code"))));
        server.On("GET", China + "/validate/byProductNumber", request => Answer(ProductOf(request.Parameter("ProductNumber"))));
        // The owner is the install id with "app " before it, since this service asks for no
        // account. As the list is shared, a code redeemed here is also taken for the standard
        // service.
        server.On("POST", China + "/redeem", request => Answer(Redeem("app " + request.Header("kivo-app-install-id"), request)?.Product));
    }

    private static WebAnswer Answer(object? found) => found is null ? new WebAnswer(204) : Answers.Json(found);

    private static Product? ProductOf(string? number) => Array.Find(Products, product => product.ProductNumber == number);

    /// <summary>
    /// Splits at the first dash only: "8001-AB-7" gives "8001" and "AB-7" and so the first product.
    /// "8001" has no second piece and "8001-" an empty one, so both give null.
    /// </summary>
    private static Product? ProductOfCode(string? code) => code?.Split('-', 2) is [var number, { Length: > 0 }] ? ProductOf(number) : null;

    /// <summary>
    /// The culture must be present, though it is not stored.
    /// </summary>
    private static Body BodyOf(ServiceRequest request) =>
        request.Json<Body>("application/json-patch+json") is { Culture: not null } body ? body : throw new Refusal(400, "The culture is missing.");

    private string UserOf(ServiceRequest request) => server.UserWithCsrfToken(request).Id;

    private WebAnswer Validation(Product? product, string? code) => Answer(product is null
        ? null
        : new { isValid = true, isRegistered = code is not null && server.State.Read<Registrations>().Exists(one => one.Code == code), productInfo = product });

    private Registration? Redeem(string owner, ServiceRequest request) => Register(owner, ProductOfCode(BodyOf(request).Code), BodyOf(request).Code);

    /// <summary>
    /// An unknown product returns null before the stored list is touched.
    /// </summary>
    private Registration? Register(string owner, Product? product, string? code) => product is null ? null : server.State.Change((Registrations all) =>
    {
        // Redeeming again is harmless for the same owner, who gets the earlier registration back.
        // Another owner gets 409.
        if (code is not null && all.Find(one => one.Code == code) is { } earlier)
            return earlier.Owner == owner ? earlier : throw new Refusal(409, "already_redeemed");

        all.Add(new Registration(Guid.NewGuid().ToString(), owner, code, product, server.UtcNow));
        return all[^1];
    });

    private WebAnswer List(ServiceRequest request)
    {
        var (user, size) = (server.UserOf(request).Id, request.Number("PageSize"));
        // Offset is the id of the first registration to show, not a number. Without it nothing is
        // skipped; an id that is not among the user's own skips everything and gives an empty
        // list.
        var rest = server.State.Read<Registrations>().Where(one => one.Owner == user).SkipWhile(one => request.Query["Offset"] is { } first && one.Id != first).ToList();
        // The entry just past the page gives the next Offset: with five left and a size of 2, it
        // is the id of the third. At the end it is null.
        return Answers.Json(new { Items = rest.Take(size).Select(one => one.Told()), NextBatch = rest.ElementAtOrDefault(size)?.Id });
    }

    private sealed record Body(string? Code, string? ProductNumber, string? Culture);

    private sealed record Product(string ProductNumber, string Title, int BrickCount);

    private sealed record Registration(string Id, string Owner, string? Code, Product Product, DateTime Time)
    {
        /// <summary>
        /// "verified" tells a registration by code from one by product number alone.
        /// </summary>
        public object Told() => new { id = Id, registrationTime = Time, isValid = true, isRegistered = true, verified = Code is not null, productInfo = Product };
    }

    private sealed class Registrations : List<Registration>;
}
