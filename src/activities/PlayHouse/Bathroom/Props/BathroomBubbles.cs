namespace Mobbi.PlayHouse;

/// <summary>Soap bubble that drifts, grows, and pops when the player touches it or when it collides.</summary>
sealed class BathroomBubbles : Component, IPointerDown
{
    /// <summary>Physics layer of the bubbles, which do not collide with each other.</summary>
    public const int Layer = 17;

    /// <summary>Minimum age for a bubble to pop in a collision, in seconds.</summary>
    const float ReadyToBurstTime = .7f;

    const float StartScale = .05f;

    /// <summary>Squared speed below which the velocity of a bubble is no longer damped.</summary>
    const float DampedSpeedSquared = .1f;

    /// <summary>Z coordinate below which a bubble is drawn on top of all other sprites.</summary>
    const float ForegroundZ = -1.5f;

    public BathroomBubbleGun bubbleGun = null!;
    public SpriteRenderer spriteRenderer = null!;
    public Animator animator = null!;

    /// <summary>Damping rate of the bubble's velocity, per second.</summary>
    public float damp = 10;

    readonly List<Collider> touchedColliders = [];
    float timeAlive;
    float lifetime;
    float targetScale;

    /// <summary>Constant acceleration of the bubble, in units per second squared.</summary>
    public Vector3 ConstantVelocity { get; private set; }

    public Vector3 Velocity { get; set; }

    protected override void OnStarted()
    {
        ConstantVelocity = GameRandom.PointInSphere();
        animator.SetFloat("wobbleSpeed", GameRandom.Range(1, 1.67f));
    }

    public void OnPointerDown(PointerEvent pointer) => Burst();

    public void Spawn(Vector3 velocity, Vector3 position)
    {
        Transform.Position = position;
        Transform.LocalScale = new(StartScale);
        Velocity = velocity;
        timeAlive = 0;
        lifetime = GameRandom.Range(5, 10f);
        targetScale = GameRandom.Range(StartScale, .1f);
        Object.IsActive = true;
    }

    public void Burst()
    {
        Object.IsActive = false;
        bubbleGun.Burst(Transform.Position);
    }

    protected override void OnUpdate()
    {
        timeAlive += Time.Delta;
        Transform.LocalScale = new(Blend.Lerp(StartScale, targetScale, timeAlive));
        Velocity += ConstantVelocity * Time.Delta;
        if (Velocity.LengthSquared() > DampedSpeedSquared) Velocity *= MathF.Max(1 - damp * Time.Delta, 0);
        Transform.Position += Velocity * Time.Delta;
        spriteRenderer.SortingOrder = Transform.Position.Z < ForegroundZ ? 3 : 0;
        if (timeAlive >= lifetime) Object.IsActive = false;
        else if (timeAlive > ReadyToBurstTime && HasCollided()) Burst();
    }

    bool HasCollided()
    {
        Toybox.Physics.FindOverlaps(Transform.Position, Transform.LocalScale.X, touchedColliders, ~(1u << Layer));
        return touchedColliders.Count > 0;
    }
}
