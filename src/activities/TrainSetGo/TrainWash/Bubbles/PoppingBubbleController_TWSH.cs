namespace Mobbi.TrainSetGo;

/// <summary>Keeps a few bubbles and blows them out again and again. Where one bursts, the others are pushed away.</summary>
public class PoppingBubbleController_TWSH : Component
{
    // Units to both sides of the emitter.
    const float Spread = 3;

    // Nearer than this to a burst, none is pushed any harder: it would fly out of the world.
    const float MinDistance = .1f;

    /// <summary>Where they come out, along its z axis.</summary>
    public Transform emitterDirection = null!;

    /// <summary>At least so many seconds lie between two.</summary>
    public float spawnInterval = .04f;

    /// <summary>Least and most: units a second, and degrees that the emitter nods.⧉2</summary>
    public Vector2 spawnVelocity = new(4, 8);
    public Vector2 spawnVelocityRotationOffsest = new(-25, 25);

    public List<PoppingBubble> bubbles = [];

    /// <summary>Sleeping; copied for each burst.</summary>
    public ParticleSystem burstPSystem = null!;

    /// <summary>Wakes bubbles that have slept from the beginning, so that they are ready before their first flight.</summary>
    public bool spawnOnStart;

    Coroutine? spawning;
    Vector3 baseEmitterRotation;

    public event Action? OnPop;

    public bool IsEmitting { get; private set; }

    /// <summary>Like every other way to blow bubbles, it ends the one before.</summary>
    public virtual void SpawnBubblesForDuration(float duration) => Begin(Blow(duration));

    /// <summary>They come out over a width of six units.</summary>
    public void SpawnBubblesForDurationSpreadOut(float duration) => Begin(Blow(duration, spread: Spread));

    /// <summary>Until <see cref="StopSpawning"/>.</summary>
    public virtual void SpawnBubblesContinuously() => Begin(Blow());

    public virtual void SpawnBubblesAmount(int amount) => Begin(Blow(amount: amount));

    public void StopSpawning()
    {
        IsEmitting = false;
        spawning?.Stop();
    }

    /// <summary>A bubble of that size has burst there.</summary>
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
            var away = bubble.Transform.Position - position;
            if (bubble.Object.IsActive && away.Length() > Numbers.Epsilon)
                bubble.Velocity += away.Normalized() * (.5f * size.Length() / MathF.Max(away.LengthSquared(), MinDistance * MinDistance));
        }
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
