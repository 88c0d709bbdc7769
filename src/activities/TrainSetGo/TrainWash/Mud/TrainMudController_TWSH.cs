using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>How muddy one carriage is, with all that is built on it, and the suds that cover it while it is scrubbed.</summary>
public class TrainMudController_TWSH : Component
{
    const float sudsCooldown = .5f;
    const float maxDirtAmount = 1;
    const float defaultCleanAmount = -.003f;
    const float defaultTottleCleanAmount = -.15f;

    const float RinsingSeconds = 2.5f;
    const float RinsePull = 3.5f;

    // How many strokes make the largest suds, and with how many at once a figure scrubs.
    const int scrubCounterMax = 400;
    const int StrokesPerFigure = 50;

    const float defaultParticleSizeMult = .2f;
    const float maxScrubParticleMultiplier = 7;

    // Dabs of foam in a second: for each square unit that is seen of a thing, and for a whole carriage, however high it is built.
    const float SudsDensity = 2.6f;
    const float MaxSuds = 32;

    // How the suds shrink, by themselves and under water.
    static readonly KeyCurve slowDisappearingSuds = Suds.LastingSize;
    static readonly KeyCurve fastDisappearingSuds = Suds.MeltingSize;

    /// <summary>What of the carriage itself gets muddy.</summary>
    public List<Renderer> cartMeshRenderers = [];

    public ParticleSystem sparkleParticle = null!;

    readonly HashSet<Renderer> meshRenderers = [];
    readonly List<ParticleSystem> activeSuds = [];
    readonly List<ParticleSystem> sudsParticlePool = [];
    DelayedCall? rinseReport;
    double sudsEndTime;
    int scrubCounter;

    /// <summary>No mud is left after somebody has scrubbed.</summary>
    public event Action<TrainMudController_TWSH>? OnCleaned;

    /// <summary>The suds are gone.</summary>
    public event Action<TrainMudController_TWSH>? OnRinsed;

    /// <summary>A brush was here, and left some mud.</summary>
    public event Action<TrainMudController_TWSH>? OnHitByBrush;

    /// <summary>0 is clean, 1 all mud.</summary>
    public float CurrentDirtAmount { get; private set; }

    public bool IsClean => CurrentDirtAmount <= 0;

    /// <param name="cleanAmount">Below zero it gets cleaner.</param>
    /// <returns>Whether it is clean now.</returns>
    public bool IncreaseDirtAmount(float cleanAmount)
    {
        SetDirtAmount(CurrentDirtAmount + cleanAmount);
        return IsClean;
    }

    public void SetDirtAmount(float dirtAmount)
    {
        dirtAmount = Math.Clamp(dirtAmount, 0, maxDirtAmount);
        if (dirtAmount == CurrentDirtAmount) return;
        CurrentDirtAmount = dirtAmount;
        foreach (var renderer in meshRenderers) ShowDirt(renderer);
    }

    /// <summary>One stroke of a brush.</summary>
    public void HitByBrush()
    {
        if (Clean(1, defaultCleanAmount)) OnCleaned?.Invoke(this);
        else OnHitByBrush?.Invoke(this);
    }

    /// <summary>One good scrub by a figure.</summary>
    public void TottleScrubCart()
    {
        if (Clean(StrokesPerFigure, defaultTottleCleanAmount)) OnCleaned?.Invoke(this);
    }

    public void HitByWater()
    {
        if (activeSuds.Exists(static suds => suds.IsEmitting)) FastClearSuds(true);
    }

    /// <summary>To be called when the train comes to the wash: the child may have built on it since.</summary>
    public void SetupSuds()
    {
        foreach (var suds in activeSuds) suds.Stop();
        activeSuds.Clear();
        var shown = VisibleRenderers();
        float density = MathF.Min(SudsDensity, MaxSuds / shown.Sum(SideOf));
        foreach (var (i, renderer) in shown.Index())
        {
            if (i == sudsParticlePool.Count) sudsParticlePool.Add(Suds.ClingingFoam.Instantiate(Transform).Require<ParticleSystem>());
            var suds = sudsParticlePool[i];
            suds.Shape = EmissionShape.Surface(renderer);
            suds.Rate = density * SideOf(renderer);
            activeSuds.Add(suds);
        }
        ResetSuds();

        static float SideOf(Renderer thing) => (thing.Bounds.Max.X - thing.Bounds.Min.X) * (thing.Bounds.Max.Y - thing.Bounds.Min.Y);
    }

    /// <summary>They begin small again.</summary>
    public void ResetSuds()
    {
        scrubCounter = 0;
        SetSudsMultiplier(1);
    }

    /// <param name="triggerRinsedComplete">Whether somebody should hear of it when they are gone.</param>
    public void FastClearSuds(bool triggerRinsedComplete)
    {
        foreach (var suds in activeSuds) suds.Stop(withChildren: false);
        Fade(fastDisappearingSuds, loops: false, pull: RinsePull);
        rinseReport?.Cancel();
        if (triggerRinsedComplete) rinseReport = CallAfter(RinsingSeconds, () => OnRinsed?.Invoke(this));
    }

    public void PlaySparkle()
    {
        Sound.Restart(Audio_TrainSetGo.SFX.tsg_clean_sparkles);
        sparkleParticle.Play();
    }

    public void AddMeshRenderer(Renderer renderer)
    {
        if (meshRenderers.Add(renderer)) ShowDirt(renderer);
    }

    public void RemoveMeshRenderer(Renderer renderer) => meshRenderers.Remove(renderer);

    public void ClearMeshRenderers()
    {
        meshRenderers.Clear();
        foreach (var renderer in cartMeshRenderers) AddMeshRenderer(renderer);
    }

    /// <summary>All that can be scrubbed here.</summary>
    public Bounds GetBounds() => Bounds.FromPoints([Transform.Position, .. VisibleRenderers().Select(static renderer => renderer.Bounds)
        .SelectMany(static bounds => new[] { bounds.Min, bounds.Max })]);

    protected override void OnCreated() => ClearMeshRenderers();

    bool Clean(int strokes, float cleanAmount)
    {
        scrubCounter = Math.Min(scrubCounter + strokes, scrubCounterMax);
        SetSudsMultiplier(float.Lerp(1, maxScrubParticleMultiplier, scrubCounter / (float)scrubCounterMax));
        if (Time.Now >= sudsEndTime)
        {
            sudsEndTime = Time.Now + sudsCooldown;
            Fade(slowDisappearingSuds, loops: true, pull: 0);
            foreach (var suds in activeSuds) suds.Play();
        }
        return IncreaseDirtAmount(cleanAmount);
    }

    void SetSudsMultiplier(float multiplier)
    {
        foreach (var suds in activeSuds) suds.SizeFactor = defaultParticleSizeMult * multiplier;
    }

    void Fade(KeyCurve curve, bool loops, float pull)
    {
        foreach (var suds in activeSuds)
        {
            suds.SizeOverLife = curve;
            suds.Loops = loops;
            suds.Gravity = pull;
        }
    }

    // Bricks may have been cleared away in the meantime.
    Renderer[] VisibleRenderers() => [.. meshRenderers.Where(static renderer => renderer.OrNull() is { Object.IsActiveInHierarchy: true })];

    void ShowDirt(Renderer renderer) => renderer.Properties.Set(Surface.DirtAmount, CurrentDirtAmount);
}
