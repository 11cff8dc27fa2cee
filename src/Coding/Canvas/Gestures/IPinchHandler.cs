namespace Programming;

/// <summary>Handles two fingers on the screen.</summary>
internal interface IPinchHandler
{
    void OnPinchStart(PinchEventData eventData);

    void OnPinch(PinchEventData eventData);

    void OnPinchEnd(PinchEventData eventData);
}
