namespace Mobbi.SpringToLife;

/// <summary>Sound of an egg that falls fast. It fades out when the egg slows down.</summary>
sealed class EggFallSound(Egg egg)
{
    /// <summary>Vertical velocity below which the sound starts, in units per second. Negative values are downward.</summary>
    const float StartVelocity = -1.9f;

    /// <summary>Vertical velocity above which the sound ends, in units per second. Negative values are downward.</summary>
    const float StopVelocity = -.3f;

    bool isFalling;

    /// <summary>Starts or stops the sound to match the egg's vertical velocity in units per second.</summary>
    public void Update(float verticalVelocity)
    {
        if (isFalling && verticalVelocity >= StopVelocity) Stop();
        else if (!isFalling && verticalVelocity < StartVelocity) Start();
    }

    void Start()
    {
        isFalling = true;
        Sound.PlayIfIdle(SFX.stl_rocknrolll_egg_falling, egg.Transform);
    }

    public void Stop()
    {
        isFalling = false;
        Sound.FadeOut(SFX.stl_rocknrolll_egg_falling, seconds: 1, egg.Transform);
    }
}
