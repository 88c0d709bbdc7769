namespace Mobbi.OnTheRoad;

/// <summary>
/// Component for an obstacle on a road or on water. The obstacle reacts when a vehicle hits it, and can make the vehicle spin.
/// </summary>
public class RoadObstacle : Component
{
    static readonly int trigCollision = Animator.Hash("Collision");

    /// <summary>Input component that receives taps on the obstacle. Null if taps have no effect.</summary>
    public MobbiTouchInput? touch;

    public Animator? anim;

    /// <summary>Whether a vehicle that hits the obstacle spins on the spot.</summary>
    public bool causesSpin;

    /// <summary>Whether the obstacle blocks the road, so that a car that hits it raises <see cref="RoadCar.OnCollisionStop"/>.</summary>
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
