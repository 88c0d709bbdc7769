using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Music and ambient sound of the current location in the world trip.</summary>
sealed class LocationMusic(WW_Controller game)
{
    const float MusicFade = .5f;

    AudioId music;
    AudioId ambient;

    /// <summary>Cross-fades to the music and ambient sound of another location.</summary>
    public void SwitchLocationMusic(WW_Location location)
    {
        StopMusic();
        music = location.Music;
        ambient = location.Ambient;
        if (BackgroundMusic.IsAllowed) game.PlayAudio(music, MusicFade);
        game.PlayAudio(ambient, MusicFade);
    }

    public void StopMusic()
    {
        game.StopAudio(music, MusicFade);
        game.StopAudio(ambient, MusicFade);
    }
}
