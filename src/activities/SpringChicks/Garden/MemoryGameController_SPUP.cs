namespace Mobbi.SpringToLife;

/// <summary>
/// Component that controls the memory game. The bee flies from plant to plant, and the player has to tap the plants in the same order.
/// The sequences become longer with each level.
/// </summary>
public sealed class MemoryGameController_SPUP : Component
{
    const int MaxLevel = 16;

    /// <summary>Level of the memory game at or above which too many mistakes lead back to <see cref="EasedLevel"/>.</summary>
    const int MinLevelToEase = 8;

    const int EasedLevel = 4;

    /// <summary>Number of mistakes in a level after which the memory game becomes easier.</summary>
    const int MaxMistakes = 3;

    /// <summary>Delay before each flight of the bee, in seconds.</summary>
    const float PauseBetweenPlants = 1;

    /// <summary>Delay between two levels of the memory game, in seconds. The plants celebrate in the meantime.</summary>
    const float LevelDelay = 2.5f;

    /// <summary>Number of plants in the sequence of each level. The last level has a random number of plants instead.</summary>
    static readonly int[] firstSequenceLengths = [1, 2, 2, 3, 3, 4, 4, 4, 4, 5, 5, 5, 6, 6, 6];

    public List<Plant_SPUP> plants = [];

    public Bee_SPUP bee = null!;

    readonly List<int> currentSequence = [];
    Coroutine? nextStep;
    int currentSequenceIndex;
    int beeIndex;
    int numWrongSelections;

    /// <summary>Raised when the player has repeated the whole sequence of plants.</summary>
    public event Action? OnSequenceComplete;

    /// <summary>Raised when the player has tapped the correct plant. Not raised for the last plant of the sequence.</summary>
    public event Action? OnCorrectSelection;

    public event Action? OnWrongSelection;

    /// <summary>Raised when the bee has shown the whole sequence of plants, and the player can tap.</summary>
    public event Action? OnGameStarted;

    /// <summary>Raised when the bee starts to show a sequence. The argument is the number of plants in the sequence.</summary>
    public event Action<int>? OnBeeStarted;

    public event Action<Plant_SPUP>? OnBeeLanding;

    public bool IsPlaying { get; private set; }

    /// <summary>Whether the player can tap the plants, because the bee has shown the sequence.</summary>
    public bool CanTap { get; private set; }

    public int CurrentLevel { get; internal set; } = 1;

    public bool IsMaxLevel => CurrentLevel == MaxLevel;

    public IReadOnlyList<int> CurrentSequence => currentSequence;

    /// <summary>Plant that the player has to tap next in the memory game.</summary>
    public Plant_SPUP NextPlant => plants[currentSequence[currentSequenceIndex]];

    /// <summary>Starts the current level of the memory game with a new sequence.</summary>
    public void Init()
    {
        numWrongSelections = 0;
        currentSequenceIndex = 0;
        IsPlaying = true;
        CanTap = false;
        SetupNewSequence();
        After(ref nextStep, PauseBetweenPlants, StartGame);
    }

    void SetupNewSequence()
    {
        int length = CurrentLevel <= firstSequenceLengths.Length ? firstSequenceLengths[CurrentLevel - 1] : GameRandom.Range(4, 7);
        GenerateRandomSequence(length);
    }

    // Generates a random sequence of plants, in which the same plant never appears twice in a row.
    void GenerateRandomSequence(int length)
    {
        currentSequence.Clear();
        while (currentSequence.Count < length)
        {
            int plant = GameRandom.Range(0, plants.Count);
            bool isRepeated = currentSequence.Count > 0 && plant == currentSequence[^1];
            if (!isRepeated) currentSequence.Add(plant);
        }
    }

    /// <summary>Makes the bee show the sequence of plants from its beginning.</summary>
    public void StartGame()
    {
        beeIndex = 0;
        currentSequenceIndex = 0;
        OnBeeStarted?.Invoke(currentSequence.Count);
        SendBee();
    }

    void SendBee()
    {
        var plant = plants[currentSequence[beeIndex]];
        bee.SeekTransform(plant.beePosition, () => BeeSeekedPlant(plant));
    }

    void BeeSeekedPlant(Plant_SPUP plant)
    {
        if (!IsPlaying) return;
        beeIndex++;
        plant.Highlight(isBeeHighlight: true);
        OnBeeLanding?.Invoke(plant);
        After(ref nextStep, PauseBetweenPlants, ContinueSequence);
    }

    void ContinueSequence()
    {
        if (beeIndex < currentSequence.Count)
        {
            SendBee();
            return;
        }
        bee.FloatBee();
        CanTap = true;
        OnGameStarted?.Invoke();
    }

    /// <summary>
    /// Called when the player taps a plant: checks whether it is the correct one, and continues or repeats the sequence.
    /// </summary>
    public void PlantSelected(Plant_SPUP selectedPlant)
    {
        CanTap = false;
        bool isRight = selectedPlant == NextPlant;
        selectedPlant.Highlight(isBeeHighlight: false);
        if (!isRight)
        {
            HandleMistake();
            return;
        }
        currentSequenceIndex++;
        if (currentSequenceIndex == currentSequence.Count)
        {
            CompleteLevel();
            return;
        }
        OnCorrectSelection?.Invoke();
        CanTap = true;
    }

    /// <summary>Repeats the sequence of plants. After several mistakes in a high level, returns to an easier level.</summary>
    void HandleMistake()
    {
        OnWrongSelection?.Invoke();
        numWrongSelections++;
        if (numWrongSelections < MaxMistakes || CurrentLevel < MinLevelToEase)
        {
            StartGame();
            return;
        }
        CurrentLevel = EasedLevel;
        Init();
    }

    void CompleteLevel()
    {
        CurrentLevel = Math.Min(CurrentLevel + 1, MaxLevel);
        OnSequenceComplete?.Invoke();
        After(ref nextStep, LevelDelay, Init);
    }

    /// <summary>
    /// Makes the next plant of the sequence wobble as a hint. Has no effect while the bee is showing the sequence. Called when the player
    /// has been idle.
    /// </summary>
    public void Timeout()
    {
        if (CanTap) NextPlant.Wobble();
    }

    public void StopGame()
    {
        nextStep?.Stop();
        foreach (var plant in plants) plant.ResetHighlight();
        IsPlaying = false;
        currentSequenceIndex = 0;
        bee.ResetBeesPosition();
    }
}
