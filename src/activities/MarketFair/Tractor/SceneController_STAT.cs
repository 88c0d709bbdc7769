namespace Mobbi.MarketFair;

/// <summary>
/// Tractor controller. The tractor arrives, and vegetables fall from the sky and break into slices. The player rebuilds them on the
/// trailers and sends the tractor to the fair, and the next level starts.
/// </summary>
public sealed class SceneController_STAT : AbstractSceneController<SceneController_STAT>
{
    /// <summary>Delay of the confetti after the start of the vegetables' music, in seconds.</summary>
    const float PartyDelay = 2.3f;

    /// <summary>Time that the camera takes to zoom out for more trailers, in seconds.</summary>
    const float CameraTime = .5f;

    /// <summary>All vegetables in the sub-scene. Each level uses some of them.</summary>
    public List<Vegetable_STAT> allVegetables = [];

    public UiButton greenCheckButton = null!;

    /// <summary>Parent object of the button that sends the tractor away. Only active while all slices are on trailers.</summary>
    public SceneObject GoButtonUI = null!;

    public List<MarketFairTottle> drivers = [];

    public AttachPoint driverAttachPoint = null!;

    /// <summary>Attach points on the trailers, from front to back.</summary>
    public List<AttachPoint> trailerBaseAttachPoints = [];

    public VehiclePathFollower_STAT tractor = null!;

    /// <summary>Duration of a non-stop ride along the whole path, in seconds.</summary>
    public float rideDuration = 17;

    public VFXHelper confettiEffect = null!;

    /// <summary>Height of a slice's jump after a tap, in units.</summary>
    public float jumpMultiplier = 1.6f;

    /// <summary>Duration of a slice's jump after a tap, in seconds.</summary>
    public float jumpDuration = .6f;

    /// <summary>Returns a camera pose with all trailers in view. The arguments are the default pose and the number of trailers.</summary>
    public Func<CameraPose, int, CameraPose> getCameraPose = static (defaultPose, _) => defaultPose;

    readonly List<Vegetable_STAT> vegetables = [];
    readonly TrailerLoad load;
    readonly TractorDrivers tractorDrivers;

    public SceneController_STAT()
    {
        load = new(vegetables);
        tractorDrivers = new(this);
    }

    /// <summary>Vegetables of the current level.</summary>
    public IReadOnlyList<Vegetable_STAT> Vegetables => vegetables;

    /// <summary>Current level number. Restarts at 1 each time the player enters the sub-scene.</summary>
    public int Level { get; private set; }

    /// <summary>Attach points on the trailers of the current level, from front to back.</summary>
    public IEnumerable<AttachPoint> ActiveTrailerPoints => trailerBaseAttachPoints.Take(Ride.Trailers);

    Ride Ride => Ride.ForLevel(Level);

    SubSceneCamera SceneCamera => SubSceneSession.FindFor(this).Camera;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        tractor.SetVisible(true);
        tractorDrivers.SetUpDriver();
        RideTractor();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        GoButtonUI.IsActive = false;
        confettiEffect.Stop();
        ReadOnlySpan<string> sounds =
        [
            SFX.mf_mobbi_truck_engine_rev, SFX.mf_mobbi_truck_engine_loop, SFX.mf_mobbi_truck_engine_start, SFX.mf_mobbi_truck_beep,
            SFX.mf_kids_cheer, SFX.mf_fireworks_mixed,
        ];
        foreach (string sound in sounds) Sound.Stop(sound);
    }

    /// <summary>Prompts an idle player by wobbling a loose slice, or the button if the tractor is ready to leave.</summary>
    public override void HandleTimeOut()
    {
        load.Pieces.FirstOrDefault(static piece => !piece.IsAttached)?.Wobble();
        if (!greenCheckButton.IsInteractable) return;
        Sound.PlayIfIdle(SFX.default_prompt);
        greenCheckButton.Transform.ShakeScale(new(.3f), seconds: .5f, vibrato: 12);
    }

    /// <summary>Returns all free attach points for a slice, on the trailers and on slices that are already loaded.</summary>
    public List<AttachPoint> FindAttachPoints(Bricks_STAT piece) => load.FindAttachPoints(piece, ActiveTrailerPoints);

    /// <summary>Shows the button that sends the tractor away if all slices are on trailers, and hides it otherwise.</summary>
    public void CheckCompletion()
    {
        // Hide the button if a slice has been taken off again, because it would cover the slices.
        ShowGoButton(load.IsComplete);
    }

    /// <summary>Resets the sub-scene: hides the tractor and all vegetables, and resets the camera.</summary>
    protected override void Prepare()
    {
        SceneCamera.Pose = SceneCamera.DefaultPose;
        foreach (var vegetable in allVegetables) TrailerLoad.Reassemble(vegetable);
        vegetables.Clear();
        foreach (var driver in drivers) driver.Object.IsActive = false;
        tractor.SetVisible(false);
        ShowGoButton(false);
        Level = 0;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        greenCheckButton.Clicked += GreenButtonClicked;
        tractor.OnComplete += HandleTractorComplete;
        tractorDrivers.PrepareAll();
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

    void ShowGoButton(bool isShown)
    {
        GoButtonUI.IsActive = isShown;
        greenCheckButton.IsInteractable = isShown;
    }

    /// <summary>Starts the next level. The tractor arrives, and then the vegetables fall from the sky.</summary>
    void RideTractor()
    {
        Level++;
        HitchTrailers(Ride.Trailers);
        vegetables.Clear();
        foreach (var (number, slices) in Ride.Vegetables) vegetables.AddRange(SelectRandomVeggies(number, slices));
        tractor.FollowTrack(rideDuration, Ride.ReachPoint, DropVeggies);
    }

    /// <summary>Sets the number of trailers, and zooms out to keep all of them in view.</summary>
    void HitchTrailers(int count)
    {
        foreach (var (i, trailer) in tractor.trailers.Index()) trailer.Object.IsActive = i < count;
        if (count > 1) SceneCamera.MoveTo(getCameraPose(SceneCamera.DefaultPose, count), CameraTime);
    }

    IEnumerable<Vegetable_STAT> SelectRandomVeggies(int number, int slices)
    {
        var candidates = allVegetables.FindAll(vegetable => vegetable.pieces.Count == slices);
        GameRandom.Shuffle(candidates);
        return candidates.Take(number);
    }

    // Drops the vegetables from the sky, distributed over the width of the view.
    void DropVeggies()
    {
        ResetTimeout();
        foreach (var (i, vegetable) in vegetables.Index())
        {
            vegetable.Object.IsActive = true;
            vegetable.FallFromSky(LandingPlaces.GetX(vegetable, i, vegetables.Count));
        }
    }

    /// <summary>
    /// Responds to a tap on a slice. A loose slice jumps to its correct attach point, or hops on the spot if that point is not available.
    /// </summary>
    void HandlePiecesTap(Bricks_STAT piece)
    {
        Sound.Play(piece.veggieParent.tapSound, piece.Transform);
        if (piece.IsHopping || piece.IsAttached || !vegetables.Contains(piece.veggieParent)) return;
        ResetTimeout();
        var attachPoint = TrailerLoad.FindCorrectAttachPoint(piece, ActiveTrailerPoints);
        if (attachPoint is null) piece.PunchPosition();
        else piece.HopTo(attachPoint, jumpMultiplier, jumpDuration);
    }

    void GreenButtonClicked()
    {
        ResetTimeout();
        Sound.PlayIfIdle(SFX.mf_ui_button_press_01);
        foreach (var piece in load.Pieces)
        {
            piece.CheckVisibility = false;
            piece.IsTouchable = false;
        }
        ShowGoButton(false);
        if (load.IsCorrect) Celebrate();
        else DriveAway();
    }

    void Celebrate()
    {
        foreach (var vegetable in vegetables) vegetable.Rejoice();
        var singer = GameRandom.Pick(vegetables);
        Sound.PlayIfIdle(singer.stingSound, singer.Transform);
        Routines.Add(After(PartyDelay, LeaveWithFireworks));
    }

    void LeaveWithFireworks()
    {
        DriveAway();
        Sound.PlayIfIdle(SFX.mf_fireworks_mixed);
        Sound.PlayIfIdle(SFX.mf_kids_cheer);
        confettiEffect.Play();
        foreach (var vegetable in vegetables) vegetable.vegExpression.SetExpression(VeggieExpression.BrickDefault);
    }

    /// <summary>Sends the tractor off to the fair, with the driver waving goodbye.</summary>
    void DriveAway()
    {
        tractorDrivers.WaveGoodbye();
        tractor.FollowTrackToEnd(Ride.ReachPoint);
    }

    void HandleTractorComplete(VehiclePathFollower_STAT tractor)
    {
        ResetVeggies();
        tractorDrivers.SetUpDriver();
        ResetTimeout();
        RideTractor();
    }

    void ResetVeggies()
    {
        foreach (var vegetable in vegetables) TrailerLoad.Reassemble(vegetable);
        vegetables.Clear();
    }
}
