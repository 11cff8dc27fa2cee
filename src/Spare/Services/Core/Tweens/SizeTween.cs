/*
 * Applies moves to the SizeDelta of a RectTransform: z is 0 when read and dropped when written,
 * and the local flag changes nothing.
 */
using System.Numerics;

namespace Kivo.Core.Tweens;

/// <summary>Changes the size of its object.</summary>
[Needs(typeof(RectTransform))]
public sealed class SizeTween : AbstractTween
{
    private RectTransform Place => (RectTransform)Transform;

    public void StopExpanding() => DropAll();

    protected override Vector3 Read(bool isLocal) => new(Place.SizeDelta, 0);

    protected override void Write(Vector3 value, bool isLocal) => Place.SizeDelta = value.AsVector2();
}
