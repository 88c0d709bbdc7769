namespace Mobbi.UnderTheSea;

/// <summary>One fish of the school. It roams, keeps its distance, sounds its colour when tapped, and chases one that is dragged.</summary>
public sealed class TropicalFishCameo : Component, IPointerDown, IPointerClick, IDragBegin
{
    public enum FishState { None, Waiting, Swimming, Dragging, Following, Avoiding, Exiting, Circling }

    const float FloorHeight = -6.6f;
    const float DiverZOffset = 2.2f;

    public Animator animator = null!;
    public SoundClip swimClip = SeaSounds.Blub();

    /// <summary>How far it keeps from other fish, and from the diver.⧉2</summary>
    public float minDistance = 1.1f;
    public float diverDistance = 2.6f;

    public float positionChangeCall = 14;
    public float bubbleTimeTrigger = .65f;
    public float fishOnScreenDistance = 4;
    public float surfaceLevel = 4;
    public float minZpos = -4.5f;
    public float maxZpos = 5.2f;

    readonly RunToken moveToken = new();
    TropicalFishSchoolCameo school = null!;
    int index;
    int colour;
    float rotVelocity;
    bool splashReady = true;
    bool doForceExit;

    public FishState State { get; private set; }

    public bool IsDragged => State == FishState.Dragging;

    static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    Vector3 CurrentPosition => Transform.Position;

    bool IsNearDiver => Transform.DistanceTo(Sea.snapHappyDiver.Transform) < diverDistance;

    bool IsAtFloorOrSurface => CurrentPosition.Y <= FloorHeight || CurrentPosition.Y >= surfaceLevel - .4f;

    bool IsInDepth => CurrentPosition.Z > minZpos && CurrentPosition.Z < maxZpos;

    public void Init(TropicalFishSchoolCameo school, int index, int colour)
    {
        this.school = school;
        this.index = index;
        this.colour = colour;
        SeaCreatures.SetColour(animator.Require<RiggedModelRenderer>(), Sea.tropicalFishColours[colour]);
    }

    public void ForceExit() => doForceExit = true;

    public void Exit(SnapHappySeaController.Direction direction) =>
        Run(SwimOffScreenRoutine(SnapHappySeaController.OffscreenPosition(Transform, direction, 5)));

    public void StartSwimming()
    {
        if (State is not (FishState.Dragging or FishState.Exiting) && !school.IsCircling) Run(GoToPosition());
    }

    public void DragFollow(Transform targetFish) => Run(DragFollowCoroutine(targetFish));

    public void FollowCirclePoint() => Run(Dance(school.fishCirclePoints.Children[index]));

    public void OnPointerDown(PointerEvent pointer) => ResetTimer();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (State is FishState.Dragging or FishState.Exiting || school.IsCircling) return;
        school.ClickFish(this);
        Sea.Play(Sea.tropicalFishSounds[colour]);
        if (!school.IsCircling && CurrentPosition.Y > FloorHeight && CurrentPosition.Y < surfaceLevel && IsInDepth)
            Run(AvoidTargetCoroutine(Chance.Pick(school.posiitons).Position, 3.75f, .2f));
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (State is FishState.Dragging or FishState.Exiting or FishState.Following || school.IsCircling) return;
        if (CurrentPosition.Y < surfaceLevel && CurrentPosition.Y > FloorHeight) Run(DragCoroutine(pointer));
    }

    protected override void OnStarted()
    {
        StartSwimming();
        CallEvery(positionChangeCall, StartSwimming);
    }

    protected override void OnUpdate()
    {
        if (CurrentPosition.Y <= surfaceLevel - 1) splashReady = true;
        else if (CurrentPosition.Y >= surfaceLevel - .3f && splashReady) SurfaceSplash();
        if (!school.IsFirstEntrance || State == FishState.Exiting) return;
        ResetTimer();
        if (Transform.DistanceTo(school.avoidFloorLevel) < fishOnScreenDistance) school.IsFirstEntrance = false;
    }

    void ResetTimer()
    {
        if (!doForceExit) Sea.ResetTimer();
    }

    void SurfaceSplash()
    {
        Sea.SplashAt(CurrentPosition with { Y = 0 });
        splashReady = false;
    }

    /// <summary>Ends whatever it did before.</summary>
    RunToken.RunOf Begin(FishState state, float swimSpeed)
    {
        State = state;
        animator.SetFloat("swimSpeed", swimSpeed);
        return moveToken.Next();
    }

    void Swim(Vector3 direction, float speed, float smoothTime)
    {
        Transform.Steer(direction, ref rotVelocity, smoothTime);
        Transform.MoveForward(speed);
    }

    Transform? FindObstacle()
    {
        Transform? last = null;
        foreach (var fish in school.School)
            if (fish != this && Transform.DistanceTo(fish.Transform) < minDistance) last = fish.Transform;
        return last;
    }

    IEnumerator<Wait> GoToPosition()
    {
        var run = Begin(FishState.Swimming, 2);
        var target = Chance.Pick(school.posiitons).Position;
        while (run.IsNewest)
        {
            float distance = Vector3.Distance(CurrentPosition, target);
            Swim(target - CurrentPosition, Math.Clamp(distance, .5f, 1.2f), .8f);
            if (distance < minDistance) target = Chance.Pick(school.posiitons).Position;
            if (IsAtFloorOrSurface || !IsInDepth) target = school.avoidFloorLevel.Position;
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
            if (IsNearDiver) Run(AvoidTargetCoroutine(Sea.snapHappyDiver.Transform.Position, 2.8f, .4f));
            else if (FindObstacle() is { } other) Run(AvoidTargetCoroutine(other.Position, 1.2f, .5f));
        }
    }

    IEnumerator<Wait> AvoidTargetCoroutine(Vector3 target, float avoidSpeed, float avoidRotationSpeed)
    {
        var run = Begin(FishState.Avoiding, 2);
        for (float time = 0; time < .4f && !IsAtFloorOrSurface; time += Time.Delta)
        {
            Swim(CurrentPosition - target, avoidSpeed, avoidRotationSpeed);
            if (IsNearDiver)
            {
                time = 0;
                target = Sea.snapHappyDiver.Transform.Position;
            }
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        StartSwimming();
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var run = Begin(FishState.Dragging, 1);
        var plane = DragPlane.Through(CurrentPosition);
        var dragRotation = Transform.Rotation;
        var offset = CurrentPosition - pointer.PointOnPlane(plane);
        var hand = new VelocityTracker(CurrentPosition);
        school.FishDragged(this);
        for (float bubbleTime = 0; pointer.IsDown && !IsNearDiver; bubbleTime += Time.Delta)
        {
            ResetTimer();
            var position = pointer.PointOnPlane(plane) + offset;
            hand.Update(position);
            if (MathF.Abs(hand.Velocity.X) > .1f || MathF.Abs(hand.Velocity.Y) > .25f)
                dragRotation = Swimming.SideViewRotation(hand.Velocity.X >= 0 ? 1 : -1, Swimming.Pitch(position - CurrentPosition));
            Transform.Steer(dragRotation, ref rotVelocity, .2f);
            Transform.Position = position with { Y = Math.Clamp(position.Y, FloorHeight, surfaceLevel - .6f) };
            if (bubbleTime > bubbleTimeTrigger)
            {
                school.aSource.PlayOneShot(swimClip);
                bubbleTime = 0;
            }
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        State = FishState.None;
        school.FishEndDragged();
        if (IsNearDiver) Run(AvoidTargetCoroutine(Sea.snapHappyDiver.Transform.Position, 3.25f, .2f));
    }

    // It dodges another fish for half a second, and then chases on.
    IEnumerator<Wait> DragFollowCoroutine(Transform dragged)
    {
        var run = Begin(FishState.Following, 2);
        Transform? dodged = null;
        for (float dodging = 0; run.IsNewest; dodging -= Time.Delta)
        {
            if (dodging <= 0 || IsAtFloorOrSurface) dodging = (dodged = IsAtFloorOrSurface ? null : FindObstacle()) is null ? 0 : .5f;
            var offset = dodged is null ? dragged.Position - CurrentPosition : CurrentPosition - dodged.Position;
            Swim(offset, 1.2f * Math.Clamp(offset.Length(), .4f, 1.7f), dodged is null ? .15f : .5f);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> Dance(Transform point)
    {
        const float Gathering = 1.2f, Turning = .4f;
        var run = Begin(FishState.Circling, 3);
        var start = CurrentPosition;
        for (float time = 0; school.IsCircling; time += Time.Delta)
        {
            if (time < Gathering) Transform.Steer(point.Position - CurrentPosition, ref rotVelocity, .2f);
            else Transform.Rotation = Blend.Lerp(Transform.Rotation, point.Rotation, (time - Gathering) / Turning);
            Transform.Position = Blend.Lerp(start, point.Position, time / Gathering);
            animator.SetBool("Excited", time > Gathering + Turning);
            ResetTimer();
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        animator.SetBool("Excited", false);
        StartSwimming();
    }

    IEnumerator<Wait> SwimOffScreenRoutine(Vector3 target)
    {
        Begin(FishState.Exiting, 2);
        var start = CurrentPosition;
        // Straight on it might swim through the diver, so it soon keeps behind her, each a little further than the last.
        float sideOffset = MathF.Max(Sea.snapHappyDiver.Transform.Position.Z + DiverZOffset + .4f * index - start.Z, 0);
        yield return Over(Vector3.Distance(start, target) * .25f, progress =>
        {
            var position = Vector3.Lerp(start, target, progress).Add(z: sideOffset * Easing.Sinusoidal.InOut(MathF.Min(progress * 4, 1)));
            Transform.Steer(position - CurrentPosition, ref rotVelocity, .2f);
            Transform.Position = position;
        });
        Object.Destroy();
    }
}
