using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// A house for birds. Three bricks bring an egg; put onto one of them, it hatches. A child and a stag watch, and the child fetches the egg
/// and puts it on top when it is asked to.
/// </summary>
public sealed class SceneController_TWET : AbstractSceneController<SceneController_TWET>
{
    const int MaxBirdCount = 8;
    const int EggSpawnBrickCount = 3;

    const float HopHeight = 1.5f;
    const float HopTime = .25f;
    const float OffscreenMargin = 2;

    public HumanTottle_TWET humanTottle = null!;

    public Tottle_TWET stagTottle = null!;

    public BrickBuildingController_TWET brickBuildingController = null!;

    public BrickBuildingDispenserController_TWET brickBuildingDispenserController = null!;

    /// <summary>Its brick is the one that shows how to build.</summary>
    public BrickBuildingUIElement invitationToPlayBrick = null!;

    /// <summary>In the middle of the plate.</summary>
    public AttachPoint centerAttachPoint = null!;

    /// <summary>Where somebody stands who puts something onto the building.</summary>
    public Transform buildingPlace = null!;

    public Transform eggSpawnPoint = null!;

    /// <summary>Sleeping ones, which come in turn.</summary>
    public EggBrick_TWET[] eggBrickPrefabs = [];

    readonly List<BirdBrick_TWET> birds = [];
    NumberReader numbers = null!;
    EggBrick_TWET? currentEggBrick;
    Coroutine? hatching;
    int currentEggIndex;
    bool isInitialized;
    bool isInvitationRunning;

    /// <summary>The one that has not hatched yet, or whose shells still fly.</summary>
    public EggBrick_TWET? CurrentEggBrick => currentEggBrick.OrNull();

    public IReadOnlyList<BirdBrick_TWET> Birds => birds;

    bool IsHoldingEgg => CurrentEggBrick is { } egg && humanTottle.brickHoldPoint.IsOccupiedBy(egg.BrickBuildingProp);

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        brickBuildingController.ToggleIsActiveScene();
        if (!isInitialized) humanTottle.IsTouchable = false;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        brickBuildingDispenserController.HandleTransitionComplete();
        InviteToPlay();
    }

    public override void HandleTransitionAway()
    {
        brickBuildingDispenserController.HandleTransitionAway();
        base.HandleTransitionAway();
        brickBuildingController.ToggleIsActiveScene();
    }

    public override void HandleTimeOut()
    {
        birds.RemoveAll(static bird => !bird.IsAlive());
        if (CurrentEggBrick is { CanWobble: true } egg) egg.Wobble();
        else if (birds.FindAll(static bird => bird.CanWobble) is { Count: > 0 } free && Chance.Happens(.5f)) Chance.Pick(free).Wobble(true);
        else brickBuildingDispenserController.HandleTimeout();
    }

    protected override void OnStarted()
    {
        numbers = new(Object.GetOrAdd<SoundSource>());
        humanTottle.OnTap += _ => HandleTottleTapped();
        brickBuildingController.OnBrickAdded += HandleBrickAddedToBase;
        foreach (var element in brickBuildingDispenserController.UIElements) element.OnItemSpawned += HandleItemSpawned;
        base.OnStarted();
    }

    void InviteToPlay()
    {
        if (isInvitationRunning) return;
        humanTottle.WhenIdle(() => humanTottle.WaveAt(null));
        if (isInitialized) return;
        isInvitationRunning = true;
        humanTottle.IsTouchable = false;
        CancelTimeout();
        humanTottle.Do(ShowHowToBuild);
    }

    IEnumerator<Wait> ShowHowToBuild(FigureTask task)
    {
        BrickBuildingProp? brick = null;
        try
        {
            yield return Wait.Seconds(1);
            if (!IsActiveScene) yield break;
            brick = SpawnInvitationBrick();
            yield return Wait.Seconds(.7f);
            yield return task.Seek(brick.Transform, 1, cancelCondition: () => !brick.IsAlive());
            yield return Wait.For(Bring(brick, humanTottle.brickHoldPoint));
            yield return Wait.Seconds(.3f);
            yield return task.Seek(buildingPlace, OffscreenMargin);
            yield return Wait.For(Bring(brick, centerAttachPoint));
            isInitialized = true;
        }
        finally
        {
            isInvitationRunning = false;
            humanTottle.IsTouchable = true;
            if (brick.IsAlive()) brick.IsTouchable = true;
        }
        yield return task.TurnTo(Camera.For(this).Transform);
        TottlesCelebrate();
        yield return Wait.Seconds(1.5f);
        if (IsActiveScene) brickBuildingDispenserController.HandleTimeout();
        ResetTimeout();
    }

    BrickBuildingProp SpawnInvitationBrick()
    {
        var brick = invitationToPlayBrick.SpawnBrick(default);
        brick.Position = Camera.For(this).TopEdge(buildingPlace.Position);
        brickBuildingController.AddLooseBrick(brick.Require<BuildComponent>());
        Sound.Play(SFX.rem_mobbi_item_appear, brick);
        var prop = brick.Require<BrickBuildingProp>();
        prop.IsTouchable = false;
        return prop;
    }

    /// <summary>Lets a thing hop into a hand or onto the building. Where others are in the way it falls.</summary>
    IEnumerator<Wait> Bring(BrickBuildingProp prop, AttachPoint point)
    {
        yield return Wait.Until(() => humanTottle.IsIdle);
        if (!prop.IsAlive() || prop.IsDragging) yield break;
        prop.IsTouchable = true;
        if (!point.CanAttach(prop))
        {
            prop.Detach();
            prop.Drop();
            yield break;
        }
        prop.Detach();
        prop.PickUp();
        // The place is kept for as long as it hops.
        if (prop.TryHopToAttachPoint(point, HopHeight, HopTime, Settle)) yield return Wait.Until(() => !point.IsReservedFor(prop));

        void Settle()
        {
            if (point is BuildAttachPoint || !prop.IsAttached) prop.Drop();
        }
    }

    void TottlesCelebrate()
    {
        humanTottle.WhenIdle(() => humanTottle.Celebrate());
        stagTottle.WhenIdle(() => stagTottle.Celebrate());
    }

    void HandleBrickAddedToBase(BuildComponent piece)
    {
        ResetTimeout();
        if (piece is BirdBrick_TWET or BasePlate) return;
        if (piece is EggBrick_TWET egg && egg == CurrentEggBrick && !IsEggAttachedToBase(egg))
        {
            Restart(ref hatching, Brood(egg));
            return;
        }
        birds.RemoveAll(static bird => !bird.IsAlive());
        if (CurrentEggBrick is not null || birds.Count >= MaxBirdCount) return;
        int bricks = brickBuildingController.AnchoredBricks.Count(static piece => piece is not (BuildComponentTottle or BasePlate));
        if (bricks >= EggSpawnBrickCount) SpawnEgg();
    }

    void SpawnEgg()
    {
        var rest = eggSpawnPoint.Position;
        var egg = currentEggBrick = eggBrickPrefabs[currentEggIndex].Object
            .Copy(at: Camera.For(this).LeftEdge(rest, OffscreenMargin), rotation: Quaternion.Identity,
            isActive: true).Require<EggBrick_TWET>();
        currentEggIndex = (currentEggIndex + 1) % eggBrickPrefabs.Length;
        egg.SetData(brickBuildingController);
        brickBuildingController.AddLooseBrick(egg);
        egg.BrickBuildingProp.OnTap += _ => HandleEggTapped(egg);
        egg.RollToPosition(rest);
    }

    static bool IsEggAttachedToBase(EggBrick_TWET egg) => egg.BrickBuildingProp.AttachPoint?.GetAbove<BuildComponent>() is BasePlate;

    IEnumerator<Wait> Brood(EggBrick_TWET egg)
    {
        // On its way up in a hand it clicks onto lower bricks, too.
        yield return Wait.Until(() => !egg.IsAlive() || !egg.IsDragging);
        if (!egg.IsAlive() || !egg.IsAttached || IsEggAttachedToBase(egg)) yield break;
        egg.IsTouchable = false;
        yield return Wait.Seconds(1);
        HatchEgg(egg);
    }

    void HatchEgg(EggBrick_TWET egg)
    {
        // The vacuum may have been quicker.
        if (!egg.IsAlive() || egg.BrickBuildingProp.AttachPoint is not BuildAttachPoint place) return;
        var position = egg.Transform.Position;
        egg.OpenEgg();
        var bird = egg.birdPrefab.Object.Copy(at: position, rotation: Quaternion.Identity, isActive: true).Require<BirdBrick_TWET>();
        bird.SetData(brickBuildingController);
        brickBuildingController.AddLooseBrick(bird);
        bird.BrickBuildingProp.OnTap += _ => HandleBirdTapped(bird);
        birds.Add(bird);
        TottlesCelebrate();
        NextFrame(() =>
        {
            if (place.IsAlive() && !place.Attach(bird.BrickBuildingProp) && egg.ParentModuleBrick.OrNull() is { } carrier)
            {
                // Its brick has been taken off the house meanwhile, and goes on carrying whoever is there.
                bird.Transform.Position = place.Transform.Position;
                place.GetAbove<BuildComponent>()!.AttachModuleBricks(carrier, [bird]);
            }
            if (!bird.IsAttached) bird.BrickBuildingProp.ResetRigidbody();
        });
        After(.5f, () =>
        {
            if (bird.IsAlive()) bird.Wobble(false);
        });
    }

    void HandleEggTapped(EggBrick_TWET egg)
    {
        if (IsHoldingEgg) TossEggToHighestBrick();
        else if (!egg.IsAttached && !humanTottle.IsBusy) humanTottle.Do(task => FetchEgg(task, egg));
    }

    void HandleTottleTapped()
    {
        if (IsHoldingEgg) TossEggToHighestBrick();
    }

    static void HandleBirdTapped(BirdBrick_TWET bird)
    {
        if (bird.CanWobble) bird.Wobble(false);
    }

    IEnumerator<Wait> FetchEgg(FigureTask task, EggBrick_TWET egg)
    {
        yield return Wait.For(humanTottle.JumpToFloor(task));
        yield return task.Seek(egg.Transform, OffscreenMargin, cancelCondition: () => !egg.IsAlive() || egg.IsDragging || egg.IsAttached);
        if (humanTottle.brickHoldPoint.IsAvailable) yield return Wait.For(Bring(egg.BrickBuildingProp, humanTottle.brickHoldPoint));
    }

    void TossEggToHighestBrick()
    {
        if (CurrentEggBrick is not { } egg || humanTottle.IsBusy || FindTop(egg) is null) return;
        humanTottle.Do(PutOnTop);

        IEnumerator<Wait> PutOnTop(FigureTask task)
        {
            // From a seat on the building it is in reach.
            if (!humanTottle.IsAttached) yield return task.Seek(buildingPlace, OffscreenMargin);
            // Somebody may have built on meanwhile.
            if (IsHoldingEgg && FindTop(egg) is { } top) yield return Wait.For(Bring(egg.BrickBuildingProp, top));
            ResetTimeout();
        }
    }

    BuildAttachPoint? FindTop(EggBrick_TWET egg) => brickBuildingController.GetHighestAttachPoint(egg.BrickBuildingProp, egg.baseTypeID);

    void HandleItemSpawned(Transform item)
    {
        if (item.Get<AbstractTouchable>() is not { } touchable) return;
        switch (touchable)
        {
            case NumberBrick_TWET brick:
                numbers.PlayNumberVO(brick.number);
                brick.OnTap += _ => numbers.PlayNumberVO(brick.number);
                break;
            case FlowerBrick_TWET brick:
                brick.PlayFlowerBrickSfx();
                brick.OnTap += _ => brick.PlayFlowerBrickSfx();
                break;
        }
    }
}
