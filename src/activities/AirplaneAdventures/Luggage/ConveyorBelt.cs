using ColorChoice = Mobbi.AirplaneAdventures.LoadsOfLuggageController.ColorChoice;

namespace Mobbi.AirplaneAdventures;

/// <summary>Makes the luggage of a level, sends it down the slide, and knows where on it there is room.</summary>
public sealed class ConveyorBelt : Component
{
    const float animalPercentage = .2f, VariantShare = .4f;

    public LoadsOfLuggageController loadsOfLuggageController = null!;

    /// <summary>The top of the slide, and then the belt from left to right.</summary>
    public BaseSnapPeg[] conveyorBeltSnapPegs = [];

    public Transform conveyorBeltRevealStart = null!, conveyorBeltEnd = null!;

    /// <summary>From here on pieces grow thin, to fit into the hatch.</summary>
    public Transform conveyorBeltScalePoint = null!;

    public Transform[] conveyorBeltSlidePoints = [];
    public BeltSlats beltLineMesh = null!;

    /// <summary>Templates for each colour: its usual piece, and then its variants.</summary>
    public SceneObject[][] colouredLuggage = [];

    public SceneObject[] animalLuggage = [];

    readonly List<Luggage> activeLuggage = [];
    bool isFirstPlay = true;

    public BaseSnapPeg SlideStartSnapPeg => conveyorBeltSnapPegs[0];

    /// <summary>The one piece that may use the slide now.</summary>
    public Luggage? ActiveSlideLuggage { get => field.OrNull(); set; }

    /// <summary>The pieces of this level, in the order in which they first come.</summary>
    public List<Luggage> ActiveLuggage => activeLuggage;

    /// <summary>Seconds from piece to piece at the start, and from point to point on the slide.</summary>
    public float Beat => .4f - .05f * loadsOfLuggageController.SpeedSetting;

    public float GetConveyorBeltSpeed() => loadsOfLuggageController.SpeedSetting switch { 2 => 1.4f, 1 => 1.1f, _ => .75f };

    public void CreateLuggage(List<ColorChoice> activeCartColorChoices)
    {
        var game = loadsOfLuggageController;
        ClearLuggage();
        int distractions = game.levelIncorrectLuggageAmount[game.LevelCount];
        List<ColorChoice> colours = [.. activeCartColorChoices];
        var others = LoadsOfLuggageController.AllBut(colours);
        while (colours.Count < game.levelLuggageAmount[game.LevelCount] - distractions) colours.Add(Chance.Pick(colours));
        game.SetCorrectLuggageCount(colours.Count);

        for (int i = 0; i < distractions; i++)
            if (Chance.Value < animalPercentage && activeLuggage.Count == 0) Create(Chance.Pick(animalLuggage), "Animal Luggage");
            else colours.Add(Chance.Pick(others));

        Chance.Shuffle(colours);
        var variants = Array.ConvertAll(colouredLuggage, static templates => templates[1..].ToList());
        for (int i = 0; i < colours.Count; i++)
            Create(ChooseRandomItem(colouredLuggage[(int)colours[i]][0], variants[(int)colours[i]]), $"Luggage {i + 1}");
        isFirstPlay = false;
        Run(RevealLuggage([.. activeLuggage]));
    }

    protected override void OnUpdate()
    {
        beltLineMesh.Roll(GetConveyorBeltSpeed() * Time.Delta);
        foreach (var peg in conveyorBeltSnapPegs)
        {
            bool isFree = true;
            foreach (var piece in activeLuggage) isFree &= !piece.journey.Claims(peg);
            peg.SetAvailable(isFree);
        }
    }

    void Create(SceneObject template, string name)
    {
        var piece = template.Copy(at: Transform.Position with { Y = BeltJourney.OutOfSight }, isActive: true);
        piece.Name = name;
        activeLuggage.Add(piece.Require<Luggage>());
    }

    // No variant comes twice in a level.
    SceneObject ChooseRandomItem(SceneObject usual, List<SceneObject> variants)
    {
        if (Chance.Value >= VariantShare || variants.Count == 0 || isFirstPlay) return usual;
        var variant = Chance.Pick(variants);
        variants.Remove(variant);
        return variant;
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

    IEnumerator<Wait> RevealLuggage(Luggage[] pieces)
    {
        foreach (var piece in pieces)
        {
            if (piece.IsAlive) piece.InitializeLuggage();
            yield return Wait.Seconds(Beat);
        }
    }
}
