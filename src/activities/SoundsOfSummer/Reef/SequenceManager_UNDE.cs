namespace Mobbi.SoundsOfSummer;

/// <summary>
/// Memory game. Sea creatures sing a sequence of notes, and the player taps them in the same order. From level to level, the sequences get
/// longer or more creatures join.
/// </summary>
public sealed class SequenceManager_UNDE : Component
{
    /// <summary>Delay before the next level after the player has repeated a sequence correctly, in seconds.</summary>
    public const float TimeBeforeNextLevel = 1;

    /// <summary>Delay before the sequence is replayed after a wrong note, in seconds.</summary>
    public const float TimeBeforeRetry = .7f;

    /// <summary>Delay before and after the sea creatures celebrate a correctly repeated sequence, in seconds.</summary>
    public const float SuccessTime = 1;

    /// <summary>
    /// Zero-based index of the last level, which repeats endlessly. Each correctly repeated sequence opens the treasure chest.
    /// </summary>
    public const int CelebrationLevel = 8;

    /// <summary>Sea creatures that sing from the first level on.</summary>
    public List<SequenceCreature_UNDE> initialCreatures = [];

    /// <summary>Sea creatures that have not joined yet. One of them joins in certain later levels.</summary>
    public List<SequenceCreature_UNDE> additionalCreatures = [];

    /// <summary>Parent of the note icons in the progress row at the top of the screen.</summary>
    public UiRect breadcrumbParent = null!;

    /// <summary>Sea creatures that have joined since the first level.</summary>
    readonly List<SequenceCreature_UNDE> creaturesAdded = [];

    /// <summary>Sea creatures that the player has yet to tap in this sequence, in order.</summary>
    readonly List<SequenceCreature_UNDE> playerSequence = [];

    /// <summary>Sea creatures of the current sequence, in singing order.</summary>
    List<SequenceCreature_UNDE> givenSequence = [];

    /// <summary>Zero-based index of the level that the current sequence was composed for, or null if a new sequence is needed.</summary>
    int? lastLevelSetup;

    /// <summary>Delay before the sequence starts while a new sea creature swims in, in seconds.</summary>
    float setupDelayBeforeSequence;

    bool areCreaturesInteractable;
    Coroutine? sequencePlayback;

    /// <summary>Zero-based index of the current level.</summary>
    public int CurrentLevel { get; private set; }

    /// <summary>Sea creature for the player to tap next, or null while taps are disabled.</summary>
    public SequenceCreature_UNDE? NextCreature => areCreaturesInteractable ? playerSequence[0] : null;

    public IReadOnlyList<SequenceCreature_UNDE> GivenSequence => givenSequence;

    NoteRow Notes => field ??= new(breadcrumbParent);

    IEnumerable<SequenceCreature_UNDE> AllCreatures => initialCreatures.Concat(creaturesAdded).Concat(additionalCreatures);

    static SceneController_UNDE Controller => SceneController_UNDE.Instance;

    /// <summary>Starts a round of the memory game: plays the current level's sequence, and then lets the player repeat it.</summary>
    public void StartNewSequence()
    {
        SetCreaturesInteractable(false);
        PlaceCreatures();
        GetRandomSequence();
        Restart(ref sequencePlayback, PlaySequence(setupDelayBeforeSequence));
    }

    /// <summary>Composes a new random sequence, unless the current one was already composed for this level.</summary>
    void GetRandomSequence()
    {
        setupDelayBeforeSequence = 0;
        if (CurrentLevel == lastLevelSetup) return;
        lastLevelSetup = CurrentLevel;
        var newCreature = SequenceComposer.AddsCreature(CurrentLevel) ? AddRandomCreature() : null;
        givenSequence = SequenceComposer.Compose(CurrentLevel, initialCreatures, creaturesAdded, newCreature);
    }

    /// <summary>Makes a random new sea creature swim in and join the game.</summary>
    SequenceCreature_UNDE AddRandomCreature()
    {
        var creature = GameRandom.Pick(additionalCreatures);
        additionalCreatures.Remove(creature);
        creaturesAdded.Add(creature);
        setupDelayBeforeSequence += creature.creatureMovement?.JoinIn() ?? 0;
        Controller.Celebrate();
        return creature;
    }

    /// <summary>Coroutine that plays the current sequence, and then lets the player repeat it.</summary>
    /// <param name="delay">Delay before the first note, in seconds.</param>
    IEnumerator<Wait> PlaySequence(float delay)
    {
        yield return Wait.Seconds(delay);
        Controller.ResetTimeout();
        SetCreaturesInteractable(false);
        Notes.Clear();
        foreach (var creature in givenSequence)
        {
            creature.PlayCorrectSound();
            Notes.Add(creature, givenSequence.Count);
            Controller.ResetTimeout();
            creature.highlight.Highlight();
            yield return Wait.Seconds(creature.highlight.Duration);
        }
        playerSequence.Clear();
        playerSequence.AddRange(givenSequence);
        WaitForNextNote();
        Controller.ResetTimeout();
    }

    /// <summary>Highlights the next note's icon and enables taps on the sea creatures.</summary>
    void WaitForNextNote()
    {
        Notes.HighlightNext();
        SetCreaturesInteractable(true);
    }

    public void NextLevel()
    {
        CurrentLevel = Math.Min(CurrentLevel + 1, CelebrationLevel);
        lastLevelSetup = null;
        StartNewSequence();
    }

    /// <summary>Stops the memory game's playback. Called when the player leaves the sub-scene.</summary>
    public void Stop() => sequencePlayback?.Stop();

    /// <summary>Handles a tap on a sea creature by checking whether it sings the next note of the sequence.</summary>
    public void Pressed(SequenceCreature_UNDE creature)
    {
        Controller.ResetTimeout();
        SetCreaturesInteractable(false);
        if (playerSequence.Count == 0) return;
        if (creature == playerSequence[0]) HandleRightNote(creature);
        else HandleWrongNote(creature);
    }

    void HandleWrongNote(SequenceCreature_UNDE creature)
    {
        creature.PlayIncorrectSound();
        Restart(ref sequencePlayback, PlaySequence(TimeBeforeRetry));
    }

    void HandleRightNote(SequenceCreature_UNDE creature)
    {
        playerSequence.RemoveAt(0);
        Notes.FillNext();
        creature.PlayCorrectSound();
        if (playerSequence.Count == 0) Restart(ref sequencePlayback, PlaySuccess());
        else WaitForNextNote();
    }

    IEnumerator<Wait> PlaySuccess()
    {
        if (CurrentLevel < CelebrationLevel)
        {
            yield return Wait.Seconds(SuccessTime);
            Sound.Restart(SFX.default_mini_success, Transform);
            foreach (var creature in givenSequence.Distinct()) creature.highlight.Highlight();
            yield return Wait.Seconds(SuccessTime);
        }
        else yield return Wait.Seconds(Controller.Celebrate());
        yield return Wait.Seconds(TimeBeforeNextLevel);
        NextLevel();
    }

    /// <summary>Enables or disables taps on the sea creatures.</summary>
    public void SetCreaturesInteractable(bool value)
    {
        areCreaturesInteractable = value;
        foreach (var creature in AllCreatures) creature.SetInteractable(value);
    }

    public void ResetAllHighlights()
    {
        foreach (var creature in AllCreatures) creature.highlight.ResetHighlight();
    }

    /// <summary>Places all sea creatures that have joined at their singing positions, and the others off-screen.</summary>
    public void PlaceCreatures()
    {
        foreach (var creature in creaturesAdded) creature.creatureMovement?.SetToTargetPosition();
        foreach (var creature in additionalCreatures) creature.creatureMovement?.ResetPosition();
    }

    /// <summary>Wobbles the sea creature that the player should tap next, as a prompt.</summary>
    public void WobbleNextCreature()
    {
        if (NextCreature is null) return;
        Sound.PlayIfIdle(SFX.default_prompt, NextCreature.Transform);
        NextCreature.Transform.PunchScale(.1f * Transform.LocalScale, seconds: 1);
    }
}
