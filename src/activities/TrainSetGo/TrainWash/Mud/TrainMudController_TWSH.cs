namespace Mobbi.TrainSetGo;

/// <summary>Mud on a train cart and its bricks, and the suds that form while the cart is scrubbed.</summary>
public class TrainMudController_TWSH : Component
{
    const float maxDirtAmount = 1;
    const float defaultCleanAmount = -.003f;
    const float defaultTottleCleanAmount = -.15f;

    const float RinsingSeconds = 2.5f;

    // Number of brush strokes that one scrub by a figure counts for.
    const int StrokesPerFigure = 50;

    /// <summary>Renderers of the cart itself that can get muddy, without those of its bricks.</summary>
    public List<Renderer> cartMeshRenderers = [];

    public ParticleSystem sparkleParticle = null!;

    readonly HashSet<Renderer> meshRenderers = [];
    readonly CartSuds suds;
    DelayedCall? rinsedCall;

    public TrainMudController_TWSH() => suds = new(this);

    /// <summary>Raised when the cart has been scrubbed clean.</summary>
    public event Action<TrainMudController_TWSH>? OnCleaned;

    /// <summary>Raised when the suds have been rinsed off the cart.</summary>
    public event Action<TrainMudController_TWSH>? OnRinsed;

    /// <summary>Raised when a brush stroke has removed some of the mud, but not all of it.</summary>
    public event Action<TrainMudController_TWSH>? OnHitByBrush;

    /// <summary>Amount of mud on the cart, from 0 (clean) to 1 (fully covered).</summary>
    public float CurrentDirtAmount { get; private set; }

    public bool IsClean => CurrentDirtAmount <= 0;

    protected override void OnCreated() => ClearMeshRenderers();

    /// <summary>Changes the amount of mud on the cart.</summary>
    /// <param name="cleanAmount">Amount of mud to add. Negative values clean the cart.</param>
    /// <returns>Whether the cart is clean now.</returns>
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

    void ShowDirt(Renderer renderer) => renderer.Properties.Set(Surface.DirtAmount, CurrentDirtAmount);

    /// <summary>Scrubs the cart with one brush stroke by the player, which removes a little mud.</summary>
    public void HitByBrush()
    {
        bool isClean = Clean(strokes: 1, defaultCleanAmount);
        if (isClean) OnCleaned?.Invoke(this);
        else OnHitByBrush?.Invoke(this);
    }

    // Removes mud from the train cart, and lets its suds grow. Returns whether the cart is clean now.
    bool Clean(int strokes, float cleanAmount)
    {
        suds.Scrub(strokes);
        return IncreaseDirtAmount(cleanAmount);
    }

    /// <summary>Scrubs the cart with one brush stroke by a figure, which removes much more mud than one by the player.</summary>
    public void TottleScrubCart()
    {
        bool isClean = Clean(StrokesPerFigure, defaultTottleCleanAmount);
        if (isClean) OnCleaned?.Invoke(this);
    }

    /// <summary>Rinses the suds off the cart, if there are any.</summary>
    public void HitByWater()
    {
        if (suds.IsEmitting) FastClearSuds(triggerRinsedComplete: true);
    }

    /// <summary>
    /// Prepares the suds for all visible parts of the cart. Call this whenever the train arrives at the wash, because its bricks may have
    /// changed.
    /// </summary>
    public void SetupSuds() => suds.Cover(GetVisibleRenderers());

    // Returns the muddy renderers of the train cart, without those of bricks that have been removed or deactivated.
    Renderer[] GetVisibleRenderers() =>
        [.. meshRenderers.Where(static renderer => renderer.AliveOrNull() is { Object.IsActiveInHierarchy: true })];

    /// <summary>Resets the suds to their initial size.</summary>
    public void ResetSuds() => suds.ResetSize();

    /// <summary>Rinses the suds off the cart.</summary>
    /// <param name="triggerRinsedComplete">Whether to raise <see cref="OnRinsed"/> afterwards.</param>
    public void FastClearSuds(bool triggerRinsedComplete)
    {
        suds.Rinse();
        rinsedCall?.Cancel();
        if (triggerRinsedComplete) rinsedCall = CallAfter(RinsingSeconds, () => OnRinsed?.Invoke(this));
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

    /// <summary>Returns the world-space bounds of the cart, including its bricks.</summary>
    public Bounds GetBounds()
    {
        var corners = GetVisibleRenderers().Select(static renderer => renderer.Bounds)
            .SelectMany(static bounds => new[] { bounds.Min, bounds.Max });
        return Bounds.FromPoints([Transform.Position, .. corners]);
    }
}
