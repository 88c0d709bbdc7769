namespace Toybox.Rounds.Tests;

/// <summary>The smallest game: a drum rolls for a while after a tap, and every third roll is cheered.</summary>
sealed class DrumGame : AbstractSceneController<DrumGame>
{
    const string Wind = "wind_loop";

    public Flaw flaw;

    public Drum drum = null!;

    public bool IsRolling { get; private set; }

    public int Rolls { get; private set; }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Sound.PlayOnce(Wind);
        if (flaw == Flaw.NeverStopsTalking) Routines.Add(Run(Count()));
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        if (flaw != Flaw.BusyAfterLeaving) IsRolling = false;
        if (flaw != Flaw.LoopPlaysOn) Sound.Stop(Wind);
        if (flaw == Flaw.CheersInNextPlace) CallAfter(3.5f, () => Sound.Play("fanfare_short"));
    }

    public override void HandleTimeOut()
    {
        if (flaw != Flaw.NeverInvites) Sound.Play("pop", drum.Transform);
        if (flaw == Flaw.PilesUp) Object.Child("Hint");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (flaw == Flaw.OnlyQuickTaps)
            drum.Object.GetOrAdd<MobbiTouchInput>().OnTouch += (_, _, type) =>
            {
                if (type == MobbiTouchInputType.Tap) Begin();
            };
        else drum.OnTap += _ => Begin();
        if (flaw == Flaw.BusyAfterDrag) drum.OnDragBegin += (_, _) => IsRolling = true;
    }

    void Begin()
    {
        if (!IsRolling && !(flaw == Flaw.WonOnlyOnce && Rolls == 3)) Routines.Add(Run(Roll()));
    }

    // Recorded numbers are asked for by whoever counts, so nothing keeps them quiet.
    IEnumerator<Wait> Count()
    {
        for (var mouth = drum.Object.GetOrAdd<SoundSource>(); ; mouth.PlayOneShot(Sound.Folder("VO/English")[0]))
            yield return Wait.Seconds(5);
    }

    IEnumerator<Wait> Roll()
    {
        IsRolling = true;
        if (flaw == Flaw.MusicPlaysOn) Sound.Playlist().Play("mus_disco_loop");
        Sound.Play(flaw == Flaw.UnknownSound ? "zzyzx" : "drum", drum.Transform);
        if (flaw == Flaw.UnknownMovement) drum.Object.GetOrAdd<Animator>().Play("Zzyzx");
        if (flaw == Flaw.Throws) throw new InvalidOperationException("The skin has burst.");
        yield return Wait.Seconds(3);
        IsRolling = false;
        if (++Rolls % 3 == 0) Sound.Play("fanfare_short", drum.Transform);
    }
}
