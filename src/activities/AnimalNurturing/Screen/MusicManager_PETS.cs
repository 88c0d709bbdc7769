namespace Mobbi.AnimalNurturing;

/// <summary>The tune of the house. Each heart brings one more player.</summary>
public sealed class MusicManager_PETS : Component
{
    static readonly string[] layers =
    [
        SFX.pets_background_layer_01, SFX.pets_background_layer_02, SFX.pets_background_layer_03, SFX.pets_background_layer_04,
        SFX.pets_background_layer_05,
    ];

    /// <summary>Parents may want it quiet.</summary>
    bool musicEnabled;

    /// <summary>The first plays as long as the house stands.</summary>
    public void Play(int players)
    {
        if (!musicEnabled) return;
        // Alone it would be half as loud as the music of other places.
        Sound.Group(layers[0]).Volume = players > 1 ? 1 : 1.6f;
        for (int i = 0; i < layers.Length; i++)
            if (i < players) Sound.PlayIfIdle(layers[i]);
            else Sound.Stop(layers[i]);
    }

    protected override void OnStarted()
    {
        musicEnabled = BackgroundMusic.IsAllowed;
        Play(1);
    }
}
