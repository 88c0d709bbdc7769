namespace Mobbi.OnTheRoad;

/// <summary>Obstacle on a road or on water. Reacts when a vehicle hits it, and can make the vehicle spin out.</summary>
public class RoadObstacle : Component
{
    static readonly int trigCollision = Animator.Hash("Collision");

    /// <summary>Touch input for taps on the obstacle. Null if taps have no effect.</summary>
    public MobbiTouchInput? touch;

    public Animator? anim;

    /// <summary>Whether a vehicle spins out when it hits the obstacle.</summary>
    public bool causesSpin;

    /// <summary>
    /// Whether the obstacle blocks the road. A car that hits such an obstacle raises <see cref="RoadCar.OnCollisionStop"/>.
    /// </summary>
    public bool causesStop;

    /// <summary>Whether a tap on the obstacle has the same effect as a collision.</summary>
    public bool touchCollision;

    /// <summary>Plays the obstacle's reaction. Called when a vehicle hits the obstacle, or when the player taps it.</summary>
    public virtual void Collision()
    {
        anim?.SetTrigger(trigCollision);
        Sound.PlayIfIdle(SFX.or_swish_small, Transform);
    }

    protected override void OnStarted() => touch?.OnTouchOrLenientTap += HandleTouch;

    protected override void OnDestroyed() => touch?.OnTouchOrLenientTap -= HandleTouch;

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap && touchCollision) Collision();
    }
}
