namespace Mobbi.FamilyCamping;

/// <summary>Guitar song of an adult at the camp.</summary>
sealed class GuitarSong(CampingFunHuman musician)
{
    CampingFunGuitar? heldGuitar;
    Coroutine? songEnd;

    /// <summary>Guitar that the musician is holding, or null.</summary>
    public CampingFunGuitar? Guitar => heldGuitar;

    /// <summary>Attaches the guitar to the musician's hands.</summary>
    public void TakeGuitar(CampingFunGuitar guitar, Transform hands)
    {
        guitar.PlaceInHands(hands);
        guitar.Attach(hands, musician);
        heldGuitar = guitar;
    }

    /// <summary>Starts the song. The musician puts the guitar down when it ends.</summary>
    public void Begin()
    {
        SetPlaying(true);
        CampingMusic.PlaySong(CampingSounds.CampSong);
        musician.After(ref songEnd, musician.guitarSongLength, musician.DetachGuitar);
    }

    /// <summary>Stops the song, and returns the guitar to its place. Has no effect if the musician is not holding a guitar.</summary>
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
