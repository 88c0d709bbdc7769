namespace Mobbi.MarketFair;

/// <summary>
/// The tractor stops before the child, vegetables drop and fall apart, and are put together again on its trailers. Then the child sends it
/// on to the fair, and it comes back with more.
/// </summary>
public sealed class SceneController_STAT : AbstractSceneController<SceneController_STAT>
{
    const float PartyDelay = 2.3f;
    const float ExpressionSeconds = .6f;
    const float LookAngle = 45;
    const float CameraTime = .5f;

    // Who drives next: they take turns, also from one visit to the next.
    static int? figIndex;

    /// <summary>All that may drop.</summary>
    public List<Vegetable_STAT> allVegetables = [];

    public UiButton greenCheckButton = null!;

    /// <summary>Holds the button, and is there when all slices are on a trailer.</summary>
    public SceneObject GoButtonUI = null!;

    public List<MarketFairTottle> drivers = [];

    public AttachPoint driverAttachPoint = null!;

    public VehiclePathFollower_STAT tractor = null!;

    /// <summary>Seconds that the whole way of the tractor would take.</summary>
    public float rideDuration = 17;

    public VFXHelper confettiEffect = null!;

    /// <summary>How a tapped slice hops: as high, in so many seconds.⧉2</summary>
    public float jumpMultiplier = 1.6f;
    public float jumpDuration = .6f;

    /// <summary>From where one looks at one, two and three trailers.</summary>
    public Func<CameraPose, int, CameraPose> poseFor = static (rest, _) => rest;

    /// <summary>On the bed of each trailer.</summary>
    public List<AttachPoint> trailerBaseAttachPoints = [];

    readonly List<Vegetable_STAT> vegetables = [];
    MarketFairTottle? currentDriver;
    int level;

    static SceneController_STAT() => World.Ended += static () => figIndex = null;

    /// <summary>Those of this round.</summary>
    public IReadOnlyList<Vegetable_STAT> Vegetables => vegetables;

    /// <summary>The number of the round in this visit.</summary>
    public int Level => level;

    /// <summary>The trailers that are here.</summary>
    public IEnumerable<AttachPoint> Beds => trailerBaseAttachPoints.Take(Ride.Trailers);

    Ride Ride => Ride.ForLevel(level);

    SubSceneCamera SceneCamera => SubSceneSession.Of(this).Camera;

    IEnumerable<Bricks_STAT> Pieces => vegetables.SelectMany(static vegetable => vegetable.pieces);

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        tractor.SetVisible(true);
        SetUpDriver();
        RideTractor();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        GoButtonUI.IsActive = false;
        confettiEffect.Stop();
        foreach (string sound in (ReadOnlySpan<string>)[SFX.mf_mobbi_truck_engine_rev, SFX.mf_mobbi_truck_engine_loop,
            SFX.mf_mobbi_truck_engine_start, SFX.mf_mobbi_truck_beep, SFX.mf_kids_cheer, SFX.mf_fireworks_mixed]) Sound.Stop(sound);
    }

    /// <summary>The first slice that lies about wobbles, and so does the button, if it can be pressed.</summary>
    public override void HandleTimeOut()
    {
        Pieces.FirstOrDefault(static piece => !piece.IsAttached)?.Wobble();
        if (!greenCheckButton.IsInteractable) return;
        Sound.PlayIfIdle(SFX.default_prompt);
        greenCheckButton.Transform.ShakeScale(new(.3f), .5f, 12);
    }

    /// <summary>Everywhere that a slice can be put: onto a free trailer, and onto what stands there already.</summary>
    public List<AttachPoint> PlacesFor(Bricks_STAT piece) =>
    [
        .. Beds.Concat(Pieces.Where(other => other.IsLoaded && !other.Transform.IsDescendantOf(piece.Transform) && other != piece)
            .Select(static other => other.topAttachPoint)).Where(attachPoint => attachPoint.CanAttach(piece)),
    ];

    /// <summary>Called whenever a slice has come to a place or left it.</summary>
    public void CheckCompletion()
    {
        bool isComplete = vegetables.Count > 0 && Pieces.All(static piece => piece.IsAttached && piece.IsTouchable && !piece.IsDragging);
        // Out of the way of slices, too, when one has been taken off again.
        GoButtonUI.IsActive = isComplete;
        greenCheckButton.IsInteractable = isComplete;
    }

    protected override void Prepare()
    {
        SceneCamera.Pose = SceneCamera.DefaultPose;
        foreach (var vegetable in allVegetables) PutAway(vegetable);
        vegetables.Clear();
        foreach (var driver in drivers) driver.Object.IsActive = false;
        tractor.SetVisible(false);
        GoButtonUI.IsActive = false;
        greenCheckButton.IsInteractable = false;
        level = 0;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        greenCheckButton.Clicked += GreenButtonClicked;
        tractor.OnComplete += HandleTractorComplete;
        foreach (var driver in drivers)
        {
            driver.head.lookRangeMaxAngle = LookAngle;
            driver.IsDraggable = false;
            driver.OnTap += _ => HandleFigTap(driver);
        }
        foreach (var vegetable in allVegetables)
        {
            foreach (var piece in vegetable.pieces)
            {
                piece.OnTap += _ => HandlePiecesTap(piece);
                piece.OnDragBegin += (_, _) => CancelTimeout();
                piece.OnDragEnd += (_, _) => ResetTimeout();
            }
        }
    }

    void SetUpDriver()
    {
        int next = figIndex ?? Chance.Range(0, drivers.Count);
        foreach (var driver in drivers)
        {
            driver.Detach();
            driver.Object.IsActive = driver == drivers[next];
        }
        currentDriver = drivers[next];
        currentDriver.AttachToPoint(driverAttachPoint);
        currentDriver.animator.IsSitting = true;
        figIndex = (next + 1) % drivers.Count;
    }

    void RideTractor()
    {
        level++;
        foreach (var (i, trailer) in tractor.trailers.Index()) trailer.Object.IsActive = i < Ride.Trailers;
        if (Ride.Trailers > 1) SceneCamera.MoveTo(poseFor(SceneCamera.DefaultPose, Ride.Trailers), CameraTime);
        vegetables.Clear();
        foreach (var (number, slices) in Ride.Vegetables) vegetables.AddRange(SelectRandomVeggies(number, slices));
        tractor.FollowTrack(rideDuration, Ride.ReachPoint, DropVeggies);
    }

    IEnumerable<Vegetable_STAT> SelectRandomVeggies(int number, int slices)
    {
        var fitting = allVegetables.FindAll(vegetable => vegetable.pieces.Count == slices);
        Chance.Shuffle(fitting);
        return fitting.Take(number);
    }

    // To the right, to both sides, or all along: where they hide the least.
    void DropVeggies()
    {
        ResetTimeout();
        var camera = Camera.For(this);
        foreach (var (i, vegetable) in vegetables.Index())
        {
            vegetable.Object.IsActive = true;
            var position = vegetable.Transform.Position;
            float left = camera.LeftEdge(position).X;
            float right = camera.RightEdge(position).X;
            vegetable.FallFromSky(float.Lerp(left, right, vegetables.Count == 1 ? .78f : .2f + .6f * i / (vegetables.Count - 1)));
        }
    }

    void HandlePiecesTap(Bricks_STAT piece)
    {
        Sound.Play(piece.veggieParent.oneShot, piece.Transform);
        if (piece.IsHopping || piece.IsAttached || !vegetables.Contains(piece.veggieParent)) return;
        ResetTimeout();
        var attachPoint = piece.IsBaseBrick ? Beds.FirstOrDefault(static bed => bed.IsAvailable)
            : piece.parentBrick!.IsLoaded && piece.parentAttachPoint!.IsAvailable ? piece.parentAttachPoint : null;
        if (attachPoint is null) piece.PunchPosition();
        else piece.HopTo(attachPoint, jumpMultiplier, jumpDuration);
    }

    void GreenButtonClicked()
    {
        ResetTimeout();
        Sound.PlayIfIdle(SFX.mf_ui_button_press_01);
        bool isRight = true;
        foreach (var piece in Pieces)
        {
            piece.CheckVisibility = false;
            piece.IsTouchable = false;
            isRight &= piece.IsBaseBrick || piece.AttachPoint == piece.parentAttachPoint;
        }
        GoButtonUI.IsActive = false;
        greenCheckButton.IsInteractable = false;
        if (!isRight)
        {
            MoveAway();
            return;
        }
        foreach (var vegetable in vegetables)
            foreach (var mood in (ReadOnlySpan<Vector3>)[VeggieExpression.Laughing, VeggieExpression.LaughingX, VeggieExpression.Surprised,
                VeggieExpression.SurprisedX]) vegetable.vegExpression.PushExpression(mood, ExpressionSeconds, false);
        var singer = Chance.Pick(vegetables);
        Sound.PlayIfIdle(singer.sting, singer.Transform);
        Routines.Add(After(PartyDelay, () =>
        {
            MoveAway();
            Sound.PlayIfIdle(SFX.mf_fireworks_mixed);
            Sound.PlayIfIdle(SFX.mf_kids_cheer);
            confettiEffect.Play();
            foreach (var vegetable in vegetables) vegetable.vegExpression.SetExpression(VeggieExpression.BrickDefault);
        }));
    }

    void MoveAway()
    {
        currentDriver!.WhenIdle(WaveGoodbye);
        tractor.FollowTrackToEnd(Ride.ReachPoint);
    }

    void WaveGoodbye() => currentDriver!.TrySetState(new RightHandSittingWavingState(new IdleState()));

    void HandleTractorComplete(VehiclePathFollower_STAT tractor)
    {
        ResetVeggies();
        SetUpDriver();
        ResetTimeout();
        RideTractor();
    }

    void ResetVeggies()
    {
        foreach (var vegetable in vegetables) PutAway(vegetable);
        vegetables.Clear();
    }

    static void PutAway(Vegetable_STAT vegetable)
    {
        vegetable.Object.IsActive = true;
        // From the top down, so that each leaves before what it stands on.
        foreach (var piece in Enumerable.Reverse(vegetable.pieces)) piece.AttachToParent();
        vegetable.SetInitialPosition();
        vegetable.Object.IsActive = false;
    }

    void HandleFigTap(MarketFairTottle figure)
    {
        ResetTimeout();
        figure.IsTapHandled = true;
        figure.WaveAtWhileDriving();
    }
}
