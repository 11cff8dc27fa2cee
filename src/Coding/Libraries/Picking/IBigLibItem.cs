namespace Programming;

public interface IBigLibItem : IBigLibIconLoader
{
    /// <summary>Unique within its library.</summary>
    string ItemID { get; }

    bool HasPreview => false;

    /// <param name="onPreviewComplete">Called at once where there is no preview.</param>
    void PreviewAction(Action? onPreviewComplete) => onPreviewComplete?.Invoke();

    /// <summary>Also allowed while none runs.</summary>
    void InterruptPreview()
    {
    }
}
