namespace Programming;

/// <summary>Draws nothing, but takes hits.</summary>
internal sealed class WonkyQuad : Image
{
    protected override bool HasOwnMesh => true;

    protected override void BuildMesh(Mesh built)
    {
    }
}
