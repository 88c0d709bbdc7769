namespace Mobbi.FestiveFun;

static class Effects
{
    /// <summary>Plays a random particle effect from those that are not playing yet. Has no effect if all are playing.</summary>
    public static void PlayRandom(this ParticleSystem[] effects)
    {
        var idleEffects = Array.FindAll(effects, static effect => !effect.IsPlaying);
        idleEffects.RandomElement()?.Play();
    }
}
