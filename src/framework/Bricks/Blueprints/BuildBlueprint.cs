namespace Mobbi;

/// <summary>
/// A model that grows, flies apart and is rebuilt by the child on the base of the <see cref="BrickBuilding"/>. Its bricks hang on it until
/// they fly; from then on it marks the spots where they belong, and goes where the child begins to build.
/// </summary>
public class BuildBlueprint : Component, ITimeOutHandler
{
    /// <summary>How far within the picture loose bricks have to stay.</summary>
    const float ScreenBoundsAllowance = .5f;

    const float GrowDuration = .8f;
    const float MaxWait = 1.5f;
    const float MinWait = .35f;

    static readonly Wait delayBetweenBlocks = Wait.Seconds(.175f);

    /// <summary>The index of its place among the spawn positions.</summary>
    public int SpawnPosition;

    public Transform[] spawnPositions = [];

    /// <summary>Its bricks; once it has been initialised, from the lowest row up and from left to right.</summary>
    public FreeBuildKiroBrick[] buildComponenets = [];

    /// <summary>What it is built on. The model itself does not ask for it; play sets may.</summary>
    public KiroBrick newBase = null!;

    /// <summary>How bricks hop, and how the model grows; over a time from 0 to 1.⧉2</summary>
    public KeyCurve bounceCurve = BrickCurves.Arch;
    public KeyCurve scaleupAnimation = BrickCurves.Grow;

    /// <summary>The finished model, for the play set's panel.</summary>
    public Texture? referenceImage;

    /// <summary>Seconds without play before a hint.</summary>
    public float timeOutPeriod = 8;

    /// <summary>Left to play sets, like <see cref="FilledMarkers"/>: the model itself does without it.</summary>
    public Vector3 raycastPoint = new(0, .15f, 0);

    /// <summary>Bricks that stand no higher than this above the place of the building count as the lowest row.</summary>
    public float firstRowHeightRange = .25f;

    protected IFreeBuildController controller = null!;

    /// <summary>Its bricks have been told to fly.</summary>
    protected bool isExploded;

    readonly BuildPlacement placement;
    readonly BuildHints hints;
    TimeOutManager timeOutManager = new();
    float explodeDelayTimer;
    bool isExplodeInterupted;

    public BuildBlueprint()
    {
        placement = new(this);
        hints = new(this);
    }

    /// <summary>The spots, in the order of the bricks.</summary>
    public List<PositionMarker> BrickPositions => placement.BrickPositions;

    /// <summary>The bricks that stand in them.</summary>
    public List<FreeBuildKiroBrick> CorrectBricks => placement.CorrectBricks;

    /// <summary>All bricks have set out.</summary>
    public bool FullyExploded { get; set; }

    /// <summary>Left to play sets: the model itself does without it.</summary>
    public int FilledMarkers { get; set; }

    /// <inheritdoc cref="FilledMarkers"/>
    public int WobbleCoroutine { get; set; }

    /// <summary>The brick that flies to its spot or hops because it was tapped.</summary>
    public FreeBuildKiroBrick? TappedBlock { get; set; }

    public bool IsBuildComplete { get; set; }

    /// <summary>The child has dragged nothing since the last hint. Only then the spot is shown.</summary>
    public bool IsTapPlayer { get; set; }

    /// <summary>From the left to the right one loose bricks may lie.</summary>
    public Vector3 ScreenLeftBounds { get; protected set; }

    /// <inheritdoc cref="ScreenLeftBounds"/>
    public Vector3 ScreenRightBounds { get; protected set; }

    protected static BrickBuilding Building => BrickBuilding.Instance;

    /// <summary>Brings the model into play.</summary>
    public virtual void Initialize(IFreeBuildController controller)
    {
        this.controller = controller;
        RegisterTimeOutHandler(this);
        buildComponenets = BuildOrder.ArrangeCorrectBuildComponentOrder(buildComponenets);
        isExplodeInterupted = false;
        isExploded = false;
        FullyExploded = false;
        IsTapPlayer = true;
        Appear(controller);
    }

    /// <summary>Marks where each brick stands.</summary>
    public void InitializeBlocks()
    {
        foreach (var brick in buildComponenets)
        {
            brick.FindSimilarBlocks();
            brick.OnPointerUp(null);
        }
        placement.MarkSpots();
        SetEdgeBounds();
    }

    /// <summary>Lets all bricks fly out, after a moment to look at the model.</summary>
    public virtual void ExplodeBlocks() => Run(ExplodeBlocksCoroutine());

    /// <summary>The moment has been long enough for a tap to end it.</summary>
    public bool CanEarlyExplode() => !isExplodeInterupted && explodeDelayTimer > MinWait;

    public void SetEarlyExplode(bool value) => isExplodeInterupted = value;

    public virtual void SetEdgeBounds()
    {
        if (Camera.Main is not { } camera) return;
        // Nearer to the viewer the picture is narrower, and a brick behind its edge could never be played with.
        var position = Building.Transform.Position;
        position.Z = MathF.Min(position.Z, Building.LooseDepth);
        ScreenLeftBounds = GeometryClasses.ScreenLeftPosition(position, camera).Add(x: ScreenBoundsAllowance);
        ScreenRightBounds = GeometryClasses.ScreenRightPosition(position, camera).Add(x: -ScreenBoundsAllowance);
    }

    public virtual void CheckRemoveOldBuild() => RemoveOldBuild();

    /// <summary>Takes all bricks back, as they stand now.</summary>
    public virtual void RemoveOldBuild()
    {
        Building.AnchoredKiroBricks.Clear();
        foreach (var brick in buildComponenets)
            if (brick.IsAlive()) brick.Transform.Parent = Transform;
    }

    /// <summary>Forgets all that was built, so that it can be initialised anew.</summary>
    public void BuildReset()
    {
        IsBuildComplete = false;
        placement.Reset();
        foreach (var brick in buildComponenets)
        {
            brick.IsClicked = false;
            brick.Unlock();
            brick.Interactable = true;
        }
    }

    /// <summary>The first spot that is still free; 0 if none is.</summary>
    public int GetTapPosition() => placement.GetTapPosition();

    /// <inheritdoc cref="BuildHints.IsSpotBlocked"/>
    public bool IsSpotBlocked => hints.IsSpotBlocked;

    /// <summary>It would fit the next spot.</summary>
    public bool CorrectTapOption(FreeBuildKiroBrick brick) => placement.CorrectTapOption(brick);

    /// <summary>Finds out whether a brick of the building stands where one like it belongs, and locks it there.</summary>
    public void AcceptablePlacement(FreeBuildKiroBrick brick) => placement.AcceptablePlacement(brick);

    /// <summary>The free spot that a brick belongs to and covers where it is held, if it could stand there now.</summary>
    public Vector3? SpotCoveredBy(FreeBuildKiroBrick brick, Vector3 held) => placement.SpotCoveredBy(brick, held);

    /// <summary>A brick that stood there would be where it belongs.</summary>
    public bool IsSpotOf(FreeBuildKiroBrick brick, Vector3 position) => placement.IsSpotOf(brick, position);

    /// <summary>Looks at all bricks on the base anew.</summary>
    public void CheckAllAnchoredBricks() => placement.CheckAllAnchoredBricks();

    /// <summary>For play sets: perhaps another brick on the base can be the first one.</summary>
    public void CheckForOtherPotentialBaseStart() => placement.CheckForOtherPotentialBaseStart();

    /// <summary>Counts a brick as one that stands right, and gives up a spot whose brick has gone astray.</summary>
    public void AddBrickToList(FreeBuildKiroBrick brick) => placement.AddBrickToList(brick);

    /// <summary>Somebody takes a brick away.</summary>
    public void RemoveBricks(FreeBuildKiroBrick brick) => placement.RemoveBricks(brick);

    /// <summary>Frees a brick and its spot for each other.</summary>
    public void ResetBrick(FreeBuildKiroBrick brick) => placement.ResetBrick(brick);

    public void ClearLockedBricks() => placement.ClearLockedBricks();

    /// <summary>Tells the play set when every spot is filled.</summary>
    public virtual void CheckComplete()
    {
        if (IsBuildComplete || !FullyExploded || CorrectBricks.Count != buildComponenets.Length) return;
        IsBuildComplete = true;
        UnregisterTimeOutHandler(this);
        ToggleOffHighlighter();
        controller.CheckOnComplete();
    }

    /// <summary>The play set has seen that it is done.</summary>
    public virtual void Complete()
    {
        CancelTimeout();
        controller.Celebrate();
    }

    public void RegisterTimeOutHandler(ITimeOutHandler handler) => timeOutManager.Register(handler);

    public void UnregisterTimeOutHandler(ITimeOutHandler handler) => timeOutManager.Unregister(handler);

    /// <summary>Begins to wait anew for the next hint.</summary>
    public void ResetTimeout() => timeOutManager.ResetTimer();

    public void CancelTimeout() => timeOutManager.Stop();

    /// <summary>Goes on with the wait that <see cref="CancelTimeout"/> has interrupted.</summary>
    public void ContinueTimeout() => timeOutManager.Resume();

    public virtual void HandleTimeOut()
    {
        if (!IsActiveAndEnabled || IsBuildComplete || !FullyExploded || BrickPositions.Count == 0) return;
        SetHighlighterPosition();
        CallHintWobble();
    }

    /// <summary>Shows the next spot, but not to a child who drags, and not twice.</summary>
    public void SetHighlighterPosition() => hints.ShowSpot(controller);

    /// <summary>Lets a brick hop that fits the next spot.</summary>
    public void CallHintWobble() => hints.HopBrick();

    public void ToggleOffHighlighter() => hints.HideSpot();

    protected override void OnCreated()
    {
        timeOutManager = new(timeOutPeriod);
        Screen.Resized += HandleResize;
    }

    protected override void OnDestroyed()
    {
        timeOutManager.Clear();
        Screen.Resized -= HandleResize;
    }

    // Loose bricks that a narrower picture cuts off then fall back into it.
    void HandleResize()
    {
        if (BrickPositions.Count > 0 && BrickBuilding.Instance.IsAlive()) SetEdgeBounds();
    }

    /// <summary>
    /// The last step of <see cref="Initialize"/>: it takes its place, readies its bricks and grows. Then its spots are marked.
    /// </summary>
    protected virtual void Appear(IFreeBuildController controller)
    {
        Transform.Position = spawnPositions[SpawnPosition].Position;
        foreach (var brick in buildComponenets) brick.InitializeBrick(controller, false);
        SetEdgeBounds();
        Over(GrowDuration, progress => Transform.LocalScale = new(progress * scaleupAnimation.Evaluate(progress)), onComplete: () =>
        {
            Transform.LocalScale = Vector3.One;
            InitializeBlocks();
        });
    }

    protected virtual IEnumerator<Wait> ExplodeBlocksCoroutine()
    {
        if (isExploded) yield break;
        isExploded = true;
        // Counted here because a tap may end it only after a while. Before the model has grown, nobody knows where its spots are.
        for (explodeDelayTimer = 0; explodeDelayTimer <= MaxWait && !isExplodeInterupted
            || BrickPositions.Count < buildComponenets.Length; explodeDelayTimer += Time.Delta)
            yield return Wait.Frame;
        // From the top, or they would fly through each other.
        for (int i = buildComponenets.Length - 1; i >= 0; i--)
        {
            buildComponenets[i].ExplodeBlock();
            yield return delayBetweenBlocks;
        }
        FullyExploded = true;
        ResetTimeout();
    }
}
