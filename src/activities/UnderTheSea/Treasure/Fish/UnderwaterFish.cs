namespace Mobbi.UnderTheSea;

/// <summary>
/// Physics-driven fish that faces the way it moves. When tapped, it plays a note and either does a loop or darts forward.
/// </summary>
public class UnderwaterFish : Component, IPointerDown
{
    const float DashImpulse = 5;
    const float rotationSmoothTime = .1f;

    /// <summary>Part of the fish that turns to face the way it moves.</summary>
    public Transform body = null!;

    public Animator animator = null!;
    public PhysicsBody Rigidbody2D = null!;

    /// <summary>Squared speed below which the fish levels out instead of facing the way it moves.</summary>
    public float nonRotationSqrVelocity = .1f;

    /// <summary>Index of the note that the fish plays when tapped, or a negative value for a random note.</summary>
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

    /// <summary>Makes the fish avoid the submarine from now on. Called when the fish starts to swim.</summary>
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
