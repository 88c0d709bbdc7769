namespace Mobbi.RacingCars;

/// <summary>
/// The prize-giving: one car after another drives in to be put on the podium, and one of them gets the cup. All who stand around take part.
/// </summary>
public sealed class SceneController_TRPY : AbstractSceneController<SceneController_TRPY>
{
    const float NextCarDelay = .5f;
    const float TapHeight = .2f;

    /// <summary>How far a head reaches to each side, and its shortest walk.⧉2</summary>
    const float HeadRadius = .45f;
    const float MinWalkDistance = .5f;

    /// <summary>In the order in which they drive in. The first is the child's own.</summary>
    public CarMovement_TRPY[] cars = [];

    public AttachPoint[] podiumPoints = [];
    public BrickHead[] brickHeads = [];
    public BaseProp trophy = null!;

    /// <summary>One on each car, in the same order.</summary>
    public AttachPoint[] trophyPoints = [];

    public CelebrationConfetti confettiCelebration = null!;
    public TRPY_RenderTexturePhotoEffect photoEffect = null!;

    readonly Dictionary<AttachPoint, CarMovement_TRPY> trophyPointToCarMap = [];
    bool isSceneLoaded;
    int currentCarIndex;

    public bool IsTrophyAttached { get; private set; }

    /// <summary>The one that has driven in last.</summary>
    public CarMovement_TRPY CurrentCar => cars[currentCarIndex];

    static void Wobble(SceneObject sceneObject)
    {
        PlaySound(SFX.rem_mobbi_prompt_01);
        // Else it would come to rest as askew as it is now, or turn back under a finger.
        sceneObject.Transform.PunchRotation(new(0, 0, 10), 1).While(() => sceneObject.Get<BaseProp>() is not { IsDragging: true });
    }

    public override void HandleTimeOut()
    {
        if (!IsTrophyAttached) Wobble(trophy.Object);
        if (!CurrentCar.IsOnThePodium && !CurrentCar.IsMoving) Wobble(CurrentCar.Object);
        foreach (var head in brickHeads)
        {
            if (head.IsDragging || head.IsDancing || head.IsAttached) continue;
            float way = Chance.Range(MinWalkDistance, 3) * (Chance.Value < .5f ? -1 : 1);
            float free = FreeDistance(head, way);
            if (MathF.Abs(free) < MinWalkDistance) free = FreeDistance(head, -way);
            head.WalkWhileJumping(head.Transform.Position.Add(x: free), () => head.WalkWhileJumping(head.walkTarget));
        }
    }

    // Nobody walks into the podium, through a car, or out of the picture.
    static float FreeDistance(BrickHead head, float way)
    {
        var position = head.Transform.Position;
        float free = MathF.Max(MathF.Sign(way) * (Camera.For(head).ClampToView(position.Add(x: way), HeadRadius).X - position.X), 0);
        foreach (float depth in (ReadOnlySpan<float>)[-HeadRadius, HeadRadius])
        {
            var from = position + new Vector3(0, HeadRadius / 2, depth);
            if (Toybox.Physics.LineCast(from, from.Add(x: way + MathF.CopySign(HeadRadius, way)), triggers: false) is { } hit)
                free = Math.Clamp(hit.Distance - HeadRadius, 0, free);
        }
        return MathF.CopySign(free, way);
    }

    // All fans come in from the side that is nearer.
    protected override void Prepare()
    {
        if (isSceneLoaded) return;
        var camera = Camera.For(this);
        foreach (var head in brickHeads)
        {
            var to = head.walkTarget;
            head.Transform.Position = to.X < 0 ? camera.LeftEdge(to, beyond: 1) : camera.RightEdge(to, beyond: 1);
        }
    }

    protected override void EnterBegin()
    {
        if (isSceneLoaded) return;
        currentCarIndex = 0;
        for (int i = 0; i < cars.Length; i++)
        {
            var car = cars[i];
            var builder = cars[i].carComponentBuilder;
            if (i == 0) builder.GenerateCar();
            else builder.RandomCar();
            trophyPointToCarMap[trophyPoints[i]] = car;
            builder.Transform.LocalAngles = new(0, 180, 0);
            car.StopMovement();
            // The child may come twice before anything has begun.
            car.carProp.OnAttached -= HandleCarAttached;
            car.carProp.OnDetached -= HandleCarDetached;
            car.carProp.OnTap -= HandleCarTap;
            car.carProp.OnAttached += HandleCarAttached;
            car.carProp.OnDetached += HandleCarDetached;
            car.carProp.OnTap += HandleCarTap;
        }
        foreach (var head in brickHeads) head.attachPoints = [.. cars.Select(static car => car.carComponentBuilder.Body.attachPoint)];
    }

    protected override void EnterComplete()
    {
        PlaySound(SFX.rcrs_trophytime_celebration_sting);
        if (!isSceneLoaded)
        {
            CurrentCar.StartMovement();
            foreach (var head in brickHeads)
            {
                head.SetOrigin(head.walkTarget, default);
                head.WalkWhileJumping(head.walkTarget, () => head.Dance(1));
            }
        }
        isSceneLoaded = true;
        foreach (var head in brickHeads)
        {
            head.OnTap += HandleBrickHeadTap;
            head.OnDragUpdate += HandleBrickHeadDrag;
        }
        trophy.OnAttached += HandleTrophyAttached;
        trophy.OnDetached += HandleTrophyDetached;
        trophy.OnDragUpdate += HandleTrophyDrag;
        trophy.OnTap += HandleTrophyTap;
    }

    protected override void Leave()
    {
        if (!isSceneLoaded)
        {
            StopCoroutines();
            foreach (var car in cars) car.StopMovement();
        }
        foreach (var head in brickHeads)
        {
            head.OnTap -= HandleBrickHeadTap;
            head.OnDragUpdate -= HandleBrickHeadDrag;
        }
        trophy.OnAttached -= HandleTrophyAttached;
        trophy.OnDetached -= HandleTrophyDetached;
        trophy.OnDragUpdate -= HandleTrophyDrag;
        trophy.OnTap -= HandleTrophyTap;
        photoEffect.ClearPictures();
    }

    void HandleCarAttached(IAttachable prop, AttachPoint point)
    {
        ResetTimeout();
        PlaySoundOnTransform(SFX.rem_brick_click, Transform);
        var car = Array.Find(cars, car => car.carProp == prop)!;
        if (podiumPoints.Contains(point) && !car.IsOnThePodium)
        {
            car.IsOnThePodium = true;
            After(NextCarDelay, () =>
            {
                if (currentCarIndex + 1 >= cars.Length) return;
                currentCarIndex++;
                CurrentCar.StartMovement();
            });
        }
        car.carProp.SetOriginPoint(point);
        foreach (var head in brickHeads)
        {
            if (head.IsDragging) continue;
            if (head.IsWalking) break;
            float height = Chance.Range(.2f, 1);
            float seconds = Chance.Range(.3f, .6f);
            float pause = Chance.Range(.1f, .5f);
            head.ResetCube();
            if (head.IsAttached) head.Jump(1, height, seconds);
            else if (Chance.Value < .5f) head.TurnAndBob(2, height, seconds, pause);
            else head.BobUpAndDown(2, height, seconds, pause);
        }
    }

    void HandleCarDetached(IAttachable prop, AttachPoint point)
    {
        PlaySoundOnTransform(SFX.rem_brick_un_click, Transform);
        if (podiumPoints.Contains(point)) FaceOf(Array.Find(cars, car => car.carProp == prop)!).Sad();
    }

    // On the podium it stands on its point, and that stays where it is.
    void HandleCarTap(ITouchable car)
    {
        var body = cars.First(it => it.carProp == car).carComponentBuilder.Transform;
        Tweening.Finish(body);
        PlaySoundOnTransform(SFX.rcrs_boing, body);
        body.MoveLocalTo(.2f, y: body.LocalPosition.Y + TapHeight).Eased(Ease.Linear).Repeat(2, LoopMode.PingPong);
    }

    void HandleBrickHeadTap(ITouchable touchable)
    {
        ResetTimeout();
        if (touchable is BrickHead head) head.Jump(1);
    }

    void HandleBrickHeadDrag(ITouchable touchable, PointerEvent pointer) => ResetTimeout();

    void HandleTrophyTap(ITouchable touchable)
    {
        ResetTimeout();
        Wobble(trophy.Object);
    }

    void HandleTrophyDrag(ITouchable touchable, PointerEvent pointer)
    {
        // Nobody walks off just when the cup arrives.
        ResetTimeout();
        foreach (var head in brickHeads) head.face.Scream();
    }

    void HandleTrophyAttached(IAttachable prop, AttachPoint point)
    {
        ResetTimeout();
        PlaySoundOnTransform(SFX.rem_brick_click, Transform);
        if (!trophyPoints.Contains(point)) return;
        PlaySound(SFX.rcrs_trophytime_celebration_sting);
        IsTrophyAttached = true;
        if (trophyPointToCarMap.TryGetValue(point, out var car))
        {
            Wobble(car.carComponentBuilder.Object);
            FaceOf(car).Bliss();
        }
        foreach (var head in brickHeads)
        {
            if (head.IsDragging) continue;
            if (head.IsWalking) return;
            head.ResetCube();
            if (head.IsAttached) head.Jump(1);
            else head.Dance(2);
        }
        PlaySound(SFX.rem_fireworks_mixed);
        PlaySound(SFX.rem_kids_cheer);
        confettiCelebration.RevealConfetti();
    }

    void HandleTrophyDetached(IAttachable prop, AttachPoint point)
    {
        PlaySoundOnTransform(SFX.rem_brick_un_click, Transform);
        if (!trophyPoints.Contains(point)) return;
        IsTrophyAttached = false;
        if (trophyPointToCarMap.TryGetValue(point, out var car)) FaceOf(car).Scream();
    }

    static BrickHeadFace FaceOf(CarMovement_TRPY car) => car.carComponentBuilder.Character.Face;
}
