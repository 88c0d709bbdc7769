namespace Mobbi.SpaceShuttle;

/// <summary>
/// Movement of a weightless object. After a throw, it keeps its speed for a while, then slows down, and finally only drifts.
/// </summary>
public sealed class GravityPropData
{
    /// <summary>Maximum throw speed, in units per second.</summary>
    public float ZeroGMaxVelocity = 3;

    /// <summary>Speed of the random drift, in units per second.</summary>
    public float driftSpeed = .12f;

    /// <summary>Time after a throw before the object starts to slow down, in seconds.</summary>
    public float forceDuration = 2;

    /// <summary>Duration of the deceleration from the throw speed to <see cref="driftSpeed"/>, in seconds.</summary>
    public float stopForceTime = 15;

    /// <summary>Fraction of the drag velocity that a thrown object keeps.</summary>
    public float forceMultiplier = .6f;

    /// <summary>Tracks the velocity of the object during a drag.</summary>
    VelocityTracker dragTracker;

    /// <summary>Initial velocity of the last throw, in units per second.</summary>
    Vector3 throwVelocity;
    Vector3 randomDrift;

    /// <summary>Game time of the last throw, in seconds.</summary>
    double startTime = double.NegativeInfinity;

    /// <summary>Current velocity of the object while it is dragged, in units per second.</summary>
    public Vector3 DragVelocity => dragTracker.Velocity.With(z: 0);

    /// <summary>Current target velocity of the weightless object, in units per second.</summary>
    public Vector3 TargetVelocity
    {
        get
        {
            float time = (float)(Time.Now - startTime);
            float remaining = time < forceDuration ? 1 : 1 - Math.Clamp((time - forceDuration) / stopForceTime, 0, 1);
            return throwVelocity * remaining + randomDrift;
        }
    }

    /// <summary>Starts tracking the velocity of a dragged object. Called at the start of a drag.</summary>
    public void StartTracking(Vector3 position) => dragTracker = new(position);

    /// <summary>Updates the tracked velocity of a dragged object. Must be called once per frame during a drag.</summary>
    public void UpdateTracking(Vector3 position) => dragTracker.Update(position);

    /// <summary>Throws the weightless object with the velocity of the current drag.</summary>
    public void Throw()
    {
        throwVelocity = forceMultiplier * DragVelocity;
        float speed = throwVelocity.Length();
        if (speed > ZeroGMaxVelocity) throwVelocity *= ZeroGMaxVelocity / speed;
        startTime = Time.Now;
        StartDrifting();
    }

    /// <summary>Makes the weightless object drift in a random direction.</summary>
    public void StartDrifting()
    {
        var direction = Angle.Direction(GameRandom.Range(0, 360f));
        randomDrift = driftSpeed * new Vector3(direction, 0);
    }
}
