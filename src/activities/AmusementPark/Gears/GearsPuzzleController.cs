using System.Globalization;
using Quillmark.UI;

namespace Mobbi.AmusementPark;

/// <summary>
/// Runs the puzzle of gears: pegs and a tray for each level, the gears that are in their places, and what follows when the train has been
/// pushed to the end of its track.
/// </summary>
sealed class GearsPuzzleController : AbstractSceneController<GearsPuzzleController>
{
    /// <summary>Pegs stand on a grid, and all that the puzzle measures counts in units of which a step of that has 87.</summary>
    public const float BoardUnit = .5f / 87;

    /// <summary>How a tap, a finger that stays and an invitation turn a gear, and what all turning is multiplied by.⧉2</summary>
    public const float TapRotationSpeed = -10;
    public const float BaseRotationMultiplier = .6f;

    /// <summary>How far in front of the others a gear is that is carried or flies.</summary>
    public const float LiftedOffset = .45f;

    /// <summary>These are played without the tray.</summary>
    const int FirstLevels = 2;

    const int MaxAttempts = 2000;
    const float RevealTime = .8f;
    const float SmokeDisappearDelay = .25f;
    const float NewLevelDelay = 2;

    public static readonly Vector2 MinMovement = new(87, 87);
    public static readonly Vector2 MaxMovement = new(522, 261);

    static readonly Vector3 hiddenBoardPosition = ToBoardPosition(0, 1800);
    static readonly Vector3 hiddenTrayPosition = ToBoardPosition(500, 0);

    public LevelSettings[] levelSettings = [];
    public GearPuzzle_Train train = null!;
    public CelebrationEffect fireworkEmitter = null!;
    public Ease smokeParticleCurve = Ease.OutCubic;
    public SpriteRenderer[] smokeParticles = [];
    public GearUIOption[] gearUIOptions = [];
    public Transform selectionPanelGroup = null!;
    public Transform gearBoardGroup = null!;
    public Transform pegsParent = null!;
    public Transform gearsParent = null!;

    /// <summary>Circles the big gear while there is no tray, the way that pushes the train.</summary>
    public Transform turnIndicator = null!;

    public Transform[] distractorPegs = [];
    public GearPeg largePegPrefab = null!;
    public GearPeg smallPegPrefab = null!;
    public LargeGear largeGearPrefab = null!;
    public SmallGear smallGearPrefab = null!;
    public SoundSource oneShotAudio = null!;
    public SoundClip gearClickAudio = null!;

    readonly List<SmallGear> smallGears = [];
    readonly List<GearPeg> activeDistractorPegs = [];
    Vector3 baseSelectionPanelPosition;
    Vector3 baseGearBoardPosition;
    Coroutine? boardReveal;
    Coroutine? trayReveal;
    int levelCount;
    int maxGearCount;
    int previousRandomXSide;
    int smokeCount;
    bool isPuzzleActive;

    /// <param name="RedGears">Big ones; there has to be one.</param>
    /// <param name="YellowGears">Small ones that are missing between it and nothing: as many are in the tray.</param>
    /// <param name="DistractorPegs">Pegs that nothing meshes with.</param>
    public readonly record struct LevelSettings(int RedGears, int YellowGears, int DistractorPegs);

    public static class AudioID
    {
        public const string Brick_Click = "brick_click";
        public const string Brick_Unclick = "brick_Unclick";
        public const string Item_Transition = "item_transition";
        public const string Item_Prompt = "default_prompt";
        public const string Item_Appear = "item_appear";
        public const string Mobbi_Progress = "mobbi_progress";
        public const string Kids_Cheer = "kids_cheer";
        public const string Fireworks_1 = "fireworks_short_01";
        public const string Fireworks_2 = "fireworks_short_02";
        public const string Train_Whistle = "train_whistle";
        public const string Train_Choo_Choo = "train_choo_choo";
    }

    public GearPeg? MainPeg { get; private set; }

    public LargeGear? MainLargeGear { get; private set; }

    /// <summary>The one that a finger or the train turns: only it clicks.</summary>
    public IGearCollider? ActiveGear { get; private set; }

    public SmallGear? ActiveDragSmallGear { get; private set; }

    public SmallGear? ActiveTapSmallGear { get; private set; }

    public GearUIOption? ActiveTapGearUIOption { get; private set; }

    public GearPeg? ActiveTapSnapPeg { get; private set; }

    public List<GearPeg> ActivePegs { get; } = [];

    /// <summary>Those in their places.</summary>
    public List<BoardGear> ActiveGears { get; } = [];

    /// <summary>All gears of the level, wherever they are.</summary>
    public IEnumerable<BoardGear> Gears => MainLargeGear is null ? smallGears : [MainLargeGear, .. smallGears];

    public bool IsGearsComplete => ActiveGears.Count == maxGearCount;

    /// <summary>Grows with all that a child does.</summary>
    public int TimeoutID { get; private set; }

    IEnumerable<GearUIOption> OfferedGears =>
        gearUIOptions.Where(static option => option is { IsActive: true, Object.IsActiveInHierarchy: true });

    bool IsBoardActive => Vector3.DistanceSquared(gearBoardGroup.LocalPosition, baseGearBoardPosition) < 1e-10f;

    public static Vector3 ToBoardPosition(float x, float y) => new Vector3(x, y, 0) * BoardUnit;

    public void SetActiveTapSnapPeg(GearPeg? peg)
    {
        ActiveTapSnapPeg?.SetActiveTapOption(false);
        ActiveTapSnapPeg = ActiveTapSnapPeg == peg ? null : peg;
    }

    public void SetActiveTapSmallGear(SmallGear? gear)
    {
        ActiveTapSmallGear?.SetSelectedGear(false);
        ActiveTapSmallGear = ActiveTapSmallGear == gear ? null : gear;
    }

    public void SetActiveTapGearUIOption(GearUIOption? option)
    {
        ActiveTapGearUIOption?.SetActiveTapOption(false);
        ActiveTapGearUIOption = ActiveTapGearUIOption == option ? null : option;
    }

    public void SetActiveDragSmallGear(SmallGear? gear)
    {
        ActiveDragSmallGear = gear;
        SetActiveTapGearUIOption(null);
    }

    public void SetActiveGear(IGearCollider? gear) => ActiveGear = gear;

    /// <summary>Nothing is selected any more.</summary>
    public void ToggleOffTappedOptions()
    {
        SetActiveTapSnapPeg(null);
        SetActiveTapGearUIOption(null);
        SetActiveTapSmallGear(null);
    }

    public bool IsOnBoard(Vector3 point)
    {
        const float Hair = .01f;
        var position = pegsParent.PointFromWorld(point) / BoardUnit;
        return MathF.Abs(position.X) <= MaxMovement.X + Hair && MathF.Abs(position.Y) <= MaxMovement.Y + Hair;
    }

    public SmallGear SpawnSmallGear(SmallGear template)
    {
        var gear = template.Object.Copy(gearsParent, isActive: true).Require<SmallGear>();
        gear.Object.Name = $"Small gear {smallGears.Count}";
        gear.Transform.LocalPosition = default;
        smallGears.Add(gear);
        return gear;
    }

    public void RemoveSmallGear(SmallGear gear)
    {
        if (!smallGears.Remove(gear)) return;
        RemoveGear(gear);
        gear.Object.Destroy();
    }

    /// <summary>On a peg that nothing meshes with it does not count.</summary>
    public void AddGear(BoardGear gear, GearPeg peg)
    {
        if (!ActiveGears.Contains(gear) && !activeDistractorPegs.Contains(peg)) ActiveGears.Add(gear);
    }

    public void RemoveGear(BoardGear gear) => ActiveGears.Remove(gear);

    /// <summary>Those that do not touch the big gear find their gaps anew.</summary>
    public void ResetSmallGearsDirectionSnapped()
    {
        foreach (var gear in ActiveGears.OfType<SmallGear>().ToList())
        {
            if (!gear.IsTouchingMainGear()) gear.SetIsDirectionSnapped(false);
            gear.SetSelectedGear(false);
        }
    }

    /// <summary>After the last gear, the big one shows that it can be turned, or another one that it is in the wrong place.</summary>
    public void CheckLevelComplete()
    {
        if (!IsActiveScene) return;
        if (!IsGearsComplete)
        {
            if (!OfferedGears.Any()) Routines.Add(After(.4f, HandleTimeOut));
            return;
        }
        PlayAudio(AudioID.Mobbi_Progress);
        Routines.Add(After(.4f, () =>
        {
            PlayAudio(AudioID.Train_Choo_Choo);
            MainLargeGear?.HandleTimeOut();
        }));
    }

    public void PlayGearClick()
    {
        if (IsActiveScene && IsBoardActive) oneShotAudio.PlayOneShot(gearClickAudio);
    }

    /// <summary>Lays out the next level; the last two come again and again.</summary>
    public void CreateLevel()
    {
        ResetTimeout();
        int last = levelSettings.Length - 1;
        int index = Math.Max(levelCount, 0);
        if (index >= last) index = Chance.Happens(.5f) ? last : Math.Max(last - 1, 0);
        var level = levelSettings[index];
        int attempts = 0;
        do
        {
            // Some begin so badly that the last peg finds no room.
            if (attempts++ == MaxAttempts) throw new InvalidOperationException($"Level {index + 1} does not fit onto the board.");
            ClearCurrentLevel();
        }
        while (!PlacePegs(level, index));
        maxGearCount = level.RedGears + level.YellowGears;
        for (int i = 0; i < level.RedGears; i++)
        {
            var gear = largeGearPrefab.Object.Copy(gearsParent, isActive: true).Require<LargeGear>();
            gear.Transform.LocalPosition = MainPeg!.Transform.LocalPosition;
            MainLargeGear ??= gear;
            AddGear(gear, MainPeg);
        }
        if (index == 1)
            foreach (var peg in ActivePegs.Where(peg => peg != MainPeg && !activeDistractorPegs.Contains(peg)).ToList())
            {
                var gear = SpawnSmallGear(smallGearPrefab);
                gear.Transform.LocalPosition = peg.Transform.LocalPosition;
                gear.InitilaizeSpawnedGear(peg);
            }
        for (int i = 0; i < gearUIOptions.Length; i++)
        {
            bool isOffered = i < level.YellowGears;
            gearUIOptions[i].Object.IsActive = isOffered;
            if (!isOffered) continue;
            gearUIOptions[i].Transform.LocalPosition = new(0, ((level.YellowGears - 1) / 2f - i) * 2.3f * MinMovement.Y * BoardUnit, 0);
            gearUIOptions[i].Reset();
        }
        turnIndicator.Object.IsActive = index < FirstLevels;
        turnIndicator.LocalPosition = MainPeg!.Transform.LocalPosition with { Z = turnIndicator.LocalPosition.Z };
        isPuzzleActive = true;
        levelCount = index + 1;
    }

    /// <summary>The train has left: everybody cheers, and under a cloud the next level is laid out.</summary>
    public void Celebration()
    {
        isPuzzleActive = false;
        PlayAudio(AudioID.Kids_Cheer);
        foreach (var (seconds, sound) in new[] { (2, AudioID.Fireworks_1), (3, AudioID.Fireworks_2), (4, AudioID.Fireworks_1) })
            Routines.Add(After(seconds, () => PlayAudio(sound)));
        Routines.Add(fireworkEmitter.Emit(35));
        Routines.Add(Run(StartSmokeParticles()));
    }

    public override void ResetTimeout()
    {
        TimeoutID++;
        base.ResetTimeout();
        foreach (var option in gearUIOptions) option.ResetTimeOut();
        foreach (var gear in smallGears) gear.ResetTimeOut();
        MainLargeGear?.ResetTimeOut();
    }

    public override void HandleTimeOut()
    {
        if (!IsGearsComplete && ActiveTapGearUIOption is not null) return;
        if (!Sound.IsPlaying("sfx_default_prompt_01")) PlayAudio(AudioID.Item_Prompt);
        if (IsGearsComplete) MainLargeGear?.HandleTimeOut();
        else
        {
            foreach (var option in OfferedGears) option.HandleTimeOut();
            foreach (var gear in smallGears)
                if (gear.IsIdle) gear.HandleTimeOut();
        }
    }

    /// <summary>A level that has not been won is still there, with all that was put on its pegs.</summary>
    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        RevealBoard();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        boardReveal?.Stop();
        trayReveal?.Stop();
        fireworkEmitter.Clear();
        // All stays where it is until it is out of sight.
        train.Halt();
    }

    protected override void Prepare()
    {
        ToggleOffTappedOptions();
        train.SetOffScreen();
        HideCanvas();
        if (!isPuzzleActive) CreateLevel();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ConsoleView.RegisterCommand("gearsloadlevel", LoadLevel);
        (baseSelectionPanelPosition, baseGearBoardPosition) = (selectionPanelGroup.LocalPosition, gearBoardGroup.LocalPosition);
    }

    protected override void OnUpdate() => turnIndicator.Rotate(z: -30 * Time.Delta);

    // Whoever is new to the console sees how it is meant.
    static void LoadLevel(string[] words)
    {
        if (words is not [var word, ..] || !int.TryParse(word, CultureInfo.InvariantCulture, out int number))
        {
            Log.Info("Incorrect command call, Try: gearsloadlevel #levelCount");
            return;
        }
        Log.Info($"Loading Level {word}");
        if (Instance is not { } game) return;
        game.train.SetOffScreen();
        game.levelCount = Math.Clamp(number - 1, -1, game.levelSettings.Length - 1);
        game.NewLevel();
        game.RevealBoard();
    }

    void HideCanvas()
    {
        boardReveal?.Stop();
        trayReveal?.Stop();
        gearBoardGroup.LocalPosition = baseGearBoardPosition + hiddenBoardPosition;
        selectionPanelGroup.Object.IsActive = false;
        foreach (var puff in smokeParticles) puff.Object.IsActive = false;
    }

    void ClearCurrentLevel()
    {
        foreach (var peg in ActivePegs) peg.Object.Destroy();
        foreach (var gear in Gears) gear.Object.Destroy();
        ActivePegs.Clear();
        ActiveGears.Clear();
        activeDistractorPegs.Clear();
        smallGears.Clear();
        MainPeg = null;
        MainLargeGear = null;
        ActiveGear = null;
        ActiveDragSmallGear = null;
        ActiveTapSnapPeg = null;
        ActiveTapSmallGear = null;
        ActiveTapGearUIOption = null;
    }

    bool PlacePegs(LevelSettings level, int index)
    {
        for (int i = 0; i < level.RedGears; i++)
        {
            var peg = AddPeg(largePegPrefab, pegsParent.PointToWorld(LargePegPosition(level, index)));
            MainPeg ??= peg;
        }
        for (int i = 0; i < level.YellowGears; i++)
        {
            var free = ActivePegs.SelectMany(static peg => peg.GetAvailablePegTransforms()).ToList();
            if (free.Count == 0) return false;
            AddPeg(smallPegPrefab, Chance.Pick(free).Position);
        }
        int decoys = level.YellowGears > 2 ? Math.Min(level.DistractorPegs, 1) : level.DistractorPegs;
        for (int i = 0; i < decoys; i++)
        {
            var free = distractorPegs.Where(target => !ActivePegs.Exists(peg => peg.IsInReach(target.Position))).ToList();
            if (free.Count == 0) return false;
            activeDistractorPegs.Add(AddPeg(smallPegPrefab, Chance.Pick(free).Position));
        }
        return true;
    }

    GearPeg AddPeg(GearPeg template, Vector3 position)
    {
        var peg = template.Object.Copy(pegsParent, isActive: true).Require<GearPeg>();
        peg.Transform.Position = position;
        ActivePegs.Add(peg);
        return peg;
    }

    Vector3 LargePegPosition(LevelSettings level, int index)
    {
        if (index < 2) return ToBoardPosition(MinMovement.X * Chance.Range(-2, 2), MinMovement.Y * Chance.Range(-1, 1));
        if (level.YellowGears < 3) return ToBoardPosition(MinMovement.X * Chance.Range(-5, 5), MinMovement.Y * Chance.Range(-3, 3));
        // On one side, and the next time on the other.
        int side = Chance.Happens(.5f) ? 1 : -1;
        if (side == previousRandomXSide) side = -side;
        previousRandomXSide = side;
        return ToBoardPosition((Chance.Happens(.5f) ? .5f : 1) * MaxMovement.X * side, Chance.Happens(.5f)
            ? MaxMovement.Y : -MaxMovement.Y);
    }

    void NewLevel()
    {
        CreateLevel();
        trayReveal?.Stop();
        selectionPanelGroup.Object.IsActive = false;
    }

    void RevealBoard()
    {
        selectionPanelGroup.Object.IsActive = false;
        PlayAudio(AudioID.Item_Transition);
        Restart(ref boardReveal, Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Swing(gearBoardGroup, baseGearBoardPosition + hiddenBoardPosition, baseGearBoardPosition, ToBoardPosition(0, 340));
            yield return Wait.Seconds(.5f);
            train.DriveOn(RevealSelectionPanel);
        }
    }

    void RevealSelectionPanel()
    {
        if (!IsActiveScene || levelCount <= FirstLevels) return;
        selectionPanelGroup.Object.IsActive = true;
        PlayAudio(AudioID.Item_Transition);
        trayReveal?.Stop();
        trayReveal =
            Swing(selectionPanelGroup, baseSelectionPanelPosition + hiddenTrayPosition, baseSelectionPanelPosition,
            ToBoardPosition(150, 0));
    }

    /// <summary>Comes in, goes a little too far, and settles.</summary>
    Coroutine Swing(Transform panel, Vector3 from, Vector3 to, Vector3 overshoot) => Over(RevealTime,
        progress => panel.LocalPosition = Vector3.Lerp(from, to, progress) + overshoot * MathF.Sin(2 * MathF.PI * progress),
        () => panel.LocalPosition = to);

    IEnumerator<Wait> StartSmokeParticles()
    {
        smokeCount = 0;
        Chance.Shuffle(smokeParticles);
        foreach (var puff in smokeParticles)
        {
            yield return Wait.Seconds(Chance.Range(.03f, .06f));
            Routines.Add(Run(SmokeParticleScale(puff)));
        }
        yield return Wait.Seconds(NewLevelDelay);
        NewLevel();
    }

    IEnumerator<Wait> SmokeParticleScale(SpriteRenderer puff)
    {
        float size = Chance.Range(.85f, 1.4f);
        puff.Object.IsActive = true;
        yield return Over(Chance.Range(2, 3.3f), progress =>
        {
            puff.Transform.LocalScale = new(float.Lerp(.2f, size, Math.Clamp(smokeParticleCurve.Evaluate(progress), 0, 1)));
            puff.Colour = Tint.White.WithAlpha(progress);
        });
        yield return Wait.Seconds(SmokeDisappearDelay);
        yield return Over(1, progress =>
        {
            puff.Transform.LocalScale = new(float.Lerp(size, .4f, progress));
            puff.Colour = Tint.White.WithAlpha(1 - progress);
        });
        if (++smokeCount >= smokeParticles.Length && !train.IsVisible) train.DriveOn(RevealSelectionPanel);
        puff.Object.IsActive = false;
    }
}
