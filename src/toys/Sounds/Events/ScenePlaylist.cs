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

    /// <summary>Replaces the playlist by a single tune.</summary>
    public static void Replace(string tune) => Sound.GetPlaylist().SetTunes(tune).Play();

    public static bool IsPlaying(string tune) => Sound.GetPlaylist().CurrentName == tune;

    /// <summary>Ends a tune. If it has interrupted the playlist, the playlist continues. Otherwise, the music fades out.</summary>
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
