namespace Mobbi.OnTheRoad;

/// <summary>Something on the road. It sleeps until a stretch of road shows it.</summary>
public class RoadObstacle : Component
{
    static readonly int trigCollision = Animator.Hash("Collision");

    public MobbiTouchInput? touch;

    public Animator? anim;

    /// <summary>What it does to a car that runs into it.⧉2</summary>
    public bool causesSpin;
    public bool causesStop;

    /// <summary>A finger does the same to it.</summary>
    public bool touchCollision;

    public virtual void Collision()
    {
        anim?.SetTrigger(trigCollision);
        Sound.PlayIfIdle(SFX.or_swish_small, Transform);
    }

    protected override void OnStarted() => touch?.OnPlainTouch += HandleTouch;

    protected override void OnDestroyed() => touch?.OnPlainTouch -= HandleTouch;

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap && touchCollision) Collision();
    }
}
