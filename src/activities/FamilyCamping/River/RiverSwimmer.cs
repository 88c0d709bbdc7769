using Mobbi.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Base class for figures that the player can drop into the water, where they come to the surface and swim.</summary>
public abstract class RiverSwimmer : FC_Human, ITriggerEnter, ITriggerStay
{
    /// <summary>Minimum height to which the player can drag the figure over the water, in units.</summary>
    protected const float DraggedFloorLevel = -.6f;

    const float MinZDragPosition = -3.4f;
    const float MaxZDragPosition = 4.8f;

    /// <summary>Acceleration of the figure while it falls, in units per second squared.</summary>
    const float FallAcceleration = 40;

    /// <summary>Speed at which touching swimmers drift apart, in units per second.</summary>
    const float SeparationSpeed = 1.2f;

    /// <summary>Peg on which the figure stands or sits initially, or null.</summary>
    public BaseSnapPeg? startPeg;

    /// <summary>Component for the ripples around the figure while it swims.</summary>
    public WaterCircleRipple waterCircleRipple = null!;

    public SplashController splashController = null!;

    /// <summary>Any point in the plane in which the player drags the figure.</summary>
    public Vector3 boardingDraggablePlane;

    /// <summary>Height to which the figure sinks when it falls into the water, in units.</summary>
    public float dropWaterLevel = -.6f;

    /// <summary>Height at which the figure swims, in units.</summary>
    public float idleWaterLevel = -.2f;

    public enum CharacterState { Idle, Dragging, Jumping, Rapids, Null }

    public CharacterState characterState { get; protected set; }

    public bool IsSwimming => animator.GetBool("isSwimming");

    protected abstract float RiverHeight { get; }

    /// <summary>Whether the figure is free to drift: it is swimming, or standing without being attached to a peg.</summary>
    bool CanDrift => Seat is null && !IsInAir && characterState is CharacterState.Idle or CharacterState.Rapids;

    public override bool IsIdle() => base.IsIdle() || animator.IsInState("Treading");

    public virtual void AssignNewDraggingPlane() => SetDraggingPlane(boardingDraggablePlane);

    public void RemoveSnapPegs(IEnumerable<BaseSnapPeg> pegs) => draggableItem?.RemoveSnapPegs(pegs);

    public override void HandleDragBegin(PointerEvent pointer)
    {
        ResetSwimming();
        characterState = CharacterState.Dragging;
        floorLevel = DraggedFloorLevel;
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

    public override void Drop() => RunCoroutine(DropCoroutine());

    public override void ToIdle()
    {
        if (!IsSitting()) base.ToIdle();
        SetBumping(false);
    }

    public override void FreakOut()
    {
        if (GameRandom.Happens(.3f)) React("Freak", HumanExpression.Screaming, seconds: 1.5f, lookSeconds: 3);
        else base.FreakOut();
    }

    public override void WaveAt(Transform target)
    {
        if (IsIdle()) base.WaveAt(target);
    }

    public void PlayCelebration() => React("Celebration", HumanExpression.Singing, seconds: 3, lookSeconds: 2);

    public void LookShocked() => humanFace.PushExpression(HumanExpression.Surprised, duration: .5f, overwriteAllPrevious: true);

    /// <summary>Starts or stops the bumping animation of a figure whose canoe passes through rapids.</summary>
    public void SetBumping(bool isBumping)
    {
        animator.SetBool("isBumping", isBumping);
        if (isBumping) React("StartBumping", HumanExpression.Surprised, seconds: 3.5f, lookSeconds: 0);
        else humanFace.ClearExpressions();
    }

    public void SetSwimming(bool isSwimming)
    {
        animator.SetBool("isSwimming", isSwimming);
        animator.SetTrigger("Swimming");
    }

    /// <summary>Called while the figure touches another collider: makes figures that touch each other drift apart.</summary>
    public virtual void OnTriggerStay(Collider other)
    {
        if (IsPushingAgainst(other)) DriftAwayFrom(other);
    }

    void DriftAwayFrom(Collider other)
    {
        const float LookAhead = .3f;
        float offset = Transform.Position.X - other.Transform.Position.X;
        // Figures with the same x coordinate drift in a random direction.
        float drift = offset != 0 ? MathF.Sign(offset) : GameRandom.Range(-1, 1f);
        if (CanDriftTo(Transform.Position.X + drift * LookAhead))
            Transform.Position = Transform.Position.Add(x: drift * SeparationSpeed * Time.PhysicsStep);
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (IsPushingAgainst(other)) LookShocked();
    }

    /// <summary>Returns whether the figure can drift to an x coordinate without changing between land and water.</summary>
    protected virtual bool CanDriftTo(float x) => true;

    /// <summary>Ends all swimming animations and effects of the figure.</summary>
    protected void ResetSwimming()
    {
        SetSwimming(false);
        animator.SetBool("isRapids", false);
        animator.SetBool("isBumping", false);
        waterCircleRipple.Object.IsActive = false;
    }

    protected virtual IEnumerator<Wait> DropCoroutine()
    {
        var drag = dragGeneration.Current;
        yield return Wait.For(FallTo(dropWaterLevel));
        if (drag.IsCurrent) RunCoroutine(RiseToSurface());
    }

    /// <summary>Coroutine that makes the figure fall to a height. Ends early if the player drags the figure again.</summary>
    /// <param name="level">Height at which the fall ends, in units.</param>
    protected IEnumerator<Wait> FallTo(float level)
    {
        var drag = dragGeneration.Current;
        IsInAir = true;
        humanFace.PushExpression(HumanExpression.Surprised, duration: .9f, overwriteAllPrevious: true);
        float speed = 0;
        while (drag.IsCurrent)
        {
            speed += FallAcceleration * Time.Delta;
            float height = MathF.Max(Transform.Position.Y - speed * Time.Delta, level);
            SetHeight(height);
            if (Transform.Position.Y <= level) yield break;
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Coroutine that brings the figure from below the water to the surface, with splashes.</summary>
    protected IEnumerator<Wait> RiseToSurface()
    {
        const float RiseTime = .3f;
        var drag = dragGeneration.Current;
        SetSwimming(true);
        SplashOnSurface();
        Land();
        float startHeight = Transform.Position.Y;
        yield return Over(RiseTime, Rise, asLongAs: () => drag.IsCurrent);
        waterCircleRipple.Object.IsActive = drag.IsCurrent;

        void Rise(float progress) => SetHeight(Blend.Lerp(startHeight, idleWaterLevel, progress));
    }

    void SplashOnSurface()
    {
        const float LargeSplash = 1.2f;
        const float SmallSplash = .75f;
        splashController.SplashAt(Transform.Position with { Y = RiverHeight }, LargeSplash);
        splashController.SplashAt(Transform.Position with { Y = RiverHeight }, SmallSplash);
    }

    void SetHeight(float y) => Transform.Position = Transform.Position with { Y = y };

    protected override void OnStarted()
    {
        base.OnStarted();
        if (startPeg is not null) SitOn(startPeg);
        AssignNewDraggingPlane();
    }

    protected override void OnUpdate()
    {
        if (!CanDrift) return;
        Transform.Position = ClampToView(Transform.Position);
        waterCircleRipple.Transform.Position = Transform.Position with { Y = RiverHeight + .02f };
    }

    bool IsPushingAgainst(Collider other) => CanDrift && other.Get<RiverSwimmer>() is { CanDrift: true };

    Vector3 ClampToView(Vector3 position)
    {
        var (left, right) = Camera.GetCameraOf(this).GetEdgesBesideButtons(position);
        float x = Math.Clamp(position.X, left, right);
        float z = Math.Clamp(position.Z, MinZDragPosition, MaxZDragPosition);
        return new(x, position.Y, z);
    }
}
