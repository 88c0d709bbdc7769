namespace Mobbi.FamilyCamping;

/// <summary>Family member on the canoe trip. The player drags the character into a seat, or taps it to make it jump into one.</summary>
public sealed class CanoeAdventureCharacter : RiverSwimmer, ITriggerExit
{
    const float JumpTime = .65f;
    const float JumpHeight = 1.2f;

    /// <summary>Speed at which rapids carry a swimming character along, in units per second.</summary>
    const float RapidsSpeed = 1;

    const float RapidsTime = 3;

    /// <summary>
    /// Any point in the character's drag plane during the trip. At the bank, <see cref="RiverSwimmer.boardingDraggablePlane"/> is used
    /// instead.
    /// </summary>
    public Vector3 riverDraggablePlane;

    /// <summary>The character's paddle. Only visible while the character sits in a canoe.</summary>
    public SceneObject paddle = null!;

    bool isAboard;

    static CanoeAdventureController Controller => CanoeAdventureController.Instance!;

    protected override float RiverHeight => Controller.riverHeight;

    Vector3 DragPlanePoint => Controller.IsIntroSequecneComplete ? riverDraggablePlane : boardingDraggablePlane;

    /// <summary>Whether rapids can carry the character along, which requires swimming without reacting to anything else.</summary>
    bool CanEnterRapids => IsSwimming && IsIdle() && characterState == CharacterState.Idle;

    bool CanJump => characterState is not (CharacterState.Dragging or CharacterState.Jumping);

    public bool IsInCanoe() => Seat is { } seat && IsCanoePeg(seat);

    public override void AssignNewDraggingPlane() => SetDraggingPlane(DragPlanePoint);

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
        else if (CanJump && AvailableSnapPeg() is { } freeSeat) RunCoroutine(GoToPeg(freeSeat));
    }

    public override void HandleAttachedToPeg(BaseSnapPeg seat)
    {
        seat.GetInParents<CanoeController>()?.SpawnSplash();
        base.HandleAttachedToPeg(seat);
    }

    public void Rapids()
    {
        animator.SetBool("isRapids", true);
        React("StartRapids", HumanExpression.Surprised, seconds: 3, lookSeconds: 0);
        RunCoroutine(RapidsSpinAround());
    }

    // Called while the figure touches a trigger: rapids carry a swimming figure along.
    public override void OnTriggerStay(Collider other)
    {
        base.OnTriggerStay(other);
        if (other.Get<RapidsObstacle>() is not null && CanEnterRapids) Rapids();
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

    static bool IsCanoePeg(BaseSnapPeg seat) => Controller.canoeSnapPegs.Contains(seat);

    /// <summary>Returns a random free seat in one of the canoes, or null if there is none.</summary>
    static BaseSnapPeg? AvailableSnapPeg() => Controller.canoeSnapPegs.Where(static seat => seat.AttachedItem is null).RandomElement();

    /// <summary>Coroutine that makes the character jump into a seat, or fall down if another one takes the seat first.</summary>
    IEnumerator<Wait> GoToPeg(BaseSnapPeg seat)
    {
        CancelAllActions();
        ResetSwimming();
        LeaveSeat();
        var thisJump = dragGeneration.StartNew();
        characterState = CharacterState.Jumping;
        var start = Transform.Position;
        Jump();
        Sound.Play("Jump", Transform);
        yield return Over(JumpTime, MoveAlongArc, asLongAs: () => thisJump.IsCurrent && seat.AttachedItem is null);
        if (!thisJump.IsCurrent) yield break;
        characterState = CharacterState.Idle;
        if (seat.AttachedItem is null) BoardCanoe(seat);
        else FallDown();

        void MoveAlongArc(float progress)
        {
            float height = JumpHeight * MathF.Sin(MathF.PI * progress);
            Transform.Position = Blend.Lerp(start, seat.Transform.Position, progress).Add(y: height);
        }
    }

    void BoardCanoe(BaseSnapPeg seat)
    {
        ResetNeckRotations();
        HandleAttachedToPeg(seat);
        AddToCanoe();
    }

    void FallDown()
    {
        // The character does not jump on the screen, although it falls in front of the canoes.
        Transform.Position = DragPlane.CreateThrough(DragPlanePoint).Project(Transform.Position, Camera.GetCameraOf(this));
        Drop();
    }

    void AddToCanoe()
    {
        isAboard = true;
        Controller.AddBoatLoad();
        if (Controller.TryStartTrip()) Controller.CanoeCelebration();
        else Controller.CanoeCheer();
    }

    IEnumerator<Wait> RapidsSpinAround()
    {
        characterState = CharacterState.Rapids;
        yield return Over(RapidsTime, _ => Transform.Position = Transform.Position.Add(x: RapidsSpeed * Time.Delta),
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
