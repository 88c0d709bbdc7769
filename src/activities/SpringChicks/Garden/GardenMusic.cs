namespace Mobbi.SpringToLife;

/// <summary>Music and ambient sound of the garden. With each complete flower, the music gets more instruments.</summary>
/// <param name="springAmbience">Name of the ambient sound of spring, which starts with the second complete flower.</param>
/// <param name="winterAmbience">Name of the ambient sound of winter, which ends with the last flower.</param>
sealed class GardenMusic(string springAmbience, string winterAmbience)
{
    /// <summary>Names of the music loops, indexed by the number of complete flowers.</summary>
    static readonly string[] musicLoops =
    [
        SFX.stl_springup_level_01_loop,
        SFX.stl_springup_level_02_loop,
        SFX.stl_springup_level_03_loop,
        SFX.stl_springup_level_04_loop,
        SFX.stl_springup_level_05_loop,
    ];

    /// <summary>Plays the music and the ambient sounds that match the number of complete flowers.</summary>
    /// <param name="isFirstTap">Whether the player has just made the first part of a flower grow, with which the music starts.</param>
    public void Play(int completeFlowers, int flowerCount, bool isFirstTap)
    {
        if (completeFlowers < flowerCount && !Sound.IsPlaying(winterAmbience)) Sound.Play(winterAmbience);
        if (completeFlowers >= 2 && !Sound.IsPlaying(springAmbience)) Sound.Play(springAmbience);
        if (completeFlowers == flowerCount) Sound.Stop(winterAmbience);

        bool hasMusic = completeFlowers > 0 || isFirstTap;
        if (!BackgroundMusic.IsAllowed || !hasMusic) return;
        if (completeFlowers > 0) Sound.Stop(musicLoops[completeFlowers - 1]);
        Sound.Play(musicLoops[completeFlowers]);
    }

    /// <summary>Stops the music and all ambient sounds.</summary>
    public void Stop()
    {
        foreach (string loop in musicLoops) Sound.Stop(loop);
        Sound.Stop(springAmbience);
        Sound.Stop(winterAmbience);
    }
}
