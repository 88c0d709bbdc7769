namespace Mobbi;

/// <summary>Particle emitter for a column of rising soap bubbles.</summary>
public class MobbiSudsEmitter : Component
{
    // Maximum random deviation of the distance between two bubbles, as a fraction of this distance.
    const float SpacingVariation = .1f;

    public int particlePoolSize = 10;

    /// <summary>Prefab of a soap bubble. Requires a <see cref="SpriteRenderer"/>.</summary>
    public SceneObject sudParticlePrefab = null!;

    public Texture[] sudSprites = [];

    /// <summary>Width of the emission area, in units.</summary>
    public float emissionBaseWidth = .2f;

    /// <summary>Height above the emitter at which the bubbles pop, in units.</summary>
    public float maxHeight = .5f;

    /// <summary>Average vertical distance between two bubbles, in units.</summary>
    public float spacing = .1f;

    /// <summary>Height by which the column of bubbles bobs up and down, in units.</summary>
    public float bobHeight = .2f;

    /// <summary>Maximum lifetime of a soap bubble, in seconds.</summary>
    public float lifeTime = 5;

    RoundRobin<SudParticle> particles = new([]);
    Coroutine? bobbing;

    // Distance that the bubbles have risen since the last one was emitted, in units.
    float raiseSum;
    bool isEmitting;

    /// <summary>Speed at which the bubbles rise, in units per second.</summary>
    public float RaiseSpeed { get; set; }

    /// <summary>Bobbing speed of the column: the number of upward or downward movements per second.</summary>
    public float BobSpeed { get; set; } = 1;

    /// <summary>Creates the object pool for the bubbles.</summary>
    public void Init()
    {
        Clear();
        var sprites = (Texture[])sudSprites.Clone();
        CoreExtensions.Shuffle(sprites);
        var pool = new SudParticle[particlePoolSize];
        for (int i = 0; i < pool.Length; i++) pool[i] = CreateParticle(sprites.Length > 0 ? sprites[i % sprites.Length] : null);
        particles = new(pool);
    }

    SudParticle CreateParticle(Texture? sprite)
    {
        var renderer = sudParticlePrefab.Copy(Transform, isActive: true).Require<SpriteRenderer>();
        if (sprite is not null) renderer.Texture = sprite;
        renderer.IsEnabled = false;
        return new(renderer);
    }

    public void StartEmitting() => isEmitting = true;

    protected override void OnUpdate()
    {
        if (!isEmitting || RaiseSpeed <= 0) return;
        if (particles.Items.Count == 0)
        {
            Log.Warning("No particles in MobbiSudsEmitter! Did you Init()?");
            return;
        }
        float distance = RaiseSpeed * Time.Delta;
        RaiseParticles(distance);
        raiseSum += distance;
        if (raiseSum > spacing) EmitNextParticle();
    }

    void RaiseParticles(float distance)
    {
        for (int i = 0; i < particles.Items.Count; i++)
        {
            var particle = particles.Items[i];
            particle.Rise(distance);
            if (particle.Age > lifeTime || particle.Height > maxHeight) particle.Hide();
        }
    }

    void EmitNextParticle()
    {
        particles.Next().Appear(GameRandom.Range(-emissionBaseWidth, emissionBaseWidth) / 2);
        raiseSum = GameRandom.Range(-1, 1f) * spacing * SpacingVariation;
    }

    /// <summary>Makes the column of bubbles bob up and down until the emitter stops.</summary>
    /// <param name="settleSeconds">Time for moving to the initial height first, in seconds.</param>
    public void Bob(float settleSeconds) => Restart(ref bobbing, SettleAndBob(settleSeconds));

    IEnumerator<Wait> SettleAndBob(float settleSeconds)
    {
        float startY = Transform.LocalPosition.Y;
        yield return Over(settleSeconds, progress => SetHeight(startY * (1 - Easing.Quadratic.InOut(progress))));
        // Advanced by hand instead of by a tween, because the speed can change at any time.
        float phase = 0;
        while (isEmitting)
        {
            SetHeight(bobHeight * Easing.Quadratic.InOut(phase.PingPong(1)));
            yield return Wait.NextFrame;
            phase = (phase + BobSpeed * Time.Delta) % 2;
        }
    }

    void SetHeight(float y) => Transform.LocalPosition = Transform.LocalPosition.With(y: y);

    /// <summary>Stops emitting soap bubbles.</summary>
    /// <param name="disposeSuds">Whether to remove the existing bubbles immediately.</param>
    public void StopEmitting(bool disposeSuds)
    {
        isEmitting = false;
        if (disposeSuds) Clear();
    }

    void Clear()
    {
        foreach (var particle in particles.Items) particle.Destroy();
        particles = new([]);
    }

    /// <summary>Pooled soap bubble.</summary>
    sealed class SudParticle(SpriteRenderer renderer)
    {
        // Movement of the bubble for each unit that it rises. Bubbles drift sideways and a little backwards.
        readonly Vector3 raiseVector = new(GameRandom.Range(-.3f, .3f), 1, .1f);

        /// <summary>Time since the bubble was emitted, in seconds.</summary>
        public float Age { get; private set; }

        public float Height => renderer.Transform.LocalPosition.Y;

        public void Appear(float x)
        {
            renderer.Transform.LocalPosition = new(x, 0, 0);
            renderer.IsEnabled = true;
            Age = 0;
        }

        /// <summary>Moves the bubble up by a distance in units. Has no effect if it has popped.</summary>
        public void Rise(float distance)
        {
            if (!renderer.IsEnabled) return;
            renderer.Transform.LocalPosition += raiseVector * distance;
            Age += Time.Delta;
        }

        public void Hide() => renderer.IsEnabled = false;

        public void Destroy()
        {
            if (renderer.IsAlive()) renderer.Object.Destroy();
        }
    }
}
