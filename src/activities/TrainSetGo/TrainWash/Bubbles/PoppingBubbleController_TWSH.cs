namespace Mobbi.TrainSetGo;

/// <summary>A pool of soap bubbles, which are emitted again and again. A burst pushes the other bubbles away.</summary>
public class PoppingBubbleController_TWSH : Component
{
    // Largest distance to either side of the emitter, in units.
    const float Spread = 3;

    // Minimum distance from a burst with which its push is calculated, in units. Closer bubbles would fly out of the world.
    const float MinDistance = .1f;

    /// <summary>Position and direction (z axis) in which bubbles are emitted.</summary>
    public Transform emitterDirection = null!;

    /// <summary>Minimum time between two bubbles, in seconds.</summary>
    public float spawnInterval = .04f;

    /// <summary>Minimum and maximum speed of new bubbles, in units per second.</summary>
    public Vector2 spawnVelocity = new(4, 8);

    /// <summary>Minimum and maximum pitch that is added to the direction of the emitter, in degrees.</summary>
    public Vector2 spawnVelocityRotationOffsest = new(-25, 25);

    public List<PoppingBubble> bubbles = [];

    /// <summary>Inactive template of the particles of a burst.</summary>
    public ParticleSystem burstPSystem = null!;

    /// <summary>Whether the bubbles are activated at the start, so that they are ready before their first flight.</summary>
    public bool spawnOnStart;

    Coroutine? spawning;
    Vector3 baseEmitterRotation;

    public event Action? OnPop;

    public bool IsEmitting { get; private set; }

    /// <summary>Emits bubbles for a number of seconds. Replaces a previous emission.</summary>
    public virtual void SpawnBubblesForDuration(float duration) => Begin(Blow(duration));

    /// <summary>Emits bubbles over a width of six units for a number of seconds. Replaces a previous emission.</summary>
    public void SpawnBubblesForDurationSpreadOut(float duration) => Begin(Blow(duration, spread: Spread));

    /// <summary>Emits bubbles until <see cref="StopSpawning"/> is called.</summary>
    public virtual void SpawnBubblesContinuously() => Begin(Blow());

    /// <summary>Emits a number of bubbles. Replaces a previous emission.</summary>
    public virtual void SpawnBubblesAmount(int amount) => Begin(Blow(amount: amount));

    public void StopSpawning()
    {
        IsEmitting = false;
        spawning?.Stop();
    }

    /// <summary>Shows the burst of a bubble and pushes the other bubbles away.</summary>
    public virtual void Pop(Vector3 position, Vector3 size)
    {
        OnPop?.Invoke();
        var burst = burstPSystem.Object.Copy(Transform, position, Quaternion.Identity, isActive: false);
        burst.Name = "Bubble Burst";
        burst.Transform.LocalScale = size;
        burst.Require<ParticleSystem>().RemovesItself = true;
        burst.IsActive = true;
        foreach (var bubble in bubbles)
        {
            var offset = bubble.Transform.Position - position;
            if (bubble.Object.IsActive && offset.Length() > Numbers.Epsilon) bubble.Velocity += GetPush(offset, size);
        }
    }

    static Vector3 GetPush(Vector3 offset, Vector3 burstSize)
    {
        float squaredDistance = MathF.Max(offset.LengthSquared(), MinDistance * MinDistance);
        return offset.Normalized() * (.5f * burstSize.Length() / squaredDistance);
    }

    protected override void OnStarted()
    {
        baseEmitterRotation = emitterDirection.LocalAngles;
        foreach (var bubble in bubbles)
        {
            foreach (var other in bubbles) bubble.Require<Collider>().Ignore(other.Require<Collider>());
            if (spawnOnStart && !bubble.IsCreated) bubble.Object.IsActive = true;
        }
    }

    void Begin(IEnumerator<Wait> blowing)
    {
        StopSpawning();
        IsEmitting = true;
        spawning = Run(blowing);
    }

    IEnumerator<Wait> Blow(float seconds = float.PositiveInfinity, int amount = int.MaxValue, float spread = 0)
    {
        for (float time = 0, sinceLast = 0; time < seconds && amount > 0; time += Time.Delta, sinceLast += Time.Delta)
        {
            if (sinceLast > spawnInterval && bubbles.Find(static bubble => !bubble.Object.IsActive) is { } spare)
            {
                sinceLast = 0;
                amount--;
                Emit(spare, Chance.Range(-spread, spread));
            }
            yield return Wait.Frame;
        }
        IsEmitting = false;
    }

    void Emit(PoppingBubble bubble, float sideOffset)
    {
        emitterDirection.LocalAngles =
            baseEmitterRotation.Add(x: Chance.Range(spawnVelocityRotationOffsest.X, spawnVelocityRotationOffsest.Y));
        bubble.Velocity = emitterDirection.Forward * Chance.Range(spawnVelocity.X, spawnVelocity.Y);
        bubble.Spawn(emitterDirection.Position.Add(x: sideOffset));
    }
}
