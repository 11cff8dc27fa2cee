namespace Programming;

public interface ISignButtonHandler
{
    void OnSignButtonClicked();
}
