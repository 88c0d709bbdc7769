namespace Mobbi.MarketFair;

/// <summary>Motion of the scale's beam when it tips to a new angle: a linear rotation with a damped wobble.</summary>
/// <param name="Seconds">Duration in seconds.</param>
/// <param name="Amplitude">Initial amplitude of the wobble, in degrees. Negative if the beam first swings to the right.</param>
/// <param name="Count">Number of half cycles of the wobble.</param>
readonly record struct BeamSwing(float Seconds, float Amplitude, int Count)
{
    public static readonly BeamSwing VegetableAdded = new(Seconds: 1.2f, Amplitude: 5, Count: 6);

    public static readonly BeamSwing VegetableRemoved = VegetableAdded with { Amplitude = 0 };

    public static readonly BeamSwing WeightChanged = new(Seconds: 1.2f, Amplitude: 2.5f, Count: 2);

    /// <summary>Swing of an overloaded scale, which then shakes off its weights.</summary>
    public static readonly BeamSwing Overloaded = new(Seconds: .4f, Amplitude: 5, Count: 1);

    /// <summary>Swing after the scale has shaken off its weights.</summary>
    public static readonly BeamSwing Relieved = new(Seconds: 2, Amplitude: 10, Count: 4);

    /// <summary>Swing after the player has tapped the scale.</summary>
    public static readonly BeamSwing Tapped = new(Seconds: .5f, Amplitude: 5, Count: 6);

    /// <summary>Returns a copy of the swing that starts towards the given side.</summary>
    /// <param name="direction">1 for the left side, and -1 for the right side.</param>
    public BeamSwing Towards(float direction) => this with { Amplitude = Amplitude * direction };

    /// <summary>Returns the wobble at a moment of the swing, as an offset from the linear rotation in degrees.</summary>
    /// <param name="progress">Progress of the swing, from 0 to 1.</param>
    public float GetWobble(float progress) => Amplitude * (1 - progress * progress) * MathF.Sin(Count * MathF.PI * progress);
}
