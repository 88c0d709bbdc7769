namespace Mobbi.SpringToLife;

/// <summary>
/// Component for a plant with a giant flower, which grows part by part. It only reports taps. The controller of the garden determines the
/// reaction.
/// </summary>
public sealed class Plant_SPUP : AbstractTappable
{
    const float GrowTime = .35f;

    /// <summary>Height to which a new part of the plant hops while it grows, in units.</summary>
    const float Hop = .4f;

    /// <summary>Maximum angle by which a new part of the plant leans while it grows, in degrees.</summary>
    const float LeanAngle = 6;

    const float WobbleTime = .6f;

    /// <summary>Parts of the plant from bottom to top. Each part is a descendant of the part below it.</summary>
    public SceneObject[] parts = [];

    /// <summary>Number of the plant's parts that are visible at the start.</summary>
    public int startingParts;

    /// <summary>Position on the plant where the bee lands.</summary>
    public Transform beePosition = null!;

    public Highlight_SPUP highlight = null!;

    /// <summary>Particle systems for the plant's pollen after a tap and during a celebration.</summary>
    public ParticleSystem[] pollenBurstParticles = [];

    /// <summary>Particle systems for the plant's pollen when the bee lands.</summary>
    public ParticleSystem[] pollenLandingParticles = [];

    /// <summary>
    /// Particle systems for the growth of the plant, one for each part. The particle systems of the first and the last part are not used.
    /// </summary>
    public ParticleSystem[] growthParticles = [];

    public ParticleSystem[] flowerGrowthParticles = [];

    public ParticleSystem baseGrowthParticles = null!;

    /// <summary>Name of the plant's sound, which is a musical note.</summary>
    public string flowerSpawnClip = SFX.stl_springup_flower_01;

    /// <summary>Loose soil around the plant, which becomes visible when the first part has grown.</summary>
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

    /// <summary>Makes the next part of the plant grow. Has no effect if another part is growing or the plant is complete.</summary>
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

    /// <summary>Makes the plant glow and play its note.</summary>
    /// <param name="isBeeHighlight">Whether the bee has landed on the plant. If not, the player has tapped the plant.</param>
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

    /// <summary>Makes the topmost visible part of the plant hop and sway as a hint.</summary>
    public void Wobble()
    {
        if (isAnimating || !IsPlantActive) return;
        isAnimating = true;
        parts[lastPartIndex].Transform.Wobble();
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01, Transform);
        After(WobbleTime, () => isAnimating = false);
    }

    /// <summary>Scatters pollen and petals from the complete plant.</summary>
    /// <param name="playSfx">Whether the plant also plays its note.</param>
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
