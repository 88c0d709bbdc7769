using Mobbi.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Base class for characters that the player can drop into the water, where they resurface and swim.</summary>
public abstract class RiverSwimmer : FC_Human, ITriggerEnter, ITriggerStay
{
    /// <summary>Minimum height of the character while the player drags it over the water, in units.</summary>
    protected const float DraggedFloorLevel = -.6f;

    const float MinZDragPosition = -3.4f;
    const float MaxZDragPosition = 4.8f;

    /// <summary>Acceleration of a falling character, in units per second squared.</summary>
    const float FallAcceleration = 40;

    /// <summary>Speed at which a character drifts away from another one that it touches, in units per second.</summary>
    const float SeparationSpeed = 1.2f;

    /// <summary>Initial peg of the character, or null for none.</summary>
    public BaseSnapPeg? startPeg;

    /// <summary>Ripples around the character while it swims.</summary>
    public WaterCircleRipple waterCircleRipple = null!;

    public SplashController splashController = null!;

    /// <summary>Any point on the plane in which the player drags the character.</summary>
    public Vector3 boardingDraggablePlane;

    /// <summary>Lowest height of the character after falling into the water, in units.</summary>
    public float dropWaterLevel = -.6f;

    /// <summary>Height of the swimming character, in units.</summary>
    public float idleWaterLevel = -.2f;

    public enum CharacterState { Idle, Dragging, Jumping, Rapids, Null }

    public CharacterState characterState { get; protected set; }

    public bool IsSwimming => animator.GetBool("isSwimming");

    protected abstract float RiverHeight { get; }

    /// <summary>Whether the character is free to drift, because it is swimming or standing without being attached to a peg.</summary>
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

    /// <summary>Starts or stops the animation of a character being jolted by rapids in its canoe.</summary>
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

    /// <summary>Called every physics step while the character touches another collider. Makes touching characters drift apart.</summary>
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

    /// <summary>Returns whether the character can drift to an x coordinate without crossing between land and water.</summary>
    protected virtual bool CanDriftTo(float x) => true;

    /// <summary>Stops all swimming animations and effects.</summary>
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

    /// <summary>Coroutine that makes the character fall. Ends early if the player drags the character again.</summary>
    /// <param name="level">Final height of the fall, in units.</param>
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

    /// <summary>Coroutine that brings the character up to the water surface with splashes.</summary>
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
        waterCircleRipple.Transform.Position = Transform.Position with { Y = RiverHeight + .05f };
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
