namespace Halix;

/// <summary>The screen that covers a change of scenes.</summary>
public class LoadingScene : CScene
{
    public EScene Destination { get; private set; }

    public void SetDestination(EScene destination) => Destination = destination;
}
