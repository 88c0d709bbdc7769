namespace Mobbi.SpringToLife;

/// <summary>Music and ambient sounds of the garden. The music gains instruments with each fully grown plant.</summary>
/// <param name="springAmbience">Name of the spring ambience sound, which starts with the second fully grown plant.</param>
/// <param name="winterAmbience">Name of the winter ambience sound, which stops with the last fully grown plant.</param>
sealed class GardenMusic(string springAmbience, string winterAmbience)
{
    /// <summary>Names of the music loops, indexed by the number of fully grown plants.</summary>
    static readonly string[] musicLoops =
    [
        SFX.stl_springup_level_01_loop,
        SFX.stl_springup_level_02_loop,
        SFX.stl_springup_level_03_loop,
        SFX.stl_springup_level_04_loop,
        SFX.stl_springup_level_05_loop,
    ];

    /// <summary>Plays the music and ambient sounds for the current number of fully grown plants.</summary>
    /// <param name="isFirstTap">Whether the player has just grown the first plant part, which starts the music.</param>
    public void Play(int grownPlants, int plantCount, bool isFirstTap)
    {
        if (grownPlants < plantCount && !Sound.IsPlaying(winterAmbience)) Sound.Play(winterAmbience);
        if (grownPlants >= 2 && !Sound.IsPlaying(springAmbience)) Sound.Play(springAmbience);
        if (grownPlants == plantCount) Sound.Stop(winterAmbience);

        bool hasMusic = grownPlants > 0 || isFirstTap;
        if (!BackgroundMusic.IsAllowed || !hasMusic) return;
        if (grownPlants > 0) Sound.Stop(musicLoops[grownPlants - 1]);
        Sound.Play(musicLoops[grownPlants]);
    }

    /// <summary>Stops the garden's music and ambient sounds.</summary>
    public void Stop()
    {
        foreach (string loop in musicLoops) Sound.Stop(loop);
        Sound.Stop(springAmbience);
        Sound.Stop(winterAmbience);
    }
}
