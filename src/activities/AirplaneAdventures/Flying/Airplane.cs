using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>The child's plane. It stays near its resting point and turns toward the finger, while its speed moves the world.</summary>
public sealed class Airplane : Component, ITimeOutHandler, FH_SceneController.ITransitionHandler, ITriggerEnter
{
    /// <summary>At this height and below, its wheels are on the ground.</summary>
    public const float groundlevel = 1.65f;

    const int takeOffTrigger = 2, rainbowTapTrigger = 4;

    // At the depth of the stars it is drawn so much larger, or it would be lost in the sky.
    const float SkyScale = 1.55f;

    const float zFlyingOffset = 24, speedIncrease = 8, climbSpeed = 1.75f, maxTapDistance = 3.5f, maxDragDistance = 2,
        minDestinationDistance = 2,
        minGroundHeight = 1.3f, minFlyHeight = 3.2f, maxSkyHeight = 28.5f, landingHeight = 2.5f, returnToCetnerDelay = 1.12f,
        EngineVolume = .7f;

    static readonly Quaternion idleRotation = Angle.Euler(90, 0, 115), levelRotation = Angle.Euler(90, 0, 91);

    public enum MoveType { Idle, TakingOff, Boosting, Acrobatic, Landing, Null, Selection }

    public FH_SceneController game = null!;
    public AirplaneTricks tricks = null!;
    public AirplaneChoice choice = null!;
    public PropulsionTextureController propulsionTextureController = null!;

    /// <summary>Where it parks, and where it rests in the picture while it flies to the right and to the left.</summary>
    public Transform centerStartPosition = null!, airplaneScreenOffset_L = null!, airplaneScreenOffset_R = null!;

    public KeyCurve takeOffArc = KeyCurve.EaseInOut(), heightArc = KeyCurve.EaseInOut(), landingArc = KeyCurve.EaseInOut();

    /// <summary>Tilts the body: on the ground it sits on its tail.</summary>
    public Transform groupRotationPivot = null!;

    public ParticleSystem brakeParticles = null!;
    public SoundSource flyLoopSfxSource = null!;

    readonly RunToken eases = new(), drags = new();
    readonly LoopWatch loop = new();
    PointerEvent? pointerEventData;
    Vector3 destination, tapPosition, planeOrientation = -Vector3.UnitZ;
    MoveType planeState;
    double interactionReadyAt;
    float zGroundOffset, zOffset, minSkyHeight = minFlyHeight;
    int groundedCount, tapCount;
    bool slowMomentum;

    public bool IsInAir { get; private set; }

    public bool IsDragged { get; private set; }

    public float PlaneSpeed { get => game.paralaxingTarget.MovementSpeed; private set => game.paralaxingTarget.SetMovementSpeed(value); }

    /// <summary>1 to the right, -1 to the left.</summary>
    public float PlaneDirection => game.paralaxingTarget.Direction;

    public float PlaneClimbVelocity { get; private set; }

    public Vector3 Destination => destination;

    public bool IsIdle => planeState == MoveType.Idle && tricks.IsIdle;

    public bool IsLanding => planeState == MoveType.Landing;

    /// <summary>It is in the air, or on its way there.</summary>
    public bool IsUnderWay => IsInAir || planeState == MoveType.TakingOff;

    /// <summary>It is low enough to land, and the runway is still far enough ahead of where it rests when no finger holds it.</summary>
    public bool IsLandingTriggered => IsInAir && game.starController.AllStarsCollected && Transform.Position.Y < landingHeight
        && MathF.Abs(RestingX - game.paralaxingRunway.Transform.Position.X) > ParalaxingRunway.LandingOverrideDistance;

    bool NonInteractablePlaneState => planeState is MoveType.TakingOff or MoveType.Acrobatic or MoveType.Landing;

    bool IsBusyElsewhere => game.starController.IsCelebrating || game.selectionPanel.IsSelectionEnabled;

    bool IsInteractionReady => Time.Now >= interactionReadyAt;

    float RestingX => (PlaneDirection > 0 ? airplaneScreenOffset_L : airplaneScreenOffset_R).Position.X;

    /// <summary>On the ground two taps roll it and the third takes off; in the air it spurts, and now and then loops.</summary>
    public void HandleOnTap()
    {
        game.ResetTimeout();
        if (NonInteractablePlaneState || IsBusyElsewhere) return;
        if (IsInAir)
        {
            if (!IsInteractionReady) return;
            bool loops = ++tapCount >= rainbowTapTrigger && Chance.Happens(.2f);
            if (loops) Run(LooptyLoop());
            else CallBoostForward();
            interactionReadyAt = Time.Now + (loops ? 2.6f : 1.6f);
        }
        else if (groundedCount++ >= takeOffTrigger) Run(TakeOffSequence());
        else
        {
            game.PlayAudio(AudioId.plane_engine_start);
            SetPlaneDestination(Transform.Position);
            CallBoostForward();
        }
    }

    public void SetPointerPosition(Vector2 pixel)
    {
        if (IsLanding || IsBusyElsewhere) return;
        var hit = GeometryClasses.GetPlaneAndRayIntersectionPoint(DragPlane.Through(new(0, 0, zOffset)), game.MainCam.RayThrough(pixel));
        tapPosition = hit with { Y = Math.Clamp(hit.Y, minSkyHeight, maxSkyHeight) };
        SetPlaneSpeed(MathF.Min(MathF.Abs(hit.X - Transform.Position.X), speedIncrease));
    }

    public void FlyToDestination()
    {
        if (IsInAir && !NonInteractablePlaneState && !game.starController.IsCelebrating) CallBoostForward();
    }

    public void HandleDragBegin(PointerEvent finger)
    {
        // The press that begins a drag may have begun a loop too: the finger steers once that is over.
        if (IsDragged || planeState is MoveType.TakingOff or MoveType.Landing || IsBusyElsewhere) return;
        pointerEventData = finger;
        IsDragged = true;
        tricks.SetRandomAnimationSpeed();
        Run(IsInAir ? DragCoroutine(finger) : TakeOffSequence());
    }

    public void HandleDragEnd(PointerEvent finger)
    {
        if (finger != pointerEventData) return;
        IsDragged = false;
        if (NonInteractablePlaneState || IsBusyElsewhere) return;
        planeState = MoveType.Idle;
        tricks.SetRandomAnimationSpeed();
        Run(ReturnToScreenPoint());
    }

    /// <summary>Lets go of the finger, and stays at its height: the view may not follow it now.</summary>
    public void DisableInteraction()
    {
        IsDragged = false;
        pointerEventData = null;
        planeState = MoveType.Idle;
        FlyStraightOn();
    }

    /// <summary>Always a little ahead of it.</summary>
    public void SetPlaneDestination(Vector3 point)
    {
        float ahead = MathF.Max((point.X - Transform.Position.X) * PlaneDirection, minDestinationDistance);
        destination = new(Transform.Position.X + ahead * PlaneDirection, Math.Clamp(point.Y, minSkyHeight, maxSkyHeight), zOffset);
    }

    public void SetPlaneSpeed(float delta)
    {
        var (least, most) = !IsInAir ? (0, planeState == MoveType.TakingOff ? 30 : 15) : IsLanding ? (5, 15) : (slowMomentum ? 5 : 15, 30);
        PlaneSpeed = Math.Clamp(PlaneSpeed + delta, least, most);
    }

    public void StartLandingSeqeunce()
    {
        if (!IsLanding) LandingSequence();
    }

    /// <summary>After the last star it comes to the depth of the runway, and may sink down to it.</summary>
    public void CallBringToForeground()
    {
        SetHeightAndDepth();
        float start = Transform.Position.Z;
        Over(2.2f, t =>
        {
            Transform.Position = Transform.Position with { Z = Blend.Lerp(start, zOffset, heightArc.At(t)) };
            FlyStraightOn();
        });
    }

    /// <summary>A whole loop, during which it cannot be steered.</summary>
    public IEnumerator<Wait> LooptyLoop()
    {
        planeState = MoveType.Acrobatic;
        eases.Cancel();
        tapCount = 0;
        slowMomentum = true;
        SetPlaneSpeed(-15);
        tricks.Perform("Loop");
        tricks.RainbowTrail();
        yield return Wait.Seconds(1.4f);
        SetPlaneSpeed(30);
        slowMomentum = false;
        yield return Wait.Seconds(.6f);
        // A star or the runway may have taken over.
        if (planeState != MoveType.Acrobatic) yield break;
        planeState = MoveType.Idle;
        game.Pilot?.Dizzy();
        Run(ReturnToScreenPoint());
    }

    public void HandleTimeOut() => game.Pilot?.WaveAtCamera();

    public void OnTransitionAway() => flyLoopSfxSource.Stop();

    public void Prepare()
    {
        if (!IsUnderWay) choice.Forget();
    }

    public void OnTransitionIn()
    {
        if (IsUnderWay) StartEngine();
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (!IsInAir || other != game.starController.starCloudCollectableCollider) return;
        Run(BoostForward(GetRandomSpeedMultiplier()));
        tricks.SpawnPuffCloud();
        tricks.RainbowTrail();
        tricks.BarrelRoll();
        game.starController.StarCollected();
    }

    protected override void OnStarted()
    {
        game.RegisterTimeOutHandler(this);
        zGroundOffset = Transform.Position.Z;
        SetHeightAndDepth();
    }

    protected override void OnUpdate()
    {
        SpeedDecrease();
        if (!game.IsActiveScene) return;
        groupRotationPivot.LocalScale = new(float.Lerp(1, SkyScale, Transform.Position.Z / zFlyingOffset));
        propulsionTextureController.DoUpdate(game.paralaxingTarget);
        if (planeState == MoveType.Acrobatic) return;
        if (IsInAir && !NonInteractablePlaneState) Steer();
        else
        {
            var (pose, rate) = planeState switch { MoveType.TakingOff => (levelRotation, 1), MoveType.Boosting => (levelRotation, 3),
                _ => (idleRotation, 1) };
            groupRotationPivot.LocalRotation = Blend.Lerp(groupRotationPivot.LocalRotation, pose, rate * Time.Delta);
        }
    }

    void SpeedDecrease() => SetPlaneSpeed(-Time.Delta * (IsInAir || slowMomentum ? 5 : 2));

    void Steer()
    {
        var (place, way) = (Transform.Position, tapPosition - Transform.Position);
        groupRotationPivot.LocalRotation = Blend.Lerp(groupRotationPivot.LocalRotation, levelRotation, Time.Delta);
        Transform.Rotation = Blend.Lerp(Transform.Rotation, Angle.LookRotation(way, planeOrientation), 3 * Time.Delta);
        Transform.Position = place with { Y = Math.Clamp(place.Y + way.Y * climbSpeed * Time.Delta, minSkyHeight, maxSkyHeight) };

        loop.Follow(Transform, tapPosition, destination, PlaneDirection);
        if (loop.EarnsRainbow && !tricks.RainbowEnabled) tricks.RainbowTrail();
        // So low, which it only flies after the last star, the pilot of a loop would be in the ground.
        if (loop.MayTurnUpright || place.Y < minFlyHeight) PlaneFlip();
        tricks.Rock(Transform.Position.Y > groundlevel);
        game.paralaxingTarget.SetDirection(way.X >= 0 ? 1 : -1);
        SetPlaneDestination(tapPosition);
        PlaneClimbVelocity = Math.Clamp(way.Y, -2.5f, 2.5f);
    }

    // Its own up points at the viewer, or away: so its nose can swing all the way round in the picture.
    void PlaneFlip() => planeOrientation = new(0, 0, -PlaneDirection);

    void FlyStraightOn()
    {
        SetPlaneDestination(Transform.Position);
        tapPosition = destination;
    }

    void SetHeightAndDepth()
    {
        bool hunts = IsInAir && !game.starController.AllStarsCollected;
        minSkyHeight = hunts ? minFlyHeight : minGroundHeight;
        zOffset = hunts ? zFlyingOffset : zGroundOffset;
    }

    void StartEngine()
    {
        flyLoopSfxSource.Volume = EngineVolume;
        flyLoopSfxSource.Play();
    }

    float GetRandomSpeedMultiplier()
    {
        float multiplier = IsInAir ? Chance.Between(1.5f, 3) : Chance.Between(1, 1.3f);
        SetPlaneSpeed(multiplier * speedIncrease);
        return multiplier;
    }

    bool InBoostRange() => MathF.Abs(Transform.Position.X - RestingX) < (IsDragged ? maxDragDistance : maxTapDistance);

    void CallBoostForward()
    {
        if (IsDragged || !IsInteractionReady || planeState is MoveType.TakingOff or MoveType.Boosting or MoveType.Landing) return;
        tricks.SetRandomAnimationSpeed();
        float multiplier = GetRandomSpeedMultiplier();
        if (IsInAir && !InBoostRange())
        {
            Run(ReturnToScreenPoint());
            return;
        }
        Run(BoostForward(multiplier));
        if (!IsInAir) return;
        tricks.SpawnPuffCloud();
        game.PlayAudio(AudioId.plane_engine_swoop);
    }

    // A surge ahead and back.
    IEnumerator<Wait> BoostForward(float speedMultiplier)
    {
        var run = eases.Next();
        float start = Transform.Position.X, surge = (destination - Transform.Position).Normalized().X * speedMultiplier,
            duration = IsInAir ? 2 : 1.4f;
        planeState = MoveType.Boosting;
        yield return Over(duration, share => Transform.Position = Transform.Position with { X = start + surge * Gestures.Hump(share) },
            asLongAs: () => run.IsNewest);
        if (!run.IsNewest) yield break;
        planeState = MoveType.Idle;
        if (IsInAir) Run(ReturnToScreenPoint());
        else PlaneSpeed = 0;
    }

    IEnumerator<Wait> ReturnToScreenPoint()
    {
        if (IsDragged) yield break;
        var run = eases.Next();
        var (start, end) = (Transform.Position.X, RestingX);
        yield return Over(1.2f, share => Transform.Position = Transform.Position with { X = float.Lerp(start, end, share) },
            asLongAs: () => IsInAir && run.IsNewest);
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent finger)
    {
        var run = drags.Next();
        game.CancelTimeout();
        while (IsDragged && run.IsNewest && game.IsActiveScene && !IsLanding)
        {
            // A balloon on which the drag began may have flown off and be gone: it cannot tell of the end.
            if (!finger.IsDown) HandleDragEnd(finger);
            else if (planeState != MoveType.Acrobatic) SetPointerPosition(finger.Position);
            yield return Wait.Frame;
        }
        if (!run.IsNewest) yield break;
        IsDragged = false;
        if (game.IsActiveScene) game.ResetTimeout();
    }

    IEnumerator<Wait> TakeOffSequence()
    {
        var run = eases.Next();
        var (start, heading) = (Transform.Position, PlaneDirection);
        planeState = MoveType.TakingOff;
        game.Pilot?.Cheer();
        PlaneSpeed = 35;
        game.CancelTimeout();
        StartEngine();
        yield return Over(1.8f, t =>
        {
            float lift = takeOffArc.At(t);
            Transform.SetPose(new(start.X + 2 * heading * t, start.Y + 4.7f * lift, Blend.Lerp(start.Z, zFlyingOffset, lift)),
                Angle.Euler(-16 * Gestures.Hump(t), 90 * heading, -90));
            flyLoopSfxSource.Pitch = 1 + .5f * t;
        });
        if (game.IsActiveScene) game.ResetTimeout();
        IsInAir = true;
        planeState = MoveType.Idle;
        SetHeightAndDepth();
        PlaneFlip();
        FlyStraightOn();
        if (IsDragged)
        {
            Run(DragCoroutine(pointerEventData!));
            yield break;
        }
        yield return Wait.Seconds(returnToCetnerDelay);
        if (IsIdle && run.IsNewest) Run(ReturnToScreenPoint());
    }

    Coroutine LandingSequence()
    {
        var (start, turned, end) = (Transform.Position, Transform.Rotation, centerStartPosition.Position);
        var parked = Angle.Euler(0, 90 * PlaneDirection, -90);
        tricks.Rock(false);
        planeState = MoveType.Landing;
        eases.Cancel();
        game.Pilot?.Cheer();
        return Over(1.8f, t =>
        {
            PlaneSpeed = Math.Clamp((1 - t) * 15, 5, 15);
            Transform.SetPose(new(float.Lerp(start.X, end.X, t), Blend.Lerp(start.Y, end.Y, landingArc.At(t)), end.Z),
                Blend.Lerp(turned, parked, t));
            flyLoopSfxSource.Pitch = 1.5f - .5f * t;
            flyLoopSfxSource.Volume = EngineVolume * (1 - t);
        }, done: TouchDown);
    }

    void TouchDown()
    {
        brakeParticles.Play();
        game.Pilot?.Celebrate(true);
        CallAfter(2.4f, () => game.Pilot?.Celebrate(false));
        game.ConfettiCelebration();
        game.PlayAudio(AudioId.plane_tyre_bump_and_skid);
        game.selectionPanel.SetSelectionState(true);
        CallAfter(1, game.selectionPanel.Show);
        ResetPlane();
        flyLoopSfxSource.Stop();
    }

    void ResetPlane()
    {
        IsInAir = false;
        groundedCount = 0;
        PlaneSpeed = PlaneClimbVelocity = 0;
        planeState = MoveType.Idle;
        choice.BeginAnew();
        game.paralaxingRunway.ResetRunway();
    }
}
