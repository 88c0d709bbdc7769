namespace Mobbi.TrainSetGo;

/// <summary>Component for an object pool that emits soap bubbles. A popping bubble pushes the others away.</summary>
public class PoppingBubbleController_TWSH : Component
{
    // Maximum sideways offset of new bubbles from the emitter, in units.
    const float Spread = 3;

    // Minimum distance for the calculation of the push from a popped bubble, in units. It limits the velocity of very close bubbles.
    const float MinDistance = .1f;

    /// <summary>Transform of the bubble emitter. Bubbles leave it along its z axis.</summary>
    public Transform emitterDirection = null!;

    /// <summary>Minimum interval between two new soap bubbles, in seconds.</summary>
    public float spawnInterval = .04f;

    /// <summary>Minimum (X) and maximum (Y) speed of new soap bubbles, in units per second.</summary>
    public Vector2 spawnVelocity = new(4, 8);

    /// <summary>Minimum (X) and maximum (Y) pitch of new bubbles relative to the direction of the emitter, in degrees.</summary>
    public Vector2 spawnVelocityRotationOffsest = new(-25, 25);

    public List<PoppingBubble> bubbles = [];

    /// <summary>Inactive prefab of the particle system for a popping bubble.</summary>
    public ParticleSystem burstPSystem = null!;

    /// <summary>Whether the object pool creates all bubbles at the start, instead of when they are first emitted.</summary>
    public bool spawnOnStart;

    Coroutine? spawning;
    Vector3 baseEmitterRotation;

    public event Action? OnPop;

    public bool IsEmitting { get; private set; }

    protected override void OnStarted()
    {
        baseEmitterRotation = emitterDirection.LocalEulerAngles;
        foreach (var bubble in bubbles)
        {
            foreach (var other in bubbles) bubble.Require<Collider>().Ignore(other.Require<Collider>());
            if (spawnOnStart && !bubble.IsCreated) bubble.Object.IsActive = true;
        }
    }

    /// <summary>Emits soap bubbles for a duration in seconds. Replaces a previous emission.</summary>
    public virtual void SpawnBubblesForDuration(float duration) => Begin(BlowBubbles(duration));

    void Begin(IEnumerator<Wait> blowing)
    {
        StopSpawning();
        IsEmitting = true;
        spawning = RunCoroutine(blowing);
    }

    /// <summary>Coroutine that emits soap bubbles until the given time is over or the given amount is reached, if any.</summary>
    IEnumerator<Wait> BlowBubbles(float? seconds = null, int? amount = null, float spread = 0)
    {
        int emittedCount = 0;
        float timeSinceLast = 0;
        for (float time = 0; !IsOver(time); time += Time.Delta)
        {
            if (timeSinceLast > spawnInterval && bubbles.Find(static bubble => !bubble.Object.IsActive) is { } spare)
            {
                timeSinceLast = 0;
                emittedCount++;
                Emit(spare, GameRandom.Range(-spread, spread));
            }
            yield return Wait.NextFrame;
            timeSinceLast += Time.Delta;
        }
        IsEmitting = false;

        bool IsOver(float time) => time >= seconds || emittedCount >= amount;
    }

    void Emit(PoppingBubble bubble, float sideOffset)
    {
        emitterDirection.LocalEulerAngles =
            baseEmitterRotation.Add(x: GameRandom.Range(spawnVelocityRotationOffsest.X, spawnVelocityRotationOffsest.Y));
        bubble.Velocity = emitterDirection.Forward * GameRandom.Range(spawnVelocity.X, spawnVelocity.Y);
        bubble.Spawn(emitterDirection.Position.Add(x: sideOffset));
    }

    /// <summary>Blows soap bubbles across an area six units wide, for some seconds. Restarts if it is already blowing.</summary>
    public void SpawnBubblesForDurationSpreadOut(float duration) => Begin(BlowBubbles(duration, spread: Spread));

    /// <summary>Emits soap bubbles until <see cref="StopSpawning"/> is called.</summary>
    public virtual void SpawnBubblesContinuously() => Begin(BlowBubbles());

    /// <summary>Emits the given number of soap bubbles. Replaces a previous emission.</summary>
    public virtual void SpawnBubblesAmount(int amount) => Begin(BlowBubbles(amount: amount));

    public void StopSpawning()
    {
        IsEmitting = false;
        spawning?.Stop();
    }

    /// <summary>Plays the burst particles of a popping bubble, and pushes the other bubbles away.</summary>
    public virtual void Pop(Vector3 position, Vector3 size)
    {
        OnPop?.Invoke();
        var burst = burstPSystem.Object.Copy(Transform, position, Quaternion.Identity, isActive: false);
        burst.Name = "Bubble Burst";
        burst.Transform.LocalScale = size;
        burst.Require<ParticleSystem>().DestroysObject = true;
        burst.IsActive = true;
        foreach (var bubble in bubbles)
        {
            var offset = bubble.Transform.Position - position;
            if (bubble.Object.IsActive && offset.Length() > Numbers.Epsilon) bubble.Velocity += GetPushVelocity(offset, size);
        }
    }

    static Vector3 GetPushVelocity(Vector3 offset, Vector3 burstSize)
    {
        float squaredDistance = MathF.Max(offset.LengthSquared(), MinDistance * MinDistance);
        return offset.Normalized() * (.5f * burstSize.Length() / squaredDistance);
    }
}
