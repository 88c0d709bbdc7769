namespace Toybox.Toys.Sounds;

/// <summary>Controls the music playlist of the current scene in response to sound events.</summary>
static class ScenePlaylist
{
    const float FadeSeconds = .5f;

    /// <summary>Resumes the playlist. If the playlist is empty, plays the default tune.</summary>
    public static void Resume(string defaultTune)
    {
        var playlist = Sound.GetPlaylist();
        if (playlist.Tunes.Count == 0) playlist.SetTunes(defaultTune);
        playlist.Play();
    }

    /// <summary>Interrupts the playlist with another tune, which repeats until the playlist is resumed.</summary>
    public static void Play(string tune) => Sound.GetPlaylist().Play(tune);

    /// <summary>Replaces the playlist with a single tune, and plays it.</summary>
    public static void Replace(string tune) => Sound.GetPlaylist().SetTunes(tune).Play();

    public static bool IsPlaying(string tune) => Sound.GetPlaylist().CurrentName == tune;

    /// <summary>Stops a tune. If the tune has interrupted the playlist, resumes the playlist. Otherwise, fades out the music.</summary>
    public static void End(string tune)
    {
        var playlist = Sound.GetPlaylist();
        bool hasInterruptedPlaylist = playlist.Tunes.Count > 0 && playlist.Tunes[0] != tune;
        if (hasInterruptedPlaylist) playlist.Play();
        else FadeOut();
    }

    public static void FadeOut() => Sound.GetPlaylist().Stop(FadeSeconds);

    public static void SetVolume(float volume) => Sound.GetPlaylist().Volume = volume;
}
