namespace Mobbi;

/// <summary>Fingers can take it once the whole model has flown apart. A tap on the right brick is enough: it finds its spot by itself.</summary>
public partial class FreeBuildKiroBrick
{
    /// <summary>The model waits to be rebuilt, and this brick can be moved.</summary>
    protected bool IsInPlay => buildBlueprint is { IsBuildComplete: false, FullyExploded: true } && isExploded;

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (interactable && IsInPlay && !IsAnchoredBlocked)
        {
            buildBlueprint!.CancelTimeout();
            base.OnPointerDown(eventData);
        }
        else touchEventData = null;
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData || !IsInPlay || IsDragged || IsAnchoredBlocked) return;
        buildBlueprint!.IsTapPlayer = false;
        buildBlueprint.RemoveBricks(this);
        base.OnBeginDrag(eventData);
    }

    public override void OnDrag(PointerEvent eventData)
    {
        if (IsInPlay && !IsAnchoredBlocked) base.OnDrag(eventData);
    }

    public override void OnPointerUp(PointerEvent? eventData)
    {
        if (eventData is not null) CutWaitShort();
        if (!IsInPlay || eventData is not null && eventData != touchEventData) return;
        if (IsCorrectlyPlaced)
        {
            // Nothing has been played: whoever only pats what stands right is helped as soon as if he had not.
            buildBlueprint!.ContinueTimeout();
            return;
        }
        LetGo(eventData);
        if (!buildBlueprint!.IsBuildComplete) buildBlueprint.ResetTimeout();
    }

    /// <summary>Sends it to the next spot, if it belongs there and the way is free.</summary>
    public void Click()
    {
        var blueprint = buildBlueprint!;
        if (blueprint.IsBuildComplete || IsCorrectlyPlaced || IsAnchoredBlocked) return;
        if (blueprint.TappedBlock.OrNone() is { } tapped && tapped != this) return;
        CutWaitShort();
        if (!blueprint.CorrectTapOption(this)) return;
        var spot = blueprint.BrickPositions[blueprint.GetTapPosition()].Transform.Position;
        UpdateWorldOutline(spot.X, spot.Y);
        if (!Building.OutlineCollidesAnchoredBricks(OutlineWorld)) Run(FlyTo(spot));
        else if (!IsClicked) Run(HopOnTheSpot());
        else
        {
            touchEventData = null;
            base.OnPointerUp(null);
        }
    }

    protected override void OnFocus(bool hasFocus)
    {
        // The finger that carries it is forgotten, and will not begin the wait for the next hint.
        if (!hasFocus && IsDragged) buildBlueprint.OrNone()?.ResetTimeout();
        base.OnFocus(hasFocus);
    }

    protected override void BlockCliked()
    {
        if (buildBlueprint!.FullyExploded) buildBlueprint.AcceptablePlacement(this);
    }

    void LetGo(PointerEvent? finger)
    {
        if (controller!.Is3DObjectBehindUI(Transform)) OffScreen();
        else if (!IsDragged && buildBlueprint!.CorrectTapOption(this))
        {
            Click();
            // Its spot may have to wait for another one that is on its way.
            if (buildBlueprint.TappedBlock != this) PutDown();
        }
        else if (!IsDragged && finger is not null) PutDown();
        else if (!IsAnchoredBlocked)
        {
            buildBlueprint!.CheckAllAnchoredBricks();
            base.OnPointerUp(touchEventData);
        }
    }

    // Only touched, it stays where it is.
    void PutDown()
    {
        touchEventData = null;
        if (!IsAnchored) rgdbody?.IsFree = true;
    }

    // Who has seen the model taps on it, and it flies apart.
    void CutWaitShort()
    {
        if (buildBlueprint is { IsBuildComplete: false, FullyExploded: false } && !isExploded && buildBlueprint.CanEarlyExplode())
            buildBlueprint.SetEarlyExplode(true);
    }
}
