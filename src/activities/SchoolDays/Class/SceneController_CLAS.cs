namespace Mobbi.SchoolDays;

/// <summary>Classroom scene controller, with the counting game, story time, the toilet and the rocking horse.</summary>
public sealed class SceneController_CLAS : AbstractSceneController<SceneController_CLAS>
{
    /// <summary>Time for the teacher to land on the floor after a drag, in seconds.</summary>
    const float TeacherLandingTime = 1.2f;

    /// <summary>Figures in the classroom: the teacher and all kids except the one in the wheelchair.</summary>
    public List<Tottle_CLAS> figs = [];

    public WheelChairKid_CLAS wheelChairFig = null!;
    public CountingGame counting = null!;
    public StoryTime story = null!;
    public ToiletVisits toilet = null!;
    public PassageDoor door = null!;
    public PassageDoor window = null!;
    public Drawer_CLAS drawer = null!;
    public RockingHorse_CLAS rockingHorse = null!;
    public CelebrationConfetti confetti = null!;

    Coroutine? revealingChildren;

    protected override void OnStarted()
    {
        counting.OnRoundComplete += Celebrate;
        counting.numberCallingBlock.OnTap += _ => HandleNumberCallingBlockTap();
        foreach (var teacher in figs.FindAll(static figure => figure.TottleType == Tottle_CLAS.FigType.Adult))
        {
            teacher.OnDragBegin += (_, _) => InterruptStory();
            teacher.OnDragEnd += (_, _) => Restart(ref revealingChildren, RevealChildrenBehind(teacher));
        }
        rockingHorse.OnRock += PutWheelchairKidOnHorse;
        base.OnStarted();
    }

    protected override void Prepare()
    {
        counting.EndGame();
        story.StopStory();
        toilet.SendVisitorAway();
        drawer.Close();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        counting.StartGame();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        confetti.HandleOnTransitionComplete();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        EndCheers();
        story.StopReading();
        toilet.StopVisit();
    }

    public override void HandleTimeOut()
    {
        Sound.PlayIfIdle(SFX.default_prompt_01, door.Transform);
        if (door.IsFullyOpen)
        {
            counting.numberCallingBlock.Pulse();
            counting.PulseWaitingObject();
            return;
        }
        if (!door.IsSwinging) door.swingingTransform.PunchRotation(new(0, 50, 0), seconds: 1, vibrato: 1);
    }

    /// <summary>Stops the cheering sounds of the final celebration in the counting game.</summary>
    public void EndCheers()
    {
        Sound.Stop(SFX.default_kids_cheer);
        Sound.Stop(SFX.default_fireworks_mixed);
    }

    void InterruptStory()
    {
        if (story.IsBookInHand) story.StopStory();
    }

    /// <summary>Moves kids out from behind the teacher, who is tall enough to hide them completely.</summary>
    IEnumerator<Wait> RevealChildrenBehind(Tottle_CLAS teacher)
    {
        yield return Wait.Seconds(TeacherLandingTime);
        foreach (IRepositionable child in figs.Append(wheelChairFig))
        {
            if (child == teacher || child is not { Transform.Object.IsActive: true, CanStepAside: true }) continue;
            yield return Wait.For(FreeSpaceSearch.MoveToFreeSpace(child, inFullView: true));
        }
    }

    void PutWheelchairKidOnHorse()
    {
        if (wheelChairFig.WheelChairSpot.IsOccupiedBy(wheelChairFig) && rockingHorse.attachPoint.IsAvailable)
            wheelChairFig.EnableRHAttachment();
    }

    void HandleNumberCallingBlockTap()
    {
        ResetTimeout();
        counting.SayNumber();
        counting.numberCallingBlock.Pulse();
        if (door.IsFullyOpen) counting.PulseWaitingObject();
        else door.OpenDoor();
    }

    void Celebrate(int round)
    {
        ResetTimeout();
        foreach (var figure in figs.Append(wheelChairFig.VisibleFigure)) figure.WhenIdle(() => figure.Celebrate());
        if (round < CountingGame.RoundCount) Sound.PlayIfIdle(SFX.sd_mini_success);
        else After(1, CelebrateLastRound);
    }

    void CelebrateLastRound()
    {
        confetti.RevealConfetti();
        if (!IsActiveScene) return;
        Sound.PlayIfIdle(SFX.default_kids_cheer);
        Sound.PlayIfIdle(SFX.default_fireworks_mixed);
    }
}
