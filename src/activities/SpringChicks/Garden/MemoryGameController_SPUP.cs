namespace Mobbi.SpringToLife;

/// <summary>
/// The bee flies from flower to flower, and the child taps them in the same order. Each time that is done there may be one more.
/// </summary>
public sealed class MemoryGameController_SPUP : Component
{
    const int MaxLevel = 16;
    const int MinLevelToEase = 8;
    const int EasedLevel = 4;
    const int MaxMistakes = 3;

    const float Pause = 1;
    const float PartyTime = 2.5f;

    /// <summary>For the levels from the first on. The last one has four to six.</summary>
    static readonly int[] lengths = [1, 2, 2, 3, 3, 4, 4, 4, 4, 5, 5, 5, 6, 6, 6];

    public List<Plant_SPUP> plants = [];

    public Bee_SPUP bee = null!;

    readonly List<int> currentSequence = [];
    Coroutine? next;
    int currentSequenceIndex;
    int beeIndex;
    int numWrongSelections;

    public event Action? OnSequenceComplete, OnCorrectSelection, OnWrongSelection;

    /// <summary>The bee has shown all of them: now it is the child's turn.</summary>
    public event Action? OnGameStarted;

    public event Action<int>? OnBeeStarted;

    public event Action<Plant_SPUP>? OnBeeLanding;

    public bool IsPlaying { get; private set; }

    /// <summary>It waits for the child's next tap.</summary>
    public bool CanTap { get; private set; }

    public int CurrentLevel { get; internal set; } = 1;

    public bool IsMaxLevel => CurrentLevel == MaxLevel;

    public IReadOnlyList<int> CurrentSequence => currentSequence;

    /// <summary>The one to tap next.</summary>
    public Plant_SPUP NextPlant => plants[currentSequence[currentSequenceIndex]];

    public void Init()
    {
        numWrongSelections = 0;
        currentSequenceIndex = 0;
        IsPlaying = true;
        CanTap = false;
        SetupNewSequence();
        After(ref next, Pause, StartGame);
    }

    /// <summary>Shows the flowers, from the first one.</summary>
    public void StartGame()
    {
        beeIndex = 0;
        currentSequenceIndex = 0;
        OnBeeStarted?.Invoke(currentSequence.Count);
        SendBee();
    }

    public void PlantSelected(Plant_SPUP selectedPlant)
    {
        CanTap = false;
        bool isRight = selectedPlant == NextPlant;
        selectedPlant.Highlight(false);
        if (!isRight) HandleMistake();
        else if (++currentSequenceIndex < currentSequence.Count)
        {
            OnCorrectSelection?.Invoke();
            CanTap = true;
        }
        else
        {
            CurrentLevel = Math.Min(CurrentLevel + 1, MaxLevel);
            OnSequenceComplete?.Invoke();
            After(ref next, PartyTime, Init);
        }
    }

    /// <summary>Helps a child who waits.</summary>
    public void Timeout()
    {
        if (CanTap) NextPlant.Wobble();
    }

    public void StopGame()
    {
        next?.Stop();
        foreach (var plant in plants) plant.ResetHighlight();
        IsPlaying = false;
        currentSequenceIndex = 0;
        bee.ResetBeesPosition();
    }

    void SetupNewSequence() =>
        GenerateRandomSequence(CurrentLevel <= lengths.Length ? lengths[CurrentLevel - 1] : Chance.Range(4, 7));

    // None comes twice in a row.
    void GenerateRandomSequence(int length)
    {
        currentSequence.Clear();
        while (currentSequence.Count < length)
            if (Chance.Range(0, plants.Count) is var plant && (currentSequence.Count == 0 || plant != currentSequence[^1]))
                currentSequence.Add(plant);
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
        plant.Highlight(true);
        OnBeeLanding?.Invoke(plant);
        After(ref next, Pause, () =>
        {
            if (beeIndex < currentSequence.Count) SendBee();
            else
            {
                bee.FloatBee();
                CanTap = true;
                OnGameStarted?.Invoke();
            }
        });
    }

    void HandleMistake()
    {
        OnWrongSelection?.Invoke();
        if (++numWrongSelections < MaxMistakes || CurrentLevel < MinLevelToEase)
        {
            StartGame();
            return;
        }
        CurrentLevel = EasedLevel;
        Init();
    }
}
