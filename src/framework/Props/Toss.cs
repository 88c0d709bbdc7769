namespace Mobbi.ZeltPhysics;

/// <summary>Measures how fast a thing is dragged, and tells whether it is thrown when it is let go.</summary>
public class Toss
{
    // Seconds between two measurements.
    const float interval = .05f;

    readonly float tossMagnitudeTrigger = 15;
    readonly float maxMagnitude = 10;

    double timestamp;
    Vector3 position;

    public float TossMagnitudeTrigger => tossMagnitudeTrigger;

    public float MaxMagnitude => maxMagnitude;

    /// <summary>Units a second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Thrown upward, but gently. With the limits that there are, nothing is.</summary>
    public bool IsTossed { get; set; }

    /// <summary>Thrown upward.</summary>
    public bool IsThrown { get; set; }

    public bool IntervalElapsed(double time) => time - timestamp > interval;

    /// <summary>To be told where the thing is whenever it moves.</summary>
    /// <param name="isInitalPosition">Nothing before counts.</param>
    public void Stamp(Vector3 position, double time, bool isInitalPosition)
    {
        if (!isInitalPosition && !IntervalElapsed(time)) return;
        var velocity = isInitalPosition ? Vector3.Zero : (position - this.position) / interval;
        if (velocity.Length() is var speed && speed > maxMagnitude) velocity *= maxMagnitude / speed;
        float strength = new Vector2(velocity.X, velocity.Y).Length();
        bool isUpward = velocity.Y >= 0;
        IsThrown = isUpward && strength >= maxMagnitude - tossMagnitudeTrigger / 2;
        IsTossed = isUpward && strength >= tossMagnitudeTrigger && !IsThrown;
        Velocity = velocity;
        timestamp = time;
        this.position = position;
    }
}
