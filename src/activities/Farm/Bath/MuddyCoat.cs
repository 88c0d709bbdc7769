namespace Mobbi.Farm;

/// <summary>The mud and the suds on an animal. Each dunk covers more of it; suds wash that away, the slower the more there is.</summary>
public sealed class MuddyCoat : Component
{
    // Suds a second.
    const float MaxSudsRate = 50;

    public Renderer body = null!;

    /// <summary>Foam on its back, and a cap of foam, which is seen when it faces the child.</summary>
    public ParticleSystem sudsParticles = null!, sudsCap = null!;

    /// <summary>How much of the animal is covered after each dunk, from light to heavy.</summary>
    public float[] dirtPatterns = [.4f, .58f, .76f, .95f];
    public float cleanRate = .4f;

    // The pattern of the next dunk, and the one that it wears.
    int dirtIndex, pattern;

    /// <summary>The suds have taken the last of the mud.</summary>
    public event Action? Washed;

    /// <summary>How much of its pattern shows, from 0 to 1.</summary>
    public float DirtAmount
    {
        get;
        set
        {
            field = value;
            if (value == 0) dirtIndex = 0;
            body.Properties.Set(Surface.DirtAmount, value * dirtPatterns[pattern]);
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float SudsAmount
    {
        get => sudsParticles.Rate / MaxSudsRate;
        set => sudsParticles.Rate = sudsCap.Rate = value * MaxSudsRate;
    }

    public bool IsDirty => DirtAmount > 0;

    public bool IsSudsy => SudsAmount > 0;

    public bool IsDirtyAndSudsy => IsDirty && IsSudsy;

    /// <summary>It wears the heaviest pattern.</summary>
    public bool IsCaked => pattern == dirtPatterns.Length - 1;

    public void Soil()
    {
        DirtAmount = 1;
        SudsAmount = 0;
    }

    public void Dunk()
    {
        pattern = dirtIndex;
        dirtIndex = Math.Min(dirtIndex + 1, dirtPatterns.Length - 1);
        Soil();
    }

    protected override void OnEnabled() => DirtAmount = SudsAmount = 0;

    protected override void OnUpdate()
    {
        if (!IsDirtyAndSudsy) return;
        DirtAmount = MathF.Max(DirtAmount - Time.Delta * cleanRate / (.25f * (dirtIndex + 1)), 0);
        if (!IsDirty) Washed?.Invoke();
    }
}
