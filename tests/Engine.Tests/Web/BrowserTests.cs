using Engine.Logging;
using Engine.Web;

namespace Engine.Tests.Web;

public class BrowserTests
{
    [Theory]
    [InlineData("https://example.org/help?about=a b", "https://example.org/help?about=a%20b")]
    [InlineData("HTTP://example.org", "http://example.org/")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("/bin/sh", null)]
    [InlineData("--help", null)]
    [InlineData(null, null)]
    public void Only_web_addresses_are_opened(string? address, string? opened)
    {
        var browser = new Browser(new EngineLog());
        Uri? shown = null;
        browser.Desktop = (page, _) => shown = page;

        Assert.Equal(opened != null, browser.Open(address));
        Assert.Equal(opened, shown?.AbsoluteUri);
    }
}
