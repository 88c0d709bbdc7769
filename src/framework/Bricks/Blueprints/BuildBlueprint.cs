namespace Mobbi;

/// <summary>
/// Model of bricks that appears, flies apart and is rebuilt by the player on the base of the <see cref="BrickBuilding"/>. It starts as the
/// parent of its bricks. After they have flown apart, it holds a marker for the target position of each brick, and moves to where the
/// player starts to build.
/// </summary>
public class BuildBlueprint : Component, ITimeOutHandler
{
    /// <summary>Distance from the edges of the screen within which loose bricks must stay, in units.</summary>
    const float ScreenBoundsAllowance = .5f;

    // Durations in seconds.
    const float GrowDuration = .8f;
    const float MaxWait = 1.5f;
    const float MinWait = .35f;

    static readonly Wait delayBetweenBlocks = Wait.Seconds(.175f);

    /// <summary>Index into <see cref="spawnPositions"/>.</summary>
    public int SpawnPosition;

    public Transform[] spawnPositions = [];

    /// <summary>
    /// The bricks of the model. After <see cref="Initialize"/>, they are sorted from the lowest row up and from left to right.
    /// </summary>
    public FreeBuildKiroBrick[] buildComponenets = [];

    /// <summary>The base on which the model is rebuilt. Only used by activities.</summary>
    public KiroBrick newBase = null!;

    /// <summary>Height of a hopping brick over time, both from 0 to 1.</summary>
    public KeyframeCurve bounceCurve = BrickCurves.Arch;

    /// <summary>Scale of the model while it appears. The time is from 0 to 1.</summary>
    public KeyframeCurve scaleupAnimation = BrickCurves.Grow;

    /// <summary>Picture of the finished model, shown by activities.</summary>
    public Texture? referenceImage;

    /// <summary>Time without a touch before a hint is shown, in seconds.</summary>
    public float timeOutPeriod = 8;

    /// <summary>Point that activities can use for their own ray casts. Not used by the puzzle itself.</summary>
    public Vector3 raycastPoint = new(0, .15f, 0);

    /// <summary>Maximum height above the building's origin at which a brick belongs to the lowest row, in units.</summary>
    public float firstRowHeightRange = .25f;

    protected IFreeBuildController controller = null!;

    /// <summary>Whether the bricks have started to fly apart.</summary>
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

    /// <summary>Markers for the target positions, in the order of the bricks.</summary>
    public List<PositionMarker> BrickPositions => placement.BrickPositions;

    /// <summary>The bricks that are at a target position.</summary>
    public List<FreeBuildKiroBrick> CorrectBricks => placement.CorrectBricks;

    /// <summary>Whether all bricks have flown apart.</summary>
    public bool FullyExploded { get; set; }

    /// <summary>Value that activities can use. It has no effect on the puzzle.</summary>
    public int FilledMarkers { get; set; }

    /// <inheritdoc cref="FilledMarkers"/>
    public int WobbleCoroutine { get; set; }

    /// <summary>The brick that currently flies to its target position or hops because it was tapped. Null if there is none.</summary>
    public FreeBuildKiroBrick? TappedBlock { get; set; }

    public bool IsBuildComplete { get; set; }

    /// <summary>
    /// Whether the player has only tapped bricks since the latest hint. Only then is the next target position highlighted.
    /// </summary>
    public bool IsTapPlayer { get; set; }

    /// <summary>Left limit for loose bricks, in world space.</summary>
    public Vector3 ScreenLeftBounds { get; protected set; }

    /// <summary>Right limit for loose bricks, in world space.</summary>
    public Vector3 ScreenRightBounds { get; protected set; }

    protected static BrickBuilding Building => BrickBuilding.Instance;

    /// <summary>Starts the puzzle: sorts the bricks and shows the model.</summary>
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

    /// <summary>Creates a marker for the target position of each brick.</summary>
    public void InitializeBlocks()
    {
        foreach (var brick in buildComponenets)
        {
            brick.FindSimilarBlocks();
            brick.OnPointerUp(null);
        }
        placement.CreateMarkers();
        SetEdgeBounds();
    }

    /// <summary>Makes all bricks fly apart, after the player has had a moment to look at the model.</summary>
    public virtual void ExplodeBlocks() => RunCoroutine(ExplodeBlocksCoroutine());

    /// <summary>Whether the model has been shown long enough for a tap to make it fly apart.</summary>
    public bool CanEarlyExplode() => !isExplodeInterupted && explodeDelayTimer > MinWait;

    public void SetEarlyExplode(bool value) => isExplodeInterupted = value;

    /// <summary>Updates the limits for loose bricks from the current view.</summary>
    public virtual void SetEdgeBounds()
    {
        if (Camera.Main is not { } camera) return;
        // Closer to the camera, less of the width is visible. So the limits are computed at the depth of the loose bricks.
        var position = Building.Transform.Position;
        position.Z = MathF.Min(position.Z, Building.LooseDepth);
        ScreenLeftBounds = GeometryClasses.ScreenLeftPosition(position, camera).Add(x: ScreenBoundsAllowance);
        ScreenRightBounds = GeometryClasses.ScreenRightPosition(position, camera).Add(x: -ScreenBoundsAllowance);
    }

    public virtual void CheckRemoveOldBuild() => RemoveOldBuild();

    /// <summary>Removes the model from the building, and makes it the parent of its bricks again.</summary>
    public virtual void RemoveOldBuild()
    {
        Building.AnchoredKiroBricks.Clear();
        foreach (var brick in buildComponenets)
            if (brick.IsAlive()) brick.Transform.Parent = Transform;
    }

    /// <summary>Resets the puzzle, so that it can be initialised again.</summary>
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

    /// <summary>Returns the index of the first free target position, or 0 if there is none.</summary>
    public int GetTapPosition() => placement.GetTapPosition();

    /// <summary>Whether the next target position, or every brick that fits there, is blocked by another brick.</summary>
    public bool IsSpotBlocked => hints.IsSpotBlocked;

    /// <summary>Whether a brick fits the next target position.</summary>
    public bool CorrectTapOption(FreeBuildKiroBrick brick) => placement.CorrectTapOption(brick);

    /// <summary>Locks a brick of the building if it is at a matching target position.</summary>
    public void AcceptablePlacement(FreeBuildKiroBrick brick) => placement.AcceptablePlacement(brick);

    /// <summary>Returns the free target position that a dragged brick covers and could be connected at, or null.</summary>
    /// <param name="held">The dragged position of the brick.</param>
    public Vector3? FindCoveredSpot(FreeBuildKiroBrick brick, Vector3 held) => placement.FindCoveredSpot(brick, held);

    /// <summary>Whether a position is a free target position of a brick.</summary>
    public bool IsSpotFor(FreeBuildKiroBrick brick, Vector3 position) => placement.IsSpotFor(brick, position);

    /// <summary>Checks the placement of all bricks on the base.</summary>
    public void CheckAllAnchoredBricks() => placement.CheckAllAnchoredBricks();

    /// <summary>Looks for another brick on the base that can serve as the first brick of the model. Only used by activities.</summary>
    public void CheckForOtherPotentialBaseStart() => placement.CheckForOtherPotentialBaseStart();

    /// <summary>Adds a brick to <see cref="CorrectBricks"/>, and releases a target position whose brick has moved away.</summary>
    public void AddBrickToList(FreeBuildKiroBrick brick) => placement.AddBrickToList(brick);

    /// <summary>Removes a brick from <see cref="CorrectBricks"/>. Called when the player takes the brick away.</summary>
    public void RemoveBricks(FreeBuildKiroBrick brick) => placement.RemoveBricks(brick);

    /// <summary>Unlocks a brick, and frees its target position.</summary>
    public void ResetBrick(FreeBuildKiroBrick brick) => placement.ResetBrick(brick);

    public void ClearLockedBricks() => placement.ClearLockedBricks();

    /// <summary>Completes the puzzle if every target position is filled, and notifies the activity.</summary>
    public virtual void CheckComplete()
    {
        if (IsBuildComplete || !FullyExploded || CorrectBricks.Count != buildComponenets.Length) return;
        IsBuildComplete = true;
        UnregisterTimeOutHandler(this);
        ToggleOffHighlighter();
        controller.CheckOnComplete();
    }

    /// <summary>
    /// Ends the puzzle with a celebration. Called by the activity after <see cref="IFreeBuildController.CheckOnComplete"/>.
    /// </summary>
    public virtual void Complete()
    {
        CancelTimeout();
        controller.Celebrate();
    }

    public void RegisterTimeOutHandler(ITimeOutHandler handler) => timeOutManager.Register(handler);

    public void UnregisterTimeOutHandler(ITimeOutHandler handler) => timeOutManager.Unregister(handler);

    /// <summary>Restarts the waiting time before the next hint.</summary>
    public void ResetTimeout() => timeOutManager.ResetTimer();

    public void CancelTimeout() => timeOutManager.Stop();

    /// <summary>Resumes the waiting time after <see cref="CancelTimeout"/>.</summary>
    public void ContinueTimeout() => timeOutManager.Resume();

    public virtual void HandleTimeOut()
    {
        if (!IsActiveAndEnabled || IsBuildComplete || !FullyExploded || BrickPositions.Count == 0) return;
        SetHighlighterPosition();
        CallHintWobble();
    }

    /// <summary>Highlights the next target position, unless it is already highlighted or the player is dragging bricks.</summary>
    public void SetHighlighterPosition() => hints.ShowSpot(controller);

    /// <summary>Makes a brick that fits the next target position hop.</summary>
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

    // In a narrower view, loose bricks may be outside the new limits. They then fall back into the view.
    void HandleResize()
    {
        if (BrickPositions.Count > 0 && BrickBuilding.Instance.IsAlive()) SetEdgeBounds();
    }

    /// <summary>
    /// Last step of <see cref="Initialize"/>: places the model, initialises its bricks, and scales it up. Then creates the markers for the
    /// target positions.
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
        // Measured in game time, since a tap can only end the wait after MinWait. The target positions must have been marked before.
        explodeDelayTimer = 0;
        while (explodeDelayTimer <= MaxWait && !isExplodeInterupted || BrickPositions.Count < buildComponenets.Length)
        {
            yield return Wait.NextFrame;
            explodeDelayTimer += Time.Delta;
        }
        // From top to bottom, so that the bricks do not fly through each other.
        for (int i = buildComponenets.Length - 1; i >= 0; i--)
        {
            buildComponenets[i].ExplodeBlock();
            yield return delayBetweenBlocks;
        }
        FullyExploded = true;
        ResetTimeout();
    }
}
