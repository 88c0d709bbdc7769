using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad;

/// <summary>
/// Controller of the camp sub-scene. A car brings two campers and a packed caravan. The player lets the campers out, unpacks the props,
/// lights the fire, and gives the campers drinks, the guitar and their bed.
/// </summary>
public sealed class StopForTheNightSceneController : AbstractSceneController<StopForTheNightSceneController>
{
    /// <summary>Duration of a camper's jump onto a seat or into bed, in seconds.</summary>
    const float JumpTime = .4f;

    /// <summary>Delay before a full mug appears after the last sip from the previous one, in seconds.</summary>
    const float NewMugDelay = .5f;

    /// <summary>Zero-based index of the camp's current background, or null before the first visit.</summary>
    static int? backgroundIndex;

    public StopForTheNightCar car = null!;

    /// <summary>Points of the car's path to its parking place.</summary>
    public Transform[] pathPoints = [];

    public StopForTheNightTottle lorvo = null!;
    public StopForTheNightTottle dulva = null!;

    /// <summary>Attach point of the guitar on the car.</summary>
    public AttachPoint guitarCarAttachPoint = null!;

    /// <summary>Point to which the camper Lorvo jumps when he leaves the car.</summary>
    public Transform lorvoReachPoint = null!;

    /// <summary>Point to which the camper Dulva jumps when she leaves the car.</summary>
    public Transform dulvaReachPoint = null!;

    /// <summary>All props that are packed in the caravan.</summary>
    public List<StopForTheNightProp> items = [];

    /// <summary>Height of the arc in which props fly out of the caravan, in units.</summary>
    public float jumpMultiplier = 1;

    /// <summary>Duration of a prop's flight out of the caravan, in seconds.</summary>
    public float jumpDuration = 2;

    public StopForTheNightGuitar guitar = null!;
    public StopForTheNightProp bed = null!;

    /// <summary>Stool that is packed below the other one, and can only be unpacked after it.</summary>
    public StopForTheNightProp bottomStool = null!;

    public StopForTheNightFire campfire = null!;

    /// <summary>Obstacle around the campfire, which the campers avoid.</summary>
    public AgentObstacle campfireObstacle = null!;

    public StopForTheNightAnimalController animals = null!;

    /// <summary>Backgrounds of the camp. Only one of them is visible on each visit.</summary>
    public List<SceneObject> backgrounds = [];

    /// <summary>Coroutine in which a camper plays the guitar, or null.</summary>
    Coroutine? singing;

    static StopForTheNightSceneController() => World.Ended += static () => backgroundIndex = null;

    StopForTheNightTottle[] Campers => [dulva, lorvo];

    /// <summary>Returns a camper who can play the guitar now, or null. The camper Dulva can only play while standing.</summary>
    public StopForTheNightTottle? GetGuitarist()
    {
        if (dulva is { IsFree: true, IsSitting: false }) return dulva;
        return lorvo.IsFree ? lorvo : null;
    }

    /// <summary>Returns a camper with free hands, or null.</summary>
    public StopForTheNightTottle? GetFigToHoldMug() => Array.Find(Campers, static camper => camper.IsFree);

    /// <summary>Returns a standing camper with free hands, or null.</summary>
    public StopForTheNightTottle? GetAvailableFig() => Array.Find(Campers, static camper => camper is { IsFree: true, IsSitting: false });

    /// <summary>Returns an unpacked stool that is free, or null.</summary>
    public StopForTheNightProp? GetAvailableStool() =>
        items.Find(static item => item is { PropName: SFTNPropName.Stool, IsPlacedOnGround: true, SittingPoint.IsAvailable: true });

    public bool IsUnpackingDone() => !items.Exists(static item => item.IsPacked);

    /// <summary>
    /// Called when a prop has been placed on the ground: makes the campers walk around the prop. A stool also becomes a seat and can no
    /// longer be dragged.
    /// </summary>
    public void SetUpPlacedProp(StopForTheNightProp prop)
    {
        if (prop.PropName == SFTNPropName.Stool)
        {
            prop.Require<MobbiTouchInput>().IsDraggable = false;
            bottomStool.IsTouchable = true;
            foreach (var camper in Campers) camper.AddAttachPoint(prop.SittingPoint!);
        }
        AddObstacleToFigs(prop.Obstacle);
    }

    public void AddObstacleToFigs(AgentObstacle? obstacle)
    {
        if (obstacle is null) return;
        foreach (var camper in Campers) camper.agent.AddObstacle(obstacle);
    }

    public void RemoveObstacleFromFigs(AgentObstacle? obstacle)
    {
        if (obstacle is null) return;
        foreach (var camper in Campers) camper.agent.RemoveObstacle(obstacle);
    }

    /// <summary>Makes the guitar wobble after a short delay, as a hint. Has no effect if the guitar is not on the ground.</summary>
    public void GuitarPrompt()
    {
        ResetTimeout();
        if (guitar.IsPlacedOnGround) After(.5f, WobbleGuitar);
    }

    /// <summary>Plays a sound at a target, unless it is already playing there or the player is in another sub-scene.</summary>
    public void PlaySoundOnTransform(string id, Transform target)
    {
        if (IsActiveScene) Sound.PlayIfIdle(id, target);
    }

    /// <summary>Shows the player a hint for the next step at the camp, such as a prop that wobbles.</summary>
    public override void HandleTimeOut()
    {
        if (Array.Exists(Campers, static camper => camper.IsInCar)) WaveFromCar();
        else if (!IsUnpackingDone()) WobblePackedItems();
        else if (IsGuitarWanted()) WobbleGuitar();
        else if (GetAvailableFig() is { } idleCamper) SendFigToStool(idleCamper, GetAvailableStool());
        else WobblePot();
    }

    /// <summary>Whether a camper sits with free hands while the guitar is on the ground, so that a camper could play it.</summary>
    bool IsGuitarWanted()
    {
        bool hasIdleSitter = Array.Exists(Campers, static camper => camper is { IsSitting: true, IsHoldingProp: false });
        return hasIdleSitter && guitar.IsPlacedOnGround && GetGuitarist() is not null;
    }

    /// <summary>Makes the pot wobble as a hint, if it is on the ground.</summary>
    void WobblePot()
    {
        if (items.Find(static item => item.PropName == SFTNPropName.Pot) is not { IsPlacedOnGround: true } pot) return;
        pot.Wobble();
        PlaySoundOnTransform(SFX.default_prompt_01, pot.Transform);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var sceneObject in TravellingObjects) sceneObject.IsActive = true;
        foreach (var camper in Campers) camper.AddAttachPoint(camper.bedAttachPoint);
        car.Ride([.. pathPoints.Select(static point => point.Position)]);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        StopCoroutines();
        foreach (var camper in Campers)
        {
            Sound.Stop(camper.song, camper.Transform);
            Sound.Stop(VO.character_snore, camper.Transform);
        }
    }

    protected override void Prepare()
    {
        backgroundIndex = ((backgroundIndex ?? GameRandom.Range(0, backgrounds.Count)) + 1) % backgrounds.Count;
        for (int i = 0; i < backgrounds.Count; i++) backgrounds[i].IsActive = i == backgroundIndex;
        campfire.Extinguish();
        guitar.Get<Guitar>()?.Remove();
        car.Leave();
        Pack();
        animals.ResetAnimals();
        // Stops all coroutines, including the pending refill of an empty mug.
        StopCoroutines();
        foreach (var sceneObject in TravellingObjects) sceneObject.IsActive = false;
    }

    protected override void OnStarted()
    {
        car.OnTap += HandleCarTouch;
        car.OnDragBegin += (touchable, _) => HandleCarTouch(touchable);
        guitar.OnTap += HandlePropTap;
        foreach (var item in items) item.OnTap += HandlePropTap;
        foreach (var camper in Campers)
        {
            camper.OnTap += HandleFigTap;
            camper.OnDragBegin += (_, _) => CancelTimeout();
            camper.OnDragEnd += (_, _) => ResetTimeout();
            camper.OnPropReleased += HandlePropReleased;
            camper.OnGuitarStart += player => Restart(ref singing, Sing(player));
            camper.OnGuitarStop += player =>
            {
                singing?.Stop();
                Sound.Stop(player.song, player.Transform);
            };
            camper.agent.AddObstacle(campfireObstacle);
        }
        base.OnStarted();
    }

    // Objects that arrive at the camp with the car, including the car itself.
    IEnumerable<SceneObject> TravellingObjects =>
        [.. items.Select(static item => item.Object), guitar.Object, dulva.Object, lorvo.Object, car.Object];

    /// <summary>Prepares the start of a visit: moves the campers into the car, and all props into the caravan.</summary>
    void Pack()
    {
        RestCampers();
        PackItems();
        campfire.pot.AddAttachPoint(campfire.potCookPoint!);
        bottomStool.IsTouchable = false;
        SeatCampersInCar();
    }

    void RestCampers()
    {
        foreach (var camper in Campers)
        {
            camper.Object.IsActive = true;
            camper.Rest();
            camper.ClearAttachPoints();
        }
    }

    void PackItems()
    {
        foreach (var item in items.Append(guitar))
        {
            item.Object.IsActive = true;
            RemoveObstacleFromFigs(item.Obstacle);
            item.Pack();
            item.Get<Drink>()?.NumDrinksTakenn = 0;
        }
    }

    void SeatCampersInCar()
    {
        foreach (var camper in Campers)
        {
            camper.AttachToPoint(camper.carAttachPoint);
            // A touch on the campers in the car counts as a touch on the car.
            camper.Require<MobbiTouchInput>().IsEnabled = false;
        }
    }

    void WaveFromCar()
    {
        foreach (var camper in Campers)
        {
            if (camper.IsInCar) camper.WaveAt(null);
        }
        car.Honk();
    }

    void WobblePackedItems()
    {
        foreach (var item in items)
        {
            if (item.IsPacked) item.Wobble();
        }
        PlaySoundOnTransform(SFX.default_prompt_01, items[0].Transform);
    }

    // Called when the player touches the car: makes the campers leave the car one after the other.
    void HandleCarTouch(ITouchable touchable)
    {
        if (!car.HasEnteredScene) return;
        if (dulva.IsInCar) dulva.Do(task => GetOut(task, dulva, dulvaReachPoint));
        else if (lorvo.IsInCar) lorvo.Do(BringGuitar);
    }

    IEnumerator<Wait> GetOut(FigureTask task, StopForTheNightTottle camper, Transform target)
    {
        yield return task.HopTo(() => target, duration: .5f);
        EnableTouches(camper);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
    }

    /// <summary>Coroutine in which the camper Lorvo carries the guitar to its place. Afterwards, the campers can play it.</summary>
    IEnumerator<Wait> BringGuitar(FigureTask task)
    {
        guitar.IsTouchable = false;
        lorvo.IsTouchable = false;
        try
        {
            yield return task.HopTo(() => lorvoReachPoint, duration: .5f);
            PlaySoundOnTransform(SFX.or_uke_on_touch, guitar.Transform);
            guitar.Detach();
            guitar.AttachToPoint(lorvo.GetHoldPoint(guitar));
            yield return Wait.Seconds(1);
            yield return task.Seek(guitar.GroundAttachPoint.Transform, stoppingDistance: .7f);
        }
        finally
        {
            guitar.IsTouchable = true;
            lorvo.IsTouchable = true;
            if (this.IsAlive() && !lorvo.IsInCar && IsActiveScene)
            {
                guitar.Detach();
                guitar.GroundAttachPoint.Attach(guitar);
                guitar.Object.GetOrAdd<Guitar>();
                EnableTouches(lorvo);
            }
        }
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        ResetTimeout();
    }

    // Makes a camper who has left the car respond to touches, and able to hold props.
    void EnableTouches(StopForTheNightTottle camper)
    {
        camper.Require<MobbiTouchInput>().IsEnabled = true;
        foreach (var item in items.Append(guitar))
        {
            if (item.PropName is not (SFTNPropName.Bed or SFTNPropName.Stool)) item.AddAttachPoint(camper.GetHoldPoint(item));
        }
    }

    void HandlePropTap(ITouchable touchable)
    {
        ResetTimeout();
        if (!car.HasEnteredScene || touchable is not StopForTheNightProp prop || prop == guitar) return;
        if (prop.IsPacked) RunCoroutine(Fly(prop, prop.GroundAttachPoint));
        else if (prop.IsPlacedOnGround) UseProp(prop);
        // A tap on a prop in the hands of a camper counts as a tap on the camper.
        else if (prop.AttachPoint is PropHoldPoint hand && hand.GetInParents<StopForTheNightTottle>() is { } holder) HandleFigTap(holder);
    }

    // Makes a camper use a prop that is on the ground, such as a stool or a mug.
    void UseProp(StopForTheNightProp prop)
    {
        switch (prop.PropName)
        {
            case SFTNPropName.Pot:
                if (campfire.potCookPoint!.IsAvailable) RunCoroutine(Fly(prop, campfire.potCookPoint));
                break;
            case SFTNPropName.Mug when GetFigToHoldMug() is { } drinker:
                prop.Detach();
                PlaySoundOnTransform(SFX.default_jump, prop.Transform);
                prop.AttachToPoint(drinker.GetHoldPoint(prop));
                break;
            case SFTNPropName.Stool:
                SendFigToStool(GetAvailableFig(), prop);
                break;
            case SFTNPropName.Bed:
                SendFigToBed();
                break;
        }
    }

    void SendFigToBed()
    {
        // A camper who has just woken up still sits in bed, and can fall asleep again immediately.
        var awakeInBed = Array.Find(Campers,
            static camper => camper is { IsIdle: true, IsHoldingProp: false } && camper.AttachPoint == camper.bedAttachPoint);
        if (awakeInBed is not null)
        {
            awakeInBed.FallAsleep();
            return;
        }
        var freeCamper = Array.Find(Campers,
            static camper => camper is { IsFree: true, IsSitting: false, bedAttachPoint.IsAvailable: true });
        freeCamper?.Do(task => GoToBed(task, freeCamper));
    }

    /// <summary>Coroutine in which a prop flies to an attach point. The prop ignores touches until it arrives.</summary>
    IEnumerator<Wait> Fly(StopForTheNightProp prop, AttachPoint attachPoint)
    {
        prop.IsTouchable = false;
        prop.Detach();
        attachPoint.ReserveFor(prop);
        PlaySoundOnTransform(SFX.default_jump, prop.Transform);
        var startPosition = prop.Transform.Position;
        var startRotation = prop.Transform.Rotation;
        try
        {
            yield return Over(jumpDuration, progress =>
            {
                var position = Curves.GetThrowPosition(startPosition, attachPoint.Transform.Position, jumpMultiplier, progress);
                var rotation = Quaternion.Lerp(startRotation, attachPoint.Transform.Rotation, progress);
                prop.Transform.SetPose(position, Quaternion.Normalize(rotation));
            });
        }
        finally
        {
            attachPoint.CancelReservationFor(prop);
            prop.IsTouchable = true;
        }
        attachPoint.Attach(prop);
        Sound.PlayIfIdle(SFX.default_brick_drop_01, prop.Transform);
    }

    void SendFigToStool(StopForTheNightTottle? camper, StopForTheNightProp? stool)
    {
        if (camper is null || stool?.SittingPoint is not { IsAvailable: true } seat) return;
        camper.Do(task => SitDown(task, camper, stool, seat));
    }

    IEnumerator<Wait> SitDown(FigureTask task, StopForTheNightTottle camper, StopForTheNightProp stool, AttachPoint seat)
    {
        camper.agent.RemoveObstacle(stool.Obstacle!);
        try
        {
            if (camper.IsHoldingProp) yield return task.SeekAttachPoint(seat, stoppingDistance: .7f);
            else
            {
                yield return task.Seek(seat.Transform, stoppingDistance: .9f);
                yield return task.JumpOnto(seat, JumpTime);
            }
        }
        finally
        {
            camper.agent.AddObstacle(stool.Obstacle!);
            ResetTimeout();
        }
    }

    IEnumerator<Wait> GoToBed(FigureTask task, StopForTheNightTottle camper)
    {
        camper.agent.RemoveObstacle(bed.Obstacle!);
        try
        {
            yield return task.Seek(camper.bedAttachPoint.Transform, stoppingDistance: 1.1f);
            yield return task.JumpOnto(camper.bedAttachPoint, JumpTime);
        }
        finally
        {
            camper.agent.AddObstacle(bed.Obstacle!);
            ResetTimeout();
        }
        camper.FallAsleep();
    }

    /// <summary>
    /// Called when the player taps a camper: makes the camper use a held prop. A camper with a mug sits down, and a camper with the pot
    /// brings it to the fire.
    /// </summary>
    void HandleFigTap(ITouchable touchable)
    {
        ResetTimeout();
        if (touchable is not StopForTheNightTottle { IsHoldingProp: true, IsSitting: false, IsBusy: false } camper) return;
        switch (camper.HeldProps[0])
        {
            case StopForTheNightProp { PropName: SFTNPropName.Mug }:
                SendFigToStool(camper, GetAvailableStool());
                break;
            case StopForTheNightProp { PropName: SFTNPropName.Pot } pot:
                camper.Do(task => CarryPot(task, camper, pot));
                break;
        }
    }

    IEnumerator<Wait> CarryPot(FigureTask task, StopForTheNightTottle camper, StopForTheNightProp pot)
    {
        camper.agent.RemoveObstacle(campfireObstacle);
        try
        {
            yield return task.Seek(campfire.Transform, stoppingDistance: 1);
            // The player may have taken the pot away in the meantime.
            if (!camper.HeldProps.Contains(pot)) yield break;
            pot.Detach();
            campfire.potCookPoint!.Attach(pot);
        }
        finally
        {
            camper.agent.AddObstacle(campfireObstacle);
            ResetTimeout();
        }
    }

    /// <summary>
    /// Called when a camper releases a prop. An empty mug is refilled: after a delay, a full mug appears at its place on the ground.
    /// </summary>
    void HandlePropReleased(MobbiTottle figure, IAttachable prop, AttachPoint point)
    {
        if (prop is not StopForTheNightProp mug || mug.Get<Drink>() is not { IsConsumed: true } drink) return;
        After(NewMugDelay, () =>
        {
            drink.NumDrinksTakenn = 0;
            mug.Object.IsActive = true;
            mug.IsTouchable = true;
            mug.GroundAttachPoint.Attach(mug);
            Sound.PlayIfIdle(SFX.default_item_appear_01, mug.Transform);
        });
    }

    void WobbleGuitar()
    {
        guitar.Wobble();
        PlaySoundOnTransform(SFX.or_uke_on_touch, guitar.Transform);
    }

    /// <summary>Coroutine that plays the camper's guitar music in a loop.</summary>
    IEnumerator<Wait> Sing(StopForTheNightTottle player)
    {
        // A standing camper turns to the camera, so that the player can reach the guitar.
        var startRotation = player.Transform.Rotation;
        if (!player.IsAttached)
        {
            yield return Over(.25f, progress =>
                player.Transform.Rotation = Quaternion.Slerp(startRotation, MobbiTottle.FacingCamera, progress));
        }
        while (true)
        {
            PlaySoundOnTransform(player.song, player.Transform);
            yield return Wait.Seconds(1);
        }
    }
}
