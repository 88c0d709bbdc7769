namespace Mobbi.UnderTheSea;

/// <summary>Sounds of several bubbles that rise one after the other.</summary>
static class BubbleSounds
{
    /// <summary>Coroutine that plays a sound several times, a tenth of a second apart.</summary>
    public static IEnumerator<Wait> PlayRepeatedly(SoundSource source, SoundClip clip, int times)
    {
        for (int i = 0; i < times; i++)
        {
            source.PlayOneShot(clip);
            yield return Wait.Seconds(.1f);
        }
    }
}
