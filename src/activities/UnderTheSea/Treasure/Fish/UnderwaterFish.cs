namespace Mobbi.UnderTheSea;

/// <summary>
/// Component for a physics-driven fish that faces its direction of movement. A tap makes it play a note and do a loop or dart forward.
/// </summary>
public class UnderwaterFish : Component, IPointerDown
{
    const float DashImpulse = 5;
    const float rotationSmoothTime = .1f;

    /// <summary>Part of the fish that turns in the direction of movement.</summary>
    public Transform body = null!;

    public Animator animator = null!;
    public PhysicsBody Rigidbody2D = null!;

    /// <summary>Squared speed below which the fish levels out instead of facing its direction of movement.</summary>
    public float nonRotationSqrVelocity = .1f;

    /// <summary>Index of the note that the fish plays when tapped. Negative for a random note.</summary>
    public int noteIndex;

    float turnVelocity;

    protected virtual Vector3 Velocity => Rigidbody2D.Velocity;

    public void OnPointerDown(PointerEvent pointer)
    {
        SubmarineActivityController.Instance.PlayFishNote(noteIndex);
        if (GameRandom.Happens(.5f) || !Rigidbody2D.IsDynamic) DoLoop();
        else Rigidbody2D.AddImpulse(Velocity.Normalized() * DashImpulse);
    }

    public void DoLoop() => animator.SetTrigger("Loop");

    /// <summary>Called when the fish starts to swim: makes it avoid the submarine from now on.</summary>
    protected void BeginSwimming() => FishScarer.Instance.RegisterFish(this);

    protected override void OnStarted() => BeginSwimming();

    protected override void OnUpdate()
    {
        float squaredSpeed = Velocity.LengthSquared();
        bool isMoving = squaredSpeed > nonRotationSqrVelocity;
        var targetRotation = isMoving ? Angle.LookRotation(Velocity) : Swimming.GetSideViewRotation(body.GetFacingSide());
        body.TurnTowards(targetRotation, ref turnVelocity, rotationSmoothTime);
        animator.SetFloat("SwimSpeed", Math.Clamp(squaredSpeed, .5f, 8));
    }

    protected override void OnDestroyed() => FishScarer.Instance.AliveOrNull()?.UnregisterFish(this);
}
