namespace Mobbi.SpaceExplorers;

/// <summary>Swaying motion of the shuttle's hull, which combines sine waves for height, roll and pitch.</summary>
sealed class ShuttleSway(SpaceShuttle shuttle)
{
    /// <summary>Strength of the swaying while the shuttle flies.</summary>
    public const float FlightStrength = 1;

    /// <summary>Strength of the swaying while the shuttle hovers.</summary>
    public const float HoverStrength = .6f;

    /// <summary>Vertical movement of the hull, in units.</summary>
    static readonly Wave height = new(Amplitude: .16f, Speed: 2.1f);

    /// <summary>Rotation of the hull about its longitudinal axis, in degrees.</summary>
    static readonly Wave roll = new(Amplitude: 5, Speed: 1.3f);

    /// <summary>Up and down tilt of the shuttle's nose, in degrees.</summary>
    static readonly Wave pitch = new(Amplitude: 2.5f, Speed: 1.7f);

    float strength;
    float targetStrength;

    /// <summary>Sine wave of one of the shuttle's movements.</summary>
    /// <param name="Speed">Angular frequency, in radians per second.</param>
    readonly record struct Wave(float Amplitude, float Speed)
    {
        public float Evaluate(float time, float strength) => strength * Amplitude * MathF.Sin(time * Speed);
    }

    /// <summary>Sets the target strength of the swaying, from 0 (at rest) to 1. The current strength changes gradually.</summary>
    public void SetStrength(float newStrength) => targetStrength = newStrength;

    /// <summary>Updates the position and rotation of the hull. Called once per frame.</summary>
    public void Update()
    {
        strength = strength.MoveToward(targetStrength, Time.Delta);
        float time = (float)Time.Now;
        shuttle.hull.LocalPosition = new(0, height.Evaluate(time, strength), 0);
        shuttle.hull.LocalEulerAngles = new(roll.Evaluate(time, strength), 0, pitch.Evaluate(time, strength));
    }
}
