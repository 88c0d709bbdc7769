namespace Mobbi.UnderTheSea;

/// <summary>Plays the sounds of several bubbles in a row.</summary>
static class BubbleSounds
{
    /// <summary>Coroutine that plays a sound several times, 0.1 seconds apart.</summary>
    public static IEnumerator<Wait> PlayRepeatedly(SoundSource source, SoundClip clip, int times)
    {
        for (int i = 0; i < times; i++)
        {
            source.PlayOneShot(clip);
            yield return Wait.Seconds(.1f);
        }
    }
}
