namespace Mobbi.WorldAnimals;

/// <summary>
/// Controller of the matching game in the pagoda. In each turn, the player opens two doors to find a matching pair of animals.
/// </summary>
public sealed class MatchingPairGameController : Component
{
    /// <summary>Time that the two doors of a turn stay open, in seconds.</summary>
    const float TurnTime = 4;

    /// <summary>Minimum time between the closing sounds of two doors, in seconds. A door that closes sooner is silent.</summary>
    const double CloseSoundInterval = .04;

    static readonly WorldSingleton<MatchingPairGameController> instances = new();

    /// <summary>All doors of the pagoda: two for each species.</summary>
    public PagodaDoor[] pagodaDoors = [];

    /// <summary>First animal of each pair. Must be inactive. The controller copies it to create the second one.</summary>
    public MatchingGameProp[] matchingGameProps = [];

    /// <summary>
    /// Number of seen species up to which the first door of a turn always reveals a new one. After that, it reveals the match of an animal
    /// seen before, if there is one.
    /// </summary>
    public int difficulty;

    public Monkey monkey = null!;
    public Panda babyPanda = null!;
    public Panda adultPanda = null!;

    /// <summary>Animals that watch the game, besides the monkey and the pandas. The gong startles them.</summary>
    public Animal[] otherSceneAnimals = [];

    public Gong gong = null!;
    public SoundSource aSource = null!;
    public SoundClip tapDoorPromptClip = null!;
    public SoundClip mismatchedSfx = null!;
    public SoundClip[] matchedClips = [];

    public SoundClip[] fireworksHisses = [];
    public SoundClip[] fireworkBangs = [];

    /// <summary>Bounds for the firework explosions, relative to the controller's object.</summary>
    public Bounds fireworkBounds;

    public Gradient fireworksColours = new(Palette.Milk);

    readonly FireworkShow fireworks;
    readonly DoorPrompt doorPrompt;
    readonly PairCheck pairCheck;
    readonly GongStroke gongStroke;
    AnimalDeck deck = null!;
    Coroutine? gameTurn;
    double lastCloseSoundTime = double.NegativeInfinity;
    bool isResetting;

    public MatchingPairGameController()
    {
        fireworks = new(this);
        doorPrompt = new(this);
        pairCheck = new(this);
        gongStroke = new(this, fireworks);
        Spectators = new(this);
    }

    public static MatchingPairGameController? Instance => instances.Current;

    /// <summary>First door opened in the current turn, or null.</summary>
    public PagodaDoor? DoorToMatch { get; private set; }

    /// <summary>Animals that watch the game. The monkey and the pandas also celebrate each pair.</summary>
    internal PagodaSpectators Spectators { get; }

    protected override void OnCreated() => instances.Add(this);

    protected override void OnStarted()
    {
        MatchingGameProp[] copies = [.. matchingGameProps.Select(static animal => animal.Object.Copy().Require<MatchingGameProp>())];
        for (int i = 0; i < copies.Length; i++)
        {
            matchingGameProps[i].SetMatchingIndex(i);
            copies[i].SetMatchingIndex(i);
        }
        deck = new(matchingGameProps, copies);
        NewGame();
    }

    protected override void OnDestroyed() => instances.Remove(this);

    /// <summary>Starts a new matching game: closes all doors and shuffles the animals.</summary>
    public void NewGame()
    {
        fireworks.Stop();
        isResetting = false;
        deck.Shuffle();
        foreach (var door in pagodaDoors)
        {
            door.PlaceAnimal(null);
            door.Close();
            door.IsMatched = false;
        }
        DoorToMatch = null;
        foreach (var animal in deck.All) animal.Hide();
        Spectators.StopCelebrating();
    }

    /// <summary>Rattles the closed doors at intervals until the player opens one.</summary>
    public void StartGameIncentive() => doorPrompt.RepeatUntilStarted();

    public bool UserStartedGame() => Array.Exists(pagodaDoors, static door => door.MatchingGameProp is not null);

    /// <summary>Closes all open doors whose pair has not been found. No effect if all pairs have been found.</summary>
    public void NewTurn()
    {
        if (IsAllDoorMatched()) return;
        DoorToMatch = null;
        gameTurn?.Stop();
        foreach (var door in pagodaDoors)
            if (door is { IsOpen: true, IsMatched: false }) door.Close();
    }

    /// <summary>Starts a new turn after a delay in seconds. No effect if all pairs have been found.</summary>
    public void NewTurn(float delay)
    {
        DoorToMatch = null;
        if (IsAllDoorMatched()) return;
        After(ref gameTurn, delay, NewTurn);
    }

    /// <summary>
    /// Opens a closed door when the player taps it. If it is the second door of the turn, compares its animal with the first one.
    /// </summary>
    public void ClosedDoorTapped(PagodaDoor door)
    {
        // Doors cannot be opened while they are closing for the next game.
        if (isResetting) return;
        if (DoorToMatch is null) NewTurn();
        door.Open();
        if (door.MatchingGameProp is null) door.PlaceAnimal(DrawAnimal());
        if (DoorToMatch is null) DoorToMatch = door;
        else
        {
            pairCheck.Compare(DoorToMatch, door);
            // After the last pair, this starts no turn, and the celebration continues.
            NewTurn(TurnTime);
        }
        Spectators.LookAt(door.MatchingGameProp!.HeadTransform);
    }

    MatchingGameProp DrawAnimal() => DoorToMatch is null ? deck.DrawFirst(difficulty) : deck.DrawSecond();

    public bool IsAllDoorMatched() => Array.TrueForAll(pagodaDoors, static door => door.IsMatched);

    internal bool IsBehindFirstDoor(MatchingGameProp animal) => DoorToMatch?.MatchingGameProp == animal;

    /// <summary>
    /// Makes the animal behind an open door react when the player taps the door, and rattles the closed doors to prompt the player.
    /// </summary>
    public void OpenDoorTapped(PagodaDoor door)
    {
        DoorTapIncentive();
        door.MatchingGameProp?.ReactToTap();
    }

    /// <summary>Rattles the closed doors one after the other to prompt the player.</summary>
    public void DoorTapIncentive() => doorPrompt.Rattle();

    /// <summary>Returns whether a closing door may play its sound. If so, other doors are silent for a moment.</summary>
    internal bool TryStartCloseSound()
    {
        if (Time.Now - lastCloseSoundTime < CloseSoundInterval) return false;
        lastCloseSoundTime = Time.Now;
        return true;
    }

    /// <summary>Starts the celebration after the player has found the last pair.</summary>
    internal void CelebrateLastPair() => Restart(ref gameTurn, Celebrate());

    IEnumerator<Wait> Celebrate()
    {
        yield return Wait.Seconds(1.5f);
        DoFireworks();
        foreach (var (i, door) in pagodaDoors.Index())
        {
            door.MatchingGameProp?.Celebrate();
            yield return GetPauseAfterDoor(i + 1);
        }
        Spectators.Celebrate();
    }

    /// <summary>Starts fireworks that continue until the monkey strikes the gong.</summary>
    public void DoFireworks() => fireworks.Start();

    /// <summary>Returns a random position within the firework bounds, in world space.</summary>
    public Vector3 GetRandomPosForFireworks() =>
        Transform.Position + new Vector3(
            GameRandom.Range(fireworkBounds.Min.X, fireworkBounds.Max.X),
            GameRandom.Range(fireworkBounds.Min.Y, fireworkBounds.Max.Y),
            GameRandom.Range(fireworkBounds.Min.Z, fireworkBounds.Max.Z));

    public Colour GetRandomColorForFireworks() => fireworksColours.Evaluate(GameRandom.NextValue);

    /// <summary>Makes the monkey strike the gong when the player taps it. This starts a new game if all pairs have been found.</summary>
    public void GongTapped() => gongStroke.Start();

    /// <summary>Closes the doors of the pagoda one after the other and starts a new game.</summary>
    public void ResetGame() => Restart(ref gameTurn, CloseAndStartNewGame());

    IEnumerator<Wait> CloseAndStartNewGame()
    {
        isResetting = true;
        foreach (var (i, door) in pagodaDoors.Index())
        {
            door.Close();
            yield return GetPauseAfterDoor(i + 1);
        }
        yield return Wait.Seconds(.5f);
        NewGame();
    }

    /// <summary>
    /// Returns the pause between two doors when all doors move in sequence. It gets shorter over the first doors, and is a single frame for
    /// the rest.
    /// </summary>
    /// <param name="movedDoorCount">Number of doors that have already moved.</param>
    internal Wait GetPauseAfterDoor(int movedDoorCount)
    {
        // Fraction of the doors that are followed by a pause.
        const float SlowFraction = .2f;
        // Fraction of the doors whose movement shortens the pause by a second.
        const float FractionPerSecond = .15f;
        float movedFraction = movedDoorCount / (float)pagodaDoors.Length;
        float seconds = (SlowFraction - movedFraction) / FractionPerSecond;
        return seconds > 0 ? Wait.Seconds(seconds) : Wait.NextFrame;
    }
}
