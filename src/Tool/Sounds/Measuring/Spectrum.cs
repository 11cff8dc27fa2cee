using NAudio.Dsp;
using Tool.Sounds.Synthesis;

namespace Tool.Sounds.Measuring;

/// <summary>Which pitches a stretch of a wave holds.</summary>
internal sealed class Spectrum
{
    private readonly Complex[] bins;

    /// <param name="order">The stretch is two to this power samples long.</param>
    public Spectrum(Wave wave, int middle, int order)
    {
        bins = new Complex[1 << order];
        for (var i = 0; i < bins.Length; i++)
            bins[i].X = wave[middle - bins.Length / 2 + i] * (float)FastFourierTransform.HannWindow(i, bins.Length);
        FastFourierTransform.FFT(true, order, bins);
    }

    /// <summary>The strongest between two pitches, and its strength: 1 for a sine of full scale.</summary>
    public (double Pitch, double Strength) Strongest(double from, double to)
    {
        var bin = Enumerable.Range(Bin(from), Bin(to) - Bin(from) + 1).MaxBy(Strength);
        return ((double)bin * Wave.Rate / bins.Length, Strength(bin));
    }

    private int Bin(double pitch) => (int)Math.Round(pitch * bins.Length / Wave.Rate);

    private double Strength(int bin) => 4 * double.Hypot(bins[bin].X, bins[bin].Y);
}
