using System.Numerics;
using Engine.Drawing;

namespace Tool.Art.Colors;

/// <summary>How people see colours of whom one kind of cone is missing.</summary>
internal sealed record Sight(string Name, Vector3 Red, Vector3 Green, Vector3 Blue)
{
    public static Sight[] All { get; } =
    [
        new("usual", Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ),
        new("red-blind", new(0.152286f, 1.052583f, -0.204868f), new(0.114503f, 0.786281f, 0.099216f), new(-0.003882f, -0.048116f, 1.051998f)),
        new("green-blind", new(0.367322f, 0.860646f, -0.227968f), new(0.280085f, 0.672501f, 0.047413f), new(-0.01182f, 0.04294f, 0.968881f)),
        new("blue-blind", new(1.255528f, -0.076749f, -0.178779f), new(-0.078411f, 0.930809f, 0.147602f), new(0.004733f, 0.691367f, 0.3039f)),
    ];

    public Paint See(Color color)
    {
        var light = new Vector3(Paint.ToLight(color.R), Paint.ToLight(color.G), Paint.ToLight(color.B));
        var seen = new Vector3(Vector3.Dot(Red, light), Vector3.Dot(Green, light), Vector3.Dot(Blue, light));
        return Paint.FromLight(Vector3.Clamp(seen, Vector3.Zero, Vector3.One));
    }
}
