namespace Toybox.Toys.Motion;

/// <summary>
/// Animation curve: a value, such as an angle in degrees, over the time in an animation clip. A plain number is a constant curve, and
/// curves can be added: <c>-20 + Swing(6)</c> swings around -20.
/// </summary>
/// <param name="Centre">Constant offset of the curve.</param>
/// <param name="Movement">Deviation from the centre over time, or null for a constant curve.</param>
public sealed record Track(float Centre, TrackMovement? Movement = null)
{
    /// <summary>The same curve, mirrored around its centre.</summary>
    public Track Opposite => this with { Movement = Negate(Movement) };

    public static implicit operator Track(float value) => new(value);

    public static Track operator +(Track a, Track b) => new(a.Centre + b.Centre, Add(a.Movement, b.Movement));

    public static Track operator -(Track track) => new(-track.Centre, Negate(track.Movement));

    /// <summary>Returns the value of the curve at a time in the clip.</summary>
    /// <param name="time">Time since the start of the clip, in seconds.</param>
    /// <param name="clipSeconds">Duration of the clip, in seconds.</param>
    public float GetValue(float time, float clipSeconds) => Movement is null ? Centre : Centre + Movement(time, clipSeconds);

    static TrackMovement? Add(TrackMovement? a, TrackMovement? b)
    {
        if (a is null) return b;
        if (b is null) return a;
        return (time, clipSeconds) => a(time, clipSeconds) + b(time, clipSeconds);
    }

    static TrackMovement? Negate(TrackMovement? movement) =>
        movement is null ? null : (time, clipSeconds) => -movement(time, clipSeconds);
}

/// <summary>Function that returns the deviation of a <see cref="Track"/> from its centre.</summary>
/// <param name="time">Time since the start of the clip, in seconds.</param>
/// <param name="clipSeconds">Duration of the clip, in seconds.</param>
public delegate float TrackMovement(float time, float clipSeconds);
