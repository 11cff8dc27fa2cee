namespace Programming;

public interface IBackspaceButtonHandler
{
    void OnBackspaceButtonClicked();
}
