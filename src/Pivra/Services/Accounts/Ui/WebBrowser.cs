using Kivo.Core.Network;
using Pivra;

namespace Kivo.Core.UI;

/// <summary>Shows a page in the device's browser tab, over the app.</summary>
public static class WebBrowser
{
    public static void Open(string url) => LaunchUrl(url);

    /// <exception cref="UriFormatException">It is no http or https address.</exception>
    public static void LaunchUrl(string url)
    {
        if (!WebAddress.TryParse(url, out _))
            throw new UriFormatException("The browser tab shows only http and https addresses.");

        var classes = App.World.Platform.NativeClasses;
        var activity = classes[NativeClasses.Player].Get<NativeObject>("currentActivity");
        var intent = classes.New("android.support.customtabs.CustomTabsIntent$Builder").Call<NativeObject>("build");
        intent.Call("launchUrl", activity, classes["android.net.Uri"].Call<NativeObject>("parse", url));
    }

    /// <summary>For platforms whose tab stays open after its redirect. This one's closes by itself.</summary>
    public static void DismissNativeView()
    {
    }
}
