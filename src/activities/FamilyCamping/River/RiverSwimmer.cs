using Mobbi.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>A figure that hangs from a finger, and let go over water falls in, comes up and swims.</summary>
public abstract class RiverSwimmer : FC_Human, ITriggerEnter, ITriggerStay
{
    protected const float DraggedFloor = -.6f;

    const float MinZDragPosition = -3.4f;
    const float MaxZDragPosition = 4.8f;
    const float FallAcceleration = 40;

    /// <summary>Units a second at which swimmers who touch drift apart.</summary>
    const float SeparationSpeed = 1.2f;

    public BaseSnapPeg? startPeg;
    public WaterCircleRipple waterCircleRipple = null!;
    public SplashController splashController = null!;

    /// <summary>Any point of the plane in which fingers carry it.</summary>
    public Vector3 boardingDraggablePlane;

    /// <summary>How deep it plunges, and where it floats.⧉2</summary>
    public float dropWaterLevel = -.6f;
    public float idleWaterLevel = -.2f;

    public enum CharacterState { Idle, Dragging, Jumping, Rapids, Null }

    public CharacterState characterState { get; protected set; }

    public bool IsSwimming => animator.GetBool("isSwimming");

    protected abstract float RiverHeight { get; }

    /// <summary>It floats or stands where it has fallen.</summary>
    bool IsFree => Seat is null && !IsInAir && characterState is CharacterState.Idle or CharacterState.Rapids;

    public override bool IsIdle() => base.IsIdle() || animator.IsInState("Treading");

    public virtual void AssignNewDraggingPlane() => SetDraggingPlane(boardingDraggablePlane);

    public void RemoveSnapPegs(IEnumerable<BaseSnapPeg> pegs) => draggableItem?.RemoveSnapPegs(pegs);

    public override void HandleDragBegin(PointerEvent pointer)
    {
        LeaveWater();
        characterState = CharacterState.Dragging;
        floorLevel = DraggedFloor;
        base.HandleDragBegin(pointer);
    }

    public override void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        IsInAir = Seat is null;
        if (draggableItem!.NearestSnapPeg is null) position = ClampToView(position with { Y = MathF.Max(position.Y, floorLevel) });
        Transform.SetPose(position, rotation);
    }

    public override void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsDragged) return;
        characterState = CharacterState.Idle;
        IsInAir = Seat is null;
        base.HandleDragEnd(pointer);
    }

    public override void HandleTap(PointerEvent pointer)
    {
        if (characterState is not (CharacterState.Dragging or CharacterState.Jumping)) base.HandleTap(pointer);
    }

    public override void Drop() => Run(DropCoroutine());

    public override void ToIdle()
    {
        if (!IsSitting()) base.ToIdle();
        SetBumping(false);
    }

    public override void FreakOut()
    {
        if (Chance.Happens(.3f)) React("Freak", .3f, HumanExpression.Screaming, 1.5f, looks: 3);
        else base.FreakOut();
    }

    public override void WaveAt(Transform target)
    {
        if (IsIdle()) base.WaveAt(target);
    }

    public void Celebration() => React("Celebration", .3f, HumanExpression.Singing, 3, looks: 2);

    public void Shocked() => humanFace.PushExpression(HumanExpression.Surprised, .5f, overwriteAllPrevious: true);

    public void SetBumping(bool state)
    {
        animator.SetBool("isBumping", state);
        if (state) React("StartBumping", .3f, HumanExpression.Surprised, 3.5f, looks: 0);
        else humanFace.ClearExpressions();
    }

    public void SetSwimming(bool state)
    {
        animator.SetBool("isSwimming", state);
        animator.SetTrigger("Swimming");
    }

    public virtual void OnTriggerStay(Collider other)
    {
        if (!PushesAgainst(other)) return;
        float away = Transform.Position.X - other.Transform.Position.X;
        float side = away != 0 ? MathF.Sign(away) : Chance.Range(-1, 1f);
        if (CanDriftTo(Transform.Position.X + side * .3f))
            Transform.Position = Transform.Position.Add(x: side * SeparationSpeed * Time.PhysicsStep);
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (PushesAgainst(other)) Shocked();
    }

    /// <summary>Whether it would still be on what carries it now.</summary>
    protected virtual bool CanDriftTo(float x) => true;

    /// <summary>Ends all that belongs to being in the water.</summary>
    protected void LeaveWater()
    {
        SetSwimming(false);
        animator.SetBool("isRapids", false);
        animator.SetBool("isBumping", false);
        waterCircleRipple.Object.IsActive = false;
    }

    protected virtual IEnumerator<Wait> DropCoroutine()
    {
        var drag = drags.Current;
        yield return Wait.For(FallTo(dropWaterLevel));
        if (drag.IsNewest) Run(Surface());
    }

    /// <summary>A new drag ends it.</summary>
    protected IEnumerator<Wait> FallTo(float level)
    {
        var drag = drags.Current;
        IsInAir = true;
        humanFace.PushExpression(HumanExpression.Surprised, .9f, overwriteAllPrevious: true);
        for (float speed = 0; drag.IsNewest;)
        {
            speed += FallAcceleration * Time.Delta;
            Transform.Position = Transform.Position with { Y = MathF.Max(Transform.Position.Y - speed * Time.Delta, level) };
            if (Transform.Position.Y <= level) yield break;
            yield return Wait.Frame;
        }
    }

    protected IEnumerator<Wait> Surface()
    {
        var drag = drags.Current;
        SetSwimming(true);
        splashController.SplashAt(Transform.Position with { Y = RiverHeight }, 1.2f);
        splashController.SplashAt(Transform.Position with { Y = RiverHeight }, .75f);
        Land();
        float from = Transform.Position.Y;
        yield return Over(.3f,
            progress => Transform.Position = Transform.Position with { Y = Blend.Lerp(from, idleWaterLevel, progress) }, asLongAs: () =>
                drag.IsNewest);
        waterCircleRipple.Object.IsActive = drag.IsNewest;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (startPeg is not null) SitOn(startPeg);
        AssignNewDraggingPlane();
    }

    protected override void OnUpdate()
    {
        if (!IsFree) return;
        Transform.Position = ClampToView(Transform.Position);
        waterCircleRipple.Transform.Position = Transform.Position with { Y = RiverHeight + .02f };
    }

    bool PushesAgainst(Collider other) => IsFree && other.Get<RiverSwimmer>() is { IsFree: true };

    Vector3 ClampToView(Vector3 position)
    {
        var (left, right) = Camera.For(this).ClearEdgesAt(position);
        return new(Math.Clamp(position.X, left, right), position.Y, Math.Clamp(position.Z, MinZDragPosition, MaxZDragPosition));
    }
}
