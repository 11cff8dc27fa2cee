using Kivo.Core.Network;
using Kivo.Core.Promises;

namespace Kivo.Core;

public static class AnswerReading
{
    /// <summary>The answer's body as a model. One that is no such model rejects the promise.</summary>
    public static Promise<T> Read<T>(this Promise<HTTPResponse> answer) => answer.Select(Read<T>);

    public static T Read<T>(this HTTPResponse answer) => CustomJSONPrivateSetterModel.Create<T>(answer.Text);

    /// <summary>For requests of which only the success counts.</summary>
    public static async Promise Unread(this Promise<HTTPResponse> answer) => await answer;
}
