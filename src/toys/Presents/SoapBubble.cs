namespace Toybox.Toys.Presents;

/// <summary>Pooled soap bubble of a <see cref="BubbleSquirter"/>. It drifts and wobbles until it is touched or its lifetime ends.</summary>
public class SoapBubble : Component, IPointerDown
{
    /// <summary>Minimum lifetime of an untouched soap bubble, in seconds.</summary>
    const float MinLifetime = 5;

    /// <summary>Maximum lifetime of an untouched soap bubble, in seconds.</summary>
    const float MaxLifetime = 10;

    const float InitialSize = .2f;

    /// <summary>Time for a new soap bubble to grow to its full size, in seconds.</summary>
    const float GrowthSeconds = .25f;

    /// <summary>Squared speed below which the soap bubble's velocity is no longer damped.</summary>
    const float DampedSpeedSquared = .1f;

    /// <summary>Maximum stretch of the bubble while it wobbles, relative to its size.</summary>
    const float WobbleAmplitude = .07f;

    /// <summary>Z coordinate in front of which the bubble is drawn on top of other sprites.</summary>
    const float ForegroundZ = -1.5f;

    public SpriteRenderer spriteRenderer = null!;

    /// <summary>Squirter that emitted the soap bubble, or null. It is notified when the bubble bursts.</summary>
    public BubbleSquirter? emitter;

    public Vector3 Velocity;

    /// <summary>Constant acceleration of the soap bubble, in units per second squared. Despite its name, it is not a velocity.</summary>
    public Vector3 ConstantVelocity;

    /// <summary>Damping rate of the soap bubble's velocity, per second.</summary>
    public float damp = 10;

    /// <summary>Time since the soap bubble was emitted, in seconds.</summary>
    protected float timeAlive;

    Coroutine? life;
    float wobbleSpeed;

    protected virtual FloatRange Sizes => (.2f, 1);

    public void Spawn(Vector3 velocity, Vector3 position)
    {
        Transform.Position = position;
        Object.IsActive = true;
        Velocity = velocity;
        Restart(ref life, LifeCycleCoroutine());
    }

    public void Burst()
    {
        Object.IsActive = false;
        emitter.AliveOrNull()?.Burst(Transform.Position);
    }

    public void OnPointerDown(PointerEvent pointer) => Burst();

    protected override void OnStarted()
    {
        ConstantVelocity = GameRandom.PointInSphere();
        wobbleSpeed = GameRandom.Range(1, 1.67f);
    }

    /// <summary>Makes the soap bubble bounce off the floor and rise.</summary>
    protected virtual void Bounce(float size)
    {
        const float RelativeRadius = .3f;
        bool isAboveFloor = Transform.Position.Y >= RelativeRadius * size;
        if (isAboveFloor || Velocity.Y >= 0) return;
        Velocity.Y = -Velocity.Y;
        ConstantVelocity.Y = MathF.Abs(ConstantVelocity.Y);
    }

    IEnumerator<Wait> LifeCycleCoroutine()
    {
        const int ForegroundOrder = 3;
        float lifetime = GameRandom.Range(MinLifetime, MaxLifetime);
        float size = Sizes.Lerp(GameRandom.NextValue);
        for (timeAlive = 0; timeAlive < lifetime; timeAlive += Time.Delta)
        {
            Grow(size);
            Move();
            Bounce(size);
            Wobble();
            spriteRenderer.SortingOrder = Transform.Position.Z < ForegroundZ ? ForegroundOrder : 0;
            yield return Wait.NextFrame;
        }
        Object.IsActive = false;
    }

    void Grow(float size) => Transform.LocalScale = new(Blend.Lerp(InitialSize, size, timeAlive / GrowthSeconds));

    void Move()
    {
        Velocity += ConstantVelocity * Time.Delta;
        if (Velocity.LengthSquared() > DampedSpeedSquared) Velocity *= 1 - damp * Time.Delta;
        Transform.Position += Velocity * Time.Delta;
    }

    void Wobble()
    {
        float stretch = WobbleAmplitude * Curves.SineWave(timeAlive, wobbleSpeed);
        spriteRenderer.Transform.LocalScale = new(1 + stretch, 1 - stretch, 1);
    }
}
