namespace Mobbi.FestiveFun;

/// <summary>Plays one of several particle effects at random intervals.</summary>
public sealed class RandomVFX : Component
{
    public ParticleSystem[] vfx = [];

    /// <summary>Minimum interval between particle effects, in seconds.</summary>
    public float minwaittime = 1;

    /// <summary>Maximum interval between particle effects, in seconds.</summary>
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
        waittime = GameRandom.Range(minwaittime, maxwaittime);
    }
}
