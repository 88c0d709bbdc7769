namespace Mobbi.ConstructionSite;

/// <summary>Range of impact speeds that share a sound. Impacts that follow too closely on each other are heard as one.</summary>
/// <param name="minSpeed">Speed above which an impact is in the range, in units per second.</param>
/// <param name="loudestSpeed">Speed at which the sound reaches its full volume, in units per second.</param>
sealed class ImpactSoundRange(float minSpeed, float loudestSpeed)
{
    const double MinInterval = .05;
    const float MinVolume = .3f;

    double lastTime;

    /// <summary>Plays the sound of an impact. Returns false if the impact is too slow for this range.</summary>
    public bool TryPlay(string sound, float speed, Transform source)
    {
        if (speed <= minSpeed) return false;
        if (Time.Now - lastTime <= MinInterval) return true;
        lastTime = Time.Now;
        Sound.Play(sound, source, float.Lerp(MinVolume, 1, Utils.Normalize(speed, minSpeed, loudestSpeed)));
        return true;
    }
}
