namespace Mobbi.SoundsOfSummer;

/// <summary>
/// Component for a memory game. Sea creatures sing a sequence of notes, and the player taps them in the same order. With each level, the
/// sequences get longer or more creatures join.
/// </summary>
public sealed class SequenceManager_UNDE : Component
{
    /// <summary>Delay after the player has successfully repeated a sequence before the next one starts, in seconds.</summary>
    public const float TimeBeforeNextLevel = 1;

    /// <summary>Delay before the sequence is played again after the player's mistake, in seconds.</summary>
    public const float TimeBeforeRetry = .7f;

    /// <summary>Delay before and after the sea creatures celebrate a successfully repeated sequence, in seconds.</summary>
    public const float SuccessTime = 1;

    /// <summary>
    /// Zero-based index of the last level. This level is repeated forever, and each successfully repeated sequence opens the treasure
    /// chest.
    /// </summary>
    public const int CelebrationLevel = 8;

    /// <summary>Sea creatures that already sing in the first level.</summary>
    public List<SequenceCreature_UNDE> initialCreatures = [];

    /// <summary>Sea creatures that have not joined yet, and can join in later levels.</summary>
    public List<SequenceCreature_UNDE> additionalCreatures = [];

    /// <summary>Parent of the icons in the progress row at the top of the screen, one for each note of the sequence.</summary>
    public UiRect breadcrumbParent = null!;

    /// <summary>Sea creatures that have joined in a later level.</summary>
    readonly List<SequenceCreature_UNDE> creaturesAdded = [];

    /// <summary>Sea creatures whose notes the player still has to repeat, in order.</summary>
    readonly List<SequenceCreature_UNDE> playerSequence = [];

    /// <summary>Current sequence: the sea creatures that sing its notes, in order.</summary>
    List<SequenceCreature_UNDE> givenSequence = [];

    /// <summary>Zero-based index of the level for which the current sequence was created. Null if a new sequence is needed.</summary>
    int? lastLevelSetup;

    /// <summary>Delay before the sequence begins, in seconds, while a new sea creature swims in.</summary>
    float setupDelayBeforeSequence;

    bool areCreaturesInteractable;
    Coroutine? sequencePlayback;

    /// <summary>Zero-based index of the memory game's current level.</summary>
    public int CurrentLevel { get; private set; }

    /// <summary>Sea creature that the player has to tap next. Null while the creatures sing.</summary>
    public SequenceCreature_UNDE? NextCreature => areCreaturesInteractable ? playerSequence[0] : null;

    public IReadOnlyList<SequenceCreature_UNDE> GivenSequence => givenSequence;

    NoteRow Notes => field ??= new(breadcrumbParent);

    IEnumerable<SequenceCreature_UNDE> AllCreatures => initialCreatures.Concat(creaturesAdded).Concat(additionalCreatures);

    static SceneController_UNDE Controller => SceneController_UNDE.Instance;

    /// <summary>Starts a round of the memory game: plays the sequence of the current level, and then lets the player repeat it.</summary>
    public void StartNewSequence()
    {
        SetCreaturesInteractable(false);
        PlaceCreatures();
        GetRandomSequence();
        Restart(ref sequencePlayback, PlaySequence(setupDelayBeforeSequence));
    }

    /// <summary>Creates a new random sequence, unless the current sequence already belongs to the current level.</summary>
    void GetRandomSequence()
    {
        setupDelayBeforeSequence = 0;
        if (CurrentLevel == lastLevelSetup) return;
        lastLevelSetup = CurrentLevel;
        var newCreature = SequenceComposer.AddsCreature(CurrentLevel) ? AddRandomCreature() : null;
        givenSequence = SequenceComposer.Compose(CurrentLevel, initialCreatures, creaturesAdded, newCreature);
    }

    /// <summary>Makes a random new sea creature swim in and join.</summary>
    SequenceCreature_UNDE AddRandomCreature()
    {
        var creature = GameRandom.Pick(additionalCreatures);
        additionalCreatures.Remove(creature);
        creaturesAdded.Add(creature);
        setupDelayBeforeSequence += creature.creatureMovement?.JoinIn() ?? 0;
        Controller.Celebrate();
        return creature;
    }

    /// <summary>Plays the current sequence, and then lets the player repeat it.</summary>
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

    /// <summary>Highlights the icon of the next note, and lets the player tap the sea creatures.</summary>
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

    /// <summary>Stops the current sequence and the memory game. Called when the player leaves the scene.</summary>
    public void Stop() => sequencePlayback?.Stop();

    /// <summary>Called when the player taps a sea creature: checks whether it sings the next note of the sequence.</summary>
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

    /// <summary>Moves all sea creatures that have joined to their places, and the others off the screen.</summary>
    public void PlaceCreatures()
    {
        foreach (var creature in creaturesAdded) creature.creatureMovement?.SetToTargetPosition();
        foreach (var creature in additionalCreatures) creature.creatureMovement?.ResetPosition();
    }

    /// <summary>Wobbles the sea creature that the player has to tap next, as a hint.</summary>
    public void WobbleNextCreature()
    {
        if (NextCreature is null) return;
        Sound.PlayIfIdle(SFX.default_prompt, NextCreature.Transform);
        NextCreature.Transform.PunchScale(.1f * Transform.LocalScale, seconds: 1);
    }
}
