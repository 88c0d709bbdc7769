using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Manager of the whack-a-mole game, in which the player taps aliens that pop up from craters. The higher the score, the more aliens appear
/// at once. After 60 taps, the aliens celebrate, and the game starts again. Every few seconds, a red alien appears, and tapping it starts
/// fast mode with many red aliens.
/// </summary>
public sealed class MoleManager : Component
{
    /// <summary>Name of the music bus for the whack-a-mole sub-scene.</summary>
    public const string Music_Whack = "Music_Whack";

    /// <summary>Score that starts the celebration, in tapped aliens.</summary>
    const int CelebrationScore = 60;

    /// <summary>Delay between an alien's disappearance and the next one's appearance, in seconds.</summary>
    internal const float PauseSeconds = .2f;

    /// <summary>
    /// Levels of the game, each with its minimum score and its maximum number of visible aliens. The index of the level also selects the
    /// music.
    /// </summary>
    static readonly (int MinScore, int MaxMolesUp)[] levels = [(0, 2), (10, 2), (30, 3), (45, 4)];

    /// <summary>All craters with their aliens. There must be more craters than visible aliens.</summary>
    public Mole[] moles = [];

    public CelebrationConfetti confetti = null!;
    public Tottle_WHAC tottle1 = null!;
    public Tottle_WHAC tottle2 = null!;

    readonly RedAlienSpawner redAlienSpawner;
    readonly FastMode fastMode;

    public MoleManager()
    {
        redAlienSpawner = new(this);
        fastMode = new(this);
    }

    static SceneController_WHAC Controller => SceneController_WHAC.Instance;

    /// <summary>Astronauts who watch the game and celebrate each new level.</summary>
    Tottle_WHAC[] Spectators => field ??= [tottle1, tottle2];

    /// <summary>The player's score: the number of tapped aliens. Taps in fast mode do not count.</summary>
    public int Score { get; private set; }

    /// <summary>Currently visible aliens. In fast mode, tapped aliens stay in the list until their time is over.</summary>
    public List<Mole> activeMoles { get; } = [];

    /// <summary>Whether fast mode is active, in which many red aliens appear.</summary>
    public bool isFastModeActive => fastMode.IsActive;

    /// <summary>Maximum number of aliens visible at once.</summary>
    internal int maxMolesUp { get; set; } = 2;

    public bool IsActive(Mole mole) => activeMoles.Contains(mole);

    /// <summary>Starts the whack-a-mole game. Called when the player arrives.</summary>
    public void StartGame()
    {
        redAlienSpawner.Reset();
        Score = 0;
        PopUpMoleRoutine();
    }

    /// <summary>Stops the whack-a-mole game. Also ends fast mode and hides a red alien. Called when the player leaves.</summary>
    public void StopGame() => DeactivateredMole();

    public void HideAll()
    {
        activeMoles.Clear();
        foreach (var mole in moles) mole.Hide();
    }

    /// <summary>Makes aliens pop up until the maximum number is visible.</summary>
    public void PopUpMoleRoutine()
    {
        if (!Controller.inScene) return;
        if (!isFastModeActive) UpdateLevel();
        while (activeMoles.Count < maxMolesUp && FindFreeMole() is { } mole)
        {
            PopUp(mole);
            if (isFastModeActive) mole.ScheduleLeaving(mole.redDelay, () => Leave(mole));
        }
    }

    void UpdateLevel()
    {
        if (Score >= CelebrationScore) Score = 0;
        int level = Array.FindLastIndex(levels, level => Score >= level.MinScore);
        maxMolesUp = levels[level].MaxMolesUp;
        Controller.PlayMusic(level);
    }

    /// <summary>
    /// Returns a random hidden alien that can pop up, or null if there is none. Excludes aliens that are still disappearing.
    /// </summary>
    internal Mole? FindFreeMole()
    {
        Mole[] freeMoles = [.. moles.Where(IsFree)];
        return freeMoles.Length == 0 ? null : GameRandom.Pick(freeMoles);

        bool IsFree(Mole mole)
        {
            if (mole.IsOut || IsActive(mole)) return false;
            return !isFastModeActive || mole.isTemporarilyRed;
        }
    }

    /// <summary>Makes an alien pop up, and adds it to <see cref="activeMoles"/>.</summary>
    internal void PopUp(Mole mole)
    {
        // Number of tapped aliens above which each alien takes its next colour when it appears.
        const int ColourChangeScore = 10;
        activeMoles.Add(mole);
        mole.PopUp(changesColour: Score > ColourChangeScore);
    }

    /// <summary>Hides an alien that the player has missed, and schedules the next one's appearance.</summary>
    internal void Leave(Mole mole)
    {
        mole.Hide();
        activeMoles.Remove(mole);
        After(PauseSeconds, PopUpMoleRoutine);
    }

    /// <summary>Adds a tapped alien to the score. Called when the player taps an alien that is not red.</summary>
    public void OnMoleTapped(Mole mole)
    {
        // Delay between a tap on an alien and its disappearance, in seconds.
        const float HideDelay = .1f;
        if (!isFastModeActive) Score++;
        bool isCelebrationScore = Score == CelebrationScore;
        if (isCelebrationScore) confetti.RevealConfetti();
        if (isCelebrationScore || IsLevelStart(Score)) Celebrate();
        activeMoles.Remove(mole);
        mole.ScheduleLeaving(HideDelay, mole.Hide);
        After(mole.Delay, PopUpMoleRoutine);
    }

    static bool IsLevelStart(int score) => levels.Skip(1).Any(level => level.MinScore == score);

    void Celebrate()
    {
        Sound.PlayIfIdle(SFX.rem_fireworks_mixed);
        Sound.PlayIfIdle(SFX.rem_kids_cheer);
        foreach (var spectator in Spectators) spectator.Celebrate();
    }

    /// <summary>Starts fast mode, in which many red aliens appear. Called when the player taps a red alien.</summary>
    public void OnRedAlienTapped(Mole redAlien) => fastMode.Start(redAlien);

    /// <summary>Ends fast mode: hides all aliens and restores their normal colours.</summary>
    public void DeactivateredMole() => fastMode.End();

    /// <summary>Lowers the maximum number of visible aliens by one. Called when the player taps an alien in fast mode.</summary>
    public void ReduceMaxMolesUp() => maxMolesUp--;

    protected override void OnUpdate() => redAlienSpawner.Update();
}
