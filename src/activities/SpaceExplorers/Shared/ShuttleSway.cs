namespace Mobbi.SpaceExplorers;

/// <summary>Swaying of the shuttle's hull, in several overlapping waves. Its strength changes smoothly.</summary>
sealed class ShuttleSway(SpaceShuttle shuttle)
{
    /// <summary>Strength of the swaying while the shuttle flies.</summary>
    public const float FlightStrength = 1;

    /// <summary>Strength of the swaying while the shuttle hovers.</summary>
    public const float HoverStrength = .6f;

    /// <summary>Up and down movement, in units.</summary>
    static readonly Wave height = new(Amplitude: .16f, Speed: 2.1f);

    /// <summary>Rotation about the length of the shuttle, in degrees.</summary>
    static readonly Wave roll = new(Amplitude: 5, Speed: 1.3f);

    /// <summary>Up and down rotation of the nose, in degrees.</summary>
    static readonly Wave pitch = new(Amplitude: 2.5f, Speed: 1.7f);

    float strength;
    float targetStrength;

    /// <summary>Sine wave of one of the shuttle's movements.</summary>
    /// <param name="Speed">Angular frequency, in radians per second.</param>
    readonly record struct Wave(float Amplitude, float Speed)
    {
        public float Evaluate(float time, float strength) => strength * Amplitude * MathF.Sin(time * Speed);
    }

    /// <summary>Starts a smooth change to a new strength, from 0 (at rest) to 1.</summary>
    public void SetStrength(float newStrength) => targetStrength = newStrength;

    /// <summary>Moves the hull. Called once per frame.</summary>
    public void Update()
    {
        strength = strength.MoveToward(targetStrength, Time.Delta);
        float time = (float)Time.Now;
        shuttle.hull.LocalPosition = new(0, height.Evaluate(time, strength), 0);
        shuttle.hull.LocalEulerAngles = new(roll.Evaluate(time, strength), 0, pitch.Evaluate(time, strength));
    }
}
