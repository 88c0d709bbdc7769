namespace Mobbi.ConstructionSite;

/// <summary>Flight of the seagull. The slower it flies, the faster its wings flap.</summary>
sealed class SeagullFlight(Seagull gull)
{
    Vector3 velocity;
    double lastFlapTime;

    /// <summary>Speed of the seagull, in units per second.</summary>
    public float Speed => velocity.Length();

    /// <summary>Resets the velocity of the seagull to 0.</summary>
    public void Reset() => velocity = default;

    /// <summary>Moves the seagull towards a target for one frame.</summary>
    /// <param name="isHeard">Whether the wing flaps are audible.</param>
    public void FlyToward(Vector3 target, float smoothTime, bool isHeard)
    {
        var transform = gull.Transform;
        var limitedTarget = transform.Position.MoveToward(target, gull.topFlightSpeed * smoothTime);
        transform.Position = Smooth.Damp(transform.Position, limitedTarget, ref velocity, smoothTime);
        float flyAnimSpeed = 1 + Math.Clamp(1 - Speed / gull.topFlightSpeed, 0, 1);
        gull.animator.SetFloat("flySpeed", flyAnimSpeed);
        if (isHeard && gull.IsVisible) PlayFlap(flyAnimSpeed);
    }

    void PlayFlap(float flyAnimSpeed)
    {
        if (Time.Now - lastFlapTime <= 1 / flyAnimSpeed) return;
        lastFlapTime = Time.Now;
        Sound.Play(gull.flapClip, gull.Transform, volume: .5f);
    }
}
