using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>Plays a diver's bubble sounds at intervals while the diver moves.</summary>
sealed class BubbleSounds(Human diver)
{
    // Time for which the diver has moved since the last sound, in seconds.
    float timeSinceSound;

    /// <summary>Plays a sound if the interval since the last one has passed. Call this in every frame in which the diver moves.</summary>
    /// <param name="interval">Minimum time between two sounds, in seconds.</param>
    public void PlayIfDue(SoundClip clip, float interval)
    {
        if (timeSinceSound <= interval)
        {
            timeSinceSound += Time.Delta;
            return;
        }
        diver.aSource!.PlayOneShot(clip);
        timeSinceSound = 0;
    }
}
