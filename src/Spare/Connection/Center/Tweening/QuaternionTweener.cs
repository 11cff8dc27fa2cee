using System.Numerics;
using Modules.ConnectionCenter.Tweening.Model;

namespace Modules.ConnectionCenter.Tweening;

internal sealed class QuaternionTweener : Tweener<Quaternion>
{
    protected override Quaternion GetLerpValue(Data<Quaternion> ends, float evaluation) => Quaternion.Lerp(ends.From, ends.To, evaluation);
}
