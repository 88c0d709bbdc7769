namespace Mobbi.FamilyCamping;

/// <summary>A member of the canoe trip, who is dragged into a seat or jumps into one at a tap.</summary>
public sealed class CanoeAdventureCharacter : RiverSwimmer, ITriggerExit
{
    const float JumpTime = .65f;
    const float JumpHeight = 1.2f;
    const float RapidsSpeed = 1;

    /// <summary>Any point of the plane in which fingers carry it once the trip has begun.</summary>
    public Vector3 riverDraggablePlane;

    /// <summary>Shown while it sits.</summary>
    public SceneObject paddle = null!;

    bool isAboard;

    static CanoeAdventureController Controller => CanoeAdventureController.Instance!;

    protected override float RiverHeight => Controller.riverHeight;

    Vector3 DraggingPoint => Controller.IsIntroSequecneComplete ? riverDraggablePlane : boardingDraggablePlane;

    public bool IsInCanoe() => Seat is { } peg && IsCanoePeg(peg);

    public override void AssignNewDraggingPlane() => SetDraggingPlane(DraggingPoint);

    public override void HandleDragBegin(PointerEvent pointer)
    {
        if (isAboard) Controller.RemoveBoatLoad();
        isAboard = false;
        base.HandleDragBegin(pointer);
    }

    public override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        if (isAboard || !IsInCanoe()) return;
        Happy();
        AddToCanoe();
    }

    public override void HandleTap(PointerEvent pointer)
    {
        if (IsInCanoe()) base.HandleTap(pointer);
        else if (characterState is not (CharacterState.Dragging or CharacterState.Jumping) && AvailableSnapPeg() is { } seat)
            Run(GoToPeg(seat));
    }

    public override void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        peg.GetAbove<CanoeController>()?.SpawnSplash();
        base.HandleAttachedToPeg(peg);
    }

    public void Rapids()
    {
        animator.SetBool("isRapids", true);
        React("StartRapids", .3f, HumanExpression.Surprised, 3, looks: 0);
        Run(RapidsSpinAround());
    }

    // They take it along once it has come up again.
    public override void OnTriggerStay(Collider other)
    {
        base.OnTriggerStay(other);
        if (other.Get<RapidsObstacle>() is not null && IsSwimming && IsIdle() && characterState == CharacterState.Idle) Rapids();
    }

    void ITriggerExit.OnTriggerExit(Collider other)
    {
        if (other.Get<RapidsObstacle>() is not null) LeaveRapids();
    }

    protected override void SetSitting(bool isSitting)
    {
        base.SetSitting(isSitting);
        paddle.IsActive = isSitting;
    }

    static bool IsCanoePeg(BaseSnapPeg peg) => Controller.canoeSnapPegs.Contains(peg);

    static BaseSnapPeg? AvailableSnapPeg() => Controller.canoeSnapPegs.Where(static seat => seat.AttachedItem is null).RandomElement();

    IEnumerator<Wait> GoToPeg(BaseSnapPeg peg)
    {
        LetGoForDrag();
        LeaveWater();
        LeaveSeat();
        var run = drags.Next();
        characterState = CharacterState.Jumping;
        var start = Transform.Position;
        Jump();
        Sound.Play("Jump", Transform);
        yield return Over(JumpTime, progress =>
            Transform.Position = Blend.Lerp(start, peg.Transform.Position, progress).Add(y: JumpHeight * MathF.Sin(MathF.PI * progress)),
            asLongAs: () => run.IsNewest && peg.AttachedItem is null);
        if (!run.IsNewest) yield break;
        characterState = CharacterState.Idle;
        if (peg.AttachedItem is null)
        {
            ResetNeckRotations();
            HandleAttachedToPeg(peg);
            AddToCanoe();
        }
        else
        {
            Transform.Position = Transform.Position with { Z = DraggingPoint.Z };
            Drop();
        }
    }

    void AddToCanoe()
    {
        isAboard = true;
        Controller.AddBoatLoad();
        if (Controller.CanoesFull()) Controller.CanoeCelebration();
        else Controller.CanoeCheer();
    }

    IEnumerator<Wait> RapidsSpinAround()
    {
        characterState = CharacterState.Rapids;
        yield return Over(3, _ => Transform.Position = Transform.Position.Add(x: RapidsSpeed * Time.Delta),
            asLongAs: () => characterState == CharacterState.Rapids);
        LeaveRapids();
    }

    void LeaveRapids()
    {
        if (characterState != CharacterState.Rapids) return;
        characterState = CharacterState.Idle;
        animator.SetBool("isRapids", false);
    }
}
