namespace Mobbi.MarketFair;

/// <summary>Motion of the scale's beam as it tips to a new angle: a linear rotation with a damped wobble.</summary>
/// <param name="Seconds">Duration, in seconds.</param>
/// <param name="Amplitude">Initial amplitude of the wobble, in degrees. Positive to swing to the left first, negative to swing to the right
/// first.</param>
/// <param name="Count">Number of half cycles of the wobble.</param>
readonly record struct BeamSwing(float Seconds, float Amplitude, int Count)
{
    public static readonly BeamSwing VegetableAdded = new(Seconds: 1.2f, Amplitude: 5, Count: 6);

    public static readonly BeamSwing VegetableRemoved = VegetableAdded with { Amplitude = 0 };

    public static readonly BeamSwing WeightChanged = new(Seconds: 1.2f, Amplitude: 2.5f, Count: 2);

    /// <summary>Swing of an overloaded scale, just before it shakes off its weights.</summary>
    public static readonly BeamSwing Overloaded = new(Seconds: .4f, Amplitude: 5, Count: 1);

    /// <summary>Swing of the scale after it has shaken off its weights.</summary>
    public static readonly BeamSwing Relieved = new(Seconds: 2, Amplitude: 10, Count: 4);

    /// <summary>Swing of the scale in response to a tap.</summary>
    public static readonly BeamSwing Tapped = new(Seconds: .5f, Amplitude: 5, Count: 6);

    /// <summary>Returns a copy that swings towards a given side first.</summary>
    /// <param name="direction">1 for the left side, -1 for the right side.</param>
    public BeamSwing Towards(float direction) => this with { Amplitude = Amplitude * direction };

    /// <summary>Returns the wobble as an offset from the linear rotation, in degrees.</summary>
    /// <param name="progress">Progress of the swing, from 0 to 1.</param>
    public float GetWobble(float progress) => Amplitude * (1 - progress * progress) * MathF.Sin(Count * MathF.PI * progress);
}
