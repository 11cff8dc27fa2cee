using System.Numerics;

namespace Halix;

/// <summary>Tells the material of the image beside it from where to where its sprite reaches in the height of its texture.</summary>
public sealed class UVSetter : Component
{
    public void SetUVCoordinates()
    {
        if (GetComponent<Image>() is not { ShownSprite: { } sprite, Material: { } material })
            return;

        var shown = ImageEffect.ShareOfTexture(sprite);
        material["_YCoordinates"] = new Vector4(shown.YMin, shown.YMax, 0, 0);
    }

    protected override void OnCreated() => SetUVCoordinates();
}
