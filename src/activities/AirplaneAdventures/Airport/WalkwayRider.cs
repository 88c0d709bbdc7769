namespace Mobbi.AirplaneAdventures;

/// <summary>The side of a traveller that meets the moving walkway, other travellers on it, and flying suitcases.</summary>
public abstract class WalkwayRider : ComplexCharacter, ICanMoveOnConveyorBelt, IRepositionable, ITriggerEnter, ICollisionEnter
{
    public AtTheAirportController airport = null!;

    public string knockDownAudioID = "KnockDown_Generic", laughAudioID = "Laugh_Generic", loosingBalanceAudioID = "LooseBalance_Generic",
        screamAudioID = "Scream_Generic";

    protected bool isOnConveyorBelt;

    Transform rootBoneTransform = null!;
    SoundSource screamSource = null!;
    float conveyorBeltOverrideWalkSpeed;
    bool overrideWalkSpeed;
    double lastBounceOffTime = double.NegativeInfinity;

    public bool IsOnConveyorBelt => isOnConveyorBelt;

    HumanConveyorBelt Belt => airport.conveyorBelt;

    // The walkway would carry him back to whom he has made room for.
    Vector3 IRepositionable.ClampToBounds(Vector3 place) =>
        Belt.Carries(place) || Belt.Carries((Transform.Position + place) / 2) ? Transform.Position : place;

    float BeltSpeed => MathF.Abs(Belt.CurrentSpeed);

    /// <summary>1 if it looks where the walkway goes, -1 if it looks the other way.</summary>
    float AlongBelt => Vector3.Dot(Belt.Velocity.Normalized(), Transform.Forward);

    /// <summary>Walks round a walkway that runs too fast against it.</summary>
    public override void GoToStation(Station station)
    {
        var goal = station.StandingPlace.Position;
        bool isOpposed = BeltSpeed >= .5f * walkMaxSpeed && Vector3.Dot(goal - Transform.Position, Belt.Velocity) <= 0;
        if (isOpposed && CanWalk() && !isOnConveyorBelt && Belt.WayRound(Transform.Position, goal) is { } corner)
        {
            GoToPosition(corner, () => GoToStation(station));
            destinationStation = station;
        }
        else base.GoToStation(station);
    }

    public void ConveyorBeltSpeedChanged()
    {
        if (destinationStation is { } station) GoToStation(station);
    }

    public void Celebrate(string audioID)
    {
        animator.SetTrigger("Happy");
        airport.PlayVO(audioID);
    }

    /// <summary>It is well inside the picture.</summary>
    public bool IsInSceneView() => IsVisible && airport.MainCam.ToViewport(Transform.Position).X is > .1f and < .9f;

    public void HandleConveyorBeltEnter(HumanConveyorBelt conveyorBelt)
    {
        autoTurnToCamera = false;
        isOnConveyorBelt = true;
        if (BeltSpeed > walkMaxSpeed)
        {
            Legs.Speed = 0;
            Legs.Velocity = default;
        }
        if (destinationReached || isDragged) return;
        if (BeltSpeed > walkMaxSpeed)
        {
            CurrentWalkSpeed = 0;
            FallOver();
        }
        else if (BeltSpeed > .5f * walkMaxSpeed) Totter("LooseBallance");
    }

    public void HandleConveyorBeltStay(HumanConveyorBelt conveyorBelt)
    {
        isOnConveyorBelt = true;
        if (isInAir) return;
        if (isDragged) conveyorBeltOverrideWalkSpeed = -AlongBelt * MathF.Min(BeltSpeed, 2 * walkMaxSpeed);
        else if (Legs.IsEnabled) Transform.Position += conveyorBelt.Velocity * Time.PhysicsStep;
    }

    public void HandleConveyorBeltExit(HumanConveyorBelt conveyorBelt)
    {
        isOnConveyorBelt = false;
        Legs.Speed = walkMaxSpeed;
        if (Seat is not null) return;
        errands.Cancel();
        if (isDragged) autoTurnToCamera = true;
        if (!CanWalk()) return;
        if (BeltSpeed > .25f * walkMaxSpeed) Totter(AlongBelt > 0 ? "Stagger" : "LooseBallance");
        Run(SlideOffBelt());
    }

    public override void Land()
    {
        ThrowSuitcaseUp();
        base.Land();
        if (!isOnConveyorBelt || BeltSpeed <= walkMaxSpeed) return;
        Transform.Rotation = Angle.LookRotation(Belt.Velocity);
        ResetNeckRotations();
    }

    public void ThrowSuitcaseUp()
    {
        if (Held<Suitcase>() is not { } suitcase) return;
        ReleaseItem();
        lastBounceOffTime = Time.Now;
        suitcase.Transform.Position += Vector3.UnitY;
        // How hard it has come down does not count, or the case would be thrown at the floor.
        suitcase.Throw(.5f * bodyVelocity with { Y = 0 } + new Vector3(0, 8, 0));
        suitcase.Rigidbody.AngularVelocity = new(0, 0, -400);
    }

    /// <summary>Is knocked over, unless that has just happened.</summary>
    public void BounceAwayFrom(Transform otherTransform)
    {
        if (Time.Now - lastBounceOffTime < 1) return;
        Run(TumbleAwayFrom(otherTransform));
        lastBounceOffTime = Time.Now;
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (!isOnConveyorBelt || other.Object.Get<WalkwayRider>() is not { Seat: null } victim || !victim.CanWalk()) return;
        float speed = Vector3.Distance(bodyVelocity, victim.BodyVelocity);
        if (speed > walkMaxSpeed) victim.BounceAwayFrom(Transform);
        else if (speed > .75f * walkMaxSpeed) victim.Totter("LooseBallance");
    }

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        if (currentWalkSpeed >= .1f || Seat is not null || !CanWalk()) return;
        if (contact.Body is not { IsDynamic: true } body || body.Object.Get<Suitcase>() is null) return;
        if (contact.Speed > 1.5f * walkMaxSpeed) BounceAwayFrom(body.Transform);
        else if (contact.Speed > .25f * walkMaxSpeed) Totter("LooseBallance");
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        rootBoneTransform = Transform.Children[0];
        screamSource = Object.AddLoopSource(airport.VOAudioAsset, screamAudioID);
        screamSource.Volume = 0;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (overrideWalkSpeed) CurrentWalkSpeed = 0;
        bool isHeldOnBelt = isDragged && isOnConveyorBelt;
        // After the animator, which writes every joint.
        if (isHeldOnBelt) rootBoneTransform.LocalRotation = Angle.Euler(5 * conveyorBeltOverrideWalkSpeed, 0, 0);
        FadeScream(isHeldOnBelt && MathF.Abs(conveyorBeltOverrideWalkSpeed) > 1.75f * walkMaxSpeed ? 1 : 0);
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        base.HandleOnDragUpdate(position, rotation, eventData);
        if (isOnConveyorBelt) CurrentWalkSpeed = MathF.Abs(conveyorBeltOverrideWalkSpeed);
    }

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        if (!isOnConveyorBelt) return;
        if (BeltSpeed > walkMaxSpeed)
        {
            autoTurnToCamera = false;
            FallOver();
        }
        else if (BeltSpeed > .25f * walkMaxSpeed) Totter(AlongBelt < 0 ? "Stagger" : "LooseBallance");
    }

    protected void Totter(string trigger)
    {
        Trigger(trigger, .3f);
        airport.PlayVO(loosingBalanceAudioID);
    }

    void FallOver()
    {
        Trigger("Land", .3f);
        Land();
    }

    void FadeScream(float targetScreamVolume)
    {
        const float Seconds = .5f;
        if (screamSource.Volume == targetScreamVolume) return;
        if (!screamSource.IsPlaying) screamSource.Play();
        screamSource.Volume = screamSource.Volume.MoveToward(targetScreamVolume, Time.Delta / Seconds);
        if (screamSource.Volume == 0) screamSource.Stop();
    }

    IEnumerator<Wait> SlideOffBelt()
    {
        const float Friction = 3;
        // The ride may have been only a part of the way.
        var goal = destinationStation;
        var run = errands.Next();
        var (velocity, exitSpeed) = (Belt.Velocity, BeltSpeed);
        while (velocity.Length() > .5f * walkMaxSpeed && run.IsNewest)
        {
            isOnConveyorBelt = true;
            velocity *= 1 - Friction * Time.Delta;
            Transform.Position += velocity * Time.Delta;
            yield return Wait.Frame;
        }
        isOnConveyorBelt = false;
        yield return Wait.Seconds(.3f);
        while (run.IsNewest && !IsIdle()) yield return Wait.Frame;
        if (run.IsNewest && exitSpeed > .9f * walkMaxSpeed)
        {
            Celebrate(laughAudioID);
            yield return Wait.Seconds(.3f);
            while (run.IsNewest && !IsIdle()) yield return Wait.Frame;
        }
        if (!run.IsNewest) yield break;
        if (goal is not null) GoToStation(goal);
        else if (!IsInSceneView()) GoToStation(airport.gateArriveStation);
    }

    IEnumerator<Wait> TumbleAwayFrom(Transform otherTransform)
    {
        var run = errands.Next();
        Transform.Rotation = Transform.Towards(otherTransform.Position) * Angle.Euler(0, Chance.Between(-45, 45f), 0);
        ResetNeckRotations();
        CurrentWalkSpeed = 0;
        ThrowSuitcaseUp();
        Bump(1);
        airport.PlayVO(knockDownAudioID);
        yield return Over(2, _ => overrideWalkSpeed = true, asLongAs: () => run.IsNewest);
        overrideWalkSpeed = false;
        while (run.IsNewest && !IsIdle()) yield return Wait.Frame;
        if (!run.IsNewest || !otherTransform.IsAlive()) yield break;
        if (IsInSceneView() && otherTransform.Object.Get<WalkwayRider>() is not null)
            TurnTo(otherTransform, () => animator.SetTrigger("Threaten"));
        else GoToStation(airport.gateArriveStation);
    }
}
