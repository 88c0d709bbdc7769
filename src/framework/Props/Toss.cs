namespace Mobbi.ZeltPhysics;

/// <summary>Measures the velocity of a dragged object, and determines whether it is thrown when released.</summary>
public class Toss
{
    // Interval between two measurements of the drag velocity, in seconds.
    const float SampleInterval = .05f;

    double timestamp;
    Vector3 position;

    public float TossMagnitudeTrigger => 15;

    public float MaxMagnitude => 10;

    /// <summary>Velocity of the dragged object, in world units per second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>
    /// Whether the object has been tossed gently upward. <see cref="Stamp"/> always resets this to false, because any movement fast enough
    /// for a toss counts as a throw.
    /// </summary>
    public bool IsTossed { get; set; }

    /// <summary>Whether the object has been thrown upward.</summary>
    public bool IsThrown { get; set; }

    // Minimum speed of an upward throw, in units per second. Only the movement on the screen is measured.
    float MinThrowSpeed => MaxMagnitude - TossMagnitudeTrigger / 2;

    public bool IntervalElapsed(double time) => time - timestamp > SampleInterval;

    /// <summary>Samples the position of the dragged object, and updates its velocity. Must be called whenever the object moves.</summary>
    /// <param name="isInitalPosition">Whether this is the start of a new drag.</param>
    public void Stamp(Vector3 position, double time, bool isInitalPosition)
    {
        if (isInitalPosition) Record(position, time, velocity: Vector3.Zero);
        else if (IntervalElapsed(time)) Record(position, time, LimitSpeed((position - this.position) / SampleInterval));
    }

    void Record(Vector3 position, double time, Vector3 velocity)
    {
        this.position = position;
        timestamp = time;
        Velocity = velocity;
        IsThrown = IsFastEnoughToThrow(velocity);
        IsTossed = false;
    }

    Vector3 LimitSpeed(Vector3 velocity)
    {
        float speed = velocity.Length();
        return speed > MaxMagnitude ? velocity * (MaxMagnitude / speed) : velocity;
    }

    bool IsFastEnoughToThrow(Vector3 velocity)
    {
        float speedOnScreen = new Vector2(velocity.X, velocity.Y).Length();
        return velocity.Y >= 0 && speedOnScreen >= MinThrowSpeed;
    }
}
