namespace Mobbi.PlayHouse;

/// <summary>One soap bubble. It drifts and grows, and bursts when it is touched or bumps into something.</summary>
sealed class BathroomBubbles : Component, IPointerDown
{
    /// <summary>The physics layer of all bubbles, which do not mind each other.</summary>
    public const int Layer = 17;

    /// <summary>Seconds before it can bump into things.</summary>
    const float ReadyToBurstTime = .7f;

    const float StartScale = .05f;

    public BathroomBubbleGun bubbleGun = null!;
    public SpriteRenderer spriteRenderer = null!;
    public Animator animator = null!;
    public float damp = 10;

    readonly List<Collider> touchedColliders = [];
    float timeAlive;
    float lifetime;
    float targetScale;

    /// <summary>Its own drift, by which its velocity changes each second.</summary>
    public Vector3 ConstantVelocity { get; private set; }

    public Vector3 Velocity { get; set; }

    public void OnPointerDown(PointerEvent pointer) => Burst();

    public void Spawn(Vector3 velocity, Vector3 position)
    {
        Transform.Position = position;
        Transform.LocalScale = new(StartScale);
        Velocity = velocity;
        timeAlive = 0;
        lifetime = Chance.Range(5, 10f);
        targetScale = Chance.Range(StartScale, .1f);
        Object.IsActive = true;
    }

    public void Burst()
    {
        Object.IsActive = false;
        bubbleGun.Burst(Transform.Position);
    }

    protected override void OnStarted()
    {
        ConstantVelocity = Chance.InSphere();
        animator.SetFloat("wobbleSpeed", Chance.Range(1, 1.67f));
    }

    protected override void OnUpdate()
    {
        timeAlive += Time.Delta;
        Transform.LocalScale = new(Blend.Lerp(StartScale, targetScale, timeAlive));
        Velocity += ConstantVelocity * Time.Delta;
        if (Velocity.LengthSquared() > .1f) Velocity *= MathF.Max(1 - damp * Time.Delta, 0);
        Transform.Position += Velocity * Time.Delta;
        spriteRenderer.SortingOrder = Transform.Position.Z < -1.5f ? 3 : 0;
        if (timeAlive >= lifetime) Object.IsActive = false;
        else if (timeAlive > ReadyToBurstTime && HasBumped()) Burst();
    }

    bool HasBumped()
    {
        Toybox.Physics.Overlaps(Transform.Position, Transform.LocalScale.X, touchedColliders, ~(1u << Layer));
        return touchedColliders.Count > 0;
    }
}
