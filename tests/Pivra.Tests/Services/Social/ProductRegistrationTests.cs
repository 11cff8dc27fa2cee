using Kivo.Social;
using StandIns.Services;

namespace Pivra.Tests.Services.Social;

public sealed class ProductRegistrationTests() : ClientTest(Hosts.Registration)
{
    private const string Code = "8001-a&b #1";

    private IProductRegistrationService Products => Root.productRegistrationService;

    [Fact]
    public void WhatIsRegisteredIsListedPageByPage()
    {
        Assert.False(Await(Products.ValidateCode(Code))!.IsRegistered);
        var redeemed = Await(Products.RedeemCode(Code))!;
        Assert.True(Await(Products.ValidateCode(Code))!.IsRegistered);
        Assert.True(Await(Products.ValidateProductNumber("8002"))!.IsValid);
        var added = Await(Products.RegisterProductByNumber("8002"))!;
        var first = Await(Products.GetUserRegisteredProducts(null, 1))!;
        var second = Await(Products.GetUserRegisteredProducts(first.NextBatchId, 1))!;

        Assert.Equal(
            [
                "GET api/v1/registrations/validate?Culture=en-US&code=8001-a%26b%20%231",
                """POST api/v1/registrations/redeem {"Code":"8001-a&b #1","Culture":"en-US"}""",
                "GET api/v1/registrations/validate?Culture=en-US&code=8001-a%26b%20%231",
                "GET api/v1/registrations/validateProductNumber?Culture=en-US&ProductNumber=8002",
                """POST api/v1/registrations/addproduct {"ProductNumber":"8002","Culture":"en-US"}""",
                "GET api/v1/registrations?Culture=en-US&PageSize=1",
                $"GET api/v1/registrations?Culture=en-US&Offset={added.Id}&PageSize=1",
            ],
            Asked);
        Assert.Equal((Status.Ok, "Pivra robot kit", 512), (redeemed.ProductInfo!.status, redeemed.ProductInfo.Title, redeemed.ProductInfo.BrickCount));
        Assert.Equal((redeemed.Id, added.Id, null), (first.Items.Single().Id, second.Items.Single().Id, second.NextBatchId));
        AssertLogged("Fetching product list at offset (none).Page size is 1");
    }

    [Fact]
    [MayLog("ProductRegistrationService")]
    public void AnEmptySuccessMeansAnInvalidCodeAndAFailureGivesNothing()
    {
        Assert.Equal(Status.InvalidCodeOrNumber, Await(Products.RedeemCode("no code"))!.ProductInfo!.status);
        Assert.Null(Answered(400, "", () => Products.RedeemCode(Code)));
        Assert.Null(Answered(400, "", () => Products.ValidateCode(Code)));
        AssertLogged("Validate product number exception : 400");
    }

    [Theory]
    [InlineData(200, "", Status.Ok)]
    [InlineData(204, "", Status.InvalidCodeOrNumber)]
    [InlineData(200, "{}", null)]
    public void AListWithoutItems(int status, string body, Status? outcome) =>
        Assert.Equal(outcome, Answered(status, body, () => Products.GetUserRegisteredProducts("", 20))?.Status);

    [Fact]
    public void InChinaAProductBelongsToTheInstallationAndNoTokenIsSent()
    {
        var china = Root.productRegistrationChinaService;

        Assert.Equal("8001", Await(china.ValidateCode(Code))!.ProductNumber);
        Assert.Equal(Status.InvalidCodeOrNumber, Await(china.ValidateProductNumber("7"))!.status);
        Assert.Equal("8001", Await(china.RedeemCode(Code, "one app"))!.ProductNumber);
        Assert.Null(Await(china.RedeemCode(Code, "another")));
        Assert.All(Calls(Hosts.RegistrationChina), call => Assert.Null(call.Headers["Authorization"] ?? call.Headers["csrfToken"]));
    }
}
