namespace Kivo.Core.UI.Cadrelo;

/// <summary>Beside the services' root: keeps the loading animations.</summary>
public sealed class CadreloManager : Component
{
    public ObjectPool<Cadrelo> CadreloPool => field ??= new(World.Resources.Load<Template>(TemplatePath), Transform, initialSize: 1);

    private string TemplatePath => GetComponent<ResourcesManager>()!.KivoSettings.uiPrefabs.cadrelo;
}
