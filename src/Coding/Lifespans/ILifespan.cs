namespace Programming;

/// <summary>Something that can be current: it sets itself up when it becomes so, and tears that down when it no longer is.</summary>
public interface ILifespan
{
    void BeginLifespan();

    void EndLifespan();
}
