namespace Toybox.Toys.Presents;

/// <summary>
/// Soap bubble from the object pool of a <see cref="BubbleSquirter"/>. It drifts and wobbles until it is touched or its lifetime is over.
/// </summary>
public class SoapBubble : Component, IPointerDown
{
    const float InitialSize = .2f;

    public SpriteRenderer spriteRenderer = null!;

    /// <summary>Squirter that emitted the soap bubble and is notified when the bubble bursts, or null.</summary>
    public BubbleSquirter? emitter;

    public Vector3 Velocity;

    /// <summary>Constant acceleration of the soap bubble, in units per second squared. Despite its name, it is not a velocity.</summary>
    public Vector3 ConstantVelocity;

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

    /// <summary>Makes the soap bubble bounce off the floor, from where it keeps rising.</summary>
    protected virtual void Bounce(float size)
    {
        if (Transform.Position.Y >= .3f * size || Velocity.Y >= 0) return;
        Velocity.Y = -Velocity.Y;
        ConstantVelocity.Y = MathF.Abs(ConstantVelocity.Y);
    }

    IEnumerator<Wait> LifeCycleCoroutine()
    {
        float lifetime = GameRandom.Range(5, 10f);
        float size = Sizes.Lerp(GameRandom.NextValue);
        for (timeAlive = 0; timeAlive < lifetime; timeAlive += Time.Delta)
        {
            if (timeAlive < .3f) Transform.LocalScale = new(Blend.Lerp(InitialSize, size, 4 * timeAlive));
            Velocity += ConstantVelocity * Time.Delta;
            if (Velocity.LengthSquared() > .1f) Velocity *= 1 - damp * Time.Delta;
            Transform.Position += Velocity * Time.Delta;
            Bounce(size);
            float wobble = .07f * Curves.SineWave(timeAlive, wobbleSpeed);
            spriteRenderer.Transform.LocalScale = new(1 + wobble, 1 - wobble, 1);
            spriteRenderer.SortingOrder = Transform.Position.Z < -1.5f ? 3 : 0;
            yield return Wait.NextFrame;
        }
        Object.IsActive = false;
    }
}
