namespace Forge.Synth;

/// <summary>A filter of the second order: the weights of the last three samples that went in and of the last two that came out.</summary>
readonly record struct Filter(double In0, double In1, double In2, double Out1, double Out2)
{
    const double Flat = 0.707;

    public static Filter LowPass(double pitch, double sharpness = Flat)
    {
        var (cos, width) = Corner(pitch, sharpness);
        return Scaled((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + width, -2 * cos, 1 - width);
    }

    public static Filter HighPass(double pitch, double sharpness = Flat)
    {
        var (cos, width) = Corner(pitch, sharpness);
        return Scaled((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + width, -2 * cos, 1 - width);
    }

    public static Filter Band(double pitch, double sharpness)
    {
        var (cos, width) = Corner(pitch, sharpness);
        return Scaled(width, 0, -width, 1 + width, -2 * cos, 1 - width);
    }

    /// <summary>Lifts or lowers the surroundings of a pitch.</summary>
    public static Filter Bell(double pitch, double sharpness, double decibels)
    {
        var (cos, width) = Corner(pitch, sharpness);
        var lift = Wave.Gain(decibels / 2);
        return Scaled(1 + width * lift, -2 * cos, 1 - width * lift, 1 + width / lift, -2 * cos, 1 - width / lift);
    }

    /// <summary>Lifts or lowers all that is above a pitch.</summary>
    public static Filter Treble(double pitch, double decibels)
    {
        var (cos, width) = Corner(pitch, Flat);
        var lift = Wave.Gain(decibels / 2);
        var slope = 2 * Math.Sqrt(lift) * width;
        var above = lift + 1 + (lift - 1) * cos;
        var below = lift + 1 - (lift - 1) * cos;
        return Scaled(lift * (above + slope), -2 * lift * (lift - 1 + (lift + 1) * cos), lift * (above - slope),
            below + slope, 2 * (lift - 1 - (lift + 1) * cos), below - slope);
    }

    static (double Cos, double Width) Corner(double pitch, double sharpness)
    {
        var (sin, cos) = Math.SinCos(Math.Tau * Math.Min(pitch / Wave.Rate, 0.47));
        return (cos, sin / (2 * sharpness));
    }

    static Filter Scaled(double in0, double in1, double in2, double out0, double out1, double out2) =>
        new(in0 / out0, in1 / out0, in2 / out0, out1 / out0, out2 / out0);

    /// <summary>One wave's way through a filter, with what it remembers of that wave.</summary>
    public struct Run
    {
        /// <summary>Keeps a dying sound away from the tiniest numbers, with which processors are a hundred times slower.</summary>
        public const float Floor = 1e-15f;

        double in1, in2, out1, out2;

        public double Next(double sample, in Filter filter)
        {
            var result = filter.In0 * sample + filter.In1 * in1 + filter.In2 * in2 + Floor - filter.Out2 * out2 - filter.Out1 * out1;
            (in2, in1) = (in1, sample);
            (out2, out1) = (out1, result);
            return result;
        }

        public void Over(Span<float> samples, Filter filter)
        {
            // A local copy stays in the processor's registers.
            var run = this;
            foreach (ref var sample in samples) sample = (float)run.Next(sample, filter);
            this = run;
        }
    }
}
