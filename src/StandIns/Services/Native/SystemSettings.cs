namespace StandIns.Services.Native;

/// <summary>The phone's settings, as far as an app can open them: by an address, and an intent that is made of it.</summary>
public sealed class SystemSettings
{
    /// <summary>With the address of the page, such as "package:app".</summary>
    public event Action<string>? Opened;

    public string FromParts(string scheme, string part, string? fragment) => $"{scheme}:{part}";

    public string Parse(string address) => address;

    public Intent New(string action, string page) => action == "android.settings.APPLICATION_DETAILS_SETTINGS"
        ? new Intent(() => Opened?.Invoke(page))
        : throw new ArgumentException($"Nothing on this phone handles '{action}'.");

    public sealed class Intent(Action open)
    {
        public Intent AddCategory(string category) => this;

        public Intent SetFlags(int flags) => this;

        public void Start() => open();
    }
}
