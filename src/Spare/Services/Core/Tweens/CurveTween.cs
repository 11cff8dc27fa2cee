/*
 * Applies moves to the object's position; the local flag picks the frame for both reading and
 * writing, so given ends must be in that frame.
 */
using System.Numerics;

namespace Kivo.Core.Tweens;

/// <summary>Moves its object.</summary>
public sealed class CurveTween : AbstractTween
{
    public void StopAllMovement() => DropAll();

    protected override Vector3 Read(bool isLocal) => isLocal ? Transform.LocalPosition : Transform.Position;

    protected override void Write(Vector3 value, bool isLocal)
    {
        if (isLocal)
            Transform.LocalPosition = value;
        else
            Transform.Position = value;
    }
}
