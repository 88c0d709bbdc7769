using System.Globalization;
using Quillmark.UI;

namespace Mobbi.AmusementPark;

/// <summary>
/// Controller of the gear puzzle. Creates the pegs and gears of each level, and starts the next level when the player has pushed the train
/// to the end of the track.
/// </summary>
sealed class GearsPuzzleController : AbstractSceneController<GearsPuzzleController>
{
    /// <summary>Level settings of the gear puzzle: the numbers of gears and pegs.</summary>
    /// <param name="RedGears">Number of large gears. Must be 1.</param>
    /// <param name="YellowGears">Number of small gears that connect to the large one.</param>
    /// <param name="DistractorPegs">Number of extra pegs that are not part of the solution. A gear on such a peg does not mesh with any
    /// other.</param>
    public readonly record struct LevelSettings(int RedGears, int YellowGears, int DistractorPegs)
    {
        /// <summary>Whether the gears take up so much space that the large gear must be at the side of the board.</summary>
        public bool NeedsWholeBoard => YellowGears >= 3;
    }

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

    /// <summary>Length of a board unit, in world units. The pegs form a grid with a spacing of 87 board units.</summary>
    public const float BoardUnit = .5f / 87;

    /// <summary>
    /// Initial speed of all meshing gears after a tap. The sign is the direction. Each gear converts the speed to degrees based on its
    /// number of teeth.
    /// </summary>
    public const float TapRotationSpeed = -10;

    /// <summary>Multiplier for the rotation speed of all gears.</summary>
    public const float BaseRotationMultiplier = .6f;

    /// <summary>Height of a dragged or flying gear above the board, towards the camera, in units.</summary>
    public const float LiftedOffset = .45f;

    /// <summary>Delay between the placement of a gear and the prompt for the next step, in seconds.</summary>
    const float PromptDelay = .4f;

    /// <summary>Rotation speed of the arrows that show how to turn the large gear, in degrees per second.</summary>
    const float IndicatorSpeed = -30;

    /// <summary>Number of introductory levels, which have no tray because all gears are already on the board.</summary>
    const int FirstLevels = 2;

    /// <summary>Index of the level that starts with a gear on every peg, so that the player only has to turn the gears.</summary>
    const int PrefilledLevel = 1;

    /// <summary>Grid spacing of the pegs, in board units.</summary>
    public static readonly Vector2 MinMovement = new(87, 87);

    /// <summary>Maximum distance of a peg from the centre of the board, in board units.</summary>
    public static readonly Vector2 MaxMovement = new(522, 261);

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

    /// <summary>
    /// Arrows around the large gear that show which way to turn it to push the train. Only visible in the levels without a tray.
    /// </summary>
    public Transform turnIndicator = null!;

    /// <summary>Possible positions of the distractor pegs, which are not part of the solution.</summary>
    public Transform[] distractorPegs = [];

    public GearPeg largePegPrefab = null!;
    public GearPeg smallPegPrefab = null!;
    public LargeGear largeGearPrefab = null!;
    public SmallGear smallGearPrefab = null!;
    public SoundSource oneShotAudio = null!;
    public SoundClip gearClickAudio = null!;

    readonly List<SmallGear> smallGears = [];
    readonly TapSelection selection = new();
    PegLayout layout = null!;
    PuzzlePanels panels = null!;
    GearTraySlots traySlots = null!;
    SmokeCurtain smoke = null!;
    int levelCount;
    int maxGearCount;
    bool isPuzzleActive;

    /// <summary>Peg that holds the large gear.</summary>
    public GearPeg MainPeg => ActivePegs[0];

    public LargeGear? MainLargeGear { get; private set; }

    /// <summary>Gear that the player or the train is currently turning, or null. Only this gear makes click sounds.</summary>
    public IGearCollider? ActiveGear { get; private set; }

    /// <summary>Small gear that the player is dragging, or null.</summary>
    public SmallGear? ActiveDragSmallGear { get; private set; }

    /// <summary>Gear on the board that the player has selected, or null.</summary>
    public SmallGear? ActiveTapSmallGear => selection.BoardGear;

    /// <summary>Tray slot whose gear the player has selected, or null.</summary>
    public GearUIOption? ActiveTapGearUIOption => selection.TraySlot;

    /// <summary>Peg that the player has selected for the next gear they tap, or null.</summary>
    public GearPeg? ActiveTapSnapPeg => selection.Peg;

    public List<GearPeg> ActivePegs => layout.Pegs;

    /// <summary>Gears of the level that are on the correct pegs.</summary>
    public List<BoardGear> ActiveGears { get; } = [];

    /// <summary>All gears of the level that have left the tray.</summary>
    public IEnumerable<BoardGear> Gears => MainLargeGear is null ? smallGears : [MainLargeGear, .. smallGears];

    /// <summary>Whether all gears of the level are on the correct pegs.</summary>
    public bool IsGearsComplete => ActiveGears.Count == maxGearCount;

    /// <summary>
    /// Counter that increments with each player action. A delayed hint compares it to check that the player has been idle in the meantime.
    /// </summary>
    public int TimeoutID { get; private set; }

    /// <summary>Whether the current level has a tray of gears. In the first levels, all gears are already on the board.</summary>
    public bool HasTray => levelCount > FirstLevels;

    /// <summary>Converts board units to a position in the local space of the board.</summary>
    public static Vector3 ToBoardPosition(float x, float y) => new Vector3(x, y, 0) * BoardUnit;

    protected override void OnCreated()
    {
        base.OnCreated();
        ConsoleView.RegisterCommand("gearsloadlevel", LoadLevel);
        layout = new(this);
        panels = new(this);
        traySlots = new(this);
        smoke = new(this, smokeParticles, smokeParticleCurve, Routines);
    }

    protected override void Prepare()
    {
        ToggleOffTappedOptions();
        train.SetOffScreen();
        HideCanvas();
        if (!isPuzzleActive) CreateLevel();
    }

    /// <summary>Moves the board of the gear puzzle off-screen, and hides the tray and the clouds.</summary>
    void HideCanvas()
    {
        panels.Hide();
        smoke.Hide();
    }

    /// <summary>
    /// Reveals the puzzle board when the player arrives. In an unfinished level, the gears are where the player left them.
    /// </summary>
    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        panels.RevealBoard();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        panels.Stop();
        fireworkEmitter.Clear();
        // Only stop the train where it is, because it is still visible during the transition.
        train.Halt();
    }

    /// <summary>
    /// Creates the next level of the gear puzzle. After the second-to-last level, picks one of the last two at random each time.
    /// </summary>
    public void CreateLevel()
    {
        ResetTimeout();
        int index = GetNextLevelIndex();
        var level = levelSettings[index];
        levelCount = index + 1;
        maxGearCount = level.RedGears + level.YellowGears;
        ClearCurrentLevel();
        layout.Place(level, isIntroduction: !HasTray);
        AddLargeGear();
        if (index == PrefilledLevel) FillPegs();
        traySlots.Fill(level.YellowGears);
        ShowTurnIndicator();
        isPuzzleActive = true;
    }

    int GetNextLevelIndex()
    {
        int last = levelSettings.Length - 1;
        if (levelCount < last) return levelCount;
        return GameRandom.Happens(.5f) ? last : Math.Max(last - 1, 0);
    }

    void ClearCurrentLevel()
    {
        layout.Clear();
        foreach (var gear in Gears) gear.Object.Destroy();
        ActiveGears.Clear();
        smallGears.Clear();
        MainLargeGear = null;
        ClearTouchedObjects();
    }

    void ClearTouchedObjects()
    {
        ActiveGear = null;
        ActiveDragSmallGear = null;
        selection.ClearWithoutUnhighlighting();
    }

    void AddLargeGear()
    {
        MainLargeGear = largeGearPrefab.Object.Copy(gearsParent, isActive: true).Require<LargeGear>();
        MainLargeGear.Transform.LocalPosition = MainPeg.Transform.LocalPosition;
        AddGear(MainLargeGear, MainPeg);
    }

    void FillPegs()
    {
        foreach (var peg in layout.SmallPegs)
        {
            var gear = SpawnSmallGear(smallGearPrefab);
            gear.Transform.LocalPosition = peg.Transform.LocalPosition;
            gear.InitilaizeSpawnedGear(peg);
        }
    }

    void ShowTurnIndicator()
    {
        turnIndicator.Object.IsActive = !HasTray;
        turnIndicator.LocalPosition = MainPeg.Transform.LocalPosition with { Z = turnIndicator.LocalPosition.Z };
    }

    protected override void OnUpdate() => turnIndicator.Rotate(z: IndicatorSpeed * Time.Delta);

    /// <summary>Selects a peg, or deselects it if it is already selected.</summary>
    public void SetActiveTapSnapPeg(GearPeg? peg) => selection.TogglePeg(peg);

    /// <summary>Selects a gear on the board, or deselects it if it is already selected.</summary>
    public void SetActiveTapSmallGear(SmallGear? gear) => selection.ToggleBoardGear(gear);

    /// <summary>Selects a gear in the tray, or deselects it if it is already selected.</summary>
    public void SetActiveTapGearUIOption(GearUIOption? option) => selection.ToggleTraySlot(option);

    public void SetActiveDragSmallGear(SmallGear? gear)
    {
        ActiveDragSmallGear = gear;
        SetActiveTapGearUIOption(null);
    }

    public void SetActiveGear(IGearCollider? gear) => ActiveGear = gear;

    /// <summary>Deselects all pegs, gears on the board and gears in the tray.</summary>
    public void ToggleOffTappedOptions() => selection.Clear();

    public bool IsOnBoard(Vector3 point)
    {
        const float Tolerance = .01f;
        var position = pegsParent.PointFromWorld(point) / BoardUnit;
        return MathF.Abs(position.X) <= MaxMovement.X + Tolerance && MathF.Abs(position.Y) <= MaxMovement.Y + Tolerance;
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

    /// <summary>Adds a gear to <see cref="ActiveGears"/>, unless it is on a distractor peg.</summary>
    public void AddGear(BoardGear gear, GearPeg peg)
    {
        if (!ActiveGears.Contains(gear) && !layout.IsDistractor(peg)) ActiveGears.Add(gear);
    }

    public void RemoveGear(BoardGear gear) => ActiveGears.Remove(gear);

    /// <summary>
    /// Deselects all small gears, and marks those that do not touch the large gear for realignment, so that their teeth mesh with their
    /// neighbours'.
    /// </summary>
    public void ResetSmallGearsDirectionSnapped()
    {
        foreach (var gear in ActiveGears.OfType<SmallGear>().ToList())
        {
            if (!gear.IsTouchingMainGear()) gear.SetIsDirectionSnapped(false);
            gear.SetSelectedGear(false);
        }
    }

    public void PlayGearClick()
    {
        if (IsActiveScene && panels.IsBoardActive) oneShotAudio.PlayOneShot(gearClickAudio);
    }

    /// <summary>Prompts the player to do the next step. Called when the player has placed a gear.</summary>
    public void CheckLevelComplete()
    {
        if (IsActiveScene) PromptNextStep();
    }

    /// <summary>
    /// Wiggles the large gear if all gears are on the correct pegs. Otherwise, if the tray is empty, wiggles the gears on wrong pegs.
    /// </summary>
    void PromptNextStep()
    {
        if (IsGearsComplete) InvitePlayerToDriveTrain();
        else if (traySlots.IsEmpty) Routines.Add(After(PromptDelay, HandleTimeOut));
    }

    void InvitePlayerToDriveTrain()
    {
        PlayAudio(AudioID.Mobbi_Progress);
        Routines.Add(After(PromptDelay, () =>
        {
            PlayAudio(AudioID.Train_Choo_Choo);
            MainLargeGear?.HandleTimeOut();
        }));
    }

    /// <summary>
    /// Celebrates a completed level, and starts the next one while clouds hide the board. Called when the train reaches the end of the
    /// track.
    /// </summary>
    public void Celebration()
    {
        isPuzzleActive = false;
        PlayAudio(AudioID.Kids_Cheer);
        Routines.Add(After(2, () => PlayAudio(AudioID.Fireworks_1)));
        Routines.Add(After(3, () => PlayAudio(AudioID.Fireworks_2)));
        Routines.Add(After(4, () => PlayAudio(AudioID.Fireworks_1)));
        Routines.Add(fireworkEmitter.Emit(35));
        Routines.Add(RunCoroutine(smoke.StartSmokeParticles(onHidden: NewLevel, onGone: BringBackTrain)));
    }

    void NewLevel()
    {
        CreateLevel();
        panels.HideTray();
    }

    void BringBackTrain()
    {
        if (!train.IsVisible) train.DriveOn(panels.RevealSelectionPanel);
    }

    public override void ResetTimeout()
    {
        TimeoutID++;
        base.ResetTimeout();
        traySlots.ResetTimeOut();
        foreach (var gear in smallGears) gear.ResetTimeOut();
        MainLargeGear?.ResetTimeOut();
    }

    public override void HandleTimeOut()
    {
        if (!IsGearsComplete && ActiveTapGearUIOption is not null) return;
        if (!Sound.IsPlaying("sfx_default_prompt_01")) PlayAudio(AudioID.Item_Prompt);
        if (IsGearsComplete)
        {
            MainLargeGear?.HandleTimeOut();
            return;
        }
        traySlots.HandleTimeOut();
        foreach (var gear in smallGears)
            if (gear.IsIdle) gear.HandleTimeOut();
    }

    /// <summary>Handles the console command <c>gearsloadlevel</c>, which starts the level with the given number, counted from 1.</summary>
    static void LoadLevel(string[] arguments)
    {
        if (arguments is not [var argument, ..] || !int.TryParse(argument, CultureInfo.InvariantCulture, out int number))
        {
            Log.Info("Incorrect command call, Try: gearsloadlevel #levelCount");
            return;
        }
        Log.Info($"Loading Level {argument}");
        if (Instance is not { } game) return;
        game.train.SetOffScreen();
        game.levelCount = Math.Clamp(number - 1, 0, game.levelSettings.Length - 1);
        game.NewLevel();
        game.panels.RevealBoard();
    }
}
