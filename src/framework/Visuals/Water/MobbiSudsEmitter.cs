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

    /// <summary>Width of the area in which bubbles are emitted, in units.</summary>
    public float emissionBaseWidth = .2f;

    /// <summary>Height above the emitter at which a bubble disappears, in units.</summary>
    public float maxHeight = .5f;

    /// <summary>Vertical distance between two bubbles, in units.</summary>
    public float spacing = .1f;

    /// <summary>Height range in which the column of bubbles bobs up and down, in units.</summary>
    public float bobHeight = .2f;

    /// <summary>Maximum lifetime of a soap bubble, in seconds.</summary>
    public float lifeTime = 5;

    readonly List<SudParticle> bubbles = [];
    Coroutine? bobbing;

    // Distance by which the bubbles have risen since the last one was emitted, in units.
    float raiseSum;

    // Index of the bubble that is emitted next.
    int nextIndex;
    bool isEmitting;

    /// <summary>Speed at which the bubbles rise, in units per second.</summary>
    public float RaiseSpeed { get; set; }

    /// <summary>Number of upward or downward movements of the column per second while it bobs.</summary>
    public float BobSpeed { get; set; } = 1;

    /// <summary>Creates the object pool for the bubbles.</summary>
    public void Init()
    {
        Clear();
        var sprites = (Texture[])sudSprites.Clone();
        CoreExtensions.Shuffle(sprites);
        for (int i = 0; i < particlePoolSize; i++)
        {
            var bubble = sudParticlePrefab.Copy(Transform, isActive: true).Require<SpriteRenderer>();
            if (sprites.Length > 0) bubble.Texture = sprites[i % sprites.Length];
            bubble.IsEnabled = false;
            bubbles.Add(new(bubble));
        }
        nextIndex = 0;
    }

    public void StartEmitting() => isEmitting = true;

    /// <summary>Stops emitting soap bubbles.</summary>
    /// <param name="disposeSuds">Whether the bubbles are removed immediately.</param>
    public void StopEmitting(bool disposeSuds)
    {
        isEmitting = false;
        if (disposeSuds) Clear();
    }

    /// <summary>Makes the column of bubbles bob up and down until it stops emitting bubbles.</summary>
    /// <param name="settleSeconds">Duration of the movement to the initial height, in seconds.</param>
    public void Bob(float settleSeconds) => Restart(ref bobbing, BobRoutine(settleSeconds));

    protected override void OnUpdate()
    {
        if (!isEmitting || RaiseSpeed <= 0) return;
        if (bubbles.Count == 0)
        {
            Log.Warning("No particles in MobbiSudsEmitter! Did you Init()?");
            return;
        }
        float distance = RaiseSpeed * Time.Delta;
        RaiseBubbles(distance);
        raiseSum += distance;
        if (raiseSum > spacing) EmitNextBubble();
    }

    void RaiseBubbles(float distance)
    {
        foreach (var bubble in bubbles)
        {
            if (!bubble.Enabled) continue;
            bubble.Rise(distance);
            bubble.Age += Time.Delta;
            if (bubble.Age > lifeTime || bubble.Height > maxHeight) bubble.Enabled = false;
        }
    }

    void EmitNextBubble()
    {
        bubbles[nextIndex].Begin(GameRandom.Range(-emissionBaseWidth, emissionBaseWidth) / 2);
        nextIndex = (nextIndex + 1) % bubbles.Count;
        raiseSum = GameRandom.Range(-1, 1f) * spacing * SpacingVariation;
    }

    IEnumerator<Wait> BobRoutine(float settleSeconds)
    {
        float startY = Transform.LocalPosition.Y;
        yield return Over(settleSeconds, progress => SetHeight(startY * (1 - Easing.Quadratic.InOut(progress))));
        // The speed can change at any time, so a tween cannot be used. The column moves upwards in phases from 0 to 1, and downwards from 1
        // to 2.
        float phase = 0;
        while (isEmitting)
        {
            SetHeight(bobHeight * Easing.Quadratic.InOut(phase <= 1 ? phase : 2 - phase));
            yield return Wait.NextFrame;
            phase = (phase + BobSpeed * Time.Delta) % 2;
        }
    }

    void SetHeight(float y) => Transform.LocalPosition = Transform.LocalPosition.With(y: y);

    void Clear()
    {
        foreach (var bubble in bubbles) bubble.Destroy();
        bubbles.Clear();
    }

    sealed class SudParticle(SpriteRenderer renderer)
    {
        readonly Vector3 raiseVector = new(GameRandom.Range(-.3f, .3f), 1, .1f);

        /// <summary>Time since the soap bubble was emitted, in seconds.</summary>
        public float Age { get; set; }

        public float Height => renderer.Transform.LocalPosition.Y;

        public bool Enabled
        {
            get => renderer.IsEnabled;
            set => renderer.IsEnabled = value;
        }

        public void Begin(float x)
        {
            renderer.Transform.LocalPosition = new(x, 0, 0);
            Age = 0;
            Enabled = true;
        }

        public void Rise(float distance) => renderer.Transform.LocalPosition += raiseVector * distance;

        public void Destroy()
        {
            if (renderer.IsAlive()) renderer.Object.Destroy();
        }
    }
}
