namespace Mobbi.Farm;

/// <summary>Controls the mud and suds on an animal. Each dunk adds mud, and suds wash it off; the more mud, the longer it takes.</summary>
public sealed class DirtController : Component
{
    // Maximum emission rate of the animal's suds, in particles per second.
    const float MaxSudsRate = 50;

    // Resistance to washing for each coat of mud. The washing speed is divided by the total resistance.
    const float ResistancePerCoat = .25f;

    public Renderer body = null!;

    /// <summary>Particle system for the suds on the animal's back.</summary>
    public ParticleSystem sudsParticles = null!;

    /// <summary>Particle system for the suds on the animal's head, which are visible from the front.</summary>
    public ParticleSystem headSudsParticles = null!;

    /// <summary>Mud coverage of the animal after each successive dunk, from 0 to 1.</summary>
    public float[] dirtLevels = [.4f, .58f, .76f, .95f];

    public float cleanRate = .4f;

    // Index in dirtLevels of the mud after the next dunk.
    int nextLevel;

    // Index in dirtLevels of the currently visible mud.
    int currentLevel;

    /// <summary>Raised when the suds have washed all the mud off the animal.</summary>
    public event Action? Washed;

    /// <summary>Remaining fraction of the mud from the latest dunk, from 0 (clean) to 1.</summary>
    public float DirtAmount
    {
        get;
        set
        {
            field = value;
            // The mud on a clean animal starts at the lowest level again.
            if (value == 0) nextLevel = 0;
            body.Properties.Set(Surface.DirtAmount, value * dirtLevels[currentLevel]);
        }
    }

    /// <summary>Amount of soap suds on the animal, from 0 to 1.</summary>
    public float SudsAmount
    {
        get => sudsParticles.Rate / MaxSudsRate;
        set
        {
            float rate = value * MaxSudsRate;
            headSudsParticles.Rate = rate;
            sudsParticles.Rate = rate;
        }
    }

    public bool IsDirty => DirtAmount > 0;

    public bool IsSudsy => SudsAmount > 0;

    public bool IsDirtyAndSudsy => IsDirty && IsSudsy;

    /// <summary>Whether the mud coverage is at its highest level.</summary>
    public bool IsFullyCovered => currentLevel == dirtLevels.Length - 1;

    public void MakeDirty()
    {
        DirtAmount = 1;
        SudsAmount = 0;
    }

    public void ApplyNextDirtLevel()
    {
        currentLevel = nextLevel;
        nextLevel = Math.Min(nextLevel + 1, dirtLevels.Length - 1);
        MakeDirty();
    }

    protected override void OnEnabled()
    {
        SudsAmount = 0;
        DirtAmount = 0;
    }

    protected override void OnUpdate()
    {
        if (!IsDirtyAndSudsy) return;
        float resistance = ResistancePerCoat * (nextLevel + 1);
        DirtAmount = MathF.Max(DirtAmount - Time.Delta * cleanRate / resistance, 0);
        if (!IsDirty) Washed?.Invoke();
    }
}
