namespace Mobbi.FamilyCamping;

/// <summary>Component that plays the music of the camping activity. The music is interrupted by guitar songs.</summary>
sealed class CampingMusic : Component
{
    /// <summary>Plays a guitar song instead of the music.</summary>
    /// <param name="song">Name of the song, one of the constants in <see cref="CampingSounds"/>.</param>
    public static void PlaySong(string song) => Sound.GetPlaylist().Play(CampingSounds.Book[$"mus_{song}_loop"]);

    /// <summary>Ends the guitar song and resumes the music.</summary>
    public static void EndSong() => Sound.GetPlaylist().Play();

    protected override void OnStarted() => Sound.GetPlaylist().SetTunes(CampingSounds.Book["mus_trail_loop"]).Play();

    protected override void OnDestroyed() => Sound.GetPlaylist().Stop();
}
