namespace Mobbi.FamilyCamping;

/// <summary>Manages the songs at the campfire. A family member plays the guitar on the stump, and the others sing.</summary>
/// <param name="singers">Characters who can sing and play the guitar.</param>
sealed class SingAlong(AC_Controller controller, List<AC_MobbiHuman> singers)
{
    Coroutine? song;

    /// <summary>Whether the family is singing.</summary>
    public bool IsInProgress { get; private set; }

    /// <summary>Character who is playing the guitar or walking to it, or null.</summary>
    public AC_MobbiHuman? Guitarist { get; private set; }

    AC_Guitar Guitar => controller.guitar;

    AC_SnapPeg Stump => controller.stump;

    /// <summary>Gives the guitar to a character who sits on the stump.</summary>
    public void StartGuitarist(AC_MobbiHuman guitarist)
    {
        Guitarist = guitarist;
        GiveGuitaristGuitar();
    }

    /// <summary>Makes a character walk to the stump, sit down and take the guitar.</summary>
    public void WalkGuitaristToStump(AC_MobbiHuman human)
    {
        Guitarist = human;
        human.WalkTo(Stump.Transform.Position, stoppingDistance: 1, SitDown, alwaysDo: VerifyGuitarist);

        void SitDown()
        {
            if (human != Guitarist) return;
            bool isSeatFree = human.HopTo(Stump, GiveGuitaristGuitar);
            if (!isSeatFree) Guitarist = null;
        }
    }

    /// <summary>Calls a family member to play the guitar. Called when the player taps it.</summary>
    public void HandleGuitarTap(AC_MobbiProp prop)
    {
        controller.ResetTimeout();
        // If a figure is already playing the guitar, the song continues.
        if (!Guitar.IsOnStand) Guitar.Transform.Wobble();
        else if (Stump.Snapped is { } seated) StrumAndCall(seated, StartGuitarist);
        else if ((Guitarist ?? singers.Where(controller.IsFree).RandomElement()) is { } free) StrumAndCall(free, WalkGuitaristToStump);
        else Guitar.Signal();

        void StrumAndCall(AC_MobbiHuman guitarist, Action<AC_MobbiHuman> call)
        {
            Sound.RaiseEvent(AC_Controller.AudioId.UkePrompt, Guitar.Transform);
            call(guitarist);
        }
    }

    /// <summary>Stops the guitarist. Called when the player starts to drag the guitar.</summary>
    public void HandleGuitarDragBegin(AC_MobbiProp prop)
    {
        controller.CancelTimeout();
        Guitarist?.Idle();
        // The drag has stopped a guitarist who was still on the way to the guitar, so another one can be called.
        if (!IsInProgress) Guitarist = null;
    }

    /// <summary>Starts a song if the player has dragged the guitar to a character. Called when the player releases the guitar.</summary>
    public void HandleGuitarDragEnd(AC_MobbiProp prop)
    {
        controller.ResetTimeout();
        var holder = singers.Find(human => human.HeldProp == Guitar);
        if (holder is not null && !IsInProgress) StartSong(holder);
    }

    /// <summary>Makes the guitarist and all idle characters sing. Called when a character starts to play the guitar.</summary>
    public void HandlePlayGuitarEvent(AC_MobbiHuman guitarist)
    {
        controller.CancelTimeout();
        Guitarist = guitarist;
        IsInProgress = true;
        CampingMusic.PlaySong(CampingSounds.FiresideSong);
        foreach (var singer in singers.Where(human => human == guitarist || controller.IsFree(human)))
        {
            singer.Sing();
            singer.FaceCamera(1);
        }
    }

    /// <summary>Ends the song with applause.</summary>
    public void HandleStopGuitarEvent(AC_MobbiHuman guitarist) => End(static human => human.Celebrate());

    /// <summary>Ends the song early, without applause. Also stops a guitarist who is still on the way to the stump.</summary>
    public void CancelGuitarEvent() => End(static human => human.Idle());

    // Figures that sleep or eat do not react to the end of the song.
    void End(Action<AC_MobbiHuman> reaction)
    {
        if (IsInProgress) CampingMusic.EndSong();
        IsInProgress = false;
        Guitarist = null;
        song?.Stop();
        controller.ResetTimeout();
        foreach (var human in singers)
        {
            human.StopSinging(allowHolding: !human.IsInTent);
            if (!human.IsInTent && !human.IsEating) reaction(human);
        }
    }

    // Clears the guitarist if the figure has taken another object in the meantime.
    void VerifyGuitarist()
    {
        if (Guitarist is { HeldProp: not (null or AC_Guitar) }) Guitarist = null;
    }

    void GiveGuitaristGuitar()
    {
        VerifyGuitarist();
        // Do not use ItemHoldParent here: it is null for a few seconds after a wave, and the guitarist would wait on the stump in vain.
        if (Guitarist is not { HeldProp: null, holdProp: { } hand } guitarist) return;
        Guitar.SnapTo(hand.Position, hand.Rotation, StartPlaying);

        void StartPlaying()
        {
            if (guitarist != Guitarist || guitarist.HeldProp is not null)
            {
                Guitar.SnapToOriginalPosition();
                return;
            }
            guitarist.AttachProp(Guitar, hand);
            StartSong(guitarist);
        }
    }

    void StartSong(AC_MobbiHuman guitarist)
    {
        // The player may have left the campfire while dragging the guitar or a figure.
        if (controller.IsActiveScene) controller.Restart(ref song, PlayGuitarRoutine(guitarist));
        else guitarist.DetachProp();
    }

    IEnumerator<Wait> PlayGuitarRoutine(AC_MobbiHuman guitarist)
    {
        guitarist.PlayGuitar();
        yield return Wait.Seconds(controller.songDurationTwinkleTwinkle);
        song = null;
        guitarist.StopGuitar();
    }
}
