namespace Mobbi.MarketFair;

/// <summary>Component for a raised bed in which a single vegetable grows. Detects rain that falls on the bed.</summary>
public sealed class LEGCPlinth : AbstractTappable, IParticleHit
{
    /// <summary>Minimum interval between two splashes of rain, in seconds.</summary>
    const float SplashTime = 1.35f;

    /// <summary>Position on the raised bed where seeds land.</summary>
    public Transform plinthCenter = null!;

    /// <summary>Position where the gardener stands to pick the vegetable.</summary>
    public Transform harvestPosition = null!;

    /// <summary>Particle system of the splash, shown where rain hits the soil in the bed.</summary>
    public ParticleSystem splash = null!;

    /// <summary>Bounds of the splash on the raised bed: its minimum (X) and maximum (Y) x coordinate.</summary>
    public Vector2 plinthBounds;

    /// <summary>Objects with particle systems that count as rain.</summary>
    public List<SceneObject> wetParticles = [];

    public ParticleSystem dustEffect = null!;
    public ParticleSystem sparkleEffect = null!;

    public VFXHelper growEffect = null!;

    /// <summary>Game time at which the next splash of rain can start, in seconds.</summary>
    double splashedUntil;

    /// <summary>Raised when rain hits the raised bed. Called with the vegetable in the bed, or null.</summary>
    public event Action<LEGCGrowable?>? OnWet;

    public LEGCGrowable? Growable { get; set; }

    public void PlayDust() => dustEffect.Play();

    public void PlayGrow() => growEffect.Play();

    /// <summary>Starts or stops sparkles on the raised bed, which prompt the player to care for the seed.</summary>
    public void PlaySparkles(bool play = true)
    {
        if (play) sparkleEffect.Play();
        else sparkleEffect.Stop();
    }

    public void OnParticleHit(ParticleSystem from)
    {
        if (!wetParticles.Contains(from.Object)) return;
        if (Time.Now >= splashedUntil)
        {
            splashedUntil = Time.Now + SplashTime;
            float x = from.Transform.Position.X;
            if (x > plinthBounds.X && x < plinthBounds.Y) splash.Transform.Position = splash.Transform.Position with { X = x };
            splash.Play();
        }
        OnWet?.Invoke(Growable);
    }

    protected override void HandleTap() => Object.TriggerAnimation("Wobble");
}
