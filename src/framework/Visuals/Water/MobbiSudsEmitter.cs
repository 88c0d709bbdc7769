namespace Mobbi;

/// <summary>A column of soap bubbles.</summary>
public class MobbiSudsEmitter : Component
{
    public int particlePoolSize = 10;

    /// <summary>The sprite that all bubbles are copied from.</summary>
    public SceneObject sudParticlePrefab = null!;

    public Texture[] sudSprites = [];

    /// <summary>Units from left to right in which bubbles begin.</summary>
    public float emissionBaseWidth = .2f;

    /// <summary>Units that a bubble rises until it is gone.</summary>
    public float maxHeight = .5f;

    /// <summary>Units that all bubbles rise until another one begins.</summary>
    public float spacing = .1f;

    /// <summary>Units by which the column goes up and down.</summary>
    public float bobHeight = .2f;

    /// <summary>Seconds.</summary>
    public float lifeTime = 5;

    readonly List<SudParticle> particles = [];
    Coroutine? bobbing;
    float raiseSum;
    int pointer;
    bool isEmitting;

    /// <summary>Units a second.</summary>
    public float RaiseSpeed { get; set; }

    /// <summary>How often a second it goes up, or down.</summary>
    public float BobSpeed { get; set; } = 1;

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
            particles.Add(new(bubble));
        }
        pointer = 0;
    }

    public void StartEmitting() => isEmitting = true;

    /// <param name="disposeSuds">Whether the bubbles go too.</param>
    public void StopEmitting(bool disposeSuds)
    {
        isEmitting = false;
        if (disposeSuds) Clear();
    }

    /// <summary>Goes up and down for as long as it emits, after so many seconds in which it comes to its place.</summary>
    public void Bob(float delay) => Restart(ref bobbing, BobRoutine(delay));

    protected override void OnUpdate()
    {
        if (!isEmitting || RaiseSpeed <= 0) return;
        if (particles.Count == 0)
        {
            Log.Warning("No particles in MobbiSudsEmitter! Did you Init()?");
            return;
        }
        float way = RaiseSpeed * Time.Delta;
        foreach (var bubble in particles)
        {
            if (!bubble.Enabled) continue;
            bubble.Rise(way);
            bubble.Age += Time.Delta;
            if (bubble.Age > lifeTime || bubble.Height > maxHeight) bubble.Enabled = false;
        }
        raiseSum += way;
        if (raiseSum <= spacing) return;
        particles[pointer].Begin(Chance.Range(-emissionBaseWidth, emissionBaseWidth) / 2);
        pointer = (pointer + 1) % particles.Count;
        raiseSum = Chance.Range(-1, 1f) * spacing * .1f;
    }

    IEnumerator<Wait> BobRoutine(float delay)
    {
        float startY = Transform.LocalPosition.Y;
        yield return Over(delay, progress => SetHeight(startY * (1 - Easing.Quadratic.InOut(progress))));
        // Up to 1 it rises, up to 2 it sinks, at a speed that may change at any time.
        for (float beat = 0; isEmitting; beat = (beat + BobSpeed * Time.Delta) % 2)
        {
            SetHeight(bobHeight * Easing.Quadratic.InOut(beat <= 1 ? beat : 2 - beat));
            yield return Wait.Frame;
        }
    }

    void SetHeight(float y) => Transform.LocalPosition = Transform.LocalPosition.With(y: y);

    void Clear()
    {
        foreach (var bubble in particles) bubble.Destroy();
        particles.Clear();
    }

    sealed class SudParticle(SpriteRenderer rend)
    {
        readonly Vector3 raiseVector = new(Chance.Range(-.3f, .3f), 1, .1f);

        /// <summary>Seconds.</summary>
        public float Age { get; set; }

        public float Height => rend.Transform.LocalPosition.Y;

        public bool Enabled
        {
            get => rend.IsEnabled;
            set => rend.IsEnabled = value;
        }

        public void Begin(float x)
        {
            rend.Transform.LocalPosition = new(x, 0, 0);
            Age = 0;
            Enabled = true;
        }

        public void Rise(float way) => rend.Transform.LocalPosition += raiseVector * way;

        public void Destroy()
        {
            if (rend.IsAlive()) rend.Object.Destroy();
        }
    }
}
