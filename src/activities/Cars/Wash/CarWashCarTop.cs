using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>The dirt on a car, and the foam. Rubbing and water take the dirt away, until the car is clean for good.</summary>
public sealed class CarWashCarTop : Component, ICarWashSplashable
{
    /// <summary>Heights of the screen that a finger rubs in all: a child takes about ten seconds.</summary>
    const float RubDistanceToClean = 10;

    /// <summary>What counts of a finger that flits over the car, in heights of the screen a frame.</summary>
    const float MaxRubPerFrame = .05f;

    /// <summary>The share that one touch of water takes.</summary>
    const float WaterCleanFraction = .003f;

    /// <summary>How foam comes and goes: while somebody scrubs, in water, and when the car is clean.⧉3</summary>
    static readonly KeyCurve slowDisappearing = Suds.LastingSize;
    static readonly KeyCurve mediumDisappearing = Suds.MeltingSize;
    static readonly KeyCurve fastDisappearing = KeyCurve.Linear((0, 0), (.07f, .85f), (.2f, .5f), (.5f, 0));

    public Renderer[] dirtyBodyRenderers = [];
    public ParticleSystem[] sudEmitters = [];
    public ParticleSystem sparkleEmitter = null!;

    /// <summary>It stays where it is: only the rubbing counts.</summary>
    public DraggableItem draggable = null!;

    /// <summary>Dabs of foam a second.</summary>
    public float defaultEmissionRate = 200;

    float dirt = 1;

    public event Action? OnSplash, OnClean, OnTap, OnStartWipe, OnEndWipe, OnUpdateWipe;

    /// <summary>From 1 to 0.</summary>
    public float DirtAmount
    {
        get => dirt;
        private set
        {
            dirt = value;
            foreach (var renderer in dirtyBodyRenderers) renderer.Properties.Set(Surface.DirtAmount, dirt);
        }
    }

    public bool IsClean => DirtAmount == 0;

    /// <summary>It stands in the bay, and can be rubbed and tapped.</summary>
    public bool IsReadyToWash
    {
        get;
        set
        {
            field = value;
            draggable.CanDrag = value && !IsClean;
        }
    }

    /// <summary>The box around all that is dirty.</summary>
    public Bounds GetBounds() =>
        Bounds.FromPoints(dirtyBodyRenderers.SelectMany(static renderer => new[] { renderer.Bounds.Min, renderer.Bounds.Max }));

    /// <summary>A finger has gone on, on the car itself or with a brush.</summary>
    public void HandleDragUpdate(PointerEvent pointer)
    {
        float way = pointer.Delta.Length() / Screen.Height;
        if (IsClean || way == 0) return;
        OnUpdateWipe?.Invoke();
        WipeAway(MathF.Min(way, MaxRubPerFrame) / RubDistanceToClean);
    }

    public void Splash()
    {
        ClearSuds();
        if (IsClean) return;
        WipeAway(WaterCleanFraction);
        OnSplash?.Invoke();
    }

    public void StartSudEmitters()
    {
        foreach (var suds in sudEmitters)
        {
            suds.Rate = defaultEmissionRate;
            suds.SizeOverLife = slowDisappearing;
            suds.Play();
        }
    }

    public void StopSudEmitters()
    {
        foreach (var suds in sudEmitters) suds.Stop(withChildren: false);
    }

    public void ClearSuds() => ClearSuds(mediumDisappearing);

    public void FastClearSuds() => ClearSuds(fastDisappearing);

    public void Sparkle() => sparkleEmitter.Play();

    protected override void OnCreated()
    {
        draggable.OnDragBegin += _ => OnStartWipe?.Invoke();
        draggable.OnDragUpdate += (_, _, pointer) => HandleDragUpdate(pointer);
        draggable.OnDragEnd += _ => OnEndWipe?.Invoke();
        draggable.OnTap += _ =>
        {
            if (IsReadyToWash) OnTap?.Invoke();
        };
        DirtAmount = 1;
        IsReadyToWash = false;
    }

    void WipeAway(float amount)
    {
        DirtAmount = MathF.Max(DirtAmount - amount, 0);
        if (!IsClean) return;
        draggable.CancelDrag();
        draggable.CanDrag = false;
        OnClean?.Invoke();
    }

    void ClearSuds(KeyCurve curve)
    {
        StopSudEmitters();
        foreach (var suds in sudEmitters) suds.SizeOverLife = curve;
    }
}
