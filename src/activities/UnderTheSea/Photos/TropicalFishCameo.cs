namespace Mobbi.UnderTheSea;

/// <summary>
/// Fish in the tropical school that visits the photo scene. It swims around, keeps its distance from other fish and the diver, plays its
/// own note when tapped, and follows any fish that the player drags.
/// </summary>
public sealed class TropicalFishCameo : Component, IPointerDown, IPointerClick, IDragBegin, IFollowsPointer
{
    public enum FishState { None, Waiting, Swimming, Dragging, Following, Avoiding, Exiting, Circling }

    const float FloorHeight = -6.6f;

    /// <summary>Distance behind the diver at which a departing fish passes her, in units.</summary>
    const float DiverZOffset = 2.2f;

    /// <summary>Distance below the surface at which the fish turns back, in units.</summary>
    const float SurfaceMargin = .4f;

    static readonly Escape escapeFromFish = new(Speed: 1.2f, TurnSeconds: .5f);
    static readonly Escape escapeFromDiver = new(Speed: 2.8f, TurnSeconds: .4f);
    static readonly Escape escapeFromDiverAfterDrag = new(Speed: 3.25f, TurnSeconds: .2f);
    static readonly Escape escapeFromTap = new(Speed: 3.75f, TurnSeconds: .2f);

    public Animator animator = null!;
    public SoundClip swimClip = SeaSounds.GetBubbleSound();

    /// <summary>Minimum distance between the fish and others in its school, in units.</summary>
    public float minDistance = 1.1f;

    /// <summary>Minimum distance between the fish and the diver, in units.</summary>
    public float diverDistance = 2.6f;

    /// <summary>Interval at which the fish picks a new target position, in seconds.</summary>
    public float positionChangeCall = 14;

    /// <summary>Interval between bubble sounds while the player is dragging the fish, in seconds.</summary>
    public float bubbleTimeTrigger = .65f;

    /// <summary>Maximum distance from the centre of the school's area for a new fish to count as having arrived, in units.</summary>
    public float fishOnScreenDistance = 4;

    public float surfaceLevel = 4;
    public float minZpos = -4.5f;
    public float maxZpos = 5.2f;

    Coroutine? movement;
    TropicalFishSchoolCameo school = null!;
    int index;
    int colourIndex;
    float rotVelocity;
    bool doForceExit;

    public FishState State { get; private set; }

    public bool IsDragged => State == FishState.Dragging;

    SurfaceSplashes Splashes => field ??= new(Transform);

    static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    Vector3 CurrentPosition => Transform.Position;

    /// <summary>Whether the fish cannot start another movement because it is being dragged, leaving or dancing.</summary>
    bool IsBusy => State is FishState.Dragging or FishState.Exiting || school.IsCircling;

    bool IsNearDiver => Transform.DistanceTo(Sea.snapHappyDiver.Transform) < diverDistance;

    internal bool IsAtFloorOrSurface => CurrentPosition.Y <= FloorHeight || CurrentPosition.Y >= surfaceLevel - SurfaceMargin;

    bool IsInWater => CurrentPosition.Y < surfaceLevel && CurrentPosition.Y > FloorHeight;

    bool IsWithinDepthRange => CurrentPosition.Z > minZpos && CurrentPosition.Z < maxZpos;

    public void Init(TropicalFishSchoolCameo school, int index, int colour)
    {
        this.school = school;
        this.index = index;
        colourIndex = colour;
        SeaCreatures.SetColour(animator.Require<RiggedModelRenderer>(), Sea.tropicalFishColours[colour]);
    }

    public void ForceExit() => doForceExit = true;

    public void Exit(SnapHappySeaController.Direction direction) =>
        StartMovement(SwimOffScreenRoutine(SnapHappySeaController.GetOffscreenPosition(Transform, direction, 5)));

    public void StartSwimming()
    {
        if (!IsBusy) StartMovement(GoToPosition());
    }

    public void DragFollow(Transform targetFish) => StartMovement(DragFollowCoroutine(targetFish));

    public void FollowCirclePoint() => StartMovement(new RingDance(this, school).Play(school.fishCirclePoints.Children[index]));

    public void OnPointerDown(PointerEvent pointer) => ResetTimer();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsBusy) return;
        school.ClickFish(this);
        Sea.Play(Sea.tropicalFishSounds[colourIndex]);
        if (!school.IsCircling && IsInWater && IsWithinDepthRange)
            StartMovement(AvoidTargetCoroutine(GameRandom.Pick(school.posiitons).Position, escapeFromTap));
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (IsBusy || State == FishState.Following) return;
        if (IsInWater) StartMovement(DragCoroutine(pointer));
    }

    protected override void OnStarted()
    {
        StartSwimming();
        CallEvery(positionChangeCall, StartSwimming);
    }

    protected override void OnUpdate()
    {
        Splashes.Update(surfaceLevel);
        if (school.IsFirstEntrance && State != FishState.Exiting) ContinueFirstEntrance();
    }

    void ContinueFirstEntrance()
    {
        ResetTimer();
        bool hasArrived = Transform.DistanceTo(school.avoidFloorLevel) < fishOnScreenDistance;
        if (hasArrived) school.IsFirstEntrance = false;
    }

    internal void ResetTimer()
    {
        if (!doForceExit) Sea.ResetTimer();
    }

    /// <summary>Starts a new movement of the fish, replacing the current one.</summary>
    void StartMovement(IEnumerator<Wait> steps) => Restart(ref movement, steps);

    internal void ChangeState(FishState state, float swimSpeed)
    {
        State = state;
        animator.SetFloat("swimSpeed", swimSpeed);
    }

    /// <summary>Smoothly turns the fish towards a direction. Call this once per frame.</summary>
    /// <param name="seconds">Smoothing time, in seconds.</param>
    internal void TurnTowards(Vector3 direction, float seconds) => Transform.TurnTowards(direction, ref rotVelocity, seconds);

    internal void SteerAndMove(Vector3 direction, float speed, float smoothTime)
    {
        TurnTowards(direction, smoothTime);
        Transform.MoveForward(speed);
    }

    /// <summary>Returns a fish of the school that is closer than <see cref="minDistance"/>, or null.</summary>
    internal Transform? FindCloseFish()
    {
        Transform? closeFish = null;
        foreach (var fish in school.School)
        {
            if (fish != this && Transform.DistanceTo(fish.Transform) < minDistance) closeFish = fish.Transform;
        }
        return closeFish;
    }

    IEnumerator<Wait> GoToPosition()
    {
        ChangeState(FishState.Swimming, swimSpeed: 2);
        var target = GameRandom.Pick(school.posiitons).Position;
        while (true)
        {
            float distance = Vector3.Distance(CurrentPosition, target);
            SteerAndMove(target - CurrentPosition, Math.Clamp(distance, .5f, 1.2f), smoothTime: .8f);
            if (distance < minDistance) target = GameRandom.Pick(school.posiitons).Position;
            if (IsAtFloorOrSurface || !IsWithinDepthRange) target = school.avoidFloorLevel.Position;
            yield return Wait.NextFrame;
            if (TryAvoidObstacle()) yield break;
        }
    }

    /// <summary>Makes the fish swim away if the diver or another fish is too close. Returns whether this was the case.</summary>
    bool TryAvoidObstacle()
    {
        if (IsNearDiver) AvoidDiver(escapeFromDiver);
        else if (FindCloseFish() is { } other) StartMovement(AvoidTargetCoroutine(other.Position, escapeFromFish));
        else return false;
        return true;
    }

    void AvoidDiver(Escape escape) => StartMovement(AvoidTargetCoroutine(Sea.snapHappyDiver.Transform.Position, escape));

    IEnumerator<Wait> AvoidTargetCoroutine(Vector3 target, Escape escape)
    {
        const float AvoidSeconds = .4f;
        ChangeState(FishState.Avoiding, swimSpeed: 2);
        float time = 0;
        while (time < AvoidSeconds && !IsAtFloorOrSurface)
        {
            SteerAndMove(CurrentPosition - target, escape.Speed, escape.TurnSeconds);
            if (IsNearDiver)
            {
                time = 0;
                target = Sea.snapHappyDiver.Transform.Position;
            }
            yield return Wait.NextFrame;
            time += Time.Delta;
        }
        StartSwimming();
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        ChangeState(FishState.Dragging, swimSpeed: 1);
        var drag = new PointerFollower(Transform, pointer, DragPlane.CreateThrough(CurrentPosition));
        var dragRotation = Transform.Rotation;
        float bubbleTime = 0;
        school.FishDragged(this);
        while (pointer.IsDown && !IsNearDiver)
        {
            ResetTimer();
            drag.Update();
            bool isMoving = drag.IsFasterThan(horizontalSpeed: .1f, verticalSpeed: .25f);
            if (isMoving) dragRotation = SeaEffects.GetDragRotation(drag.Velocity, drag.Position - CurrentPosition);
            FollowPointer(drag.Position, dragRotation);
            if (bubbleTime > bubbleTimeTrigger)
            {
                school.aSource.PlayOneShot(swimClip);
                bubbleTime = 0;
            }
            yield return Wait.NextFrame;
            bubbleTime += Time.Delta;
        }
        EndDrag();
        if (IsNearDiver) AvoidDiver(escapeFromDiverAfterDrag);
    }

    void EndDrag()
    {
        State = FishState.None;
        school.FishEndDragged();
    }

    void FollowPointer(Vector3 position, Quaternion rotation)
    {
        const float DragSurfaceMargin = .6f;
        Transform.TurnTowards(rotation, ref rotVelocity, seconds: .2f);
        Transform.Position = position with { Y = Math.Clamp(position.Y, FloorHeight, surfaceLevel - DragSurfaceMargin) };
    }

    /// <summary>Makes the fish follow the one that the player is dragging, dodging any others in its way.</summary>
    IEnumerator<Wait> DragFollowCoroutine(Transform draggedFish)
    {
        ChangeState(FishState.Following, swimSpeed: 2);
        var chase = new FishChase(this, draggedFish);
        while (true)
        {
            chase.Update();
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> SwimOffScreenRoutine(Vector3 target)
    {
        ChangeState(FishState.Exiting, swimSpeed: 2);
        var start = CurrentPosition;
        // Pass behind the diver instead of swimming through her. Each fish keeps a slightly larger distance than the previous one.
        float sideOffset = MathF.Max(Sea.snapHappyDiver.Transform.Position.Z + DiverZOffset + .4f * index - start.Z, 0);
        yield return Over(Vector3.Distance(start, target) * .25f, progress =>
        {
            float offsetProgress = Easing.Sinusoidal.InOut(MathF.Min(progress * 4, 1));
            var position = Vector3.Lerp(start, target, progress).Add(z: sideOffset * offsetProgress);
            TurnTowards(position - CurrentPosition, seconds: .2f);
            Transform.Position = position;
        });
        Object.Destroy();
    }

    /// <summary>Movement settings for fleeing from a tap, the diver or another fish.</summary>
    /// <param name="Speed">Speed, in units per second.</param>
    /// <param name="TurnSeconds">Smoothing time for turning the fish, in seconds.</param>
    readonly record struct Escape(float Speed, float TurnSeconds);
}
