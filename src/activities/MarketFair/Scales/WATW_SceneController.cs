using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>
/// Controller of the scale sub-scene. A child brings a vegetable, and the player adds weights until the scale is balanced. Then the child
/// gets a prize, and the next child comes. Figures continue while the player is in another sub-scene, but the balance is not checked there.
/// </summary>
public sealed class WATW_SceneController : AbstractSceneController<WATW_SceneController>
{
    /// <summary>Delay before confetti falls after the scale has been balanced, in seconds.</summary>
    const float PartyDelay = 2.8f;

    /// <summary>Delay before the weights are removed from the scale after the confetti, in seconds.</summary>
    const float ClearDelay = 2.5f;

    /// <summary>Duration of the vegetable's jump onto the scale, in seconds.</summary>
    const float LandTime = .4f;

    /// <summary>Delay before the next child enters, in seconds.</summary>
    const float EntranceDelay = .5f;

    /// <summary>Maximum delay before a judge reacts to a change on the scale, in seconds.</summary>
    const float MaxCallDelay = 1;

    /// <summary>Time that the prize takes to fall into the child's hands, in seconds.</summary>
    const float PrizeTime = .5f;

    public VFXHelper celebrationConfetti = null!;

    public WATW_BrickRespawn brickRespawn = null!;

    public WATW_Scale scale = null!;

    /// <summary>Maximum number of weights that exist at the same time.</summary>
    public int maxWeightBricks = 10;

    public WATW_BrickBuildController brickBuildingController = null!;

    /// <summary>Spawn point of the vegetables that new children bring, above the view.</summary>
    public Transform veggieRespawn = null!;

    /// <summary>Attach point on the weighing scales that holds the vegetable.</summary>
    public BuildAttachPoint veggieAttachpoint = null!;

    /// <summary>Inactive prefabs of the vegetables, in the order in which the children bring them.</summary>
    public List<WATW_VeggieBrick> veggiesPrefabs = [];

    public List<WATW_Tottle> judges = [];

    /// <summary>Children in the order in which they bring vegetables.</summary>
    public List<WATW_Tottle> kids = [];

    public Transform kidStandingPoint = null!;
    public Transform kidRespawnPoint = null!;
    public Transform kidLeavePoint = null!;

    /// <summary>Inactive prefab of the prize that a child gets when the scale is balanced.</summary>
    public BaseProp pricePrefab = null!;

    readonly WeightThrowing throwing;
    int kidIndex;
    int veggieIndex;

    /// <summary>Whether the next child has to show the player how to throw weights onto the scale.</summary>
    bool isFirstBrick = true;

    Phase phase;

    /// <summary>
    /// Phase of the weighing game. The player can touch the weights, the vegetable and the child only during <see cref="Weighing"/>.
    /// </summary>
    enum Phase { Arriving, Weighing, Balanced }

    public WATW_SceneController() => throwing = new(this);

    public WATW_VeggieBrick? CurrentVeggie { get; private set; }

    public WATW_Tottle? CurrentKid { get; private set; }

    public bool IsWeighing => phase == Phase.Weighing;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (!brickBuildingController.IsActiveScene) brickBuildingController.ToggleIsActiveScene();
        if (CurrentKid is not { } kid) RespawnKid();
        else if (IsWeighing && !kid.IsBusy) kid.WhenIdle(() => kid.TurnTo(Camera.GetCameraOf(this).Transform));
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

    /// <summary>Called when a weight or the vegetable has been put on the scale: makes the judges and the vegetable react.</summary>
    public void HandleOnBrickAttachedToScale()
    {
        LetJudgesReact(judge => judge.PlayAscendingReactionSound(scale.GetAmountWeightBricksAttached()));
        CurrentVeggie?.RandomExpression();
    }

    /// <summary>
    /// Called when the player taps a weight: makes the child fetch the weight, or throw it if the child already holds it.
    /// </summary>
    public void OnClickedBrick(WATW_KiroBrick brick)
    {
        if (!IsWeighing || CurrentKid is not { IsIdle: true, IsBusy: false } kid) return;
        if (kid.Held == brick) kid.StartTask(task => throwing.Throw(task, kid, brick));
        else if (kid.HoldPoint.IsAvailable) kid.StartTask(task => throwing.Fetch(task, kid, brick));
    }

    /// <summary>Called when the scale shakes off its weights: makes a random judge look frightened.</summary>
    public void JudgesScaredScaleBreak() => GameRandom.Pick(judges).Freak();

    /// <summary>Updates whether the player can touch the weights, the vegetable and the child.</summary>
    public void UpdateTouch()
    {
        bool isFree = IsWeighing && !scale.IsBreakingBricks;
        foreach (var brick in brickRespawn.Bricks)
            if (brick.IsAlive()) brick.IsTouchable = isFree && !(throwing.IsThrowing && brick.IsOnScale);
        CurrentVeggie?.IsTouchable = isFree;
        if (CurrentKid is { IsBusy: false } kid) kid.IsTouchable = isFree;
    }

    /// <summary>Called when the weights balance the vegetable: celebrates and gives the child a prize.</summary>
    public void CorrectBallance()
    {
        if (IsWeighing) RunCoroutine(Celebrate());
    }

    // Makes each judge react after a short delay of its own.
    void LetJudgesReact(Action<WATW_Tottle> react, float minDelay = 0)
    {
        foreach (var judge in judges) After(GameRandom.Range(minDelay, minDelay + MaxCallDelay), () => react(judge));
    }

    void Enter(Phase next)
    {
        phase = next;
        UpdateTouch();
    }

    void RespawnKid()
    {
        var kid = kids[kidIndex];
        CurrentKid = kid;
        kidIndex = (kidIndex + 1) % kids.Count;
        kid.Transform.SetPose(Camera.GetCameraOf(this).GetRightEdge(kidRespawnPoint.Position, distance: 1), kidRespawnPoint.Rotation);
        kid.Object.IsActive = true;
        Enter(Phase.Arriving);
        kid.IsTouchable = false;
        kid.StartTask(task => Arrive(task, kid));
    }

    IEnumerator<Wait> Arrive(FigureTask task, WATW_Tottle kid)
    {
        try
        {
            yield return Wait.Seconds(EntranceDelay);
            yield return task.Seek(kidStandingPoint, stoppingDistance: 0, doRun: true);
            RespawnVeggie();
            yield return task.PlayGesture(() => kid.WaveAt(GameRandom.Pick(judges).Transform));
            LetJudgesReact(judge => judge.WaveAt(kid.Transform), minDelay: .5f);
            yield return Wait.Seconds(1);
            if (isFirstBrick)
            {
                yield return Wait.For(throwing.Demonstrate(task, kid));
                isFirstBrick = false;
                yield return task.Seek(kidStandingPoint, stoppingDistance: 0, doRun: true);
            }
            yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        }
        finally
        {
            if (IsActiveAndEnabled) StartWeighing(kid);
        }
    }

    void StartWeighing(WATW_Tottle kid)
    {
        // If the child was interrupted, the vegetable may still be missing.
        if (CurrentVeggie is null) RespawnVeggie();
        Enter(Phase.Weighing);
        kid.IsTouchable = true;
        ResetTimeout();
    }

    void RespawnVeggie()
    {
        var prefab = veggiesPrefabs[veggieIndex].Object;
        var veggie = prefab.Copy(position: veggieRespawn.Position, rotation: veggieRespawn.Rotation, isActive: true)
            .Require<WATW_VeggieBrick>();
        veggieIndex = (veggieIndex + 1) % veggiesPrefabs.Count;
        CurrentVeggie = veggie;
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
        DropWeight(kid);
        yield return Wait.Seconds(PartyDelay);
        celebrationConfetti.Play();
        Sound.PlayIfIdle(SFX.default_fireworks_mixed, Transform);
        Sound.PlayIfIdle(SFX.mf_kids_cheer, Transform);
        LetJudgesReact(static judge => judge.Celebrate());
        veggie.SmilingExpression(closedEyes: true);
        kid.StartTask(task => TakePrize(task, kid));
        yield return Wait.Seconds(ClearDelay);
        veggie.SurprisedExpression(closedEyes: false);
        Sound.PlayIfIdle(SFX.mf_hoover_oneshot, Transform);
        CurrentVeggie = null;
        brickBuildingController.Clear();
    }

    static void DropWeight(WATW_Tottle kid)
    {
        if (kid.Held is not WATW_KiroBrick weight) return;
        weight.Detach();
        weight.Drop();
    }

    // Gives the child the prize, with which the child then leaves.
    IEnumerator<Wait> TakePrize(FigureTask task, WATW_Tottle kid)
    {
        var prize = pricePrefab.Object.Copy(isActive: true).Require<BaseProp>();
        prize.Object.IsActive = false;
        try
        {
            yield return task.PlayGesture(kid.Celebrate);
            yield return task.WaitUntilReady();
            prize.Object.IsActive = true;
            yield return DropFromSky(prize.Transform, kid.HoldPoint.Transform);
            yield return task.WaitUntilReady();
            kid.HoldPoint.Attach(prize);
            yield return Wait.Seconds(PrizeTime);
            kidLeavePoint.Position = Camera.GetCameraOf(this).GetRightEdge(kidLeavePoint.Position, distance: 1);
            yield return task.TurnTo(kidLeavePoint);
            yield return task.Seek(kidLeavePoint, stoppingDistance: 0);
        }
        finally
        {
            prize.Object.Destroy();
            if (IsActiveAndEnabled) NextFrame(() => Leave(kid));
        }
    }

    Wait DropFromSky(Transform prize, Transform hands)
    {
        var start = Camera.GetCameraOf(this).GetTopEdge(hands.Position, distance: .5f);
        return Over(PrizeTime, progress => prize.SetPose(Vector3.Lerp(start, hands.Position, progress), hands.Rotation));
    }

    void Leave(WATW_Tottle kid)
    {
        kid.ResetToIdle();
        kid.Object.IsActive = false;
        CurrentKid = null;
        RespawnKid();
    }
}
