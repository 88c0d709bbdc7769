namespace Mobbi;

/// <summary>
/// Building puzzle: a model made of bricks appears, explodes, and is rebuilt by the player on the base of the <see cref="BrickBuilding"/>.
/// At first, the component's object is the parent of the bricks. After the explosion, it contains a marker for the target position of each
/// brick, and moves to where the player starts to build.
/// </summary>
public class BuildBlueprint : LooseBrickArea, ITimeOutHandler
{
    // Duration of the scale animation with which the model appears, in seconds.
    const float GrowDuration = .8f;

    static readonly Wait delayBetweenBlocks = Wait.Seconds(.175f);

    /// <summary>Initial position of the model, as an index into <see cref="spawnPositions"/>.</summary>
    public int SpawnPosition;

    public Transform[] spawnPositions = [];

    /// <summary>
    /// Bricks of the model. <see cref="Initialize"/> sorts them into building order: from bottom to top and from left to right.
    /// </summary>
    public FreeBuildKiroBrick[] buildComponenets = [];

    /// <summary>
    /// Base plate on which the player rebuilds the model. For use by the activity's <see cref="IFreeBuildController"/>; the blueprint
    /// itself does not use it.
    /// </summary>
    public KiroBrick newBase = null!;

    /// <summary>Height of a hopping brick, from 0 to 1, over normalised time (0 to 1).</summary>
    public KeyframeCurve bounceCurve = BrickCurves.Arch;

    /// <summary>Scale multiplier of the model as it appears, over normalised time (0 to 1).</summary>
    public KeyframeCurve scaleupAnimation = BrickCurves.Grow;

    /// <summary>
    /// Picture of the finished model, for example for a thought bubble. For use by the activity; the blueprint itself does not use it.
    /// </summary>
    public Texture? referenceImage;

    /// <summary>Idle time before the building puzzle shows a hint, in seconds.</summary>
    public float timeOutPeriod = TimeOutManager.DefaultPeriod;

    /// <summary>Origin for ray casts. For use by the activity; the blueprint itself does not use it.</summary>
    public Vector3 raycastPoint = new(0, .15f, 0);

    /// <summary>Maximum height of a brick in the lowest row, in units above the building's origin.</summary>
    public float firstRowHeightRange = .25f;

    protected IFreeBuildController controller = null!;

    /// <summary>Whether the model has started to explode into its bricks.</summary>
    protected bool isExploded;

    readonly BuildPlacement placement;
    readonly BuildHints hints;
    readonly BlueprintPreview preview = new();
    TimeOutManager? timeOutManager;

    public BuildBlueprint()
    {
        placement = new(this);
        hints = new(this);
    }

    /// <summary>Markers for the target positions of the bricks, in the same order as <see cref="buildComponenets"/>.</summary>
    public List<PositionMarker> BrickPositions => placement.Markers;

    /// <summary>Bricks that the player has placed correctly, each at a target position of the model.</summary>
    public List<FreeBuildKiroBrick> CorrectBricks => placement.CorrectBricks;

    /// <summary>Whether the model has fully exploded: all bricks have flown out of it.</summary>
    public bool FullyExploded { get; set; }

    /// <summary>Custom value for use by activities. The building puzzle itself does not use it.</summary>
    public int FilledMarkers { get; set; }

    /// <inheritdoc cref="FilledMarkers"/>
    public int WobbleCoroutine { get; set; }

    /// <summary>The brick that is flying to its target position or hopping after a tap, or null.</summary>
    public FreeBuildKiroBrick? TappedBlock { get; set; }

    public bool IsBuildComplete { get; set; }

    /// <summary>Whether the player is rebuilding the model: it has fully exploded and is not complete yet.</summary>
    internal bool IsBeingRebuilt => FullyExploded && !IsBuildComplete;

    /// <summary>
    /// Whether the player has only tapped bricks, without dragging any, since the last hint. If so, the next target position is
    /// highlighted.
    /// </summary>
    public bool IsTapPlayer { get; set; }

    /// <summary>Whether the next target position cannot be filled, because it is blocked or no matching brick can be moved there.</summary>
    public bool IsNextPositionBlocked => hints.IsNextPositionBlocked;

    /// <summary>Marker for the first free target position in the model. The model must have markers.</summary>
    internal PositionMarker NextMarker => BrickPositions[GetTapPosition()];

    private protected override bool IsInUse => BrickPositions.Count > 0;

    TimeOutManager TimeOuts => timeOutManager ??= new(timeOutPeriod);

    // Whether the model can explode: the preview is over, and all target positions are known.
    bool CanExplode => preview.IsOver && BrickPositions.Count >= buildComponenets.Length;

    /// <summary>Starts the building puzzle: sorts the bricks and shows the model.</summary>
    public virtual void Initialize(IFreeBuildController controller)
    {
        this.controller = controller;
        RegisterTimeOutHandler(this);
        buildComponenets = BuildOrder.ArrangeCorrectBuildComponentOrder(buildComponenets);
        preview.isExplodeInterupted = false;
        isExploded = false;
        FullyExploded = false;
        IsTapPlayer = true;
        Appear(controller);
    }

    /// <summary>
    /// Shows the model: initialises its bricks and scales it up at its initial position. Then creates the markers for the target positions.
    /// Last step of <see cref="Initialize"/>.
    /// </summary>
    protected virtual void Appear(IFreeBuildController controller)
    {
        Transform.Position = spawnPositions[SpawnPosition].Position;
        foreach (var brick in buildComponenets) brick.InitializeBrick(controller, isExtraBrick: false);
        SetEdgeBounds();
        Over(GrowDuration, progress => Transform.LocalScale = new(progress * scaleupAnimation.Evaluate(progress)),
            onComplete: FinishAppearing);
    }

    void FinishAppearing()
    {
        Transform.LocalScale = Vector3.One;
        InitializeBlocks();
    }

    /// <summary>Creates a marker for the target position of each brick in the model.</summary>
    public void InitializeBlocks()
    {
        foreach (var brick in buildComponenets)
        {
            brick.FindSimilarBlocks();
            brick.DropInPlace();
        }
        placement.CreateMarkers();
        SetEdgeBounds();
    }

    /// <summary>Explodes the model into its bricks after a short preview.</summary>
    public virtual void ExplodeBlocks() => RunCoroutine(ExplodeBlocksCoroutine());

    protected virtual IEnumerator<Wait> ExplodeBlocksCoroutine()
    {
        if (isExploded) yield break;
        isExploded = true;
        preview.Restart();
        while (!CanExplode)
        {
            yield return Wait.NextFrame;
            preview.Update();
        }
        // The bricks fly apart from top to bottom, so that they do not pass through each other.
        for (int i = buildComponenets.Length - 1; i >= 0; i--)
        {
            buildComponenets[i].ExplodeBlock();
            yield return delayBetweenBlocks;
        }
        FullyExploded = true;
        ResetTimeout();
    }

    /// <summary>Whether the model has been visible long enough for a tap to explode it early.</summary>
    public bool CanEarlyExplode() => preview.CanBeInterrupted;

    public void SetEarlyExplode(bool value) => preview.isExplodeInterupted = value;

    /// <summary>
    /// Ends the preview of the finished model early, so that the model explodes. Has no effect if the model has only just appeared.
    /// </summary>
    internal void EndPreview()
    {
        bool isShown = !IsBuildComplete && !FullyExploded;
        if (isShown && CanEarlyExplode()) SetEarlyExplode(true);
    }

    /// <summary>Returns the index of the first free target position in the model, or 0 if there is none.</summary>
    public int GetTapPosition() => placement.NextIndex;

    /// <summary>Whether a brick fits at the model's next target position.</summary>
    public bool CorrectTapOption(FreeBuildKiroBrick brick) => placement.FitsNextMarker(brick);

    /// <summary>
    /// Returns the free target position that a dragged brick covers, or null if there is none or the brick cannot connect there.
    /// </summary>
    /// <param name="dragPosition">Position to which the brick is dragged.</param>
    public Vector3? FindCoveredPosition(FreeBuildKiroBrick brick, Vector3 dragPosition) =>
        placement.FindCoveredPosition(brick, dragPosition);

    /// <summary>Whether a position is a free target position where the brick fits.</summary>
    public bool IsTargetPositionFor(FreeBuildKiroBrick brick, Vector3 position) => placement.IsTargetPositionFor(brick, position);

    /// <summary>Locks a placed brick if it is at a matching target position of the model.</summary>
    public void AcceptablePlacement(FreeBuildKiroBrick brick) => placement.MatchToBlueprint(brick);

    /// <summary>Locks all placed bricks that are at a matching target position of the model.</summary>
    public void CheckAllAnchoredBricks() => placement.MatchAllToBlueprint();

    /// <summary>
    /// Makes another placed brick the first brick of the model if the previous one has been removed. For use by activities.
    /// </summary>
    public void CheckForOtherPotentialBaseStart() => placement.FindNewOrigin();

    /// <summary>Adds a brick to <see cref="CorrectBricks"/>, and releases any brick that has moved away from its target position.</summary>
    public void AddBrickToList(FreeBuildKiroBrick brick) => placement.AddCorrectBrick(brick);

    /// <summary>Removes a brick from <see cref="CorrectBricks"/>. Called when the player removes the brick from the building.</summary>
    public void RemoveBricks(FreeBuildKiroBrick brick) => placement.RemoveCorrectBrick(brick);

    /// <summary>Unlocks a correctly placed brick and frees its target position.</summary>
    public void ResetBrick(FreeBuildKiroBrick brick) => placement.Unlock(brick);

    public void ClearLockedBricks() => placement.UnlockAll();

    /// <summary>Checks whether there is a brick at every target position of the model. If so, notifies the activity.</summary>
    public virtual void CheckComplete()
    {
        if (!IsBeingRebuilt || CorrectBricks.Count != buildComponenets.Length) return;
        IsBuildComplete = true;
        UnregisterTimeOutHandler(this);
        ToggleOffHighlighter();
        controller.CheckOnComplete();
    }

    /// <summary>
    /// Ends the building puzzle with a celebration. Called by the activity after <see cref="IFreeBuildController.CheckOnComplete"/>.
    /// </summary>
    public virtual void Complete()
    {
        CancelTimeout();
        controller.Celebrate();
    }

    public virtual void HandleTimeOut()
    {
        if (!IsActiveAndEnabled || !IsBeingRebuilt || BrickPositions.Count == 0) return;
        SetHighlighterPosition();
        CallHintWobble();
    }

    /// <summary>Highlights the next target position of the model, unless the player has dragged any bricks since the last hint.</summary>
    public void SetHighlighterPosition()
    {
        if (IsTapPlayer) hints.HighlightNextPosition(controller);
        // If the player drags bricks, the highlight only appears after another idle period.
        else IsTapPlayer = true;
    }

    /// <summary>
    /// Shows the player which brick to move: a loose one that fits the next target position hops, or a misplaced one wobbles.
    /// </summary>
    public void CallHintWobble() => hints.AnimateHintBrick();

    public void ToggleOffHighlighter() => hints.HideHighlighter();

    public void RegisterTimeOutHandler(ITimeOutHandler handler) => TimeOuts.Register(handler);

    public void UnregisterTimeOutHandler(ITimeOutHandler handler) => TimeOuts.Unregister(handler);

    /// <summary>Restarts the idle timer of the building puzzle, which shows a hint when it runs out.</summary>
    public void ResetTimeout() => TimeOuts.ResetTimer();

    public void CancelTimeout() => TimeOuts.Stop();

    /// <summary>Resumes the idle timer of the building puzzle after <see cref="CancelTimeout"/>.</summary>
    public void ContinueTimeout() => TimeOuts.Resume();

    public virtual void CheckRemoveOldBuild() => RemoveOldBuild();

    /// <summary>Removes the model from the building, and makes its bricks children of this object again.</summary>
    public virtual void RemoveOldBuild()
    {
        Building.AnchoredKiroBricks.Clear();
        foreach (var brick in buildComponenets)
            if (brick.IsAlive()) brick.Transform.Parent = Transform;
    }

    /// <summary>Resets the building puzzle, so that <see cref="Initialize"/> can be called again.</summary>
    public void BuildReset()
    {
        IsBuildComplete = false;
        // Otherwise, the player could pull bricks out of the model before it appears again.
        FullyExploded = false;
        placement.Reset();
        foreach (var brick in buildComponenets)
        {
            brick.IsClicked = false;
            brick.IsLocked = false;
            brick.Interactable = true;
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        timeOutManager?.Clear();
    }
}
