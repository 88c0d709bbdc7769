namespace Mobbi.SpaceExplorers;

/// <summary>
/// The shuttle bumps into a rock, and loses what it carries. An astronaut floats out, and the child brings all of it home: it taps, drags
/// or flicks. Then the journey goes on.
/// </summary>
public sealed class SJ_Controller : AbstractSceneController<SJ_Controller>
{
    /// <summary>Beside those that were loaded.</summary>
    const int ExtraPieces = 2;

    const float GreetingChance = .6f;

    public SpaceShuttle shuttle = null!;
    public SpaceBoundry cargoTrigger = null!;
    public SJ_Astronaut maleAstronaut = null!;
    public SJ_Astronaut femaleAstronaut = null!;

    /// <summary>Where the astronaut floats to, and where he sits.⧉2</summary>
    public Transform markAstronautStart = null!;
    public Transform astronautSeat = null!;

    /// <summary>All that can get lost.</summary>
    public Cargo[] cargos = [];

    /// <summary>Where the pieces fly to, one each.</summary>
    public Vector3[] spots = [];

    /// <summary>In the cargo bay.</summary>
    public Transform cargoTargetPoint = null!;

    public PhotoEffect photoEffect = null!;
    public ParticleSystem[] rewardParticles = [];

    /// <summary>What the shuttle meets.</summary>
    public Transform rock = null!;

    readonly List<Cargo> chosen = [];
    SJ_Astronaut astronaut = null!;
    Vector3 shuttlePosition;
    Vector3 rockPosition;
    bool isJunkBeingChased;
    bool isShuttleTappable;

    /// <summary>Things float about, and wait to be brought home.</summary>
    public bool IsHunting { get; private set; }

    Transform Craft => shuttle.Transform;

    /// <summary>Its nose is in the picture already: nobody likes an empty sky.</summary>
    Vector3 Entry => Camera.For(this).LeftEdge(shuttlePosition, .4f);

    /// <summary>He goes in and out by the doors, and round the hull.</summary>
    Vector3 Doorstep => astronautSeat.Position with { Z = markAstronautStart.Position.Z - .5f };

    Transform Viewer => Camera.For(this).Transform;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (IsHunting) astronaut.Greet();
        else Run(Arrive());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        StopCoroutines();
        Tweening.Kill(Craft);
        Tweening.Kill(astronaut.Transform);
        astronaut.draggable.CancelDrag();
        astronaut.ReleaseItem();
        astronaut.SetRocketBootsEnabled(false);
        foreach (var junk in cargos) junk.draggable.CancelDrag();
        photoEffect.ClearPictures();
    }

    public override void HandleTimeOut()
    {
        if (!IsHunting) return;
        if (Chance.Value <= GreetingChance)
        {
            if (!astronaut.draggable.IsDragging && astronaut.Held is null) astronaut.Greet();
        }
        else if (chosen.Count > 0 && Chance.Pick(chosen) is { IsCatchable: true } junk)
        {
            Sound.Fire("Mobbi_Prompt", Craft);
            junk.Transform.Shake(new(.2f), .5f, 15, 90);
        }
    }

    protected override void Prepare()
    {
        isJunkBeingChased = false;
        foreach (var junk in cargos) junk.PutAway();
        // The child may have left while the last piece slid in.
        IsHunting &= chosen.Count > 0;
        isShuttleTappable = IsHunting;
        shuttle.Init();
        ChooseCrew();
        Craft.SetPose(shuttlePosition, Quaternion.Identity);
        rock.Position = rockPosition;
        rock.Object.IsActive = !IsHunting;
        if (IsHunting)
        {
            PutBack();
            return;
        }
        Craft.Position = Entry;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        (shuttlePosition, rockPosition) = (Craft.Position, rock.Position);
        shuttle.OnTap += HandleShuttleTap;
        maleAstronaut.Tapped += HandleAstronautTap;
        femaleAstronaut.Tapped += HandleAstronautTap;
        cargoTrigger.Left += static junk => junk.IsCollectible = true;
        cargoTrigger.Entered += HandleJunkReturned;
        foreach (var junk in cargos)
        {
            junk.Tapped += HandleJunkTap;
            junk.Dropped += HandleJunkDragEnd;
            junk.draggable.AddSnapPeg(shuttle.pegCargoDock);
            junk.draggable.AddSnapToCharacter(maleAstronaut);
            junk.draggable.AddSnapToCharacter(femaleAstronaut);
        }
    }

    // A finger that swipes slowly sees the place before anybody has been chosen.
    protected override void OnStarted()
    {
        femaleAstronaut.Object.IsActive = false;
        maleAstronaut.Object.IsActive = false;
        Craft.Position = Entry;
        base.OnStarted();
    }

    // A pug stays on board.
    void ChooseCrew()
    {
        var pilots = SharedShuttleCargo.Instance.GetPilots();
        var (inside, outside) = pilots[1] == PilotType.Pug ? (pilots[1], pilots[0]) : (pilots[0], pilots[1]);
        shuttle.ShowPilot(inside);
        maleAstronaut.Object.IsActive = outside != PilotType.Female;
        femaleAstronaut.Object.IsActive = outside == PilotType.Female;
        astronaut = outside == PilotType.Female ? femaleAstronaut : maleAstronaut;
        astronaut.SitInSeat(astronautSeat);
        foreach (var junk in cargos) junk.AvoidedTransform = astronaut.Transform;
    }

    // The child was away in the middle of the hunt.
    void PutBack()
    {
        shuttle.SetIdle(true);
        shuttle.OpenDoors();
        for (int i = 0; i < chosen.Count; i++)
        {
            chosen[i].Appear(spots[i]);
            chosen[i].IsCollectible = true;
        }
        astronaut.Float();
        astronaut.Transform.SetPose(markAstronautStart.Position, markAstronautStart.Rotation);
    }

    IEnumerator<Wait> Arrive()
    {
        shuttle.ShowFire();
        yield return Wait.For(Craft.MoveTo(shuttlePosition + new Vector3(.5f, 0, 0), 1.6f).Eased(Ease.OutQuad));

        Sound.Fire("Shuttle_Crash", Craft);
        Sound.Fire("Shuttle_Alarm", Craft);
        After(.5f, () => Sound.Fire("Shuttle_Crew_Shocked", Craft));
        shuttle.SetPilotExpression(HumanExpression.Surprised, 1.5f);
        CameraEffects.Instance?.ShakeCamera(.3f, 0);
        rock.MoveTo(Camera.For(this).RightEdge(rockPosition, 3).Add(y: 2), 2.4f).WhenDone(() => rock.Object.IsActive = false);
        shuttle.HideFire();
        shuttle.OpenDoors();
        Craft.PunchRotation(new(0, 0, 9), 1.4f, 4, 1);
        yield return Wait.For(Craft.MoveTo(shuttlePosition, .8f));
        shuttle.SetIdle(true);
        Scatter();

        yield return Wait.Seconds(1.5f);
        astronaut.Float();
        astronaut.TurnTo(Viewer, 3);
        yield return Wait.For(astronaut.Transform.MoveTo(Doorstep, 1).Eased(Ease.InOutQuad));
        // Over the window: neither he nor the hose hides whoever looks out.
        var from = Doorstep;
        var to = markAstronautStart.Position;
        yield return Over(2, progress => astronaut.Transform.Position = Curves.Throw(from, to, 1.8f, Easing.Quadratic.Out(progress)));
        astronaut.Greet();
        isShuttleTappable = true;
        ResetTimeout();
    }

    /// <summary>All that was loaded, and two things more, shoot out of the doors.</summary>
    void Scatter()
    {
        IsHunting = true;
        var types = SharedShuttleCargo.Instance.GetCargo();
        var others = Enum.GetValues<CargoType>().Except(types).ToArray();
        Chance.Shuffle(others);
        types.AddRange(others[..ExtraPieces]);
        chosen.Clear();
        foreach (var type in types.Distinct())
        {
            var junk = Array.Find(cargos, cargo => cargo.type == type)!;
            junk.Appear(cargoTargetPoint.Position);
            junk.DriftTo(spots[chosen.Count]);
            chosen.Add(junk);
        }
    }

    void HandleShuttleTap()
    {
        ResetTimeout();
        if (!isShuttleTappable) return;
        isShuttleTappable = false;
        After(3, () => isShuttleTappable = IsHunting);
        Sound.Fire("Mobbi_Farts", Craft);
        shuttle.SetPilotExpression(HumanExpression.EmbarrassedRed, 1.5f);
        shuttle.ShowSmokePuff();
    }

    void HandleJunkTap(Cargo junk)
    {
        ResetTimeout();
        if (!IsHunting) return;
        if (junk.IsGrabbed)
        {
            HandleAstronautTap();
            return;
        }
        if (astronaut.Held is not null || isJunkBeingChased) junk.Velocity *= -4;
        else
        {
            junk.Velocity = default;
            GoGetJunk(junk);
        }
        if (junk.type == CargoType.Camera) TakePhoto(junk);
    }

    void TakePhoto(Cargo camera)
    {
        Sound.Fire("Mobbi_Tap", camera.Transform);
        photoEffect.mobbiCameraTransform = camera.Transform;
        photoEffect.DoPictureEffect();
    }

    void HandleAstronautTap()
    {
        ResetTimeout();
        if (!IsHunting) return;
        if (astronaut.Held is null)
        {
            if (chosen.Count > 0) GoGetJunk(Chance.Pick(chosen));
        }
        else astronaut.TurnTo(shuttle.cargoThrowTarget, .4f, Throw);
    }

    void GoGetJunk(Cargo junk)
    {
        if (!isJunkBeingChased) Run(Fetch(junk));
    }

    IEnumerator<Wait> Fetch(Cargo junk)
    {
        const float Duration = 3, Reach = .85f;
        bool CanGo() => junk.IsCatchable && !astronaut.draggable.IsDragging;

        isJunkBeingChased = true;
        // He may still be on his way out of the shuttle.
        yield return Wait.Until(() => astronaut.draggable.CanDrag);
        CancelTimeout();
        junk.AvoidedTransform = null;
        astronaut.TurnTo(junk.Transform);
        astronaut.SetRocketBootsEnabled(true);
        try
        {
            var origin = astronaut.Transform.Position;
            yield return Over(Reach * Duration,
                progress => astronaut.Transform.Position = Vector3.Lerp(origin, junk.Transform.Position, Reach * progress),
                asLongAs: CanGo);
        }
        finally
        {
            isJunkBeingChased = false;
            junk.AvoidedTransform = astronaut.Transform;
            astronaut.SetRocketBootsEnabled(false);
        }
        ResetTimeout();
        astronaut.TurnTo(Viewer);
        if (CanGo()) astronaut.AssignItem(junk);
    }

    void Throw()
    {
        if (astronaut.Held is not { } junk) return;
        astronaut.ReleaseItem();
        var offset = shuttle.cargoThrowTarget.Position - junk.Transform.Position;
        junk.IsCollectible = true;
        junk.Velocity = offset.Normalized() * (.75f * (offset with { Z = 0 }).LengthSquared());
        Sound.Fire("Astronaut_Jump", junk.Transform);
        astronaut.TurnTo(Viewer);
    }

    void HandleJunkDragEnd(Cargo junk)
    {
        ResetTimeout();
        bool isHome = junk.IsCollectible && !junk.IsGrabbed && cargoTrigger.Contains(junk);
        if (isHome || junk.SnapHole.AttachedPeg == shuttle.pegCargoDock) Collect(junk);
    }

    void HandleJunkReturned(Cargo junk)
    {
        if (!IsHunting || !IsActiveScene || !junk.IsCollectible || junk.draggable.IsDragging) return;
        // The child is to bring it home.
        if (!junk.IsSent && !junk.IsGrabbed)
        {
            junk.Bump();
            return;
        }
        ResetTimeout();
        Collect(junk);
    }

    void Collect(Cargo junk)
    {
        if (!chosen.Remove(junk)) return;
        // The astronaut may have carried it there.
        if (astronaut.Held == junk) astronaut.ReleaseItem();
        junk.Grabbed();
        Sound.Fire("StarAppear", Craft);
        foreach (var reward in rewardParticles) reward.Play();
        Run(SlideIn(junk));
    }

    IEnumerator<Wait> SlideIn(Cargo junk)
    {
        var start = junk.Transform.Position;
        yield return Over(.2f, progress => junk.Transform.Position = Vector3.Lerp(start, cargoTargetPoint.Position, progress));
        junk.PutAway();
        if (chosen.Count == 0 && IsHunting) Run(Leave());
    }

    /// <summary>All is back: confetti, and on they fly.</summary>
    IEnumerator<Wait> Leave()
    {
        isShuttleTappable = false;
        IsHunting = false;
        CancelTimeout();
        Sound.Fire("StarCelebration", Craft);
        shuttle.Celebrate(true);
        astronaut.Celebrate();
        yield return Wait.Seconds(3);
        Sound.Fire("Shuttle_Crew_Shocked", Craft);
        astronaut.StopFloating();
        astronaut.SetExpression(HumanExpression.Surprised, .75f);
        yield return Wait.For(astronaut.Transform.MoveTo(Doorstep, .5f).Eased(Ease.InQuad));
        yield return Wait.For(astronaut.Transform.MoveTo(astronautSeat.Position, .25f));
        astronaut.SitInSeat(astronautSeat);
        shuttle.CloseDoors();
        yield return Wait.Seconds(1);
        shuttle.SetIdle(false);
        shuttle.ShowFire();
        yield return Wait.For(Craft.MoveTo(Camera.For(this).RightEdge(shuttlePosition, 3), 1.8f).Eased(Ease.InQuad));
        SubSceneSession.Of(this).GoToNeighbour();
    }
}
