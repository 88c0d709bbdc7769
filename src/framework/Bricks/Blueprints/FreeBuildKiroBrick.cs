namespace Mobbi;

/// <summary>
/// A brick of a model: it flies out of it, and wants to get back to where one like it belongs. Fingers can take it once the whole model has
/// flown apart. A tap on the right brick is enough: it finds its spot by itself.
/// </summary>
public class FreeBuildKiroBrick : KiroBrick
{
    /// <summary>How far to the side it may fly out, and how much further away from the middle of the building it goes then.⧉2</summary>
    const float MaxScatter = 1.4f;
    const float OutwardSpread = .6f;

    /// <summary>Flights that are shorter take less time.</summary>
    internal const float ShortFlightDistance = 1.05f;

    /// <summary>Seconds until a brick that has landed can be touched.</summary>
    const float LandingTime = .5f;

    /// <summary>Which highlighter shows the spot of this brick.</summary>
    public int highlightChoice;

    /// <summary>How high it is on its flights, over a time from 0 to 1.</summary>
    public KeyCurve explodeCurve = BrickCurves.Arch;

    /// <summary>Printed on it in place of what it shows. Bricks with the same print look alike.</summary>
    public Texture? blockTexture;

    /// <summary>For play sets with several solutions.</summary>
    protected readonly List<FreeBuildKiroBrick> multiSolutionBlocks = [];

    /// <summary>The model that it belongs to.</summary>
    protected internal BuildBlueprint buildBlueprint = null!;

    /// <summary>It has flown out and landed.</summary>
    protected bool isExploded;

    protected internal IFreeBuildController controller = null!;

    readonly BrickTweens tweens;

    public FreeBuildKiroBrick() => tweens = new(this);

    /// <summary>Those of the same model that look like this one, and itself.</summary>
    public List<FreeBuildKiroBrick> SimilarBlocks { get; } = [];

    /// <summary>Itself while it is locked in a spot.</summary>
    public FreeBuildKiroBrick? LockedPosition { get; set; }

    public bool IsLocked { get; set; }

    public bool IsCorrectlyPlaced => IsClicked && buildBlueprint.CorrectBricks.Contains(this);

    /// <summary>The model waits to be rebuilt, and this brick can be moved.</summary>
    protected bool IsInPlay => buildBlueprint is { IsBuildComplete: false, FullyExploded: true } && isExploded;

    /// <summary>As it does where it stands on others. For all else the game of the model answers.</summary>
    protected override bool PlaysTapSound => isExploded && IsClicked;

    /// <summary>Something stands on it.</summary>
    public bool IsAnchoredBlocked => IsAnchored && !IsTopBrick();

    Texture? PrintedTexture => this.GetBelow<Renderer>(inactive: true)?.Material.Properties.Texture(Surface.Decal);

    /// <param name="extra">For bricks of play sets.</param>
    public virtual void InitializeBrick(IFreeBuildController controller, bool extra)
    {
        this.controller = controller;
        isExploded = false;
        SetWorldOutline();
    }

    public virtual void FindSimilarBlocks() => FindSimilarBlocks(brick => brick.PrintedTexture == PrintedTexture);

    /// <summary>It lies around.</summary>
    public bool IsLooseBrick() => !IsDragged && !IsClicked && isExploded && buildBlueprint.TappedBlock != this;

    public bool IsOutsideScreenBounds() =>
        Transform.Position.X < buildBlueprint.ScreenLeftBounds.X || Transform.Position.X > buildBlueprint.ScreenRightBounds.X;

    public bool IsTooLowDown()
    {
        // Beside the table, or right through the ground.
        Vector3 position = Transform.Position;
        Vector3 model = buildBlueprint.Transform.Position;
        return position.Y < model.Y - .4f && position.Z > model.Z - .25f || position.Y < floorLevel - 2;
    }

    public bool IsTooFarBack() => Transform.Position.Z > buildBlueprint.Transform.Position.Z + .25f;

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (interactable && IsInPlay && !IsAnchoredBlocked)
        {
            buildBlueprint.CancelTimeout();
            base.OnPointerDown(eventData);
        }
        else touchEventData = null;
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData || !IsInPlay || IsDragged || IsAnchoredBlocked) return;
        buildBlueprint.IsTapPlayer = false;
        buildBlueprint.RemoveBricks(this);
        base.OnBeginDrag(eventData);
    }

    public override void OnDrag(PointerEvent eventData)
    {
        if (IsInPlay && !IsAnchoredBlocked) base.OnDrag(eventData);
    }

    public override void OnPointerUp(PointerEvent? eventData)
    {
        if (eventData is not null) EndPreview();
        if (!IsInPlay) return;
        if (eventData is not null && eventData != touchEventData)
        {
            // The brick has left this finger before: the wait for the next hint, which its touch has interrupted, goes on.
            if (!IsHeld) buildBlueprint.ContinueTimeout();
            return;
        }
        if (IsCorrectlyPlaced)
        {
            // To touch a brick that stands right is no play: the wait for the next hint goes on.
            buildBlueprint.ContinueTimeout();
            return;
        }
        LetGo(eventData);
        if (!buildBlueprint.IsBuildComplete) buildBlueprint.ResetTimeout();
    }

    /// <summary>Sends it to the next spot, if it belongs there and the way is free.</summary>
    public void Click()
    {
        if (buildBlueprint.IsBuildComplete || IsCorrectlyPlaced || IsAnchoredBlocked) return;
        if (buildBlueprint.TappedBlock.OrNull() is { } tapped && tapped != this) return;
        EndPreview();
        if (!buildBlueprint.CorrectTapOption(this)) return;
        var position = buildBlueprint.BrickPositions[buildBlueprint.GetTapPosition()].Transform.Position;
        UpdateWorldOutline(position.X, position.Y);
        if (!Building.OutlineCollidesAnchoredBricks(OutlineWorld)) tweens.FlyTo(position);
        else if (!IsClicked) tweens.HopOnTheSpot();
        else ReleaseHere();
    }

    public void ExplodeBlock() => Run(BlockExplodePath());

    /// <summary>Hops, to say that it comes next.</summary>
    public void HintWobble()
    {
        if (!IsClicked && !IsDragged && buildBlueprint.TappedBlock != this) tweens.Hint();
    }

    /// <summary>Brings it back into the picture.</summary>
    public void OffScreen()
    {
        Interactable = false;
        DropFromScreenPos(0, 0);
    }

    /// <summary>Falls from above the building, anywhere in the picture.</summary>
    public override void DropFromScreenPos(float x, float y)
    {
        if (!BrickBuilding.Instance.IsAlive()) return;
        Building.ReleaseBrick(this);
        IsClicked = false;
        rgdbody?.Velocity = default;
        Transform.Position = new(Chance.Range(buildBlueprint.ScreenLeftBounds.X + 2.5f, buildBlueprint.ScreenRightBounds.X - 2.5f),
            Building.Transform.Position.Y + 5, Building.LooseDepth);
        controller.PlayExplodingAudio();
        ScaleAppearance();
        Interactable = true;
        BecomeLoose();
    }

    public void ScaleAppearance() => tweens.Appear();

    /// <summary>It stands in a spot, and no other one needs it.</summary>
    internal void Lock()
    {
        LockedPosition = this;
        IsLocked = true;
    }

    internal void Unlock()
    {
        LockedPosition = null;
        IsLocked = false;
    }

    /// <summary>A finger is on it.</summary>
    internal bool IsHeld => touchEventData is not null;

    /// <summary>As a finger would let it go where it is: onto the peg below, or down.</summary>
    internal void ReleaseHere()
    {
        touchEventData = null;
        base.OnPointerUp(null);
    }

    /// <summary>Falls from where it is, whatever is below.</summary>
    internal void FallHere()
    {
        touchEventData = null;
        LetFall();
    }

    /// <summary>Only a spot of the model is a place for it: it does not click in wherever it falls.</summary>
    protected override bool ClicksInByItself => false;

    protected override void OnCreated()
    {
        buildBlueprint = this.RequireAbove<BuildBlueprint>();
        if (blockTexture is not null) SetTexture(blockTexture);
        Interactable = false;
    }

    /// <summary>It is never lost: whatever leaves the picture comes back from above.</summary>
    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (buildBlueprint.IsAlive() && IsLooseBrick() && (IsOutsideScreenBounds() || IsTooLowDown() || IsTooFarBack())) OffScreen();
    }

    protected override void OnBecameInvisible() { }

    protected override void OnFocus(bool hasFocus)
    {
        // The finger on it is forgotten, and will not begin the wait for the next hint.
        if (!hasFocus && IsHeld) buildBlueprint.OrNull()?.ResetTimeout();
        base.OnFocus(hasFocus);
    }

    protected override Vector3 SnapTargetAt(Vector3 drop) =>
        buildBlueprint.IsAlive() && buildBlueprint.FullyExploded ? buildBlueprint.SpotCoveredBy(this, drop) ?? drop : drop;

    /// <summary>Into its own spot it can be put from the front, also when the model has been built on above that.</summary>
    protected internal override bool SlidesInto(Vector3 position) =>
        buildBlueprint.IsAlive() && buildBlueprint.FullyExploded && buildBlueprint.IsSpotOf(this, position);

    protected override void BlockCliked()
    {
        if (buildBlueprint.FullyExploded) buildBlueprint.AcceptablePlacement(this);
    }

    protected virtual IEnumerator<Wait> BlockExplodePath()
    {
        Transform.Parent = null;
        var start = Transform.Position;
        float x = Chance.Range(start.X - MaxScatter, start.X + MaxScatter);
        var target = new Vector3(x + (x >= Building.Transform.Position.X ? OutwardSpread : -OutwardSpread), start.Y, Building.LooseDepth);
        IsClicked = false;
        Interactable = false;
        rgdbody?.IsDynamic = true;
        rgdbody?.Velocity = default;
        rgdbody?.FrozenAxes = Axes.Depth;
        float duration = MathF.Abs(target.X - start.X) < ShortFlightDistance ? .4f : .65f;
        controller.PlayExplodingAudio();
        yield return Over(duration,
            progress => Transform.Position = Vector3.Lerp(start, target, progress).Add(y: .8f * explodeCurve.Evaluate(progress)));
        rgdbody?.Velocity = default;
        Building.ReleaseBrick(this);
        BecomeLoose();
        yield return Wait.Seconds(LandingTime);
        Interactable = true;
        isExploded = true;
    }

    protected void FindSimilarBlocks(Func<FreeBuildKiroBrick, bool> isLike)
    {
        SimilarBlocks.Clear();
        SimilarBlocks.Add(this);
        foreach (var brick in buildBlueprint.buildComponenets)
            if (brick != this && isLike(brick)) SimilarBlocks.Add(brick);
    }

    void LetGo(PointerEvent? pointer)
    {
        if (controller.Is3DObjectBehindUI(Transform)) OffScreen();
        else if (!IsDragged && buildBlueprint.CorrectTapOption(this))
        {
            Click();
            // It has not set out if another one is still on its way to a spot.
            if (buildBlueprint.TappedBlock != this) PutDown();
        }
        else if (!IsDragged && pointer is not null) PutDown();
        else if (!IsAnchoredBlocked)
        {
            buildBlueprint.CheckAllAnchoredBricks();
            base.OnPointerUp(touchEventData);
        }
    }

    // Only touched, it stays where it is, or goes on to its spot. Set free on its way, it would fall out of the model later.
    void PutDown()
    {
        touchEventData = null;
        if (!IsAnchored && buildBlueprint.TappedBlock != this) rgdbody?.IsDynamic = true;
    }

    // A tap ends the moment for which the model is shown before it flies apart.
    void EndPreview()
    {
        if (buildBlueprint is { IsBuildComplete: false, FullyExploded: false } && !isExploded && buildBlueprint.CanEarlyExplode())
            buildBlueprint.SetEarlyExplode(true);
    }
}
