namespace Mobbi.ZeltPhysics;

/// <summary>Measures the velocity of a dragged object, and determines whether it is thrown when released.</summary>
public class Toss
{
    // Interval between two measurements of the drag velocity, in seconds.
    const float Interval = .05f;

    double timestamp;
    Vector3 position;

    public float TossMagnitudeTrigger => 15;

    public float MaxMagnitude => 10;

    /// <summary>Velocity of the dragged object, in units per second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>
    /// Whether the object has been tossed gently upward. Never true at present, because <see cref="MaxMagnitude"/> limits the speed to less
    /// than <see cref="TossMagnitudeTrigger"/>.
    /// </summary>
    public bool IsTossed { get; set; }

    /// <summary>Whether the object has been thrown upward.</summary>
    public bool IsThrown { get; set; }

    public bool IntervalElapsed(double time) => time - timestamp > Interval;

    /// <summary>Records the position of the dragged object, and updates its velocity. Must be called whenever the object moves.</summary>
    /// <param name="isInitalPosition">Whether to start a new measurement.</param>
    public void Stamp(Vector3 position, double time, bool isInitalPosition)
    {
        if (!isInitalPosition && !IntervalElapsed(time)) return;
        Velocity = isInitalPosition ? Vector3.Zero : LimitSpeed((position - this.position) / Interval);
        UpdateThrow();
        timestamp = time;
        this.position = position;
    }

    Vector3 LimitSpeed(Vector3 velocity)
    {
        float speed = velocity.Length();
        return speed > MaxMagnitude ? velocity * (MaxMagnitude / speed) : velocity;
    }

    // Determines whether the object would be thrown or tossed if it were released now.
    void UpdateThrow()
    {
        float speedOnScreen = new Vector2(Velocity.X, Velocity.Y).Length();
        bool isUpward = Velocity.Y >= 0;
        float minThrowSpeed = MaxMagnitude - TossMagnitudeTrigger / 2;
        IsThrown = isUpward && speedOnScreen >= minThrowSpeed;
        IsTossed = isUpward && speedOnScreen >= TossMagnitudeTrigger && !IsThrown;
    }
}
