using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>
/// Scale controller. A kid brings a vegetable, and the player adds weights until the scale is balanced. The kid then gets a prize, and the
/// next one enters. The kids keep moving while another sub-scene is active, but the balance is not checked.
/// </summary>
public sealed class WATW_SceneController : AbstractSceneController<WATW_SceneController>
{
    /// <summary>Delay between balancing the scale and the confetti, in seconds.</summary>
    const float PartyDelay = 2.8f;

    /// <summary>Delay between the confetti and clearing the scale, in seconds.</summary>
    const float ClearDelay = 2.5f;

    public VFXHelper celebrationConfetti = null!;

    public WATW_BrickRespawn brickRespawn = null!;

    public WATW_Scale scale = null!;

    /// <summary>Maximum number of weights in the scene.</summary>
    public int maxWeightBricks = 10;

    public WATW_BrickBuildController brickBuildingController = null!;

    /// <summary>Spawn point for vegetables, above the screen.</summary>
    public Transform veggieRespawn = null!;

    /// <summary>Attach point for the vegetable on the scale.</summary>
    public BuildAttachPoint veggieAttachpoint = null!;

    /// <summary>Inactive prefabs of the vegetables, in order of appearance.</summary>
    public List<WATW_VeggieBrick> veggiesPrefabs = [];

    public List<WATW_Tottle> judges = [];

    /// <summary>Kids who visit the scale, in order of appearance.</summary>
    public List<WATW_Tottle> kids = [];

    public Transform kidStandingPoint = null!;
    public Transform kidRespawnPoint = null!;
    public Transform kidLeavePoint = null!;

    /// <summary>Inactive prefab of the prize that a kid gets when the scale is balanced.</summary>
    public BaseProp pricePrefab = null!;

    readonly WeightThrowing throwing;
    readonly FairChildren children;
    readonly VegetableDelivery delivery;
    readonly JudgePanel judgePanel;
    Phase phase;

    /// <summary>
    /// Phase of the weighing game. The weights, the vegetable and the kid are only interactive during <see cref="Weighing"/>.
    /// </summary>
    enum Phase { Arriving, Weighing, Balanced }

    public WATW_SceneController()
    {
        throwing = new(this);
        children = new(this, throwing);
        delivery = new(this);
        judgePanel = new(this);
    }

    public WATW_VeggieBrick? CurrentVeggie { get; private set; }

    public WATW_Tottle? CurrentKid => children.Current;

    public bool IsWeighing => phase == Phase.Weighing;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (!brickBuildingController.IsActiveScene) brickBuildingController.ToggleIsActiveScene();
        if (CurrentKid is not { } kid) children.RespawnKid();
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

    /// <summary>Makes the judges and the vegetable react. Called when a weight or a vegetable has been placed on the scale.</summary>
    public void HandleOnBrickAttachedToScale()
    {
        judgePanel.React(judge => judge.PlayAscendingReactionSound(scale.GetAmountWeightBricksAttached()));
        CurrentVeggie?.RandomExpression();
    }

    /// <summary>Responds to a tap on a weight. The kid fetches the weight, or throws it onto the scale if already holding it.</summary>
    public void OnClickedBrick(WATW_KiroBrick brick)
    {
        if (!IsWeighing || CurrentKid is not { IsIdle: true, IsBusy: false } kid) return;
        if (kid.Held == brick) kid.StartTask(task => throwing.Throw(task, kid, brick));
        else if (kid.HoldPoint.IsAvailable) kid.StartTask(task => throwing.Fetch(task, kid, brick));
    }

    /// <summary>Gives a random judge a fright. Called when the scale shakes off its weights.</summary>
    public void JudgesScaredScaleBreak() => GameRandom.Pick(judges).Freak();

    /// <summary>Updates whether the weights, the vegetable and the kid are interactive.</summary>
    public void UpdateTouch()
    {
        bool isFree = IsWeighing && !scale.IsBreakingBricks;
        foreach (var brick in brickRespawn.Bricks)
            if (brick.IsAlive()) brick.IsTouchable = isFree && !(throwing.IsThrowing && brick.IsOnScale);
        CurrentVeggie?.IsTouchable = isFree;
        if (CurrentKid is { IsBusy: false } kid) kid.IsTouchable = isFree;
    }

    /// <summary>Starts the celebration and gives the kid a prize. Called when the weights balance the vegetable.</summary>
    public void CorrectBallance()
    {
        if (IsWeighing) RunCoroutine(Celebrate());
    }

    void Enter(Phase next)
    {
        phase = next;
        UpdateTouch();
    }

    /// <summary>Locks the scale until the kid is ready. Called when a kid enters.</summary>
    internal void HandleKidEntering() => Enter(Phase.Arriving);

    /// <summary>Makes the judges wave back at a kid.</summary>
    internal void GreetKid(WATW_Tottle kid) => judgePanel.React(judge => judge.WaveAt(kid.Transform), minDelay: .5f);

    /// <summary>Drops a new vegetable onto the scale.</summary>
    internal void RespawnVeggie()
    {
        CurrentVeggie = delivery.CreateNext();
        delivery.DropOntoScale(CurrentVeggie);
    }

    /// <summary>Unlocks the scale for the player. Called when a kid is ready.</summary>
    internal void StartWeighing(WATW_Tottle kid)
    {
        // If the child was interrupted, the vegetable may still be missing.
        if (CurrentVeggie is null) RespawnVeggie();
        Enter(Phase.Weighing);
        kid.IsTouchable = true;
        ResetTimeout();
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
        judgePanel.React(static judge => judge.Celebrate());
        veggie.SmilingExpression(closedEyes: true);
        kid.StartTask(task => children.TakePrize(task, kid));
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
}
