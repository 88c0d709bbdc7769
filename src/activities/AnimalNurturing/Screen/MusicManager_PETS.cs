namespace Mobbi.AnimalNurturing;

/// <summary>Plays the music of the pet's house. Each of the pet's hearts adds an instrument.</summary>
public sealed class MusicManager_PETS : Component
{
    /// <summary>
    /// Volume of the music with only one instrument. Above 1, because a single instrument would otherwise be much quieter than the music of
    /// other play sets.
    /// </summary>
    const float SoloVolume = 1.6f;

    /// <summary>Names of the music's stems, one per instrument. They play simultaneously.</summary>
    static readonly string[] layers =
    [
        SFX.pets_background_layer_01, SFX.pets_background_layer_02, SFX.pets_background_layer_03, SFX.pets_background_layer_04,
        SFX.pets_background_layer_05,
    ];

    /// <summary>Whether the settings allow background music.</summary>
    bool musicEnabled;

    /// <summary>Plays the music with the given number of instruments, and stops the others.</summary>
    /// <param name="players">Number of instruments, from 1 to 5.</param>
    public void Play(int players)
    {
        if (!musicEnabled) return;
        Sound.GetGroup(layers[0]).Volume = players > 1 ? 1 : SoloVolume;
        for (int i = 0; i < layers.Length; i++)
        {
            if (i < players) Sound.PlayIfIdle(layers[i]);
            else Sound.Stop(layers[i]);
        }
    }

    protected override void OnStarted()
    {
        musicEnabled = BackgroundMusic.IsAllowed;
        Play(1);
    }
}
