using BuildingInstructions;

namespace Halix;

/// <summary>Goes by the coding component, and takes the device for a phone until that runs.</summary>
public sealed class DeviceFamilyProvider : IDeviceFamilyProvider
{
    public bool IsPhone() => ZIBHub.Instance is not { IsZIBInitialized: true, IsPhone: false };

    public void SetIsPhone(bool isPhone) => throw new NotImplementedException("The size of the screen decides what is a phone.");
}
