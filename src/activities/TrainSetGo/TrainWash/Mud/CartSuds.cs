using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Suds on a train cart and its bricks. They grow while the cart is scrubbed, and run off when it is rinsed.</summary>
sealed class CartSuds(TrainMudController_TWSH cart)
{
    // Minimum interval between restarts of the suds' emission while the cart is scrubbed, in seconds.
    const float sudsCooldown = .5f;

    // Number of brush strokes after which the suds have reached their maximum size.
    const int scrubCounterMax = 400;

    // Size factor of the foam particles before the cart is scrubbed.
    const float defaultParticleSizeMult = .2f;

    // Maximum size of the foam particles, as a multiple of their initial size.
    const float maxScrubParticleMultiplier = 7;

    // Size over lifetime of the foam particles while the suds are not rinsed off.
    static readonly KeyframeCurve slowDisappearingSuds = Suds.LastingSize;

    // Size over lifetime of the foam particles while the suds are rinsed off.
    static readonly KeyframeCurve fastDisappearingSuds = Suds.MeltingSize;

    readonly List<ParticleSystem> activeSuds = [];
    readonly List<ParticleSystem> sudsParticlePool = [];
    double sudsEndTime;
    int scrubCounter;

    public bool IsEmitting => activeSuds.Exists(static suds => suds.IsEmitting);

    /// <summary>
    /// Prepares fresh suds for the given surfaces, one particle system for each. The suds are small at first. Replaces any previous suds.
    /// </summary>
    public void Cover(Renderer[] surfaces)
    {
        // Emission rate for each square unit of visible surface, in particles per second.
        const float SudsPerUnit = 2.6f;
        // Maximum emission rate on a whole train cart, in particles per second.
        const float MaxSuds = 32;
        foreach (var suds in activeSuds) suds.Stop();
        activeSuds.Clear();
        float density = MathF.Min(SudsPerUnit, MaxSuds / surfaces.Sum(GetArea));
        foreach (var (i, surface) in surfaces.Index())
        {
            var suds = GetFromPool(i);
            suds.Shape = EmissionShape.Surface(surface);
            suds.Rate = density * GetArea(surface);
            activeSuds.Add(suds);
        }
        ResetSize();
    }

    // Returns the particle system at an index of the pool, which grows if necessary.
    ParticleSystem GetFromPool(int index)
    {
        if (index == sudsParticlePool.Count) sudsParticlePool.Add(Suds.ClingingFoam.Instantiate(cart.Transform).Require<ParticleSystem>());
        return sudsParticlePool[index];
    }

    static float GetArea(Renderer renderer)
    {
        var size = renderer.Bounds.Max - renderer.Bounds.Min;
        return size.X * size.Y;
    }

    public void ResetSize()
    {
        scrubCounter = 0;
        SetSudsMultiplier(1);
    }

    void SetSudsMultiplier(float multiplier)
    {
        foreach (var suds in activeSuds) suds.SizeFactor = defaultParticleSizeMult * multiplier;
    }

    /// <summary>Makes the suds grow, and keeps them foaming.</summary>
    /// <param name="strokes">Number of brush strokes.</param>
    public void Scrub(int strokes)
    {
        scrubCounter = Math.Min(scrubCounter + strokes, scrubCounterMax);
        SetSudsMultiplier(float.Lerp(1, maxScrubParticleMultiplier, scrubCounter / (float)scrubCounterMax));
        if (Time.Now < sudsEndTime) return;
        sudsEndTime = Time.Now + sudsCooldown;
        SetSudsMotion(slowDisappearingSuds, loops: true, gravity: 0);
        foreach (var suds in activeSuds) suds.Play();
    }

    void SetSudsMotion(KeyframeCurve sizeOverLife, bool loops, float gravity)
    {
        foreach (var suds in activeSuds)
        {
            suds.SizeOverLife = sizeOverLife;
            suds.Loops = loops;
            suds.Gravity = gravity;
        }
    }

    public void Rinse()
    {
        const float RinseGravity = 3.5f;
        foreach (var suds in activeSuds) suds.Stop(withChildren: false);
        SetSudsMotion(fastDisappearingSuds, loops: false, RinseGravity);
    }
}
