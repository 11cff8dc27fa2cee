using Engine.Input;
using Engine.Objects;
using Kivo.Core.UI;

namespace Pivra.Tests.Services;

internal static class GateAnswers
{
    /// <summary>Reads the gate's question, and types an answer with as many digits as the right one.</summary>
    public static void AnswerGate(this World world, bool rightly)
    {
        var words = world.FindComponent<ParentalGateWindow>()!.QuestionText.Text.Split(' ');
        var (left, right) = (int.Parse(words[0]), int.Parse(words[2]));
        var answer = words[1] == "x" ? left * right : left / right;
        foreach (var digit in $"{(rightly ? answer : answer ^ 1)}")
            world.Type($"{digit}");
    }
}
