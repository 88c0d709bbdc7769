namespace Mobbi.FamilyCamping;

/// <summary>Plays the set's tune, which gives way to the songs of the guitar.</summary>
sealed class CampingMusic : Component
{
    public static void Sing(string song) => Sound.Playlist().Play(CampingSounds.Book[$"mus_{song}_loop"]);

    /// <summary>The tune goes on where the song has interrupted it.</summary>
    public static void EndSong() => Sound.Playlist().Play();

    protected override void OnStarted() => Sound.Playlist().With(CampingSounds.Book["mus_trail_loop"]).Play();

    protected override void OnDestroyed() => Sound.Playlist().Stop();
}
