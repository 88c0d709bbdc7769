using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>
/// The judges' scale: a child brings a vegetable, and weights are put beside it until both weigh the same. Then there is a prize, and the
/// next child comes. All of it goes on while the player is elsewhere, but nothing is decided then.
/// </summary>
public sealed class WATW_SceneController : AbstractSceneController<WATW_SceneController>
{
    const float PartyDelay = 2.8f;
    const float ClearDelay = 2.5f;
    const float LandTime = .4f;
    const float EntranceDelay = .5f;
    const float MaxCallDelay = 1;
    const float PrizeTime = .5f;
    const float ThrowDistance = 1.5f;

    public VFXHelper celebrationConfetti = null!;

    public WATW_BrickRespawn brickRespawn = null!;

    public WATW_Scale scale = null!;

    /// <summary>How many weights there may be at once.</summary>
    public int maxWeightBricks = 10;

    public WATW_BrickBuildController brickBuildingController = null!;

    /// <summary>Where a vegetable appears, and its place on the scale.</summary>
    public Transform veggieRespawn = null!;

    /// <inheritdoc cref="veggieRespawn"/>
    public BuildAttachPoint veggieAttachpoint = null!;

    /// <summary>Sleeping. They come in turn.</summary>
    public List<WATW_VeggieBrick> veggiesPrefabs = [];

    public List<WATW_Tottle> judges = [];

    /// <summary>They come in turn.</summary>
    public List<WATW_Tottle> kids = [];

    public Transform kidStandingPoint = null!;
    public Transform kidRespawnPoint = null!;
    public Transform kidLeavePoint = null!;

    /// <summary>Sleeping.</summary>
    public BaseProp pricePrefab = null!;

    int kidIndex;
    int veggieIndex;
    bool isFirstBrick = true;
    bool isThrowing;
    Phase phase;

    /// <summary>Only while it is weighed can anything be touched that matters.</summary>
    enum Phase { Arriving, Weighing, Balanced }

    public WATW_VeggieBrick? CurrentVeggie { get; private set; }

    public WATW_Tottle? CurrentKid { get; private set; }

    public bool IsWeighing => phase == Phase.Weighing;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (!brickBuildingController.IsActiveScene) brickBuildingController.ToggleIsActiveScene();
        if (CurrentKid is not { } kid) RespawnKid();
        else if (IsWeighing && !kid.IsBusy) kid.WhenIdle(() => kid.TurnTo(Camera.For(this).Transform));
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        if (brickBuildingController.IsActiveScene) brickBuildingController.ToggleIsActiveScene();
        StopTickingSound();
    }

    public override void HandleTimeOut() => brickRespawn.Timeout();

    public void PlayTickingSound()
    {
        if (CurrentVeggie is { IsAttached: true }) Sound.Restart(SFX.mf_timer_up, Transform);
    }

    public void StopTickingSound() => Sound.Stop(SFX.mf_timer_up, Transform);

    /// <summary>A weight or the vegetable has come onto the scale: all have something to say.</summary>
    public void HandleOnBrickAttachedToScale()
    {
        foreach (var judge in judges)
            After(Chance.Range(0, MaxCallDelay), () => judge.PlayAscendingReactionSound(scale.GetAmountWeightBricksAttached()));
        CurrentVeggie?.RandomExpression();
    }

    /// <summary>Hands a tapped weight to the child, or lets the child throw the one that it has.</summary>
    public void OnClickedBrick(WATW_KiroBrick brick)
    {
        if (!IsWeighing || CurrentKid is not { IsIdle: true, IsBusy: false } kid) return;
        if (kid.Held == brick) kid.Do(task => Throw(task, brick));
        else if (kid.HoldPoint.IsAvailable) kid.Do(task => Fetch(task, brick));
    }

    public void JudgesScaredScaleBreak() => Chance.Pick(judges).Freak();

    /// <summary>Weights, the vegetable and the child can be touched, or not, by what is going on.</summary>
    public void UpdateTouch()
    {
        bool isFree = IsWeighing && !scale.IsBreakingBricks;
        foreach (var brick in brickRespawn.Bricks)
            if (brick.IsAlive()) brick.IsTouchable = isFree && !(isThrowing && brick.IsOnScale);
        CurrentVeggie?.IsTouchable = isFree;
        if (CurrentKid is { IsBusy: false } kid) kid.IsTouchable = isFree;
    }

    /// <summary>Both sides weigh the same.</summary>
    public void CorrectBallance()
    {
        if (IsWeighing) Run(Celebrate());
    }

    void Enter(Phase next)
    {
        phase = next;
        UpdateTouch();
    }

    void RespawnKid()
    {
        var kid = CurrentKid = kids[kidIndex];
        kidIndex = (kidIndex + 1) % kids.Count;
        kid.Transform.SetPose(Camera.For(this).RightEdge(kidRespawnPoint.Position, 1), kidRespawnPoint.Rotation);
        kid.Object.IsActive = true;
        Enter(Phase.Arriving);
        kid.IsTouchable = false;
        kid.Do(Arrive);
    }

    IEnumerator<Wait> Arrive(FigureTask task)
    {
        var kid = (WATW_Tottle)task.Figure;
        try
        {
            yield return Wait.Seconds(EntranceDelay);
            yield return task.Seek(kidStandingPoint, 0, doRun: true);
            RespawnVeggie();
            yield return task.Gesture(() => kid.WaveAt(Chance.Pick(judges).Transform));
            foreach (var judge in judges) After(Chance.Range(.5f, 1.5f), () => judge.WaveAt(kid.Transform));
            yield return Wait.Seconds(1);
            if (isFirstBrick) yield return Wait.For(DemonstrateWeighing(task, kid));
            yield return task.TurnTo(Camera.For(this).Transform);
        }
        finally
        {
            if (IsActiveAndEnabled)
            {
                if (CurrentVeggie is null) RespawnVeggie();
                Enter(Phase.Weighing);
                kid.IsTouchable = true;
                ResetTimeout();
            }
        }
    }

    // The first child fetches a weight and throws it onto the scale.
    IEnumerator<Wait> DemonstrateWeighing(FigureTask task, WATW_Tottle kid)
    {
        yield return Wait.Until(() => brickRespawn.Waiting is not null);
        var brick = brickRespawn.Waiting!;
        yield return task.TurnTo(brick.Transform);
        yield return task.Seek(brick.Transform, ThrowDistance, doRun: true);
        yield return Wait.For(Fetch(task, brick));
        yield return Wait.For(Throw(task, brick));
        isFirstBrick = false;
        yield return task.Seek(kidStandingPoint, 0, doRun: true);
    }

    IEnumerator<Wait> Fetch(FigureTask task, WATW_KiroBrick brick)
    {
        var kid = (WATW_Tottle)task.Figure;
        kid.IsTouchable = false;
        try
        {
            yield return task.TurnTo(brick.Transform);
            // A finger may have been quicker.
            if (brick.IsDragging || brick.IsOnScale) yield break;
            brick.JumpAndAttachTo(kid.HoldPoint);
            yield return Wait.Seconds(1);
            // Ready to throw, and seen to be.
            yield return task.TurnTo(scale.Transform);
        }
        finally { kid.IsTouchable = IsWeighing; }
    }

    IEnumerator<Wait> Throw(FigureTask task, WATW_KiroBrick brick)
    {
        var kid = (WATW_Tottle)task.Figure;
        kid.IsTouchable = false;
        try
        {
            yield return task.TurnTo(scale.Transform);
            // Nobody takes the stack away from under a weight that flies there.
            isThrowing = true;
            UpdateTouch();
            yield return task.Gesture(() => kid.TrySetState(new ThrowingState(new IdleState(), LetGo)));
            yield return task.TurnTo(Camera.For(this).Transform);
        }
        finally
        {
            isThrowing = false;
            if (IsActiveAndEnabled) UpdateTouch();
            kid.IsTouchable = IsWeighing;
        }

        void LetGo()
        {
            if (kid.Held != brick) return;
            if (brickBuildingController.GetNextTapAttachpointAnchored(brick) is { } place) brick.JumpAndAttachTo(place);
            else
            {
                brick.Detach();
                brick.Drop();
            }
        }
    }

    void RespawnVeggie()
    {
        var sceneObject =
            veggiesPrefabs[veggieIndex].Object.Copy(at: veggieRespawn.Position, rotation: veggieRespawn.Rotation, isActive: true);
        veggieIndex = (veggieIndex + 1) % veggiesPrefabs.Count;
        var veggie = CurrentVeggie = sceneObject.Require<WATW_VeggieBrick>();
        brickBuildingController.Take(veggie);
        veggie.PickUp();
        veggie.IsTouchable = false;
        veggie.SetOriginPoint(veggieAttachpoint);
        veggie.Transform.MoveTo(veggieAttachpoint.Transform.Position, LandTime).WhenDone(() =>
        {
            veggie.AttachToPoint(veggieAttachpoint);
            veggie.SetOriginPoint(veggieAttachpoint);
            Sound.PlayIfIdle(SFX.default_spring_02, Transform);
        });
    }

    IEnumerator<Wait> Celebrate()
    {
        var kid = CurrentKid!;
        var veggie = CurrentVeggie!;
        CancelTimeout();
        kid.StopTask();
        Enter(Phase.Balanced);
        kid.IsTouchable = false;
        veggie.PlayVeggieCelebrationMusic();
        veggie.RandomExpression();
        if (kid.Held is WATW_KiroBrick held)
        {
            held.Detach();
            held.Drop();
        }
        yield return Wait.Seconds(PartyDelay);
        celebrationConfetti.Play();
        Sound.PlayIfIdle(SFX.default_fireworks_mixed, Transform);
        Sound.PlayIfIdle(SFX.mf_kids_cheer, Transform);
        foreach (var judge in judges) After(Chance.Range(0, MaxCallDelay), () => judge.Celebrate());
        veggie.SmilingExpression(closedEyes: true);
        kid.Do(TakePrize);
        yield return Wait.Seconds(ClearDelay);
        veggie.SurprisedExpression(closedEyes: false);
        Sound.PlayIfIdle(SFX.mf_hoover_oneshot, Transform);
        CurrentVeggie = null;
        brickBuildingController.Clear();
    }

    // It falls from the sky into the child's hands, and goes home with it.
    IEnumerator<Wait> TakePrize(FigureTask task)
    {
        var kid = (WATW_Tottle)task.Figure;
        var prize = pricePrefab.Object.Copy(isActive: true).Require<BaseProp>();
        prize.Object.IsActive = false;
        try
        {
            yield return task.Gesture(kid.Celebrate);
            yield return task.Idle();
            prize.Object.IsActive = true;
            var hands = kid.HoldPoint.Transform;
            var start = Camera.For(this).TopEdge(hands.Position, .5f);
            yield return Over(PrizeTime,
                progress => prize.Transform.SetPose(Vector3.Lerp(start, hands.Position, progress), hands.Rotation));
            yield return task.Idle();
            kid.HoldPoint.Attach(prize);
            yield return Wait.Seconds(PrizeTime);
            kidLeavePoint.Position = Camera.For(this).RightEdge(kidLeavePoint.Position, 1);
            yield return task.TurnTo(kidLeavePoint);
            yield return task.Seek(kidLeavePoint, 0);
        }
        finally
        {
            prize.Object.Destroy();
            if (IsActiveAndEnabled) NextFrame(() => Leave(kid));
        }
    }

    void Leave(WATW_Tottle kid)
    {
        kid.Rest();
        kid.Object.IsActive = false;
        CurrentKid = null;
        RespawnKid();
    }
}
