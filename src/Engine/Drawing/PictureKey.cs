using Engine.Geometry;

namespace Engine.Drawing;

/// <summary>What a picture looks like apart from its size: pictures of equal keys are cached once.</summary>
internal readonly record struct PictureKey(Texture Texture, Rect Part, Border Border, ColorRule Colors, Shading? Shading);
