using System.Numerics;
using Modules.ConnectionCenter.Tweening.Model;

namespace Modules.ConnectionCenter.Tweening;

internal sealed class FloatTweener : Tweener<float>
{
    protected override float GetLerpValue(Data<float> ends, float evaluation) => ends.From + (ends.To - ends.From) * evaluation;
}

internal sealed class ColorTweener : Tweener<Color>
{
    protected override Color GetLerpValue(Data<Color> ends, float evaluation) => ends.From + (ends.To - ends.From) * evaluation;
}

internal sealed class Vector2Tweener : Tweener<Vector2>
{
    protected override Vector2 GetLerpValue(Data<Vector2> ends, float evaluation) => ends.From + (ends.To - ends.From) * evaluation;
}

internal sealed class Vector3Tweener : Tweener<Vector3>
{
    protected override Vector3 GetLerpValue(Data<Vector3> ends, float evaluation) => ends.From + (ends.To - ends.From) * evaluation;
}
