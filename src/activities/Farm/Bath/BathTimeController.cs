namespace Mobbi.Farm;

/// <summary>Controller of the bath scene. Lets the animals in one by one, and prompts an idle player.</summary>
public sealed class BathTimeController : FarmController<BathTimeController>
{
    const int MaxAnimalsInScene = 3;

    public List<BathTimeAnimal> allAnimals = [];

    /// <summary>Pig, which is always the first animal to arrive. Also contained in <see cref="allAnimals"/>.</summary>
    public BathTimeAnimal pig = null!;

    public BathTimeBucket bucket = null!;
    public BathTimeShed shed = null!;

    /// <summary>Off-screen position where inactive animals are kept.</summary>
    public Transform inactiveAnimalPoint = null!;

    /// <summary>Spawn position of the next animal, inside the shed.</summary>
    public Transform animalSpawnPoint = null!;

    /// <summary>Landing position for new animals hopping out of the shed.</summary>
    public Transform animalInitialPoint = null!;

    readonly List<BathTimeAnimal> activeAnimals = [];
    bool shouldInviteToPlay = true;
    int animalIndex;

    /// <summary>Animals currently in the scene, in order of arrival.</summary>
    public IReadOnlyList<BathTimeAnimal> ActiveAnimals => activeAnimals;

    public bool CanSpawnAnimal => activeAnimals.Count < MaxAnimalsInScene;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var animal in allAnimals) ReleaseAnimal(animal, shouldSpawnNewAnimal: false);
        GameRandom.Shuffle(allAnimals);
        allAnimals.Remove(pig);
        allAnimals.Insert(0, pig);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (!shouldInviteToPlay) return;
        shouldInviteToPlay = false;
        InviteToPlay();
    }

    // Makes the first animal run in from the left and jump into the mud, to demonstrate the game to the player.
    void InviteToPlay()
    {
        if (!CanSpawnAnimal || GetAnimal() is not { } animal) return;
        animal.Transform.Position = Camera.GetCameraOf(this).GetLeftEdge(animal.Transform.Position with { Z = -4 }, distance: 1.5f);
        AddAnimal(animal);
        animal.TryRunJumpInMud(shouldIgnoreBounds: true);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CameraEffects.Instance?.ResetCamera();
    }

    public override void HandleTimeOut()
    {
        if (activeAnimals.Count == 0) shed.Signal();
        else GameRandom.Pick(activeAnimals).Signal();
    }

    /// <summary>Makes the next animal hop out of the shed. Returns false if the scene is already full.</summary>
    public bool TrySpawnAnimal()
    {
        if (!CanSpawnAnimal || GetAnimal() is not { } animal) return false;
        animal.Transform.SetPose(animalSpawnPoint.Position, animalSpawnPoint.Rotation);
        AddAnimal(animal);
        animal.JumpTo(animalInitialPoint, heightMultiplier: .15f);
        NextFrame(() => animal.WhenIdle(() => LetWander(animal)));
        return true;
    }

    // Returns the next animal that is not in the scene, or null if there is none.
    BathTimeAnimal? GetAnimal()
    {
        var nextAnimals = allAnimals.Skip(animalIndex).Concat(allAnimals.Take(animalIndex));
        return nextAnimals.FirstOrDefault(static animal => !animal.Object.IsActive);
    }

    void AddAnimal(BathTimeAnimal animal)
    {
        animalIndex = (allAnimals.IndexOf(animal) + 1) % allAnimals.Count;
        activeAnimals.Add(animal);
        animal.Object.IsActive = true;
        bucket.AddAnimalTarget(animal);
    }

    static void LetWander(BathTimeAnimal animal)
    {
        if (animal.Seat is not null || animal.IsDragged || animal.TryRunJumpInMud(shouldIgnoreBounds: false)) return;
        animal.Wander(GameRandom.Range(1, 2f), animal.TurnToCamera);
    }

    /// <summary>Removes an animal from the bath scene. It can return later.</summary>
    /// <param name="shouldSpawnNewAnimal">Whether the shed opens automatically if this was the last animal in the scene.</param>
    public void ReleaseAnimal(BathTimeAnimal animal, bool shouldSpawnNewAnimal)
    {
        bucket.RemoveAnimalTarget(animal);
        animal.LeaveSeat();
        animal.Object.IsActive = false;
        animal.Transform.Position = inactiveAnimalPoint.Position;
        activeAnimals.Remove(animal);
        if (shouldSpawnNewAnimal && activeAnimals.Count == 0) shed.Signal();
    }

    public void SignalBucket()
    {
        ResetTimeout();
        bucket.Signal();
    }

    public static class AudioId
    {
        public const string MudSplash = "mud_splash";
        public const string MudOnScreen = "mud_splat_on_screen";
        public const string BathSplash = "bath_splash";
        public const string BubblePop = "bubble_pop";
        public const string BubbleSpawnLoop = "bubble_spawn_loop";
        public const string DoorOpen = "door_open";
        public const string DoorClose = "door_close";
        public const string BrickClick = "brick_click";
        public const string BrickUnclick = "brick_unclick";
        public const string AnimalJump = "animal_jump";
        public const string AnimalClean = "animal_clean";
        public const string StarPing = "star_ping";
        public const string PigLand = "land_pig";
        public const string LambLand = "land_lamb";
        public const string PugLand = "land_pug";
        public const string PigSnort = "snort_pig";
        public const string LambBaa = "Lamb_Baa";
        public const string DogBark = "bark_pug";
        public const string DuckQuack = "quack_duck";
        public const string CalfMoo = "moo_calf";
        public const string RoosterCrow = "crow_rooster";
        public const string RoosterCluck = "cluck_rooster";
        public const string CatMeow = "meow_cat";
        public const string ChickenCluck = "Hen_Clucks";

        internal static readonly string[] Effects =
        [
            MudSplash, MudOnScreen, BathSplash, BubblePop, BubbleSpawnLoop, DoorOpen, DoorClose, BrickClick, BrickUnclick, AnimalJump,
            AnimalClean, StarPing, PigLand, LambLand, PugLand,
        ];

        internal static readonly string[] Voices =
            [PigSnort, LambBaa, DogBark, DuckQuack, CalfMoo, RoosterCrow, RoosterCluck, CatMeow, ChickenCluck];
    }
}
