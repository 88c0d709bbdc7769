using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Says which alien comes up when. The more have been tapped, the more come at once, up to a party at sixty; then it begins anew. Now and
/// then a red one looks out for a moment: whoever catches it has eight seconds in which all are red, and everywhere.
/// </summary>
public sealed class MoleManager : Component
{
    /// <summary>The bus of this place's music.</summary>
    public const string Music_Whack = "Music_Whack";

    const int PartyScore = 60;
    const int MaxRed = 7;

    const float redAlienInterval = 5;
    const float RedTime = 2;
    const float FrenzyTime = 8;
    const float FrenzyPitch = 1.5f;
    const float Duck = .1f;
    const float PauseSeconds = .2f;

    /// <summary>From how many taps on there is which music, and how many aliens are up.</summary>
    static readonly (int Score, int Up)[] levels = [(0, 2), (10, 2), (30, 3), (45, 4)];

    /// <summary>More than are ever up at once.</summary>
    public Mole[] moles = [];

    public CelebrationConfetti confetti = null!;
    public Tottle_WHAC tottle1 = null!;
    public Tottle_WHAC tottle2 = null!;

    int maxMolesUp = 2;
    float redAlienTimer;
    Coroutine? frenzy;

    static SceneController_WHAC Game => SceneController_WHAC.Instance;

    /// <summary>How many have been tapped, without those of a frenzy.</summary>
    public int Score { get; private set; }

    /// <summary>Those that are up, and those of a frenzy until their time is over.</summary>
    public List<Mole> activeMoles { get; } = [];

    public bool isFastModeActive { get; private set; }

    public bool IsActive(Mole mole) => activeMoles.Contains(mole);

    /// <summary>The child is here.</summary>
    public void Begin()
    {
        redAlienTimer = 0;
        Score = 0;
        PopUpMoleRoutine();
    }

    /// <summary>The child leaves. A red one that looks out just then would stay red, and not go away next time.</summary>
    public void End() => DeactivateredMole();

    public void HideAll()
    {
        activeMoles.Clear();
        foreach (var mole in moles) mole.Hide();
    }

    /// <summary>Sends up as many as there is room for.</summary>
    public void PopUpMoleRoutine()
    {
        if (!Game.inScene) return;
        if (!isFastModeActive)
        {
            if (Score >= PartyScore) Score = 0;
            int level = Array.FindLastIndex(levels, row => Score >= row.Score);
            maxMolesUp = levels[level].Up;
            Game.PlayMusic(level);
        }
        while (activeMoles.Count < maxMolesUp && FindFreeMole() is { } mole) PopUp(mole);
    }

    /// <summary>One that is not red was up.</summary>
    public void OnMoleTapped(Mole mole)
    {
        if (!isFastModeActive) Score++;
        if (Score == PartyScore) confetti.RevealConfetti();
        if (Score is 10 or 30 or 45 or PartyScore)
        {
            Sound.PlayIfIdle(SFX.rem_fireworks_mixed);
            Sound.PlayIfIdle(SFX.rem_kids_cheer);
            tottle1.Celebrate();
            tottle2.Celebrate();
        }
        activeMoles.Remove(mole);
        mole.ScheduleLeaving(Duck, mole.Hide);
        After(mole.Delay, PopUpMoleRoutine);
    }

    /// <summary>The child was quick enough.</summary>
    public void OnRedAlienTapped(Mole redAlien)
    {
        isFastModeActive = true;
        Game.currentPitch = FrenzyPitch;
        maxMolesUp = MaxRed;
        HideAll();
        foreach (var mole in moles) mole.ChangeToRedTemporarily();
        After(redAlien.Delay, PopUpMoleRoutine);
        After(ref frenzy, FrenzyTime, DeactivateredMole);
    }

    /// <summary>The frenzy is over.</summary>
    public void DeactivateredMole()
    {
        frenzy?.Stop();
        isFastModeActive = false;
        Game.currentPitch = 1;
        HideAll();
        foreach (var mole in moles) mole.ChangeColor();
        After(PauseSeconds, PopUpMoleRoutine);
    }

    /// <summary>A red one that was hit: fewer come until the frenzy is over.</summary>
    public void OnFrenzyTapped() => maxMolesUp--;

    protected override void OnUpdate()
    {
        redAlienTimer += Time.Delta;
        if (redAlienTimer < redAlienInterval) return;
        redAlienTimer = 0;
        if (!isFastModeActive && Game.inScene && FindFreeMole() is { } mole) PopUpRed(mole);
    }

    // One that is on its way down is not free yet.
    Mole? FindFreeMole()
    {
        var free = moles.Where(mole => !mole.IsOut && !IsActive(mole) && (!isFastModeActive || mole.isTemporarilyRed)).ToArray();
        return free.Length == 0 ? null : Chance.Pick(free);
    }

    void PopUp(Mole mole)
    {
        activeMoles.Add(mole);
        mole.PopUp(changesColour: Score > 10);
        if (isFastModeActive) mole.ScheduleLeaving(mole.redDelay, () => Leave(mole));
    }

    void PopUpRed(Mole mole)
    {
        mole.ChangeToRedTemporarily();
        Sound.PlayIfIdle(SFX.spsh_alien_red, mole.Transform);
        activeMoles.Add(mole);
        mole.PopUp(changesColour: false);
        mole.ScheduleLeaving(RedTime, () =>
        {
            Leave(mole);
            mole.ChangeColor();
        });
    }

    void Leave(Mole mole)
    {
        mole.Hide();
        activeMoles.Remove(mole);
        After(PauseSeconds, PopUpMoleRoutine);
    }
}
