namespace Mobbi.MarketFair;

/// <summary>Raised bed for a single vegetable. It detects rain.</summary>
public sealed class LEGCPlinth : AbstractTappable, IParticleHit
{
    /// <summary>Time for which a splash plays before the next one, in seconds.</summary>
    const float SplashTime = 1.35f;

    /// <summary>Position where seeds land.</summary>
    public Transform plinthCenter = null!;

    /// <summary>Position from which the gardener picks the vegetable.</summary>
    public Transform harvestPosition = null!;

    /// <summary>Splash where the rain hits the soil.</summary>
    public ParticleSystem splash = null!;

    /// <summary>Minimum and maximum X coordinate of the splash.</summary>
    public Vector2 plinthBounds;

    /// <summary>Particle systems that count as rain.</summary>
    public List<SceneObject> wetParticles = [];

    public ParticleSystem dustEffect = null!;
    public ParticleSystem sparkleEffect = null!;

    public VFXHelper growEffect = null!;

    /// <summary>Game time at which the next splash can start.</summary>
    double splashedUntil;

    /// <summary>Raised when rain hits the bed. The value is the vegetable in it, or null.</summary>
    public event Action<LEGCGrowable?>? OnWet;

    public LEGCGrowable? Growable { get; set; }

    public void PlayDust() => dustEffect.Play();

    public void PlayGrow() => growEffect.Play();

    /// <summary>Starts or stops sparkles that prompt the player to care for the seed.</summary>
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

    protected override void HandleTap() => Object.Animate("Wobble");
}
