namespace Toybox.Playthroughs.Tests;

/// <summary>
/// Minimal game for testing the end-to-end tests themselves. A tap starts a drum roll of three seconds, and every third roll is followed by
/// a fanfare.
/// </summary>
sealed class DrumGame : AbstractSceneController<DrumGame>
{
    const string WindLoop = "wind_loop";

    // Minimum duration of a press that winds up the drum, in seconds. Random touches are shorter.
    const float WindUpSeconds = 3;

    const float RollSeconds = 3;
    const int RollsToReward = 3;

    Coroutine? echo;

    public Flaw flaw;

    public Drum drum = null!;

    public bool IsRolling { get; private set; }

    /// <summary>Number of drum rolls that have ended.</summary>
    public int Rolls { get; private set; }

    /// <summary>Whether a long press has wound up the drum. Reset by the next fanfare.</summary>
    public bool IsWound { get; private set; }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Sound.PlayIfIdle(WindLoop);
        if (flaw == Flaw.TwoTunesAtOnce)
        {
            Sound.Play("mus_disco_loop");
            Sound.Play("mus_farm_loop");
        }
        if (flaw == Flaw.TooManyVoices) Routines.Add(RunCoroutine(SpeakRepeatedly()));
        if (flaw == Flaw.NoVisibleResponse)
            foreach (var feedback in Scenes.FindAll<TouchFeedback>()) feedback.Remove();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        if (flaw != Flaw.StuckAfterLeaving) IsRolling = false;
        if (flaw != Flaw.LoopContinues) Sound.Stop(WindLoop);
        if (flaw == Flaw.SoundStartsInNextScene) CallAfter(3.5f, static () => Sound.Play("fanfare_short"));
    }

    public override void HandleTimeOut()
    {
        Sound.Play("pop", drum.Transform);
        float degrees = flaw == Flaw.InvitationTooSmall ? 2 : 20;
        if (flaw != Flaw.NoInvitation) drum.Transform.PunchRotation(new(0, 0, degrees), seconds: .6f);
        if (flaw == Flaw.ObjectsAccumulate) Object.AddChild("Hint");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (flaw == Flaw.ReactsOnlyToQuickTaps)
        {
            drum.Object.GetOrAdd<MobbiTouchInput>().OnTouch += (_, _, type) =>
            {
                if (type == MobbiTouchInputType.Tap) StartRoll();
            };
        }
        else drum.OnTap += _ => StartRoll();
        if (flaw == Flaw.RapidTapsPostponeResponse)
            drum.OnTap += _ => this.Restart(ref echo, Echo());
        drum.OnLongPressEnd += (_, seconds) => IsWound |= seconds > WindUpSeconds;
        drum.OnDragBegin += (_, pointer) =>
        {
            if (flaw == Flaw.StuckAfterDrag) IsRolling = true;
            if (flaw == Flaw.IgnoresSlippingTaps) pointer.CanClick = false;
            if (flaw == Flaw.ThrowsAfterLongPress && IsWound) throw new InvalidOperationException("The spring has snapped.");
        };
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (flaw == Flaw.SecondFingerEndsTouch && Pointers.Fingers.Count > 1) drum.Object.Require<MobbiTouchInput>().CancelDrag();
    }

    IEnumerator<Wait> Echo()
    {
        yield return Wait.Seconds(1);
        Sound.Play("swish_small", drum.Transform);
    }

    void StartRoll()
    {
        bool isOver = flaw == Flaw.WonOnlyOnce && Rolls == RollsToReward;
        if (!IsRolling && !isOver) Routines.Add(RunCoroutine(Roll()));
    }

    // Plays a recorded voice repeatedly. Uses a sound source, because the voice limiter would mute repeated sounds of the library.
    IEnumerator<Wait> SpeakRepeatedly()
    {
        var source = drum.Object.GetOrAdd<SoundSource>();
        while (true)
        {
            yield return Wait.Seconds(5);
            source.PlayOneShot(Sound.GetClipsInFolder("VO/English")[0]);
        }
    }

    IEnumerator<Wait> Roll()
    {
        IsRolling = true;
        if (flaw == Flaw.MusicContinues) Sound.GetPlaylist().Play("mus_disco_loop");
        Sound.Play(flaw == Flaw.UnknownSound ? "zzyzx" : "drum", drum.Transform);
        if (flaw == Flaw.LoopNeverStops) Sound.Play("engine_loop", drum.Transform);
        if (flaw == Flaw.UnknownAnimation) drum.Object.GetOrAdd<Animator>().Play("Zzyzx");
        if (flaw == Flaw.ThrowsException) throw new InvalidOperationException("The skin has burst.");
        yield return Wait.Seconds(RollSeconds);
        IsRolling = false;
        Rolls++;
        if (Rolls % RollsToReward != 0) yield break;
        IsWound = false;
        Sound.Play("fanfare_short", drum.Transform);
    }
}
