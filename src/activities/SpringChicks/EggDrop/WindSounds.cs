namespace Mobbi.SpringToLife;

/// <summary>Sounds of the wind on the egg's way down: a whirlwind at the top, and a howling wind around the nest.</summary>
sealed class WindSounds(Egg egg)
{
    const string Whirlwind = SFX.stl_rocknroll_whirlwind_loop;
    const string HowlingWind = SFX.stl_rocknroll_wind_howling_loop;

    /// <summary>Returns to the sound at the top.</summary>
    public void Restart()
    {
        Sound.Stop(HowlingWind);
        PlayWhirlwind();
    }

    public void PlayWhirlwind() => Sound.PlayIfIdle(Whirlwind, egg.Transform);

    public void StopWhirlwind() => Sound.Stop(Whirlwind, egg.Transform);

    /// <summary>Changes the sounds if the egg has reached one of the triggers for the wind.</summary>
    public void HandleTrigger(SceneObject trigger)
    {
        if (trigger == egg.nestWhirl) Sound.PlayIfIdle(HowlingWind, egg.nestCollider.Transform);
        if (trigger == egg.highWindWhirl) Sound.FadeOut(Whirlwind, seconds: 2, egg.Transform);
    }
}
