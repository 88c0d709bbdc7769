namespace Mobbi.FestiveFun;

/// <summary>Now here, now there, one of several effects goes off.</summary>
public sealed class RandomVFX : Component
{
    public ParticleSystem[] vfx = [];

    public float minwaittime = 1;
    public float maxwaittime = 5;

    float waittime = -1;

    protected override void OnUpdate()
    {
        if (waittime >= 0)
        {
            waittime -= Time.Delta;
            return;
        }
        vfx.PlayRandom();
        waittime = Chance.Range(minwaittime, maxwaittime);
    }
}

static class Effects
{
    /// <summary>One that is not playing, if there is any.</summary>
    public static void PlayRandom(this ParticleSystem[] effects) =>
        Array.FindAll(effects, static effect => !effect.IsPlaying).RandomElement()?.Play();
}
