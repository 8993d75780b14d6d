/*
 * Filters a sound sample by sample with coefficients fixed at creation. Next keeps state between
 * calls, so each channel needs its own filter, fed in order.
 */
namespace Karvex.Tools.Content.Sounds;

/// <summary>A second-order audio filter. Cutoff (corner) frequencies are in hertz.</summary>
public sealed class Filter
{
    private readonly double b0, b1, b2, a1, a2;
    private double one, two;

    private Filter(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public static Filter HighPass(double corner, double quality = 0.7071)
    {
        // The tangent offsets the bilinear transform's frequency warping. The corner must stay
        // below half of Mix.Rate, where the tangent has its pole.
        var k = Math.Tan(Math.PI * corner / Mix.Rate);
        return new(1, -2, 1, 1 + k / quality + k * k, 2 * (k * k - 1), 1 - k / quality + k * k);
    }

    /// <summary>Creates a filter that amplifies everything above the cutoff frequency.</summary>
    public static Filter HighShelf(double corner, double decibels, double quality)
    {
        var k = Math.Tan(Math.PI * corner / Mix.Rate);
        var high = Math.Pow(10, decibels / 20);
        var middle = Math.Sqrt(high);
        // Both coefficient sets sum to 4k², so the lowest frequencies keep a gain of 1. The
        // highest approach high, about 1.585 for 4 decibels.
        return new(high + middle * k / quality + k * k, 2 * (k * k - high), high - middle * k / quality + k * k,
            1 + k / quality + k * k, 2 * (k * k - 1), 1 - k / quality + k * k);
    }

    public double Next(double input)
    {
        var output = b0 * input + one;
        // Reads two from the previous call, so it must run before two is replaced.
        one = b1 * input - a1 * output + two;
        two = b2 * input - a2 * output;
        return output;
    }
}
