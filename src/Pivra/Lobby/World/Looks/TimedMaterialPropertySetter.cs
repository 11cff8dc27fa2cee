namespace Halix;

/// <summary>Gives a material one texture after the other, round and round.</summary>
public sealed class TimedMaterialPropertySetter : Component
{
    private float _timeSinceLastUpdate;
    private int _index;

    [Authored]
    public Texture[] NoiseTextures { get; set; } = [];

    [Authored]
    public Material Material { get; set; } = null!;

    /// <summary>Seconds for each.</summary>
    [Authored]
    public float UpdateRate { get; set; } = 0.25f;

    [Authored]
    public string MaterialKey { get; set; } = "_NoiseTex";

    protected override void OnUpdate()
    {
        _timeSinceLastUpdate += World.Clock.Delta;
        if (_timeSinceLastUpdate < UpdateRate || NoiseTextures is [])
            return;

        _timeSinceLastUpdate = 0;
        Material[MaterialKey] = NoiseTextures[_index];
        _index = (_index + 1) % NoiseTextures.Length;
    }
}
