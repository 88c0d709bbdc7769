namespace Mobbi.SpaceShuttle;

/// <summary>
/// How something goes on that a finger has thrown where nothing weighs anything: for a while as fast as the hand was, then slower and
/// slower, until it only strays about.
/// </summary>
public sealed class GravityPropData
{
    /// <summary>Units a second; no throw is faster, and so much it strays when it was not thrown.⧉2</summary>
    public float ZeroGMaxVelocity = 3;
    public float driftSpeed = .12f;

    /// <summary>Seconds at full speed, and until the rest of it is gone.⧉2</summary>
    public float forceDuration = 2;
    public float stopForceTime = 15;

    /// <summary>The share of the hand's speed that it keeps.</summary>
    public float forceMultiplier = .6f;

    VelocityTracker hand;
    Vector3 direction;
    Vector3 randomDrift;
    double startTime = double.NegativeInfinity;

    /// <summary>As fast as a finger had it last.</summary>
    public Vector3 DragVelocity => hand.Velocity.With(z: 0);

    /// <summary>How fast it should go now.</summary>
    public Vector3 Speed
    {
        get
        {
            float time = (float)(Time.Now - startTime);
            float left = time < forceDuration ? 1 : 1 - Math.Clamp((time - forceDuration) / stopForceTime, 0, 1);
            return direction * left + randomDrift;
        }
    }

    /// <summary>It lies in a hand from now on.</summary>
    public void Take(Vector3 position) => hand = new(position);

    /// <summary>Call it once a frame while a finger has it.</summary>
    public void Follow(Vector3 position) => hand.Update(position);

    public void LetGo()
    {
        direction = forceMultiplier * DragVelocity;
        float speed = direction.Length();
        if (speed > ZeroGMaxVelocity) direction *= ZeroGMaxVelocity / speed;
        startTime = Time.Now;
        StartDrifting();
    }

    /// <summary>Lets it begin to stray somewhere.</summary>
    public void StartDrifting()
    {
        var direction = Angle.Direction(Chance.Range(0, 360f));
        randomDrift = driftSpeed * new Vector3(direction, 0);
    }
}
