namespace Mobbi.SpringToLife;

/// <summary>Wind sounds for the egg's fall: a whirlwind at the top, and howling wind around the nest.</summary>
sealed class WindSounds(Egg egg)
{
    const string Whirlwind = SFX.stl_rocknroll_whirlwind_loop;
    const string HowlingWind = SFX.stl_rocknroll_wind_howling_loop;

    /// <summary>Resets the wind sounds to the whirlwind at the top of the level.</summary>
    public void Restart()
    {
        Sound.Stop(HowlingWind);
        PlayWhirlwind();
    }

    public void PlayWhirlwind() => Sound.PlayIfIdle(Whirlwind, egg.Transform);

    public void StopWhirlwind() => Sound.Stop(Whirlwind, egg.Transform);

    /// <summary>Switches the wind sounds when the egg enters one of their triggers. Other triggers are ignored.</summary>
    public void HandleTrigger(SceneObject trigger)
    {
        if (trigger == egg.nestWhirl) Sound.PlayIfIdle(HowlingWind, egg.nestCollider.Transform);
        if (trigger == egg.highWindWhirl) Sound.FadeOut(Whirlwind, seconds: 2, egg.Transform);
    }
}
