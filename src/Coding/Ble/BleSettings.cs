using Newtonsoft.Json;

namespace Pivra.Ble;

public sealed class BleSettings(BleSettings.Filtering? filter = null)
{
    public Filtering Filter { get; } = filter ?? new Filtering();

    /// <summary>Watches whether app and plugin keep to their protocol, and reports where they don't.</summary>
    public bool EnableSelfCheck { get; set; }

    /// <summary>The services whose devices the plugin reports, and the notifications it delivers.</summary>
    public sealed class Filtering(params GattService[] gattServices)
    {
        public GattService[] GattServices { get; } = gattServices;

        /// <summary>As the plugin reads it: JSON without white space, truth values as texts.</summary>
        public override string ToString() => JsonConvert.SerializeObject(new
        {
            GattServices = GattServices.Select(service => new
            {
                service.Uuid,
                Characteristics = service.Characteristics.Select(characteristic => new
                {
                    characteristic.Uuid,
                    NotifyValue = characteristic.NotifyValue.ToString(),
                }),
            }),
        });
    }
}
