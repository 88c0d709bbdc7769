namespace Mobbi.SpringToLife;

/// <summary>Falling sound of the egg. Starts when the egg falls fast, and fades out when it slows down.</summary>
sealed class EggFallSound(Egg egg)
{
    /// <summary>Vertical velocity below which the falling sound starts, in units per second. Negative values point downwards.</summary>
    const float StartVelocity = -1.9f;

    /// <summary>Vertical velocity above which the falling sound fades out, in units per second. Negative values point downwards.</summary>
    const float StopVelocity = -.3f;

    bool isFalling;

    /// <summary>Starts or stops the falling sound to match the egg's velocity.</summary>
    /// <param name="verticalVelocity">Vertical velocity of the egg, in units per second. Negative values point downwards.</param>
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
