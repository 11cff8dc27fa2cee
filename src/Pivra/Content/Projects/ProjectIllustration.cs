namespace Halix;

/// <summary>The picture and the name of the open project.</summary>
public abstract class ProjectIllustration : Component
{
    public abstract void SetIllustrationAndNameTag();
}
