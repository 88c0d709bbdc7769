namespace Mobbi.OnTheRoad;

/// <summary>Component for an obstacle on the road or the water that affects vehicles.</summary>
public class RoadObstacle : Component
{
    static readonly int trigCollision = Animator.Hash("Collision");

    /// <summary>Input component that receives taps on the obstacle. Null if taps have no effect.</summary>
    public MobbiTouchInput? touch;

    public Animator? anim;

    /// <summary>Whether a vehicle that hits the obstacle spins on the spot.</summary>
    public bool causesSpin;

    /// <summary>Whether the obstacle blocks the road.</summary>
    public bool causesStop;

    /// <summary>Whether a tap on the obstacle has the same effect as a collision.</summary>
    public bool touchCollision;

    /// <summary>Called when a vehicle hits the obstacle, or when the player taps it: makes the obstacle react.</summary>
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
