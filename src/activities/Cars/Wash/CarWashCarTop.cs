using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Dirt and foam on a car. Scrubbing and water remove the dirt until the car is clean.</summary>
public sealed class CarWashCarTop : Component, ICarWashSplashable
{
    /// <summary>
    /// Pointer movement needed to scrub a car clean, as a multiple of the screen height. This takes the player about ten seconds.
    /// </summary>
    const float RubDistanceToClean = 10;

    /// <summary>Maximum pointer movement per frame that counts as scrubbing, as a fraction of the screen height.</summary>
    const float MaxRubPerFrame = .05f;

    /// <summary>Fraction of the car's dirt removed by each water hit.</summary>
    const float WaterCleanFraction = .003f;

    /// <summary>Foam particle size over lifetime while the player scrubs. The particles shrink late.</summary>
    static readonly KeyframeCurve slowDisappearing = Suds.LastingSize;

    /// <summary>Foam particle size over lifetime while water hits the car. The particles shrink gradually.</summary>
    static readonly KeyframeCurve mediumDisappearing = Suds.MeltingSize;

    /// <summary>Foam particle size over lifetime once the car is clean. The particles shrink quickly.</summary>
    static readonly KeyframeCurve fastDisappearing = KeyframeCurve.Linear((0, 0), (.07f, .85f), (.2f, .5f), (.5f, 0));

    public Renderer[] dirtyBodyRenderers = [];
    public ParticleSystem[] sudEmitters = [];
    public ParticleSystem sparkleEmitter = null!;

    /// <summary>Detects drags over the car as scrubbing, without moving the car.</summary>
    public DraggableItem draggable = null!;

    /// <summary>Emission rate of the foam on the car, in particles per second.</summary>
    public float defaultEmissionRate = 200;

    float dirt = 1;

    /// <summary>Raised when water removes some of the car's dirt.</summary>
    public event Action? OnSplash;

    /// <summary>Raised when the car becomes completely clean.</summary>
    public event Action? OnClean;

    public event Action? OnTap;
    public event Action? OnStartWipe;
    public event Action? OnEndWipe;

    /// <summary>Raised in each frame in which the player scrubs the car.</summary>
    public event Action? OnUpdateWipe;

    /// <summary>Remaining dirt on the car, from 1 (dirty) to 0 (clean).</summary>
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

    /// <summary>Whether the car is in the washing bay, ready for the player to scrub and tap it.</summary>
    public bool IsReadyToWash
    {
        get;
        set
        {
            field = value;
            draggable.CanDrag = value && !IsClean;
        }
    }

    /// <summary>Returns the bounds of all dirty parts of the car, in world space.</summary>
    public Bounds GetBounds() =>
        Bounds.FromPoints(dirtyBodyRenderers.SelectMany(static renderer => new[] { renderer.Bounds.Min, renderer.Bounds.Max }));

    /// <summary>Scrubs the car in proportion to the pointer movement. Used for both the brush and a finger.</summary>
    public void HandleDragUpdate(PointerEvent pointer)
    {
        float distance = pointer.Delta.Length() / Screen.Height;
        if (IsClean || distance == 0) return;
        OnUpdateWipe?.Invoke();
        WipeAway(MathF.Min(distance, MaxRubPerFrame) / RubDistanceToClean);
    }

    /// <summary>Removes foam and a little dirt when water hits the car.</summary>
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
        draggable.followsPointer = false;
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

    void ClearSuds(KeyframeCurve curve)
    {
        StopSudEmitters();
        foreach (var suds in sudEmitters) suds.SizeOverLife = curve;
    }
}
