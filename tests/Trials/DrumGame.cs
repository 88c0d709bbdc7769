namespace Toybox.Rounds.Tests;

/// <summary>The smallest game: a drum rolls for a while after a tap, and every third roll is cheered.</summary>
sealed class DrumGame : AbstractSceneController<DrumGame>
{
    const string Wind = "wind_loop";

    public Flaw flaw;

    public Drum drum = null!;

    public bool IsRolling { get; private set; }

    public int Rolls { get; private set; }

    /// <summary>From a long press to the next cheer.</summary>
    public bool IsWound { get; private set; }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Sound.PlayIfIdle(Wind);
        if (flaw == Flaw.TwoTunes)
            foreach (string tune in (string[])["mus_disco_loop", "mus_farm_loop"]) Sound.Play(tune);
        if (flaw == Flaw.NeverStopsTalking) Routines.Add(Run(Count()));
        if (flaw == Flaw.Unmoved)
            foreach (var soft in Scenes.FindAll<TouchFeedback>()) soft.Remove();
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
        Sound.Play("pop", drum.Transform);
        if (flaw != Flaw.InvitesUnseen) drum.Transform.PunchRotation(new(0, 0, flaw == Flaw.InvitesTooLittle ? 2 : 20), .6f);
        if (flaw == Flaw.PilesUp) Object.AddChild("Hint");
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
        // No random child rests so long.
        drum.OnLongPressEnd += (_, seconds) => IsWound |= seconds > 3;
        drum.OnDragBegin += (_, _) =>
        {
            if (flaw == Flaw.BusyAfterDrag) IsRolling = true;
            if (flaw == Flaw.SnapsWhenWound && IsWound) throw new InvalidOperationException("The spring has snapped.");
        };
    }

    void Begin()
    {
        if (!IsRolling && !(flaw == Flaw.WonOnlyOnce && Rolls == 3)) Routines.Add(Run(Roll()));
    }

    // Recorded numbers are asked for by whoever counts, so nothing keeps them quiet.
    IEnumerator<Wait> Count()
    {
        for (var mouth = drum.Object.GetOrAdd<SoundSource>(); ; mouth.PlayOneShot(Sound.ClipsInFolder("VO/English")[0]))
            yield return Wait.Seconds(5);
    }

    IEnumerator<Wait> Roll()
    {
        IsRolling = true;
        if (flaw == Flaw.MusicPlaysOn) Sound.Playlist().Play("mus_disco_loop");
        Sound.Play(flaw == Flaw.UnknownSound ? "zzyzx" : "drum", drum.Transform);
        if (flaw == Flaw.HumsForEver) Sound.Play("engine_loop", drum.Transform);
        if (flaw == Flaw.UnknownMovement) drum.Object.GetOrAdd<Animator>().Play("Zzyzx");
        if (flaw == Flaw.Throws) throw new InvalidOperationException("The skin has burst.");
        yield return Wait.Seconds(3);
        IsRolling = false;
        if (++Rolls % 3 != 0) yield break;
        IsWound = false;
        Sound.Play("fanfare_short", drum.Transform);
    }
}
