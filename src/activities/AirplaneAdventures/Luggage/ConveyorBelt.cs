using ColorChoice = Mobbi.AirplaneAdventures.LoadsOfLuggageController.ColorChoice;

namespace Mobbi.AirplaneAdventures;

/// <summary>Conveyor belt for luggage. Spawns the luggage of each level and keeps track of free snap pegs.</summary>
public sealed class ConveyorBelt : Component
{
    const float animalPercentage = .2f;
    const float VariantChance = .4f;

    public LoadsOfLuggageController loadsOfLuggageController = null!;

    /// <summary>Snap pegs for luggage. The first is at the top of the slide, and the others are on the belt from left to right.</summary>
    public BaseSnapPeg[] conveyorBeltSnapPegs = [];

    public Transform conveyorBeltRevealStart = null!;
    public Transform conveyorBeltEnd = null!;

    /// <summary>Point on the belt from which luggage becomes narrower, so that it fits through the exit hatch.</summary>
    public Transform conveyorBeltScalePoint = null!;

    public Transform[] conveyorBeltSlidePoints = [];
    public BeltSlats beltLineMesh = null!;

    public Dictionary<ColorChoice, LuggageTemplates> colouredLuggage = [];

    public SceneObject[] animalLuggage = [];

    readonly List<Luggage> activeLuggage = [];
    readonly PegFinder pegFinder;
    bool isFirstPlay = true;

    public ConveyorBelt() => pegFinder = new(this);

    public BaseSnapPeg SlideStartSnapPeg => conveyorBeltSnapPegs[0];

    /// <summary>Piece of luggage on the slide, or null if the slide is free.</summary>
    public Luggage? ActiveSlideLuggage { get => field.AliveOrNull(); set; }

    /// <summary>All luggage of the current level, in the order of its appearance on the belt.</summary>
    public List<Luggage> ActiveLuggage => activeLuggage;

    /// <summary>
    /// Time that luggage takes for one section of the slide, in seconds. Also the delay between two new pieces of luggage at the start of a
    /// level.
    /// </summary>
    public float SlideSectionSeconds => .4f - .05f * loadsOfLuggageController.SpeedSetting;

    public float GetConveyorBeltSpeed() => loadsOfLuggageController.SpeedSetting switch { 2 => 1.4f, 1 => 1.1f, _ => .75f };

    public void CreateLuggage(List<ColorChoice> activeCartColorChoices)
    {
        ClearLuggage();
        var colours = ChooseMatchingColours(activeCartColorChoices);
        loadsOfLuggageController.SetCorrectLuggageCount(colours.Count);
        AddDistractions(colours, CartColours.GetAllExcept(activeCartColorChoices));
        GameRandom.Shuffle(colours);
        CreateSuitcases(colours);
        isFirstPlay = false;
        RunCoroutine(RevealLuggage([.. activeLuggage]));
    }

    // Returns the colours of the suitcases that match a cart, with at least one for each cart.
    List<ColorChoice> ChooseMatchingColours(List<ColorChoice> cartColours)
    {
        List<ColorChoice> colours = [.. cartColours];
        while (colours.Count < loadsOfLuggageController.MatchingLuggageCount) colours.Add(GameRandom.Pick(colours));
        return colours;
    }

    // Adds the luggage that matches no cart: suitcases in other colours, and sometimes an animal in place of one of them.
    void AddDistractions(List<ColorChoice> colours, ColorChoice[] otherColours)
    {
        bool hasAnimal = false;
        for (int i = 0; i < loadsOfLuggageController.DistractionCount; i++)
        {
            bool isAnimal = GameRandom.NextValue < animalPercentage && !hasAnimal;
            if (isAnimal) CreatePiece(GameRandom.Pick(animalLuggage), "Animal Luggage");
            else colours.Add(GameRandom.Pick(otherColours));
            hasAnimal |= isAnimal;
        }
    }

    void CreateSuitcases(List<ColorChoice> colours)
    {
        var unusedVariants = colouredLuggage.ToDictionary(static entry => entry.Key, static entry => entry.Value.Variants.ToList());
        foreach (var (i, colour) in colours.Index())
        {
            var template = TakeRandomItem(colouredLuggage[colour].Suitcase, unusedVariants[colour]);
            CreatePiece(template, $"Luggage {i + 1}");
        }
    }

    // Returns the prefab of the standard suitcase or of a random variant. Each variant appears only once per level.
    SceneObject TakeRandomItem(SceneObject suitcase, List<SceneObject> variants)
    {
        if (GameRandom.NextValue >= VariantChance || variants.Count == 0 || isFirstPlay) return suitcase;
        var variant = GameRandom.Pick(variants);
        variants.Remove(variant);
        return variant;
    }

    void CreatePiece(SceneObject template, string name)
    {
        var piece = template.Copy(position: Transform.Position with { Y = LuggageMovement.WaitingHeight }, isActive: true);
        piece.Name = name;
        activeLuggage.Add(piece.Require<Luggage>());
    }

    IEnumerator<Wait> RevealLuggage(Luggage[] pieces)
    {
        foreach (var piece in pieces)
        {
            if (piece.IsAlive) piece.InitializeLuggage();
            yield return Wait.Seconds(SlideSectionSeconds);
        }
    }

    void ClearLuggage()
    {
        foreach (var piece in activeLuggage.ToArray())
        {
            if (piece.Get<AnimalLuggage>() is { IsVisible: true } animal)
            {
                animal.JumpOff();
                continue;
            }
            piece.SetInteractable(false);
            if (piece.Object.IsActive) loadsOfLuggageController.SpawnDisappearCloud(piece.Transform.Position);
            loadsOfLuggageController.RemoveLooseLuggage(piece);
            piece.Object.Destroy();
        }
        activeLuggage.Clear();
    }

    protected override void OnUpdate()
    {
        beltLineMesh.Scroll(GetConveyorBeltSpeed() * Time.Delta);
        foreach (var peg in conveyorBeltSnapPegs) peg.SetAvailable(!IsOccupied(peg));
    }

    bool IsOccupied(BaseSnapPeg peg)
    {
        foreach (var piece in activeLuggage)
            if (piece.movement.IsOccupying(peg)) return true;
        return false;
    }

    /// <summary>Returns the nearest free snap peg below a piece of luggage, or null if there is none within reach.</summary>
    /// <param name="position">Position of the luggage in world space.</param>
    /// <param name="origin">Snap peg that the luggage was taken from, which counts as free. Null if there is none.</param>
    public BaseSnapPeg? FindAboveNearestSnapPeg(Vector3 position, BaseSnapPeg? origin) => pegFinder.FindNearestBelow(position, origin);
}
