namespace Mobbi.SpaceExplorers;

/// <summary>Swaying of the shuttle's hull, with sine waves for height, roll and pitch.</summary>
sealed class ShuttleSway(SpaceShuttle shuttle)
{
    /// <summary>Sway strength while the shuttle is flying.</summary>
    public const float FlightStrength = 1;

    /// <summary>Sway strength while the shuttle is hovering.</summary>
    public const float HoverStrength = .6f;

    /// <summary>Vertical movement of the hull. The amplitude is in units.</summary>
    static readonly Wave height = new(Amplitude: .16f, Speed: 2.1f);

    /// <summary>Roll of the hull about its longitudinal axis. The amplitude is in degrees.</summary>
    static readonly Wave roll = new(Amplitude: 5, Speed: 1.3f);

    /// <summary>Pitch of the hull, which moves the nose up and down. The amplitude is in degrees.</summary>
    static readonly Wave pitch = new(Amplitude: 2.5f, Speed: 1.7f);

    float strength;
    float targetStrength;

    /// <summary>Sine wave for one component of the shuttle's sway.</summary>
    /// <param name="Speed">Angular frequency, in radians per second.</param>
    readonly record struct Wave(float Amplitude, float Speed)
    {
        public float Evaluate(float time, float strength) => strength * Amplitude * MathF.Sin(time * Speed);
    }

    /// <summary>Sets the sway strength, which the hull approaches gradually.</summary>
    /// <param name="newStrength">Strength from 0 (at rest) to 1.</param>
    public void SetStrength(float newStrength) => targetStrength = newStrength;

    /// <summary>Updates the hull's position and rotation. Called every frame.</summary>
    public void Update()
    {
        strength = strength.MoveToward(targetStrength, Time.Delta);
        float time = (float)Time.Now;
        shuttle.hull.LocalPosition = new(0, height.Evaluate(time, strength), 0);
        shuttle.hull.LocalEulerAngles = new(roll.Evaluate(time, strength), 0, pitch.Evaluate(time, strength));
    }
}
