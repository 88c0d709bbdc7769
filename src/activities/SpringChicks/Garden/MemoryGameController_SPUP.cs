namespace Mobbi.SpringToLife;

/// <summary>
/// Memory game controller. A bee visits the plants in a random sequence, which the player repeats by tapping them. The sequences get longer
/// from level to level.
/// </summary>
public sealed class MemoryGameController_SPUP : Component
{
    const int MaxLevel = 16;

    /// <summary>Lowest level at which repeated mistakes drop the player back to <see cref="EasedLevel"/>.</summary>
    const int MinLevelToEase = 8;

    const int EasedLevel = 4;

    /// <summary>Number of mistakes in one level that makes the memory game easier.</summary>
    const int MaxMistakes = 3;

    /// <summary>Pause before the bee flies to the next plant, in seconds.</summary>
    const float PauseBetweenPlants = 1;

    /// <summary>Pause between two levels of the memory game, in seconds. The plants celebrate in the meantime.</summary>
    const float LevelDelay = 2.5f;

    /// <summary>Sequence length for each level, as a number of plants. Levels beyond the end of the array have a random length.</summary>
    static readonly int[] firstSequenceLengths = [1, 2, 2, 3, 3, 4, 4, 4, 4, 5, 5, 5, 6, 6, 6];

    public List<Plant_SPUP> plants = [];

    public Bee_SPUP bee = null!;

    readonly List<int> currentSequence = [];
    Coroutine? nextStep;
    int currentSequenceIndex;
    int beeIndex;
    int numWrongSelections;

    /// <summary>Raised when the player has repeated the whole sequence correctly.</summary>
    public event Action? OnSequenceComplete;

    /// <summary>Raised when the player taps the correct plant, except for the last one in the sequence.</summary>
    public event Action? OnCorrectSelection;

    public event Action? OnWrongSelection;

    /// <summary>Raised when the bee has demonstrated the whole sequence and the player's turn begins.</summary>
    public event Action? OnGameStarted;

    /// <summary>Raised when the bee starts to demonstrate a sequence. The argument is the length of the sequence.</summary>
    public event Action<int>? OnBeeStarted;

    public event Action<Plant_SPUP>? OnBeeLanding;

    public bool IsPlaying { get; private set; }

    /// <summary>Whether it is the player's turn to tap the plants. False while the bee demonstrates the sequence.</summary>
    public bool CanTap { get; private set; }

    public int CurrentLevel { get; internal set; } = 1;

    public bool IsMaxLevel => CurrentLevel == MaxLevel;

    public IReadOnlyList<int> CurrentSequence => currentSequence;

    /// <summary>Next plant in the sequence for the player to tap.</summary>
    public Plant_SPUP NextPlant => plants[currentSequence[currentSequenceIndex]];

    /// <summary>Starts the current level with a new random sequence.</summary>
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

    /// <summary>Makes the bee demonstrate the current sequence from the beginning.</summary>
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

    /// <summary>Checks whether the player has tapped the correct plant, and continues or restarts the sequence.</summary>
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

    /// <summary>Restarts the sequence after a mistake. After several mistakes in a high level, drops back to an easier level.</summary>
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
    /// Wobbles the next plant in the sequence as a prompt for an idle player. Has no effect while the bee demonstrates the sequence.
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
