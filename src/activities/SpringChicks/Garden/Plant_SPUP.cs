namespace Mobbi.SpringToLife;

/// <summary>Giant flower that grows part by part. It only reports taps; the garden's scene controller decides how to react.</summary>
public sealed class Plant_SPUP : AbstractTappable
{
    const float GrowTime = .35f;

    /// <summary>Height of a new part's hop while it grows, in units.</summary>
    const float Hop = .4f;

    /// <summary>Maximum tilt of a new part while it grows, in degrees.</summary>
    const float LeanAngle = 6;

    const float WobbleTime = .6f;

    /// <summary>Parts of the plant, from bottom to top. Each part is a descendant of the one below it.</summary>
    public SceneObject[] parts = [];

    /// <summary>Number of parts that are already visible at the start.</summary>
    public int startingParts;

    /// <summary>Landing spot of the bee on the plant.</summary>
    public Transform beePosition = null!;

    public Highlight_SPUP highlight = null!;

    /// <summary>Pollen particle systems for taps and celebrations.</summary>
    public ParticleSystem[] pollenBurstParticles = [];

    /// <summary>Pollen particle systems for the landing of the bee.</summary>
    public ParticleSystem[] pollenLandingParticles = [];

    /// <summary>Growth particle systems, one per part of the plant. Those of the first and last part are unused.</summary>
    public ParticleSystem[] growthParticles = [];

    public ParticleSystem[] flowerGrowthParticles = [];

    public ParticleSystem baseGrowthParticles = null!;

    /// <summary>Name of the plant's sound effect, a musical note.</summary>
    public string flowerSpawnClip = SFX.stl_springup_flower_01;

    /// <summary>Loose soil around the plant. Hidden until the first part starts to grow.</summary>
    public SceneObject shadow = null!;

    int lastPartIndex = -1;
    bool isAnimating;

    public event Action<Plant_SPUP>? OnPlantFullyGrown;

    public int NumParts => parts.Length;

    public int NumActiveParts => parts.Count(static part => part.IsActive);

    public bool IsPlantActive => lastPartIndex >= 0;

    public bool IsFullyGrown => lastPartIndex >= parts.Length - 1;

    public bool CanGrow => !IsFullyGrown && !isAnimating;

    protected override void OnCreated()
    {
        base.OnCreated();
        startingParts = Math.Min(startingParts, parts.Length);
        ResetPlant();
    }

    /// <summary>Grows the next part of the plant. Has no effect while another part is growing or if the plant is fully grown.</summary>
    public void AddPart()
    {
        if (!CanGrow) return;
        lastPartIndex++;
        var part = parts[lastPartIndex];
        part.IsActive = true;
        RunCoroutine(Grow(part.Transform));
        PlayGrowthEffect();
        if (IsFullyGrown) OnPlantFullyGrown?.Invoke(this);
    }

    // Coroutine of the growth of a plant's part: it pops up, leans to a random side, and returns to its upright position.
    IEnumerator<Wait> Grow(Transform part)
    {
        isAnimating = true;
        var lean = LeanAngle * new Vector3(GameRandom.Range(-1, 1f), 0, GameRandom.Range(-1, 1f));
        yield return Over(GrowTime, progress =>
        {
            part.LocalPosition = new(0, Hop * MathF.Sin(MathF.PI * Easing.Quadratic.Out(progress)), 0);
            part.LocalEulerAngles = lean * MathF.Sin(MathF.PI * progress);
        });
        part.LocalPosition = default;
        part.LocalRotation = Quaternion.Identity;
        isAnimating = false;
    }

    // Plays the sound and the particles for the part that has just started to grow.
    void PlayGrowthEffect()
    {
        if (IsFullyGrown) Celebration(playSfx: true);
        else if (lastPartIndex == 0) BreakThroughSoil();
        else SproutLeaves();
    }

    void BreakThroughSoil()
    {
        baseGrowthParticles.Play();
        Sound.Restart(SFX.stl_brick_sparkling);
        shadow.IsActive = true;
    }

    void SproutLeaves()
    {
        growthParticles[lastPartIndex].Play();
        Sound.Restart(SFX.rem_mobbi_item_appear);
    }

    /// <summary>Highlights the plant with a glow, pollen and its musical note.</summary>
    /// <param name="isBeeHighlight">True if the bee has landed on the plant, false if the player has tapped it.</param>
    public void Highlight(bool isBeeHighlight)
    {
        highlight.Highlight();
        Sound.Restart(flowerSpawnClip);
        Play(isBeeHighlight ? pollenLandingParticles : pollenBurstParticles);
    }

    static void Play(ParticleSystem[] systems)
    {
        foreach (var system in systems) system.Play();
    }

    public void ResetHighlight() => highlight.ResetHighlight();

    /// <summary>Wobbles the topmost visible part of the plant as a prompt.</summary>
    public void Wobble()
    {
        if (isAnimating || !IsPlantActive) return;
        isAnimating = true;
        parts[lastPartIndex].Transform.Wobble();
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01, Transform);
        After(WobbleTime, () => isAnimating = false);
    }

    /// <summary>Plays the celebration effect of the fully grown plant: a burst of pollen and petals.</summary>
    /// <param name="playSfx">Whether to play the plant's musical note too.</param>
    public void Celebration(bool playSfx)
    {
        Play(flowerGrowthParticles);
        Play(pollenBurstParticles);
        if (playSfx) Sound.Restart(flowerSpawnClip);
    }

    public void ResetPlant()
    {
        for (int i = 0; i < parts.Length; i++) parts[i].IsActive = i < startingParts;
        lastPartIndex = startingParts - 1;
        shadow.IsActive = IsPlantActive;
    }

    protected override void HandleTap() { }
}
