using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// Bird house scene controller. Once the bird house has three bricks, eggs roll in one at a time and hatch when placed on a brick. A boy
/// and a deer watch. When tapped, the boy puts the egg that he is holding on top.
/// </summary>
public sealed class SceneController_TWET : AbstractSceneController<SceneController_TWET>
{
    /// <summary>Maximum number of birds. Once it is reached, no more eggs appear.</summary>
    const int MaxBirdCount = 8;

    public HumanTottle_TWET humanTottle = null!;

    public Tottle_TWET stagTottle = null!;

    public BrickBuildingController_TWET brickBuildingController = null!;

    public BrickBuildingDispenserController_TWET brickBuildingDispenserController = null!;

    /// <summary>Tray slot with the brick that the boy uses to demonstrate building.</summary>
    public BrickBuildingUIElement invitationToPlayBrick = null!;

    /// <summary>Attach point at the centre of the bird house's base plate.</summary>
    public AttachPoint centerAttachPoint = null!;

    /// <summary>Position where the boy stands to place objects on the bird house.</summary>
    public Transform buildingPlace = null!;

    public Transform eggSpawnPoint = null!;

    /// <summary>Egg prefabs, in spawning order.</summary>
    public EggBrick_TWET[] eggBrickPrefabs = [];

    readonly BoyTasks boy;
    readonly BuildingInvitation invitation;
    readonly EggSupply eggs;
    readonly EggHatching hatching;
    readonly List<BirdBrick_TWET> birds = [];
    NumberReader numberReader = null!;

    public SceneController_TWET()
    {
        boy = new(this);
        invitation = new(this, boy);
        eggs = new(this);
        eggs.EggTapped += HandleEggTapped;
        hatching = new(this);
        hatching.Hatched += HandleHatched;
    }

    /// <summary>Current egg in the scene, or null. Remains set after hatching until the shells have disappeared.</summary>
    public EggBrick_TWET? CurrentEggBrick => eggs.CurrentEggBrick;

    public IReadOnlyList<BirdBrick_TWET> Birds => birds;

    /// <summary>Whether the boy is holding the current egg.</summary>
    public bool IsHoldingEgg => CurrentEggBrick is { } egg && humanTottle.brickHoldPoint.IsOccupiedBy(egg.BrickBuildingProp);

    protected override void OnStarted()
    {
        numberReader = new(Object.GetOrAdd<SoundSource>());
        humanTottle.OnTap += _ => HandleTottleTapped();
        brickBuildingController.OnBrickAdded += HandleBrickAddedToBase;
        foreach (var element in brickBuildingDispenserController.UIElements) element.OnItemSpawned += HandleItemSpawned;
        base.OnStarted();
    }

    void HandleTottleTapped()
    {
        if (IsHoldingEgg) TossEggToHighestBrick();
    }

    void TossEggToHighestBrick()
    {
        if (CurrentEggBrick is not { } egg || humanTottle.IsBusy || FindTop(egg) is null) return;
        humanTottle.StartTask(task => boy.PutOnTop(task, egg));
    }

    void HandleBrickAddedToBase(BuildComponent brick)
    {
        ResetTimeout();
        if (brick is BirdBrick_TWET or BasePlate) return;
        if (brick is EggBrick_TWET egg && egg == CurrentEggBrick && !IsEggAttachedToBase(egg))
        {
            hatching.Start(egg);
            return;
        }
        RemoveDeadBirds();
        if (birds.Count < MaxBirdCount) eggs.SpawnEggIfDue();
    }

    void RemoveDeadBirds() => birds.RemoveAll(static bird => !bird.IsAlive());

    void HandleEggTapped(EggBrick_TWET egg)
    {
        if (IsHoldingEgg) TossEggToHighestBrick();
        else if (!egg.IsAttached && !humanTottle.IsBusy) humanTottle.StartTask(task => boy.FetchEgg(task, egg));
    }

    /// <summary>Makes a number brick or flower brick play its sound when the player takes it out of the tray, and on every tap.</summary>
    void HandleItemSpawned(Transform item)
    {
        switch (item.Get<AbstractTouchable>())
        {
            case NumberBrick_TWET brick:
                numberReader.PlayNumberVO(brick.number);
                brick.OnTap += _ => numberReader.PlayNumberVO(brick.number);
                break;
            case FlowerBrick_TWET brick:
                brick.PlayFlowerBrickSfx();
                brick.OnTap += _ => brick.PlayFlowerBrickSfx();
                break;
        }
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        brickBuildingController.ToggleIsActiveScene();
        if (!invitation.IsComplete) humanTottle.IsTouchable = false;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        brickBuildingDispenserController.HandleTransitionComplete();
        invitation.InviteToPlay();
    }

    internal void TottlesCelebrate()
    {
        humanTottle.WhenIdle(() => humanTottle.Celebrate());
        stagTottle.WhenIdle(() => stagTottle.Celebrate());
    }

    public override void HandleTransitionAway()
    {
        brickBuildingDispenserController.HandleTransitionAway();
        base.HandleTransitionAway();
        brickBuildingController.ToggleIsActiveScene();
    }

    public override void HandleTimeOut()
    {
        RemoveDeadBirds();
        if (CurrentEggBrick is { CanWobble: true } egg) egg.Wobble();
        else if (!TryWobbleBird()) brickBuildingDispenserController.HandleTimeout();
    }

    // Makes a random bird wobble, but only every second time on average.
    bool TryWobbleBird()
    {
        var restingBirds = birds.FindAll(static bird => bird.CanWobble);
        if (restingBirds.Count == 0 || !GameRandom.Happens(.5f)) return false;
        GameRandom.Pick(restingBirds).Wobble(playWobbleSfx: true);
        return true;
    }

    /// <summary>Returns whether an egg is on the base plate, where it does not hatch.</summary>
    internal static bool IsEggAttachedToBase(EggBrick_TWET egg) =>
        egg.BrickBuildingProp.AttachPoint?.GetInParents<BuildComponent>() is BasePlate;

    /// <summary>Returns the highest attach point on the bird house with room for an egg, or null if there is none.</summary>
    public BuildAttachPoint? FindTop(EggBrick_TWET egg) =>
        brickBuildingController.GetHighestAttachPoint(egg.BrickBuildingProp, egg.baseTypeID);

    void HandleHatched(BirdBrick_TWET bird)
    {
        bird.BrickBuildingProp.OnTap += _ => HandleBirdTapped(bird);
        birds.Add(bird);
        TottlesCelebrate();
    }

    static void HandleBirdTapped(BirdBrick_TWET bird)
    {
        if (bird.CanWobble) bird.Wobble(playWobbleSfx: false);
    }
}
