namespace Toybox.Synth;

/// <summary>First three formants of a speech sound: resonance frequencies of the vocal tract, in hertz.</summary>
readonly record struct Formants(double First, double Second, double Third)
{
    public static Formants operator +(Formants a, Formants b) => new(a.First + b.First, a.Second + b.Second, a.Third + b.Third);

    public static Formants operator *(Formants formants, double scale) =>
        new(formants.First * scale, formants.Second * scale, formants.Third * scale);

    public static Formants operator /(Formants formants, double divisor) =>
        new(formants.First / divisor, formants.Second / divisor, formants.Third / divisor);

    /// <summary>Interpolates linearly between two sets of formants.</summary>
    public static Formants Lerp(Formants from, Formants to, double t) => new(from.First + t * (to.First - from.First),
        from.Second + t * (to.Second - from.Second), from.Third + t * (to.Third - from.Third));
}
