namespace Mobbi.PlayHouse;

/// <summary>Base class for kids in the playroom, with their voice, their dance to the radio and their guitar playing.</summary>
abstract class MusicalKid : Human
{
    static readonly Wait cheerDelay = Wait.Seconds(2.8f);

    public PlayroomController room = null!;
    public PlayroomVoice voice = null!;

    /// <summary>Attach point for the guitar in the kid's hands.</summary>
    public Transform GuitarPoint = null!;

    Coroutine? cheering;

    public bool IsDancing { get; private set; }
    public bool IsHoldingGuitar { get; private set; }

    /// <summary>Whether the kid has played the guitar since receiving it.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Plays one of the kid's sound clips.</summary>
    public void Play(SoundClip clip) => room.aSource.PlayOneShot(clip);

    /// <summary>Plays one of the kid's two cheers at random.</summary>
    public void PlayHappyAudio() => Play(GameRandom.Happens(.5f) ? voice.yayClip : voice.woohooClip);

    /// <summary>Makes the kid look at an object and say "wow".</summary>
    public void PlayWowAudio(Transform triggerObject)
    {
        SetTemporaryObjectOfInterest(triggerObject, timeOut: 2, overrideCurrent: true);
        Play(voice.wowClip);
    }

    /// <summary>Makes the kid dance. Every few seconds, one of the dancing kids cheers.</summary>
    public void StartDancing(bool happyAnimation)
    {
        ResetNeckRotations();
        if (!animator.GetBool(isSittingBoolHash) && !Motions.IsMoving) TurnToCamera();
        if (happyAnimation) this.StartNow("Happy");
        IsDancing = true;
        animator.SetBool("Dancing", true);
        Restart(ref cheering, Cheer());
    }

    // The dancing kids take turns, because a constant chorus would drown the music.
    IEnumerator<Wait> Cheer()
    {
        const float MinCheerInterval = 2.5f;
        while (true)
        {
            yield return cheerDelay;
            if (room.cheerCooldown.IsActive) continue;
            room.cheerCooldown.Start(room, MinCheerInterval);
            PlayHappyAudio();
        }
    }

    /// <summary>Makes the kid stop dancing.</summary>
    public void StopDancing()
    {
        IsDancing = false;
        animator.SetBool("Dancing", false);
        cheering?.Stop();
    }

    /// <summary>Makes the kid take the guitar or let go of it.</summary>
    public void HoldGuitar(bool holding)
    {
        if (holding) TakeGuitar();
        else LetGoOfGuitar();
    }

    void TakeGuitar()
    {
        IsHoldingGuitar = true;
        animator.SetBool("HoldingGuitar", true);
        StopDancing();
        if (animator.GetBool(isSittingBoolHash) || Seat is not null) StandUp();
        TurnToCamera();
        this.StartNow("GrabGuitar");
    }

    void LetGoOfGuitar()
    {
        IsHoldingGuitar = false;
        animator.SetBool("HoldingGuitar", false);
        IsPlaying = false;
        animator.SetBool("PlayingGuitar", false);
    }

    /// <summary>Starts or stops the kid's guitar-playing animation.</summary>
    public void SetPlayingGuitar(bool isPlaying)
    {
        animator.SetBool("PlayingGuitar", isPlaying);
        if (isPlaying) IsPlaying = true;
    }

    /// <summary>Sends the guitar back to its resting place if the kid is holding it.</summary>
    public void ReleaseGuitar()
    {
        if (IsHoldingGuitar) room.playroomGuitar.ReleaseGuitar();
    }

    /// <summary>Makes the kid strum the guitar briefly.</summary>
    public void StrumGuitar()
    {
        const float StrumSeconds = .75f;
        animator.SetBool("PlayingGuitar", true);
        After(StrumSeconds, EndStrumming);
    }

    // The kid keeps playing if the guitar music has started in the meantime.
    void EndStrumming() => animator.SetBool("PlayingGuitar", IsHoldingGuitar && room.playroomGuitar.IsPlaying);

    /// <summary>Moves a seated kid to the floor in front of the seat.</summary>
    protected abstract void StandUp();
}
