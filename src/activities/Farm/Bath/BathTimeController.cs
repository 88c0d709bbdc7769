namespace Mobbi.Farm;

/// <summary>Runs bath time: lets the animals in one after the other, and nudges one along when the child is idle.</summary>
public sealed class BathTimeController : FarmController<BathTimeController>
{
    const int MaxAnimalsInScene = 3;

    public List<BathTimeAnimal> allAnimals = [];

    /// <summary>One of <see cref="allAnimals"/>, who always comes first.</summary>
    public BathTimeAnimal pig = null!;
    public BathTimeBucket bucket = null!;
    public BathTimeShed shed = null!;

    /// <summary>Where animals are parked, where one stands in the shed, and where it hops out to.</summary>
    public Transform inactiveAnimalPoint = null!, animalSpawnPoint = null!, animalInitialPoint = null!;

    readonly List<BathTimeAnimal> activeAnimals = [];
    bool shouldInviteToPlay = true;
    int animalIndex;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<BathTimeAnimal> ActiveAnimals => activeAnimals;

    public bool CanSpawnAnimal => activeAnimals.Count < MaxAnimalsInScene;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (!shouldInviteToPlay) return;
        shouldInviteToPlay = false;
        InviteToPlay();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CameraEffects.Instance?.ResetCamera();
    }

    public override void HandleTimeOut()
    {
        if (activeAnimals.Count == 0) shed.Signal();
        else Chance.Pick(activeAnimals).Signal();
    }

    /// <summary>The next animal hops out of the shed, unless the yard is full.</summary>
    public bool TrySpawnAnimal()
    {
        if (!CanSpawnAnimal || GetAnimal() is not { } animal) return false;
        animal.Transform.SetPose(animalSpawnPoint.Position, animalSpawnPoint.Rotation);
        Admit(animal);
        animal.JumpTo(animalInitialPoint, heightMultiplier: .15f);
        NextFrame(() => animal.WhenIdle(() => Explore(animal)));
        return true;
    }

    /// <param name="shouldSpawnNewAnimal">The shed opens if it was the last one.</param>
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

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var animal in allAnimals) ReleaseAnimal(animal, shouldSpawnNewAnimal: false);
        Chance.Shuffle(allAnimals);
        allAnimals.Remove(pig);
        allAnimals.Insert(0, pig);
    }

    // The first animal shows how it goes: it runs in from the left and jumps into the mud.
    void InviteToPlay()
    {
        if (!CanSpawnAnimal || GetAnimal() is not { } animal) return;
        animal.Transform.Position = Camera.Of(this).LeftEdge(animal.Transform.Position with { Z = -4 }, beyond: 1.5f);
        Admit(animal);
        animal.TryRunJumpInMud(shouldIgnoreBounds: true);
    }

    BathTimeAnimal? GetAnimal()
    {
        for (int tried = 0; tried < allAnimals.Count; tried++)
        {
            var animal = allAnimals[animalIndex];
            animalIndex = (animalIndex + 1) % allAnimals.Count;
            if (!animal.Object.IsActive) return animal;
        }

        return null;
    }

    void Admit(BathTimeAnimal animal)
    {
        activeAnimals.Add(animal);
        animal.Object.IsActive = true;
        bucket.AddAnimalTarget(animal);
    }

    static void Explore(BathTimeAnimal animal)
    {
        if (animal.Seat is not null || animal.IsDragged || animal.TryRunJumpInMud(shouldIgnoreBounds: false)) return;
        animal.Wander(Chance.Between(1, 2f), animal.TurnToCamera);
    }

    public static class AudioId
    {
        public const string MudSplash = "mud_splash", MudOnScreen = "mud_splat_on_screen", BathSplash = "bath_splash";
        public const string BubblePop = "bubble_pop", BubbleSpawnLoop = "bubble_spawn_loop";
        public const string DoorOpen = "door_open", DoorClose = "door_close", BrickClick = "brick_click", BrickUnclick = "brick_unclick";
        public const string AnimalJump = "animal_jump", AnimalClean = "animal_clean", StarPing = "star_ping";
        public const string PigLand = "land_pig", LambLand = "land_lamb", PugLand = "land_pug";
        public const string PigSnort = "snort_pig", LambBaa = "Lamb_Baa", DogBark = "bark_pug";
        public const string DuckQuack = "quack_duck", CalfMoo = "moo_calf";
        public const string RoosterCrow = "crow_rooster", RoosterCluck = "cluck_rooster", CatMeow = "meow_cat", ChickenCluck = "Hen_Clucks";

        internal static readonly string[] Effects =
        [
            MudSplash, MudOnScreen, BathSplash, BubblePop, BubbleSpawnLoop, DoorOpen, DoorClose, BrickClick, BrickUnclick, AnimalJump,
            AnimalClean, StarPing, PigLand, LambLand, PugLand,
        ];

        internal static readonly string[] Voices =
            [PigSnort, LambBaa, DogBark, DuckQuack, CalfMoo, RoosterCrow, RoosterCluck, CatMeow, ChickenCluck];
    }
}
