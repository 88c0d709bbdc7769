namespace Mobbi.FamilyCamping;

/// <summary>Song that an adult at the camp plays on the guitar.</summary>
sealed class GuitarSong(CampingFunHuman musician)
{
    CampingFunGuitar? heldGuitar;
    Coroutine? songEnd;

    /// <summary>Guitar that the musician holds, or null.</summary>
    public CampingFunGuitar? Guitar => heldGuitar;

    /// <summary>Attaches the guitar to the musician's hands.</summary>
    public void TakeGuitar(CampingFunGuitar guitar, Transform hands)
    {
        guitar.PlaceInHands(hands);
        guitar.Attach(hands, musician);
        heldGuitar = guitar;
    }

    /// <summary>Starts the song. The musician puts down the guitar when it ends.</summary>
    public void Begin()
    {
        SetPlaying(true);
        CampingMusic.PlaySong(CampingSounds.CampSong);
        musician.After(ref songEnd, musician.guitarSongLength, musician.DetachGuitar);
    }

    /// <summary>Stops the song, and returns the guitar to its original position. Has no effect if the musician holds no guitar.</summary>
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
