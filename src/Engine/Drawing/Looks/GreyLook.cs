namespace Engine.Drawing.Looks;

/// <summary>Takes colour and light away from a picture.</summary>
public sealed class GreyLook : Look
{
    public GreyLook()
    {
        Takes("_Saturate", 1);
        Takes("_Light", 1);
    }

    public override ColorRule Colors(in MaterialReader values, Color tint) => Grey(values).Then(ColorRule.Multiply(tint));

    internal static ColorRule Grey(in MaterialReader values)
    {
        var light = values["_Light"].Number;
        return ColorRule.Saturate(values["_Saturate"].Number).Then(ColorRule.Multiply(new Color(light, light, light)));
    }
}
