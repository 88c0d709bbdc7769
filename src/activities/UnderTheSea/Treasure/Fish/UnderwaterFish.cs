namespace Mobbi.UnderTheSea;

/// <summary>A fish that forces push about. It faces the way it goes, and a tap makes it sound its note and loop or dash.</summary>
public class UnderwaterFish : Component, IPointerDown
{
    const float rotationSmoothTime = .1f;

    /// <summary>The part of it that turns.</summary>
    public Transform body = null!;

    public Animator animator = null!;
    public PhysicsBody Rigidbody2D = null!;
    public float nonRotationSqrVelocity = .1f;

    /// <summary>Below 0 for any note.</summary>
    public int noteIndex;

    float turnVelocity;

    protected virtual Vector3 Velocity => Rigidbody2D.Velocity;

    public void OnPointerDown(PointerEvent pointer)
    {
        SubmarineActivityController.Instance.PlayFishNote(noteIndex);
        if (Chance.Happens(.5f) || !Rigidbody2D.IsDynamic) DoLoop();
        else Rigidbody2D.AddImpulse(Velocity.Normalized() * 5);
    }

    public void DoLoop() => animator.SetTrigger("Loop");

    protected override void OnStarted() => FishScarer.Instance.RegisterFish(this);

    protected override void OnUpdate()
    {
        float squared = Velocity.LengthSquared();
        body.Steer(squared > nonRotationSqrVelocity ? Angle.LookRotation(Velocity) : Swimming.SideViewRotation(body.Side()),
            ref turnVelocity,
            rotationSmoothTime);
        animator.SetFloat("SwimSpeed", Math.Clamp(squared, .5f, 8));
    }

    protected override void OnDestroyed() => FishScarer.Instance.OrNull()?.UnregisterFish(this);
}
