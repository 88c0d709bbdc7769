namespace Mobbi.FamilyCamping;

/// <summary>Song that an adult at the camp plays on the guitar.</summary>
sealed class GuitarSong(CampingFunHuman musician)
{
    CampingFunGuitar? heldGuitar;
    Coroutine? songEnd;

    /// <summary>Guitar that the musician holds, or null.</summary>
    public CampingFunGuitar? Guitar => heldGuitar;

    /// <summary>Puts the guitar into the musician's hands.</summary>
    public void TakeGuitar(CampingFunGuitar guitar, Transform hands)
    {
        guitar.PlaceInHands(hands);
        guitar.Attach(hands, musician);
        heldGuitar = guitar;
    }

    /// <summary>Starts the song. At its end, the musician puts down the guitar.</summary>
    public void Begin()
    {
        SetPlaying(true);
        CampingMusic.PlaySong(CampingSounds.CampSong);
        musician.After(ref songEnd, musician.guitarSongLength, musician.DetachGuitar);
    }

    /// <summary>Ends the song, and returns the guitar to its place. Has no effect if the musician holds no guitar.</summary>
    public void End()
    {
        if (heldGuitar is not { } guitar) return;
        heldGuitar = null;
        songEnd?.Stop();
        SetPlaying(false);
        CampingMusic.EndSong();
        guitar.Detach();
        guitar.SnapBackToOrigin();
    }

    void SetPlaying(bool isPlaying)
    {
        musician.animator.SetBool("IsHoldingGuitar", isPlaying);
        musician.animator.SetBool("IsPlayingGuitar", isPlaying);
    }
}
