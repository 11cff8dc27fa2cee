namespace Pivra;

/// <summary>Brings the services' root into the scene.</summary>
public sealed class KivoIntegrationInitializer : Component
{
    [Authored]
    public Template KivoSceneContextTemplate { get; set; } = null!;

    protected override void OnCreated() => World.Instantiate(KivoSceneContextTemplate, Transform);
}
