using Engine.Objects;

namespace StandIns.Services.Native;

/// <summary>The classes of the phone and of its plugin that the app's services layer calls by name.</summary>
public sealed class NativeHelpers
{
    public NativeHelpers(World app, Phone phone)
    {
        var classes = app.Platform.NativeClasses;
        classes.Register("java.util.Locale", new NativeLocale.Statics(app));
        classes.Register("android.os.Build$VERSION", new { RELEASE = "14" });
        classes.Register("android.net.Uri", SystemSettings);
        classes.Register("android.content.Intent", SystemSettings);
        classes.Register("com.kivo.core.RuntimePermissions", new RuntimePermissions(phone));
        classes.Register("com.kivo.core.NativeViews", new NativeViews(app));
    }

    public SystemSettings SystemSettings { get; } = new();
}
