namespace Mobbi.RescueAdventure;

/// <summary>Extension method for looping sounds with a changing volume, such as that of a growing fire.</summary>
static class LoopExtensions
{
    /// <summary>Sets the volume of a looping sound, and starts or stops the loop as needed.</summary>
    /// <param name="silence">Volume threshold: the loop stops at or below this value.</param>
    public static void PlayLoopAt(this SoundSource loop, float volume, float silence = 0)
    {
        loop.Volume = volume;
        bool isAudible = volume > silence;
        if (isAudible == loop.IsPlaying) return;
        if (isAudible) loop.Play();
        else loop.Stop();
    }
}
