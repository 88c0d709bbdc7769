namespace Mobbi.FamilyCamping;

/// <summary>Plays the background music of the camping play set, which guitar songs interrupt.</summary>
sealed class CampingMusic : Component
{
    /// <summary>Plays a guitar song in place of the background music.</summary>
    /// <param name="song">Name of the song, one of the constants in <see cref="CampingSounds"/>.</param>
    public static void PlaySong(string song) => Sound.GetPlaylist().Play(CampingSounds.Book[$"mus_{song}_loop"]);

    /// <summary>Stops the guitar song and resumes the background music.</summary>
    public static void EndSong() => Sound.GetPlaylist().Play();

    protected override void OnStarted() => Sound.GetPlaylist().SetTunes(CampingSounds.Book["mus_trail_loop"]).Play();

    protected override void OnDestroyed() => Sound.GetPlaylist().Stop();
}
