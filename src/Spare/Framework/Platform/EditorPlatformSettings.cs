namespace Modules.Common.Platform;

/// <summary>For authoring tools; the app itself never selects it.</summary>
public sealed class EditorPlatformSettings : PlatformSettings
{
    public override bool IsPhone => false;

    public override int PlatformFontStyle => 0;

    protected override Font LoadFont() => Font.Named("Arial");
}
