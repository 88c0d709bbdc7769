namespace Mobbi.ConstructionSite;

/// <summary>Plays the same sound for all impacts within a speed range. Impacts in quick succession only play it once.</summary>
/// <param name="minSpeed">Speed above which impacts belong to the range, in units per second.</param>
/// <param name="loudestSpeed">Speed at which the sound reaches full volume, in units per second.</param>
sealed class ImpactSoundRange(float minSpeed, float loudestSpeed)
{
    const double MinInterval = .05;
    const float MinVolume = .3f;

    double lastSoundTime;

    /// <summary>Plays the impact sound, unless it has only just started. Returns false if the impact is too slow for this range.</summary>
    public bool TryPlay(string sound, float speed, Transform source)
    {
        if (speed <= minSpeed) return false;
        if (Time.Now - lastSoundTime <= MinInterval) return true;
        lastSoundTime = Time.Now;
        Sound.Play(sound, source, float.Lerp(MinVolume, 1, Utils.Normalize(speed, minSpeed, loudestSpeed)));
        return true;
    }
}
