namespace Mobbi.Farm;

/// <summary>
/// Controller of the barnyard scene. Wakes the animals behind a tapped door, sends the tractor, and prompts an idle player.
/// </summary>
public sealed class GM_Controller : FarmController<GM_Controller>
{
    /// <summary>Value of <see cref="feedAnimalsTriggerCount"/> once the tractor's first food delivery has been triggered.</summary>
    const int AlreadyInvitedToFeed = -1;

    /// <summary>
    /// Number of other animals that must be awake for a waking animal to trigger the tractor's first food delivery. -1 once that has
    /// happened.
    /// </summary>
    public int feedAnimalsTriggerCount = 4;

    public Rooster rooster = null!;
    public FarmCharacter calf = null!;
    public FarmCharacter cow = null!;
    public FarmCharacter piglet = null!;
    public FarmCharacter lamb = null!;
    public List<FarmCharacter> hens = [];
    public GM_ComplexCharacter waterkid = null!;
    public GM_ComplexCharacter foodkid = null!;
    public GM_ComplexCharacter farmer = null!;
    public FarmTractor tractor = null!;
    public GM_Barn barn = null!;
    public GM_Feeding feeding = null!;

    /// <summary>Food of the tractor's current delivery, or null.</summary>
    internal Item? newFood;

    readonly TractorVisits tractorVisits;

    public GM_Controller() => tractorVisits = new(this);

    /// <summary>Raised when the camera has arrived in the barnyard. The rooster and the kids then show the player what to do.</summary>
    public event Action? InvitedToPlay;

    /// <summary>Raised when enough animals are awake to trigger the tractor's first food delivery.</summary>
    public event Action? InvitedToFeed;

    public List<FarmCharacter> Animals { get; } = [];

    public IEnumerable<AbstractCharacter> AllCharacters => Animals.Concat<AbstractCharacter>(Humans);

    internal GM_ComplexCharacter[] Humans => [waterkid, foodkid, farmer];

    protected override void OnCreated()
    {
        base.OnCreated();
        Animals.AddRange([calf, cow, piglet, lamb, rooster, .. hens]);
    }

    protected override void OnStarted()
    {
        foreach (var animal in Animals) PrepareAnimal(animal);
        foreach (var human in Humans) human.OnHandleTapEvent += HandleHumanTap;
        foreach (var door in barn.Doors) SubscribeToSounds(door.Require<AnimationEventHandler>());
        barn.OnTapDoor += HandleTapDoor;
        rooster.AnimEventHandler.ReactToCockADoodleDooEvent += ReactToCockADoodleDoo;
        PrepareTractor();
        RunCoroutine(SleepingEffects.ShowInTurn(Animals));
        base.OnStarted();
    }

    void PrepareAnimal(FarmCharacter animal)
    {
        SubscribeToSounds(animal.AnimEventHandler);
        animal.OnHandleTapEvent += _ => ResetTimeout();
        animal.OnAwake += InviteToFeedIfEnoughAwake;
        animal.FallAsleep(instantly: true);
        // Initially, all doors are closed, and only the rooster sleeps outside.
        animal.Draggable.IsEnabled = animal == rooster;
    }

    void PrepareTractor()
    {
        tractor.AnimEventHandler.OnSceneEntered += tractorVisits.HandleTractorEntered;
        tractor.AnimEventHandler.OnSceneLeft += tractorVisits.HandleTractorLeft;
        tractor.OnHandleTapEvent += tractorVisits.HandleTractorTap;
        farmer.SnapTo(tractor.driverPeg);
        tractor.LockDriver(true);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        InvitedToPlay?.Invoke();
    }

    public override void HandleTimeOut() => BarnyardPrompts.ShowRandomPrompt(this);

    public void HandleTapDoor(Flap door)
    {
        ResetTimeout();
        var residents = GetAnimalsBehind(door);
        WakeUpOneByOne(residents);
        // Disables dragging of animals in a closed stall, even if the stall belongs to another animal.
        foreach (var animal in Animals)
        {
            bool isBehindDoor = residents.Any(resident => resident.snapPeg == animal.Seat);
            if (isBehindDoor) animal.Draggable.IsEnabled = door.IsOpen;
        }
    }

    public IReadOnlyList<FarmCharacter> GetAnimalsBehind(Flap door)
    {
        if (door == barn.doorLoft) return hens;
        if (door == barn.doorMain) return [cow, calf];
        return door == barn.doorStallR ? [piglet] : [lamb];
    }

    void WakeUpOneByOne(IEnumerable<FarmCharacter> residents)
    {
        const float MaxInterval = .5f;
        foreach (var (i, sleeper) in residents.Where(animal => animal.IsAsleep).Index())
            After(GameRandom.NextValue * MaxInterval * i, () => sleeper.WakeUp(instantly: false));
    }

    void InviteToFeedIfEnoughAwake()
    {
        bool hasInvited = feedAnimalsTriggerCount < 0;
        int otherAwakeAnimals = Animals.Count(animal => !animal.IsAsleep) - 1;
        if (hasInvited || otherAwakeAnimals < feedAnimalsTriggerCount) return;
        feedAnimalsTriggerCount = AlreadyInvitedToFeed;
        InvitedToFeed?.Invoke();
    }

    public void WakeUpRooster()
    {
        if (rooster.IsAsleep) rooster.WakeUp(instantly: false);
    }

    public void CockADoodleDoo() => rooster.CockADoodleDoo();

    /// <summary>
    /// Startles all characters except the rooster, and shakes the barn doors. Sleeping animals stay asleep. Called when the rooster crows.
    /// </summary>
    public void ReactToCockADoodleDoo()
    {
        foreach (var animal in Animals.Except([rooster])) animal.Startle();
        foreach (var human in Humans) human.Startle();
        barn.Startle();
    }

    public void SendInKids()
    {
        waterkid.GoTo(feeding.waterkidMarks.inviteToPlay.Position);
        foodkid.GoTo(feeding.foodkidMarks.inviteToPlay.Position, foodkid.HandleTimeOut);
    }

    public void SendInTractor()
    {
        newFood = feeding.SpawnFood();
        tractor.AddToBucket(newFood);
        feeding.thoughts.ShowThoughtOfFood(newFood);
        tractor.EnterScene();
    }

    public void SendOutTractor()
    {
        tractor.LockDriver(true);
        tractor.LeaveScene();
    }

    public void TractorDriveThru()
    {
        tractor.LockDriver(true);
        tractor.DriveThru();
    }

    public void ReturnFarmerToTractorAndLeave() => farmer.GoTo(tractor.jumpInMark.Position, () =>
    {
        if (tractor.Driver is null) farmer.JumpToPeg(tractor.driverPeg, SendOutTractor);
    });

    /// <summary>Makes a tapped person do their job: feed the animals, water them, or drive the tractor.</summary>
    internal void HandleHumanTap(GM_ComplexCharacter human)
    {
        ResetTimeout();
        if (human == foodkid) feeding.SendFoodKid();
        else if (human == waterkid) feeding.SendWaterKid();
        else if (tractor.Driver is null) ReturnFarmerToTractorAndLeave();
        else if (tractor.Driver == farmer) SendOutTractor();
        else farmer.WaveAtCamera();
    }

    public static class AudioId
    {
        public const string FootstepsGrass = "footsteps_grass";
        public const string DropCharacter = "drop_character";
        public const string WaterSplash = "water_splash";
        public const string Fart = "fart";
        public const string BrickClick = "brick_click";
        public const string BrickUnclick = "brick_unclick";
        public const string Tractor_EngineStart = "Tractor_Engine_Start";
        public const string Tractor_EngineRunning = "Tractor_Engine_Running";
        public const string TractorHonk = "Tractor_Horn";
        public const string IdleWhistle = "idle_whistle";
        public const string CharacterHey = "Character_hey";
        public const string CharacterGiggles = "character_giggles";
        public const string Screaming = "character_screaming";

        // Name of the sound of an opening barn door, which is played by an animation event.
        public const string DoorOpen = "door_open";
        public const string DoorClose = "door_close";
        public const string DoorKnock = "door_knock";
        public const string Munch = "munch";

        internal static readonly string[] Effects =
        [
            FootstepsGrass, DropCharacter, WaterSplash, Fart, BrickClick, BrickUnclick, Tractor_EngineStart, TractorHonk,
            DoorOpen, DoorClose, DoorKnock, Munch,
        ];

        internal static readonly string[] Voices = [IdleWhistle, CharacterHey, CharacterGiggles, Screaming];
    }
}
