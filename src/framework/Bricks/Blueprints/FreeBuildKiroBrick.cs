namespace Mobbi;

/// <summary>
/// Brick of a <see cref="BuildBlueprint"/> puzzle. After the model has exploded, the player must place the brick where it was before, or in
/// place of a brick that looks the same. If it fits the next target position, a tap places it automatically.
/// </summary>
public class FreeBuildKiroBrick : KiroBrick
{
    /// <summary>
    /// Index of the highlighter for this brick's target position. See <see cref="IFreeBuildController.HighlightOption"/>.
    /// </summary>
    public int highlightChoice;

    /// <summary>Height of the brick as it flies out of the exploding model, from 0 to 1, over normalised time (0 to 1).</summary>
    public KeyframeCurve explodeCurve = BrickCurves.Arch;

    /// <summary>Texture printed on the brick. Bricks with the same texture are interchangeable.</summary>
    public Texture? blockTexture;

    /// <summary>Bricks of a puzzle with several solutions. Only used by derived classes.</summary>
    protected readonly List<FreeBuildKiroBrick> multiSolutionBlocks = [];

    /// <summary>Building puzzle to which the brick belongs.</summary>
    protected internal BuildBlueprint buildBlueprint = null!;

    /// <summary>Whether the brick has flown out of the exploding model and landed.</summary>
    protected bool isExploded;

    protected internal IFreeBuildController controller = null!;

    readonly TappedBrickMotion tappedMotion;
    readonly LooseBrickTweens tweens;

    // Whether the brick was correctly placed when the current drag began.
    bool wasCorrectlyPlaced;

    public FreeBuildKiroBrick()
    {
        tappedMotion = new(this);
        tweens = new(this);
    }

    /// <summary>Bricks of the model that are interchangeable with this one, including the brick itself.</summary>
    public List<FreeBuildKiroBrick> SimilarBlocks { get; } = [];

    /// <summary>This brick if it is locked at a target position, otherwise null.</summary>
    public FreeBuildKiroBrick? LockedPosition => IsLocked ? this : null;

    /// <summary>Whether the brick is locked, because it has been placed at a matching target position of the model.</summary>
    public bool IsLocked { get; internal set; }

    public bool IsCorrectlyPlaced => IsClicked && buildBlueprint.CorrectBricks.Contains(this);

    /// <summary>Whether the brick is part of the building but has another brick on top, so that it cannot be removed.</summary>
    public bool IsAnchoredBlocked => IsAnchored && !IsTopBrick();

    /// <summary>Whether the player is pressing or dragging the brick.</summary>
    internal bool IsHeld => touchEventData is not null;

    /// <summary>Whether the brick is flying to its target position or hopping after a tap.</summary>
    internal bool IsMovingAfterTap => buildBlueprint.TappedBlock == this;

    /// <summary>Whether the player can move the brick: the model has fully exploded and has not been rebuilt yet.</summary>
    protected bool CanBeMoved => buildBlueprint is { IsBeingRebuilt: true } && isExploded;

    /// <summary>
    /// Whether the brick itself plays the tap sound. Only true while the brick is connected. Otherwise, the puzzle's controller plays a
    /// sound.
    /// </summary>
    protected override bool PlaysTapSound => isExploded && IsClicked;

    /// <summary>
    /// Whether the brick connects automatically when it falls onto free pegs. Always false, because it may only connect at a target
    /// position.
    /// </summary>
    protected override bool ConnectsAutomatically => false;

    // Whether the bricks have flown out of the model, so that the player can rebuild it.
    bool IsReadyToBuild => buildBlueprint.IsAlive() && buildBlueprint.FullyExploded;

    Texture? PrintedTexture => this.GetInChildren<Renderer>(includeInactive: true)?.Material.Properties.GetTexture(Surface.Decal);

    protected override void OnCreated()
    {
        buildBlueprint = this.RequireInParents<BuildBlueprint>();
        if (blockTexture is not null) SetTexture(blockTexture);
        Interactable = false;
    }

    /// <summary>Prepares the brick for a new building puzzle.</summary>
    /// <param name="isExtraBrick">Not used by this class, but available to derived classes.</param>
    public virtual void InitializeBrick(IFreeBuildController controller, bool isExtraBrick)
    {
        this.controller = controller;
        isExploded = false;
        SetWorldOutline();
    }

    public virtual void FindSimilarBlocks() => FindSimilarBlocks(brick => brick.PrintedTexture == PrintedTexture);

    protected void FindSimilarBlocks(Func<FreeBuildKiroBrick, bool> isLike)
    {
        SimilarBlocks.Clear();
        SimilarBlocks.Add(this);
        foreach (var brick in buildBlueprint.buildComponenets)
            if (brick != this && isLike(brick)) SimilarBlocks.Add(brick);
    }

    public void ExplodeBlock() => RunCoroutine(BlockExplodePath());

    /// <summary>Coroutine that makes the brick fly out of the exploding model, and then makes it touchable.</summary>
    protected virtual IEnumerator<Wait> BlockExplodePath()
    {
        const float TouchDelay = .5f;
        yield return Wait.For(ExplosionFlight.Play(this));
        Building.ReleaseBrick(this);
        BecomeLoose();
        yield return Wait.Seconds(TouchDelay);
        Interactable = true;
        isExploded = true;
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (interactable && CanBeMoved && !IsAnchoredBlocked)
        {
            buildBlueprint.CancelTimeout();
            base.OnPointerDown(pointer);
        }
        else touchEventData = null;
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        if (pointer != touchEventData || !CanBeMoved || IsDragged || IsAnchoredBlocked) return;
        buildBlueprint.IsTapPlayer = false;
        wasCorrectlyPlaced = IsCorrectlyPlaced;
        buildBlueprint.RemoveBricks(this);
        base.OnBeginDrag(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (CanBeMoved && !IsAnchoredBlocked) base.OnDrag(pointer);
    }

    public override void OnPointerUp(PointerEvent? pointer)
    {
        if (pointer is null) ReleaseByGame();
        else ReleaseByPlayer(pointer);
    }

    void ReleaseByGame()
    {
        if (CanBeMoved) Release(isTap: false);
    }

    void ReleaseByPlayer(PointerEvent pointer)
    {
        EndPreview();
        if (!CanBeMoved) return;
        if (pointer == touchEventData)
        {
            if (IsDragged && IsSlippingTap(pointer)) StopDrag();
            Release(isTap: !IsDragged);
        }
        else if (!IsHeld) buildBlueprint.ContinueTimeout();
    }

    // Whether the player has only tapped the brick with a finger that slipped, so that the brick flies to its target position.
    bool IsSlippingTap(PointerEvent pointer) => !wasCorrectlyPlaced && pointer.MayBeTap && buildBlueprint.CorrectTapOption(this);

    void Release(bool isTap)
    {
        if (IsCorrectlyPlaced)
        {
            // The touch has only paused the idle timer, which now resumes with its remaining time.
            buildBlueprint.ContinueTimeout();
            return;
        }
        if (controller.Is3DObjectBehindUI(Transform)) OffScreen();
        else if (!IsDragged && buildBlueprint.CorrectTapOption(this)) ClickAndEndTouch();
        else if (isTap) EndTouch();
        else PutDown();
        if (!buildBlueprint.IsBuildComplete) buildBlueprint.ResetTimeout();
    }

    void PutDown()
    {
        if (IsAnchoredBlocked) return;
        buildBlueprint.CheckAllAnchoredBricks();
        ConnectOrFall(touchEventData);
    }

    void ClickAndEndTouch()
    {
        Click();
        // While another brick is flying to its target position, this one does not move.
        if (!IsMovingAfterTap) EndTouch();
    }

    /// <summary>
    /// Handles a tap: the brick flies to the next target position if it fits there, or hops if that position is blocked. Has no effect
    /// while a tapped brick is still moving, so that repeated taps do not delay its arrival.
    /// </summary>
    public void Click()
    {
        if (buildBlueprint.IsBuildComplete || IsCorrectlyPlaced || IsAnchoredBlocked) return;
        if (buildBlueprint.TappedBlock.IsAlive()) return;
        EndPreview();
        if (!buildBlueprint.CorrectTapOption(this)) return;
        var position = buildBlueprint.NextMarker.Transform.Position;
        if (!CollidesAt(position)) tappedMotion.FlyTo(position);
        else if (!IsClicked) tappedMotion.HopInPlace();
        else ConnectOrFallInPlace();
    }

    // Ends the touch after a tap, and enables physics again if the brick is loose, so that it can fall.
    void EndTouch()
    {
        touchEventData = null;
        if (!IsAnchored && !IsMovingAfterTap) rgdbody?.IsDynamic = true;
    }

    // Ends the preview of the finished model early, so that the model explodes.
    void EndPreview()
    {
        if (!isExploded) buildBlueprint.EndPreview();
    }

    /// <summary>Connects the brick to a peg at its current position or, if there is none, makes it fall.</summary>
    internal void ConnectOrFallInPlace()
    {
        touchEventData = null;
        ConnectOrFall(pointer: null);
    }

    /// <summary>Makes the brick fall, even if it could connect to a peg at its current position.</summary>
    internal void LetFall()
    {
        touchEventData = null;
        StartFall();
    }

    protected override void BlockCliked()
    {
        if (buildBlueprint.FullyExploded) buildBlueprint.AcceptablePlacement(this);
    }

    /// <summary>Returns the target position of the model that the brick covers, or null if there is none.</summary>
    protected override PegAndHolePair? FindTarget(Vector3 dropPosition)
    {
        if (!IsReadyToBuild || buildBlueprint.FindCoveredPosition(this, dropPosition) is not { } position) return null;
        return GetSnappingPegAndHolePair(position);
    }

    /// <summary>
    /// Whether the brick can be inserted at a position from the front, even below other bricks. True for free target positions where the
    /// brick fits.
    /// </summary>
    protected internal override bool CanInsertAt(Vector3 position) =>
        IsReadyToBuild && buildBlueprint.IsTargetPositionFor(this, position);

    /// <summary>Makes the brick hop to show the player that it can be placed next.</summary>
    public void HintWobble()
    {
        if (!IsClicked && !IsDragged && !IsMovingAfterTap) tweens.Hop();
    }

    /// <summary>Moves the brick back into view if it is loose and out of the player's reach.</summary>
    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (buildBlueprint.IsAlive() && IsLooseBrick() && IsOutOfReach()) OffScreen();
    }

    /// <summary>Whether the brick is loose, and neither being dragged nor animated.</summary>
    public bool IsLooseBrick() => !IsDragged && !IsClicked && isExploded && !IsMovingAfterTap;

    bool IsOutOfReach() => IsOutsideScreenBounds() || IsTooLowDown() || IsTooFarBack();

    public bool IsOutsideScreenBounds() => buildBlueprint.IsBesideArea(Transform.Position);

    public bool IsTooLowDown()
    {
        const float MaxDepthBelowFloor = 2;
        return buildBlueprint.IsBelowArea(Transform.Position) || Transform.Position.Y < floorLevel - MaxDepthBelowFloor;
    }

    public bool IsTooFarBack() => buildBlueprint.IsBehindArea(Transform.Position);

    /// <summary>Brings the brick back into view: ends any touch, and drops the brick from a random position above the building.</summary>
    public void OffScreen()
    {
        Interactable = false;
        DropFromScreenPos(x: 0, y: 0);
    }

    /// <summary>Drops the brick from a random position above the building.</summary>
    /// <param name="x">Not used.</param>
    /// <param name="y">Not used.</param>
    public override void DropFromScreenPos(float x, float y)
    {
        if (!BrickBuilding.Instance.IsAlive()) return;
        Building.ReleaseBrick(this);
        IsClicked = false;
        rgdbody?.Velocity = default;
        Transform.Position = buildBlueprint.ChooseDropPosition();
        controller.PlayExplodingAudio();
        ScaleAppearance();
        Interactable = true;
        BecomeLoose();
    }

    public void ScaleAppearance() => tweens.ScaleUp();

    protected override void OnBecameInvisible() { }

    protected override void OnFocus(bool hasFocus)
    {
        // Without focus, the app receives no pointer up event, which would restart the idle timer.
        if (!hasFocus && IsHeld) buildBlueprint.AliveOrNull()?.ResetTimeout();
        base.OnFocus(hasFocus);
    }
}
