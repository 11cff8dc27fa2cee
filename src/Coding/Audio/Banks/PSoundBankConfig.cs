namespace Programming;

/// <summary>What a folder of the sound library holds.</summary>
internal sealed class PSoundBankConfig
{
    public const string SoundBankConfigFileName = "soundbank.json";

    /// <summary>Added to a sound's number in the bank, it gives the number that programs store.</summary>
    public int StartIndex;

    /// <summary>The names of the sounds' files.</summary>
    public Dictionary<int, string> Sounds = [];
}
