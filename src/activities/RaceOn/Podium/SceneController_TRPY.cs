namespace Mobbi.RacingCars;

/// <summary>
/// Award ceremony scene controller. The cars drive in one by one. The player puts them on the podium and awards the trophy to one of them,
/// while the spectators react.
/// </summary>
public sealed class SceneController_TRPY : AbstractSceneController<SceneController_TRPY>
{
    /// <summary>Delay before the next car drives in once a car is on the podium, in seconds.</summary>
    const float NextCarDelay = .5f;

    /// <summary>Hop height of a tapped car, in units.</summary>
    const float TapHopHeight = .2f;

    /// <summary>Cars in order of arrival. The first one is the player's car.</summary>
    public CarMovement_TRPY[] cars = [];

    public AttachPoint[] podiumPoints = [];
    public BrickHead[] brickHeads = [];
    public BaseProp trophy = null!;

    /// <summary>Attach points for the trophy, one on each car, in the order of <see cref="cars"/>.</summary>
    public AttachPoint[] trophyPoints = [];

    public CelebrationConfetti confettiCelebration = null!;
    public TRPY_RenderTexturePhotoEffect photoEffect = null!;
    public Radio_TRPY radio = null!;

    readonly Spectators spectators;
    readonly TrophyAward trophyAward;
    bool isSceneLoaded;
    int currentCarIndex;

    public SceneController_TRPY()
    {
        spectators = new(this);
        trophyAward = new(this, spectators);
    }

    public bool IsTrophyAttached => trophyAward.IsTrophyAttached;

    /// <summary>Most recent car to drive in.</summary>
    public CarMovement_TRPY CurrentCar => cars[currentCarIndex];

    public override void HandleTimeOut()
    {
        if (!IsTrophyAttached) Wobble(trophy.Object);
        if (!CurrentCar.IsOnThePodium && !CurrentCar.IsMoving) Wobble(CurrentCar.Object);
        spectators.Stroll();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < cars.Length; i++)
        {
            trophyAward.AddCar(cars[i], trophyPoints[i]);
            SubscribeTo(cars[i].carProp);
        }
    }

    protected override void Prepare()
    {
        if (radio.IsPlaying) radio.Stop();
        radio.particles.Clear();
        if (isSceneLoaded) spectators.StandStill();
        else spectators.PlaceOffScreen();
    }

    protected override void EnterBegin()
    {
        if (isSceneLoaded) return;
        currentCarIndex = 0;
        foreach (var car in cars) PrepareCar(car, isOwnCar: car == cars[0]);
        AttachPoint[] bonnetPoints = [.. cars.Select(static car => car.carComponentBuilder.Body.attachPoint)];
        foreach (var head in brickHeads) head.attachPoints = [.. bonnetPoints];
    }

    protected override void EnterComplete()
    {
        PlaySound(SFX.rcrs_trophytime_celebration_sting);
        if (!isSceneLoaded)
        {
            CurrentCar.StartMovement();
            spectators.WalkIn();
        }
        isSceneLoaded = true;
        spectators.Subscribe();
        trophyAward.Subscribe();
    }

    protected override void Leave()
    {
        if (!isSceneLoaded)
        {
            StopCoroutines();
            foreach (var car in cars) car.StopMovement();
        }
        spectators.Unsubscribe();
        trophyAward.Unsubscribe();
        photoEffect.ClearPictures();
    }

    void SubscribeTo(BaseProp carProp)
    {
        carProp.OnAttached += HandleCarAttached;
        carProp.OnDetached += HandleCarDetached;
        carProp.OnTap += HandleCarTap;
    }

    void PrepareCar(CarMovement_TRPY car, bool isOwnCar)
    {
        var builder = car.carComponentBuilder;
        if (isOwnCar) builder.GenerateCar();
        else builder.RandomCar();
        builder.Transform.LocalEulerAngles = new(0, 180, 0);
        car.StopMovement();
    }

    void HandleCarAttached(IAttachable prop, AttachPoint point)
    {
        ResetTimeout();
        PlaySoundOnTransform(SFX.rem_brick_click, Transform);
        var car = FindCar(prop);
        if (podiumPoints.Contains(point) && !car.IsOnThePodium)
        {
            car.IsOnThePodium = true;
            After(NextCarDelay, StartNextCar);
        }
        car.carProp.SetOriginPoint(point);
        spectators.TryCheer();
    }

    void StartNextCar()
    {
        if (currentCarIndex + 1 >= cars.Length) return;
        currentCarIndex++;
        CurrentCar.StartMovement();
    }

    void HandleCarDetached(IAttachable prop, AttachPoint point)
    {
        PlaySoundOnTransform(SFX.rem_brick_un_click, Transform);
        if (!podiumPoints.Contains(point)) return;
        FindCar(prop).DriverFace.Sad();
    }

    // Only the visible part of the car hops. Its object stays at the attach point.
    void HandleCarTap(ITouchable touchable)
    {
        const float TapSeconds = .2f;
        var body = FindCar(touchable).carComponentBuilder.Transform;
        Tweening.CompleteNow(body);
        PlaySoundOnTransform(SFX.rcrs_boing, body);
        body.MoveLocalTo(TapSeconds, y: body.LocalPosition.Y + TapHopHeight).WithEase(Ease.Linear).Repeat(2, LoopMode.PingPong);
    }

    internal static void Wobble(SceneObject sceneObject)
    {
        PlaySound(SFX.rem_mobbi_prompt_01);
        // A drag ends the wobble. Otherwise, the wobble would rotate the object while the player holds it.
        sceneObject.Transform.PunchRotation(new(0, 0, 10), seconds: 1).While(() => sceneObject.Get<BaseProp>() is not { IsDragging: true });
    }

    CarMovement_TRPY FindCar(object prop) => Array.Find(cars, car => car.carProp == prop)!;
}
