using System.Collections;
using Halix;
using Kivo.Core.Promises;
using Kivo.Logger;
using Modules.Common.Json;

namespace Pivra.Services.Sync;

/// <summary>One step of a run.</summary>
public abstract class Synchroniser
{
    protected readonly IJsonParser jsonParser = new LibraryJsonParser();

    protected Synchroniser()
    {
        Logger = LogManager.GetLogger(GetType());
        jsonParser.Initialize();
        KivoIntegrationHandler.OnInitializationComplete += facade => integrationHandler = facade;
    }

    /// <summary>None until the facade is ready.</summary>
    protected KivoIntegrationHandler? integrationHandler { get; private set; }

    protected ILog Logger { get; }

    /// <summary>The facade while somebody is logged in, and this device's state is theirs.</summary>
    protected KivoIntegrationHandler? Cloud =>
        integrationHandler is { KivoidService.IsAuthenticated: true, ProfileService.UserProfile.UserID: var user } && user == SynchronisationUtil.LatestUser ? integrationHandler : null;

    /// <param name="onCompleteCallback">Called exactly once, whatever goes wrong, and perhaps before this returns.</param>
    public void Synchronise(Action? onCompleteCallback) =>
        Step().Catch(error => Logger.Error("The step has failed: " + error)).Then(() => onCompleteCallback?.Invoke()).Done();

    public abstract void SaveStateLocally();

    /// <summary>Forgets all that belongs to the user.</summary>
    public virtual void Reset()
    {
    }

    /// <summary>Lets a step wait for one of the facade's callbacks.</summary>
    protected static Promise<T> Answer<T>(Action<Action<T>> ask)
    {
        var answer = new Promise<T>();
        ask(answer.Resolve);
        return answer;
    }

    /// <summary>Lets a step wait for something that is worked out beside the frames.</summary>
    /// <param name="compute">Must touch nothing of the world.</param>
    protected static async Promise<T> Beside<T>(Func<T> compute)
    {
        var (job, end) = (App.World.RunInBackground(compute), new Promise());
        CoroutineRunner.GetOrCreate().RunCoroutine(ResolveAfter(job, end));
        await end;
        return job.Result;
    }

    /// <summary>An <c>async</c> method, so that what it throws rejects its promise.</summary>
    protected abstract Promise Step();

    private static IEnumerator ResolveAfter(IOperation job, Promise end)
    {
        yield return job;
        end.Resolve();
    }
}
