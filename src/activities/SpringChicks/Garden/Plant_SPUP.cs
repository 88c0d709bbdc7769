namespace Mobbi.SpringToLife;

/// <summary>
/// A giant flower that grows part by part, and hears of taps only to tell others: whoever runs the garden decides what they mean.
/// </summary>
public sealed class Plant_SPUP : AbstractTappable
{
    const float GrowTime = .35f;
    const float Hop = .4f;
    const float LeanAngle = 6;
    const float WobbleTime = .6f;

    /// <summary>From the ground to the flower, each at the origin of what it stands on.</summary>
    public SceneObject[] parts = [];

    /// <summary>How many are there from the beginning.</summary>
    public int startingParts;

    public Transform beePosition = null!;

    public Highlight_SPUP highlight = null!;

    /// <summary>After a tap, and when it is glad.</summary>
    public ParticleSystem[] pollenBurstParticles = [];

    /// <summary>When the bee lands.</summary>
    public ParticleSystem[] pollenLandingParticles = [];

    /// <summary>One for each part; the first and the last have their own.</summary>
    public ParticleSystem[] growthParticles = [];

    public ParticleSystem[] flowerGrowthParticles = [];

    public ParticleSystem baseGrowthParticles = null!;

    /// <summary>Its note.</summary>
    public string flowerSpawnClip = SFX.stl_springup_flower_01;

    /// <summary>Earth that shows where it comes up.</summary>
    public SceneObject shadow = null!;

    int lastPartIndex = -1;
    bool isAnimating;

    public event Action<Plant_SPUP>? OnPlantFullyGrown;

    public int NumParts => parts.Length;

    public int NumActiveParts => parts.Count(static part => part.IsActive);

    public bool IsPlantActive => lastPartIndex >= 0;

    public bool IsFullyGrown => lastPartIndex >= parts.Length - 1;

    public bool CanGrow => !IsFullyGrown && !isAnimating;

    public void AddPart()
    {
        if (!CanGrow) return;
        var part = parts[++lastPartIndex];
        part.IsActive = true;
        Run(Grow(part.Transform));
        if (IsFullyGrown)
        {
            Celebration(true);
            OnPlantFullyGrown?.Invoke(this);
        }
        else if (lastPartIndex == 0)
        {
            baseGrowthParticles.Play();
            Sound.Restart(SFX.stl_brick_sparkling);
            shadow.IsActive = true;
        }
        else
        {
            growthParticles[lastPartIndex].Play();
            Sound.Restart(SFX.rem_mobbi_item_appear);
        }
    }

    /// <summary>Glows and sings its note, for the bee or for a finger.</summary>
    public void Highlight(bool isBeeHighlight)
    {
        highlight.Highlight();
        Sound.Restart(flowerSpawnClip);
        Play(isBeeHighlight ? pollenLandingParticles : pollenBurstParticles);
    }

    public void ResetHighlight() => highlight.ResetHighlight();

    /// <summary>Invites the child: what grew last hops and sways.</summary>
    public void Wobble()
    {
        if (isAnimating || !IsPlantActive) return;
        isAnimating = true;
        parts[lastPartIndex].Transform.Wobble();
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01, Transform);
        After(WobbleTime, () => isAnimating = false);
    }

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

    protected override void OnCreated()
    {
        base.OnCreated();
        startingParts = Math.Min(startingParts, parts.Length);
        ResetPlant();
    }

    protected override void HandleTap() { }

    static void Play(ParticleSystem[] systems)
    {
        foreach (var system in systems) system.Play();
    }

    // Pops up, leans a little to some side, and settles.
    IEnumerator<Wait> Grow(Transform part)
    {
        isAnimating = true;
        var lean = LeanAngle * new Vector3(Chance.Range(-1, 1f), 0, Chance.Range(-1, 1f));
        yield return Over(GrowTime, progress =>
        {
            part.LocalPosition = new(0, Hop * MathF.Sin(MathF.PI * Easing.Quadratic.Out(progress)), 0);
            part.LocalAngles = lean * MathF.Sin(MathF.PI * progress);
        });
        part.LocalPosition = default;
        part.LocalRotation = Quaternion.Identity;
        isAnimating = false;
    }
}
