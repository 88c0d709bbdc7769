namespace Mobbi;

/// <summary>Drifting cloud that the player can squeeze. Releasing it starts or stops the rain or snow.</summary>
public class RainCloud : Component, ISkyElement, IPointerDown, IPointerUp
{
    // Maximum number of raindrops that fall from the cloud at the same time.
    const int PoolSize = 30;

    // Interval at which the cloud emits raindrops or snowflakes, in seconds.
    const float dropSpawnTime = .05f;

    // Maximum horizontal distance between a new raindrop and the centre of the cloud, in units.
    const float SpawnHalfWidth = .5f;

    // Range of the initial scale of a raindrop.
    static readonly FloatRange dropSizes = (.55f, .85f);

    static readonly int heldHash = Animator.Hash("Held");

    /// <summary>Default colour of the raindrops. See <see cref="SetColorTint"/>.</summary>
    public static readonly RgbaColour DefaultDropColor = Utils.ColorFromHex("CAF0FA");

    public Renderer cloudSprite = null!;

    /// <summary>Parent of the raindrops. Defaults to a new child of the cloud.</summary>
    public Transform rainDrops = null!;

    /// <summary>Animator with the boolean parameter "Held", which is true while the player squeezes the cloud.</summary>
    public Animator? animator;

    /// <summary>Prefab of a raindrop. Requires a <see cref="RainDrops"/> component.</summary>
    public SceneObject rainDrop = null!;

    /// <summary>3D model of a raindrop.</summary>
    public Model? rainDropSrpiteMesh;

    /// <summary>3D model of a snowflake.</summary>
    public Model? snowflakeSrpiteMesh;

    /// <summary>Duration of each drifting movement, in seconds. Not a speed, despite its name.</summary>
    public float driftSpeed = 11.5f;

    /// <summary>Maximum horizontal drift from the cloud's original position, in units.</summary>
    public float driftRangeX = 1.75f;

    /// <summary>Maximum vertical drift from the cloud's original position, in units.</summary>
    public float driftRangeY = .1f;

    /// <summary>Time after which the rain or snow stops by itself, in seconds.</summary>
    public float stopRainDelay = 8;

    /// <summary>Index of the sub-scene where it snows instead of raining. -1 for none.</summary>
    public float snowScene = -1;

    public SoundSource? aSource;

    public SoundClip? aClip;

    readonly RainDropPool dropPool = new();
    readonly CloudDrift drift;
    Coroutine? raining;
    Coroutine? rainTimeout;
    PointerEvent? holdingPointer;
    TouchSound touchSound;
    RgbaColour dropColor = DefaultDropColor;
    bool hasStarted;

    public RainCloud() => drift = new(this);

    /// <summary>Whether the cloud is raining or snowing.</summary>
    public bool isPlaying => raining is { IsRunning: true };

    /// <inheritdoc cref="isPlaying"/>
    public bool IsPlaying => isPlaying;

    static bool IsInMainMenu => Scenes.Active.Name == UI.MainMenu.SceneName;

    // Whether it snows instead of raining in the current sub-scene.
    bool IsSnowing => !IsInMainMenu && TransitionSystem.Instance.AliveOrNull()?.currentTransitionIndex == snowScene;

    protected override void OnCreated() => rainDrops ??= Object.AddChild("Rain drops").Transform;

    protected override void OnStarted()
    {
        dropPool.Fill(rainDrop, rainDrops, PoolSize);
        EnableCloud();
        hasStarted = true;
    }

    /// <summary>Makes the cloud drift around its current position. Call this after moving the cloud.</summary>
    public void EnableCloud()
    {
        drift.Centre = Transform.LocalPosition;
        SetDropModels();
        drift.Start();
    }

    void SetDropModels()
    {
        var model = IsSnowing ? snowflakeSrpiteMesh : rainDropSrpiteMesh;
        if (model is null) return;
        foreach (var drop in rainDrops.Children) drop.Object.Get<ModelRenderer>()?.Model = model;
    }

    protected override void OnEnabled()
    {
        if (hasStarted) drift.Start();
    }

    // Also stops the rain, because the sky is updated when another sub-scene is shown.
    void ISkyElement.SetVisible(bool isVisible)
    {
        StopRain();
        ReleaseAllDrops();
        cloudSprite.IsEnabled = isVisible;
        rainDrops.Object.IsActive = isVisible;
        if (isVisible) EnableCloud();
    }

    public void OnPointerDown(PointerEvent eventData)
    {
        if (holdingPointer is { IsDown: true }) return;
        holdingPointer = eventData;
        animator.AliveOrNull()?.SetBool(heldHash, true);
        touchSound.Play(this, aSource, aClip);
    }

    public void OnPointerUp(PointerEvent eventData)
    {
        if (eventData != holdingPointer) return;
        holdingPointer = null;
        animator.AliveOrNull()?.SetBool(heldHash, false);
        // The press also ends when the sky hides the cloud, which must not rain then.
        if (cloudSprite.IsEnabled) ToggleParticles();
    }

    /// <summary>Starts or stops the rain or snow.</summary>
    public void ToggleParticles()
    {
        if (isPlaying) StopRain();
        else StartRain();
    }

    /// <summary>Starts the rain or snow, which stops by itself after <see cref="stopRainDelay"/> seconds.</summary>
    void StartRain()
    {
        Restart(ref raining, Rain());
        After(ref rainTimeout, stopRainDelay, StopRain);
    }

    IEnumerator<Wait> Rain()
    {
        while (true)
        {
            EmitDrop();
            yield return Wait.Seconds(dropSpawnTime);
        }
    }

    // Lets a drop fall from a random position. Has no effect if all drops are in use.
    void EmitDrop()
    {
        if (GetDrop() is not { } drop) return;
        drop.SetColor(dropColor);
        drop.Completed += ReleaseDrop;
        drop.Transform.LocalPosition = drop.Transform.LocalPosition.Add(x: GameRandom.Range(-SpawnHalfWidth, SpawnHalfWidth));
        drop.Transform.LocalScale = new(dropSizes.PickRandom());
    }

    /// <summary>Takes a raindrop from the object pool and activates it. Returns null if all raindrops are in use.</summary>
    public RainDrops? GetDrop() => dropPool.Take();

    /// <summary>Deactivates a raindrop and returns it to the object pool.</summary>
    public void ReleaseDrop(RainDrops drop)
    {
        drop.Completed -= ReleaseDrop;
        dropPool.Return(drop);
    }

    void StopRain()
    {
        rainTimeout?.Stop();
        raining?.Stop();
    }

    public void SetColorTint(RgbaColour cloudTint, RgbaColour rainDropTint)
    {
        cloudSprite.Properties.Set(Surface.Colour, cloudTint);
        dropColor = rainDropTint;
    }

    protected override void OnDisabled()
    {
        StopCoroutines();
        animator.AliveOrNull()?.SetBool(heldHash, false);
        ReleaseAllDrops();
    }

    void ReleaseAllDrops()
    {
        foreach (var child in rainDrops.Children)
            if (child.Object.IsActive && child.Object.Get<RainDrops>() is { } drop) ReleaseDrop(drop);
    }

    protected override void OnDestroyed() => ClearDrops();

    /// <summary>Removes all raindrops from the object pool.</summary>
    public void ClearDrops() => dropPool.Clear();
}
