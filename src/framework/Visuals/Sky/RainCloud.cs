namespace Mobbi;

/// <summary>
/// A cloud that drifts about its place. Pressed, it is squeezed; let go, it rains for a while, or snows where it is cold. Let go again, it
/// stops.
/// </summary>
public class RainCloud : Component, IPointerDown, IPointerUp
{
    const int PoolSize = 30;

    // Units from which a move takes longer, the longer it is.
    const float LongMoveDistance = 1.5f;

    // Seconds from one drop to the next.
    const float dropSpawnTime = .05f;

    // Seconds from one sound to the next, at least.
    const float audioDelay = .5f;

    static readonly int heldHash = Animator.Hash("Held");

    /// <summary>The colour of rain, until <see cref="SetColorTint"/> sets another.</summary>
    public static readonly Tint DefaultDropColor = Utils.ColorFromHex("CAF0FA");

    public Renderer cloudSprite = null!;

    /// <summary>What the drops hang on; a place within the cloud if there is none.</summary>
    public Transform rainDrops = null!;

    /// <summary>Knows "Held".</summary>
    public Animator? animator;

    /// <summary>The template of a drop, with <see cref="RainDrops"/>.</summary>
    public SceneObject rainDrop = null!;

    /// <summary>The model of a rain drop, and of a snowflake.⧉2</summary>
    public Model? rainDropSrpiteMesh;
    public Model? snowflakeSrpiteMesh;

    /// <summary>Seconds for a move.</summary>
    public float driftSpeed = 11.5f;

    /// <summary>How far it strays from its place, to each side.⧉2</summary>
    public float driftRangeX = 1.75f;
    public float driftRangeY = .1f;

    /// <summary>Seconds of rain.</summary>
    public float stopRainDelay = 8;

    /// <summary>The sub-scene where it snows.</summary>
    public float snowScene = -1;

    public SoundSource? aSource;

    public SoundClip? aClip;

    readonly Queue<RainDrops> particlePool = new();
    Coroutine? drifting;
    Coroutine? moving;
    Coroutine? raining;
    Coroutine? rainStop;
    float minX;
    float maxX;
    float minY;
    float maxY;
    float zDepth;
    Tint dropColor = DefaultDropColor;
    Model? dropModel;
    bool audioReady = true;
    bool isReady;

    public bool isPlaying { get; private set; }

    /// <inheritdoc cref="isPlaying"/>
    public bool IsPlaying => isPlaying;

    public void OnPointerDown(PointerEvent eventData)
    {
        animator.OrNull()?.SetBool(heldHash, true);
        if (!audioReady) return;
        aSource.OrNull()?.PlayOneShot(aClip);
        audioReady = false;
        After(audioDelay, () => audioReady = true);
    }

    public void OnPointerUp(PointerEvent eventData)
    {
        animator.OrNull()?.SetBool(heldHash, false);
        ToggleParticles();
    }

    /// <summary>Makes the place where it is now its own, and drifts about it. Called whenever somebody has put it elsewhere.</summary>
    public void EnableCloud()
    {
        var home = Transform.LocalPosition;
        minX = home.X - driftRangeX;
        maxX = home.X + driftRangeX;
        minY = home.Y - driftRangeY;
        maxY = home.Y + driftRangeY;
        zDepth = home.Z;
        bool snows = Scenes.Active.Name != UI.MainMenu.SceneName && TransitionSystem.Instance.OrNull() is { } system
            && system.currentTransitionIndex == snowScene;
        dropModel = snows ? snowflakeSrpiteMesh : rainDropSrpiteMesh;
        foreach (var drop in rainDrops.Children) ApplyModel(drop.Object);
        Restart(ref drifting, Drift());
    }

    /// <summary>Begins to rain, or stops.</summary>
    public void ToggleParticles()
    {
        isPlaying = !isPlaying;
        rainStop?.Stop();
        raining?.Stop();
        if (!isPlaying) return;
        raining = Run(Rain());
        rainStop = After(stopRainDelay, ToggleParticles);
    }

    public void SetColorTint(Tint cloudTint, Tint raindDropTint)
    {
        cloudSprite.Properties.Set(Surface.Colour, cloudTint);
        dropColor = raindDropTint;
    }

    public void ClearDrops() => particlePool.Clear();

    /// <returns>None while all are falling.</returns>
    public RainDrops? GetDrop()
    {
        if (!particlePool.TryDequeue(out var drop)) return null;
        drop.Transform.LocalPosition = Vector3.Zero;
        drop.Transform.LocalScale = Vector3.One;
        drop.Object.IsActive = true;
        return drop;
    }

    public void ReleaseDrop(RainDrops drop)
    {
        drop.Completed -= ReleaseDrop;
        drop.Object.IsActive = false;
        particlePool.Enqueue(drop);
    }

    protected override void OnCreated() => rainDrops ??= Object.AddChild("Rain drops").Transform;

    protected override void OnStarted()
    {
        EnableCloud();
        for (int i = 0; i < PoolSize; i++)
        {
            var drop = rainDrop.Copy(rainDrops, Vector3.Zero, rainDrop.Transform.Rotation, isActive: false);
            ApplyModel(drop);
            particlePool.Enqueue(drop.Require<RainDrops>());
        }
        isReady = true;
    }

    protected override void OnEnabled()
    {
        if (isReady) Restart(ref drifting, Drift());
    }

    protected override void OnDisabled()
    {
        isPlaying = false;
        StopCoroutines();
        audioReady = true;
        animator.OrNull()?.SetBool(heldHash, false);
        foreach (var child in rainDrops.Children)
            if (child.Object.IsActive && child.Object.Get<RainDrops>() is { } drop) ReleaseDrop(drop);
    }

    protected override void OnDestroyed() => ClearDrops();

    IEnumerator<Wait> Drift()
    {
        var driftTime = Wait.Seconds(driftSpeed);
        while (true)
        {
            var start = Transform.LocalPosition;
            float changeX = Chance.Range(-driftRangeX, driftRangeX);
            float length = MathF.Abs(changeX) > LongMoveDistance ? MathF.Abs(changeX) : 1;
            var end = new Vector3(ReflectIntoRange(start.X, changeX, minX, maxX),
                ReflectIntoRange(start.Y, Chance.Range(-driftRangeY, driftRangeY), minY, maxY), zDepth);
            // A long one does not get there: the next one begins first.
            Over(ref moving, driftSpeed * length, progress => Transform.LocalPosition = Blend.Lerp(start, end, progress));
            yield return driftTime;
        }
    }

    // A change that would lead it out of its range is turned round.
    static float ReflectIntoRange(float from, float change, float low, float height) =>
        from + change < low ? from + MathF.Abs(change) : from + change > height ? from - MathF.Abs(change) : from + change;

    IEnumerator<Wait> Rain()
    {
        while (true)
        {
            if (GetDrop() is { } drop)
            {
                drop.SetColor(dropColor);
                drop.Completed += ReleaseDrop;
                drop.Transform.LocalPosition = drop.Transform.LocalPosition.Add(x: Chance.Range(-.5f, .5f));
                drop.Transform.LocalScale = new(Chance.Range(.55f, .85f));
            }
            yield return Wait.Seconds(dropSpawnTime);
        }
    }

    void ApplyModel(SceneObject drop)
    {
        if (dropModel is not null && drop.Get<ModelRenderer>() is { } renderer) renderer.Model = dropModel;
    }
}
