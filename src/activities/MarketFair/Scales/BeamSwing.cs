namespace Mobbi.MarketFair;

/// <summary>Movement with which the beam of the scale tips to a new angle: a steady turn with a damped wobble.</summary>
/// <param name="Seconds">Duration in seconds.</param>
/// <param name="Amplitude">Initial amplitude of the wobble, in degrees. Negative if the beam first swings to the right.</param>
/// <param name="Count">Number of half oscillations.</param>
readonly record struct BeamSwing(float Seconds, float Amplitude, int Count)
{
    public static readonly BeamSwing VegetableAdded = new(Seconds: 1.2f, Amplitude: 5, Count: 6);

    public static readonly BeamSwing VegetableRemoved = VegetableAdded with { Amplitude = 0 };

    public static readonly BeamSwing WeightChanged = new(Seconds: 1.2f, Amplitude: 2.5f, Count: 2);

    /// <summary>Swing that shakes off the weights if there are too many.</summary>
    public static readonly BeamSwing Overloaded = new(Seconds: .4f, Amplitude: 5, Count: 1);

    /// <summary>Swing with which the scale settles after shaking off the weights.</summary>
    public static readonly BeamSwing Relieved = new(Seconds: 2, Amplitude: 10, Count: 4);

    /// <summary>Swing to each side after a tap.</summary>
    public static readonly BeamSwing Tapped = new(Seconds: .5f, Amplitude: 5, Count: 6);

    /// <summary>Returns the same swing, but beginning on one side.</summary>
    /// <param name="direction">1 for the left side, and -1 for the right side.</param>
    public BeamSwing Towards(float direction) => this with { Amplitude = Amplitude * direction };

    /// <summary>Returns the deviation of the beam from a steady turn to the new angle, in degrees.</summary>
    /// <param name="progress">From 0 to 1.</param>
    public float GetWobble(float progress) => Amplitude * (1 - progress * progress) * MathF.Sin(Count * MathF.PI * progress);
}
