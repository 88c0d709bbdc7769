using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad;

/// <summary>
/// A night under the stars. The car brings two campers and a full caravan. Taps let them out and unpack; then there is a fire, something to
/// drink, a guitar, and in the end a bed.
/// </summary>
public sealed class StopForTheNightSceneController : AbstractSceneController<StopForTheNightSceneController>
{
    const float JumpTime = .4f;
    const float NewMugDelay = .5f;

    static int? backgroundIndex;

    public StopForTheNightCar car = null!;

    /// <summary>The way into the camp.</summary>
    public Transform[] pathPoints = [];

    public StopForTheNightTottle lorvo = null!;
    public StopForTheNightTottle dulva = null!;

    /// <summary>Where the guitar rides.</summary>
    public AttachPoint guitarCarAttachPoint = null!;

    /// <summary>Where they land when they jump out of the car.⧉2</summary>
    public Transform lorvoReachPoint = null!;
    public Transform dulvaReachPoint = null!;

    /// <summary>What is packed in the caravan.</summary>
    public List<StopForTheNightProp> items = [];

    /// <summary>How high a thing flies, and for how long.⧉2</summary>
    public float jumpMultiplier = 1;
    public float jumpDuration = 2;

    public StopForTheNightGuitar guitar = null!;
    public StopForTheNightProp bed = null!;

    /// <summary>Packed under the other one, it has to wait for that to be taken out.</summary>
    public StopForTheNightProp bottomStool = null!;

    public StopForTheNightFire campfire = null!;
    public AgentObstacle campfireObstacle = null!;
    public StopForTheNightAnimalController animals = null!;

    /// <summary>Lands for the night, one for each visit.</summary>
    public List<SceneObject> backgrounds = [];

    Coroutine? singing;

    static StopForTheNightSceneController() => World.Ended += static () => backgroundIndex = null;

    StopForTheNightTottle[] Campers => [dulva, lorvo];

    /// <summary>Whoever can play now: Dulva only standing, Lorvo also from his stool.</summary>
    public StopForTheNightTottle? GetGuitarist() => dulva is { IsFree: true, IsSitting: false } ? dulva : lorvo.IsFree ? lorvo : null;

    public StopForTheNightTottle? GetFigToHoldMug() => Array.Find(Campers, static camper => camper.IsFree);

    public StopForTheNightTottle? GetAvailableFig() => Array.Find(Campers, static camper => camper is { IsFree: true, IsSitting: false });

    public StopForTheNightProp? GetAvailableStool() =>
        items.Find(static item => item is { PropName: SFTNPropName.Stool, IsPlacedOnGround: true, SittingPoint.IsAvailable: true });

    public bool IsUnpackingDone() => !items.Exists(static item => item.IsPacked);

    /// <summary>A thing stands in its place on the ground.</summary>
    public void HandlePlaced(StopForTheNightProp prop)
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
        if (obstacle is not null) foreach (var camper in Campers) camper.agent.AddObstacle(obstacle);
    }

    public void RemoveObstacleFromFigs(AgentObstacle? obstacle)
    {
        if (obstacle is not null) foreach (var camper in Campers) camper.agent.RemoveObstacle(obstacle);
    }

    /// <summary>Reminds of the guitar.</summary>
    public void GuitarPrompt()
    {
        ResetTimeout();
        if (guitar.IsPlacedOnGround) After(.5f, ShowGuitar);
    }

    public void PlaySoundOnTransform(string id, Transform target)
    {
        if (IsActiveScene) Sound.PlayIfIdle(id, target);
    }

    /// <summary>The next thing that could be done, in the order in which a camp comes to life.</summary>
    public override void HandleTimeOut()
    {
        if (Array.Exists(Campers, static camper => camper.IsInCar))
        {
            foreach (var camper in Campers)
                if (camper.IsInCar) camper.WaveAt(null);
            car.Honk();
        }
        else if (!IsUnpackingDone())
        {
            foreach (var item in items)
                if (item.IsPacked) item.Wobble();
            PlaySoundOnTransform(SFX.default_prompt_01, items[0].Transform);
        }
        else if (Array.Exists(Campers, static camper => camper is { IsSitting: true, IsHoldingProp: false })
            && guitar.IsPlacedOnGround && GetGuitarist() is not null) ShowGuitar();
        else if (GetAvailableFig() is { } idle) SendFigToStool(idle, GetAvailableStool());
        else if (items.Find(static item => item.PropName == SFTNPropName.Pot) is { IsPlacedOnGround: true } pot)
        {
            pot.Wobble();
            PlaySoundOnTransform(SFX.default_prompt_01, pot.Transform);
        }
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var sceneObject in Travellers) sceneObject.IsActive = true;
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
        backgroundIndex = ((backgroundIndex ?? Chance.Range(0, backgrounds.Count)) + 1) % backgrounds.Count;
        for (int i = 0; i < backgrounds.Count; i++) backgrounds[i].IsActive = i == backgroundIndex;
        campfire.Extinguish();
        guitar.Get<Guitar>()?.Remove();
        car.Leave();
        Pack();
        animals.ResetAnimals();
        // A last sip has asked for a new mug.
        StopCoroutines();
        foreach (var sceneObject in Travellers) sceneObject.IsActive = false;
    }

    protected override void OnStarted()
    {
        car.OnTap += HandleCarTap;
        car.OnDragBegin += (pulled, _) => HandleCarTap(pulled);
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

    IEnumerable<SceneObject> Travellers =>
        [.. items.Select(static item => item.Object), guitar.Object, dulva.Object, lorvo.Object, car.Object];

    /// <summary>As they left home: everybody in the car, everything in the caravan.</summary>
    void Pack()
    {
        foreach (var camper in Campers)
        {
            camper.Object.IsActive = true;
            camper.Rest();
            camper.ClearAttachPoints();
        }
        foreach (var item in items.Append(guitar))
        {
            item.Object.IsActive = true;
            RemoveObstacleFromFigs(item.Obstacle);
            item.Pack();
            item.Get<Drink>()?.NumDrinksTakenn = 0;
        }
        campfire.pot.AddAttachPoint(campfire.potCookPoint!);
        bottomStool.IsTouchable = false;
        foreach (var camper in Campers)
        {
            camper.AttachToPoint(camper.carAttachPoint);
            // A finger on them means the car.
            camper.Require<MobbiTouchInput>().IsEnabled = false;
        }
    }

    void HandleCarTap(ITouchable touchable)
    {
        if (!car.HasEnteredScene) return;
        if (dulva.IsInCar) dulva.Do(task => GetOut(task, dulva, dulvaReachPoint));
        else if (lorvo.IsInCar) lorvo.Do(BringGuitar);
    }

    IEnumerator<Wait> GetOut(FigureTask task, StopForTheNightTottle camper, Transform target)
    {
        yield return task.HopTo(() => target, .5f);
        OpenHands(camper);
        yield return task.TurnTo(Camera.For(this).Transform);
    }

    /// <summary>He carries it to its place himself. From then on it plays.</summary>
    IEnumerator<Wait> BringGuitar(FigureTask task)
    {
        guitar.IsTouchable = false;
        lorvo.IsTouchable = false;
        try
        {
            yield return task.HopTo(() => lorvoReachPoint, .5f);
            PlaySoundOnTransform(SFX.or_uke_on_touch, guitar.Transform);
            guitar.Detach();
            guitar.AttachToPoint(lorvo.GetHoldPoint(guitar));
            yield return Wait.Seconds(1);
            yield return task.Seek(guitar.GroundAttachPoint.Transform, .7f);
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
                OpenHands(lorvo);
            }
        }
        yield return task.TurnTo(Camera.For(this).Transform);
        ResetTimeout();
    }

    void OpenHands(StopForTheNightTottle camper)
    {
        camper.Require<MobbiTouchInput>().IsEnabled = true;
        foreach (var item in items.Append(guitar))
            if (item.PropName is not (SFTNPropName.Bed or SFTNPropName.Stool)) item.AddAttachPoint(camper.GetHoldPoint(item));
    }

    void HandlePropTap(ITouchable touchable)
    {
        ResetTimeout();
        if (!car.HasEnteredScene || touchable is not StopForTheNightProp prop || prop == guitar) return;
        if (prop.IsPacked) Run(Fly(prop, prop.GroundAttachPoint));
        else if (prop.IsPlacedOnGround) Use(prop);
        // Whoever holds it is as much meant as the thing.
        else if (prop.AttachPoint is PropHoldPoint hand && hand.GetAbove<StopForTheNightTottle>() is { } holder) HandleFigTap(holder);
    }

    void Use(StopForTheNightProp prop)
    {
        switch (prop.PropName)
        {
            case SFTNPropName.Pot:
                if (campfire.potCookPoint!.IsAvailable) Run(Fly(prop, campfire.potCookPoint));
                break;
            case SFTNPropName.Mug when GetFigToHoldMug() is { } thirsty:
                prop.Detach();
                PlaySoundOnTransform(SFX.default_jump, prop.Transform);
                prop.AttachToPoint(thirsty.GetHoldPoint(prop));
                break;
            case SFTNPropName.Stool:
                SendFigToStool(GetAvailableFig(), prop);
                break;
            // Whoever has woken up sits there and can turn over.
            case SFTNPropName.Bed when Array.Find(Campers, static camper => camper is { IsIdle: true, IsHoldingProp: false }
                && camper.AttachPoint == camper.bedAttachPoint) is { } awake:
                awake.FallAsleep();
                break;
            case SFTNPropName.Bed when Array.Find(Campers, static camper =>
                camper is { IsFree: true, IsSitting: false, bedAttachPoint.IsAvailable: true }) is { } tired:
                tired.Do(task => GoToBed(task, tired));
                break;
        }
    }

    /// <summary>Sails through the air onto a place. No finger catches it on the way.</summary>
    IEnumerator<Wait> Fly(StopForTheNightProp prop, AttachPoint attachPoint)
    {
        prop.IsTouchable = false;
        prop.Detach();
        attachPoint.ReserveFor(prop);
        PlaySoundOnTransform(SFX.default_jump, prop.Transform);
        var from = prop.Transform.Position;
        var rotation = prop.Transform.Rotation;
        try
        {
            yield return Over(jumpDuration, progress => prop.Transform.SetPose(
                Curves.Throw(from, attachPoint.Transform.Position, jumpMultiplier, progress),
                Quaternion.Normalize(Quaternion.Lerp(rotation, attachPoint.Transform.Rotation, progress))));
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
        if (camper is not null && stool?.SittingPoint is { IsAvailable: true } seat)
            camper.Do(task => SitDown(task, camper, stool, seat));
    }

    IEnumerator<Wait> SitDown(FigureTask task, StopForTheNightTottle camper, StopForTheNightProp stool, AttachPoint seat)
    {
        camper.agent.RemoveObstacle(stool.Obstacle!);
        try
        {
            if (camper.IsHoldingProp) yield return task.SeekAttachPoint(seat, .7f);
            else
            {
                yield return task.Seek(seat.Transform, .9f);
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
            yield return task.Seek(camper.bedAttachPoint.Transform, 1.1f);
            yield return task.JumpOnto(camper.bedAttachPoint, JumpTime);
        }
        finally
        {
            camper.agent.AddObstacle(bed.Obstacle!);
            ResetTimeout();
        }
        camper.FallAsleep();
    }

    /// <summary>With a mug one sits down, and the pot belongs on the fire.</summary>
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
            yield return task.Seek(campfire.Transform, 1);
            // The child may have taken it away.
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

    /// <summary>Who has drunk up finds a full mug where the old one stood.</summary>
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

    void ShowGuitar()
    {
        guitar.Wobble();
        PlaySoundOnTransform(SFX.or_uke_on_touch, guitar.Transform);
    }

    /// <summary>The song begins anew as long as somebody plays.</summary>
    IEnumerator<Wait> Sing(StopForTheNightTottle player)
    {
        // Behind the arm of somebody who looks aside, no finger could take the guitar away again.
        var aside = player.Transform.Rotation;
        if (!player.IsAttached)
            yield return Over(.25f, progress => player.Transform.Rotation = Quaternion.Slerp(aside, MobbiTottle.FacingCamera, progress));
        while (true)
        {
            PlaySoundOnTransform(player.song, player.Transform);
            yield return Wait.Seconds(1);
        }
    }
}
