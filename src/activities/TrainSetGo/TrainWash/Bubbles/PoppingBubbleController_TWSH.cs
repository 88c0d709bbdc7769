namespace Mobbi.TrainSetGo;

/// <summary>Emitter and object pool for soap bubbles. A popping bubble pushes the others away.</summary>
public class PoppingBubbleController_TWSH : Component
{
    // Maximum sideways offset of new bubbles from the emitter, in units.
    const float Spread = 3;

    // Minimum distance for the calculation of the push from a popped bubble, in units. It limits the velocity of very close bubbles.
    const float MinDistance = .1f;

    /// <summary>Transform of the emitter. Bubbles leave it along its z axis.</summary>
    public Transform emitterDirection = null!;

    /// <summary>Minimum interval between two bubbles, in seconds.</summary>
    public float spawnInterval = .04f;

    /// <summary>Range of the random initial speed, in units per second: minimum (X) and maximum (Y).</summary>
    public Vector2 spawnVelocity = new(4, 8);

    /// <summary>Range of the random initial pitch relative to the emitter, in degrees: minimum (X) and maximum (Y).</summary>
    public Vector2 spawnVelocityRotationOffsest = new(-25, 25);

    public List<PoppingBubble> bubbles = [];

    /// <summary>Inactive particle system prefab for the burst of a bubble.</summary>
    public ParticleSystem burstPSystem = null!;

    /// <summary>Whether to create all bubbles at the start, rather than when each one is first emitted.</summary>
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

    /// <summary>Emits soap bubbles for the given time. Replaces any current emission.</summary>
    /// <param name="duration">Duration, in seconds.</param>
    public virtual void SpawnBubblesForDuration(float duration) => Begin(BlowBubbles(duration));

    void Begin(IEnumerator<Wait> blowing)
    {
        StopSpawning();
        IsEmitting = true;
        spawning = RunCoroutine(blowing);
    }

    /// <summary>
    /// Coroutine that emits soap bubbles until the time is up or the amount is reached. Without either limit, it continues until it is
    /// stopped.
    /// </summary>
    /// <param name="seconds">Duration in seconds, or null for no time limit.</param>
    /// <param name="amount">Number of bubbles, or null for no limit.</param>
    /// <param name="spread">Maximum sideways offset of the bubbles from the emitter, in units.</param>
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

    /// <summary>Emits soap bubbles across a width of six units for the given time. Replaces any current emission.</summary>
    /// <param name="duration">Duration, in seconds.</param>
    public void SpawnBubblesForDurationSpreadOut(float duration) => Begin(BlowBubbles(duration, spread: Spread));

    /// <summary>Emits soap bubbles until <see cref="StopSpawning"/> is called. Replaces any current emission.</summary>
    public virtual void SpawnBubblesContinuously() => Begin(BlowBubbles());

    /// <summary>Emits the given number of soap bubbles. Replaces any current emission.</summary>
    public virtual void SpawnBubblesAmount(int amount) => Begin(BlowBubbles(amount: amount));

    public void StopSpawning()
    {
        IsEmitting = false;
        spawning?.Stop();
    }

    /// <summary>Plays the burst effect of a popping bubble, and pushes the other bubbles away.</summary>
    /// <param name="position">Position of the popping bubble, in world space.</param>
    /// <param name="size">Scale of the popping bubble.</param>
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
