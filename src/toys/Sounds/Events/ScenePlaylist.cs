namespace Toybox.Toys.Sounds;

/// <summary>Controls the music playlist of the current scene. Called by sound events.</summary>
static class ScenePlaylist
{
    const float FadeSeconds = .5f;

    /// <summary>Resumes the playlist. If the playlist is empty, starts a default tune.</summary>
    public static void Resume(string defaultTune)
    {
        var playlist = Sound.GetPlaylist();
        if (playlist.Tunes.Count == 0) playlist.SetTunes(defaultTune);
        playlist.Play();
    }

    /// <summary>Interrupts the playlist with another tune. The playlist then continues.</summary>
    public static void Play(string tune) => Sound.GetPlaylist().Play(tune);

    public static void FadeOut() => Sound.GetPlaylist().Stop(FadeSeconds);

    public static void SetVolume(float volume) => Sound.GetPlaylist().Volume = volume;
}
