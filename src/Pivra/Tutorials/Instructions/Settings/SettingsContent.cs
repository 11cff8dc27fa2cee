using Newtonsoft.Json;

namespace BuildingInstructions;

/// <summary>How large the viewer shows things. A text may name each value as its field or as its property; the later one counts.</summary>
public sealed class SettingsContent
{
    [JsonProperty] private float phoneScaleFactor = 1.17f;
    [JsonProperty] private float tabletScaleFactor = 1;
    [JsonProperty] private float eyeWarningSize = 128;
    [JsonProperty] private float rotateBlockSize = 128;

    public event Action? onValueChanged;

    public float PhoneScaleFactor
    {
        get => phoneScaleFactor;
        set => Change(out phoneScaleFactor, value);
    }

    public float TabletScaleFactor
    {
        get => tabletScaleFactor;
        set => Change(out tabletScaleFactor, value);
    }

    /// <summary>Width and height, in canvas units.</summary>
    public float EyeWarningSize
    {
        get => eyeWarningSize;
        set => Change(out eyeWarningSize, value);
    }

    /// <inheritdoc cref="EyeWarningSize"/>
    public float RotateBlockSize
    {
        get => rotateBlockSize;
        set => Change(out rotateBlockSize, value);
    }

    public void OnValueChanged() => onValueChanged?.Invoke();

    private void Change(out float setting, float value)
    {
        setting = value;
        OnValueChanged();
    }
}
