using Tool.Models.Bricks;

namespace Tool.Models;

/// <summary>Steps after which a model can do something new.</summary>
internal sealed class BuildStage(string name)
{
    public string Name => name;

    public List<List<Brick>> Steps { get; } = [];

    public IEnumerable<Brick> Bricks => Steps.SelectMany(step => step);
}
