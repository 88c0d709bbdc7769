namespace Mobbi.RescueAdventure;

/// <summary>Extension method for looping sounds whose volume follows a value, such as the size of a fire.</summary>
static class LoopExtensions
{
    /// <summary>Sets the volume of a looping sound, and starts or stops the sound if necessary.</summary>
    /// <param name="silence">Volume at or below which the sound stops.</param>
    public static void PlayLoopAt(this SoundSource loop, float volume, float silence = 0)
    {
        loop.Volume = volume;
        bool isAudible = volume > silence;
        if (isAudible == loop.IsPlaying) return;
        if (isAudible) loop.Play();
        else loop.Stop();
    }
}
