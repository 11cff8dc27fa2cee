namespace Modules.ConnectionCenter;

internal static class CenterPictures
{
    public const string Hub = "Connection/Center/Hub";
    public const string Plugged = "Connection/Center/Plugged";
    public const string Unplugged = "Connection/Center/Unplugged";
    public const string Hand = "Connection/Center/Hand";
    public const string Ring = "Connection/Center/Ring";

    /// <summary>We have drawn one hub, which stands for all. Only two types ever need something unplugged.</summary>
    public static HubSpriteProvider HubIndicator() => new(
        new HubIndicatorMap(HubType.Generic, Hub),
        new HubIndicatorMap(HubType.Hub64, Hub),
        new HubIndicatorMap(HubType.Hub65, Hub, Unplugged, Plugged),
        new HubIndicatorMap(HubType.Hub66, Hub),
        new HubIndicatorMap(HubType.Hub128, Hub, Unplugged, Plugged));

    /// <summary>Fills clockwise from its top.</summary>
    public static Image FillingRound(this Image picture)
    {
        (picture.Mode, picture.Fill) = (ImageMode.Filled, new Fill(FillMethod.Radial, Amount: 0, Edge.Top));
        return picture;
    }
}
