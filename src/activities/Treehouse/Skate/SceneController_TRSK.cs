using RegionColor = Mobbi.Treehouse.SortingRegion_TRSK.RegionColor;

namespace Mobbi.Treehouse;

/// <summary>
/// The skate park: skaters arrive on the wrong deck and are sorted by the colour of their boards. Whenever all stand right there is a
/// cheer, and one more comes; once both decks are full they fly off, and the next round has other colours.
/// </summary>
public sealed class SceneController_TRSK : AbstractSceneController<SceneController_TRSK>
{
    const float CheerTime = 2;
    const float FlightDelay = 1.5f;
    const float FlightTime = 2;
    const float RoundDelay = 2.5f;
    const float BorderDistance = 1.5f;
    const float LaneSpacing = .35f;

    public PathsManager_TRSK pathsManager = null!;
    public SkaterRespawner_TRSK leftSkaterRespawn = null!;
    public SkaterRespawner_TRSK rightSkaterRespawn = null!;
    public SortingRegion_TRSK leftSortingRegion = null!;
    public SortingRegion_TRSK rightSortingRegion = null!;

    /// <summary>Of flags and boards.⧉4</summary>
    public Colour redColor;
    public Colour blueColor;
    public Colour yellowColor;
    public Colour greenColor;

    /// <summary>The edges of the pipe, and how far a finger takes a skater.⧉4</summary>
    public Transform leftBorder = null!;
    public Transform rightBorder = null!;
    public Transform leftBoundry = null!;
    public Transform rightBoundry = null!;

    public CelebrationConfetti confetti = null!;
    public Radio_TRSK radio = null!;
    public TappableWindowOrDoor magicWindow = null!;

    /// <summary>Played in turn.</summary>
    public List<Round_TRSK> rounds = [];

    public readonly List<Tottle_TRSK> skaters = [];

    int nextRound;
    bool hasCelebratedSorting;
    bool shouldRespawnLeftSkater;

    /// <summary>None while the last skaters fly off.</summary>
    public Round_TRSK? CurrentRound { get; private set; }

    public Vector3 LeftBoundry => leftBoundry.Position;

    public Vector3 RightBoundry => rightBoundry.Position;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        radio.PlayParkMusic();
        confetti.HandleOnTransitionComplete();
        ManageRound();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        radio.Stop();
        Sound.Stop(SFX.mf_kids_cheer);
        Sound.Stop(SFX.mf_fireworks_mixed);
    }

    /// <summary>Whoever stands on the wrong deck jumps up and down.</summary>
    public override void HandleTimeOut()
    {
        if (skaters.Find(static skater => skater.IsIdle && skater.CurrentSortingRegion?.HasWrong(skater) == true) is not { } lost) return;
        lost.JumpInPlace();
        Sound.PlayIfIdle(SFX.default_prompt);
    }

    public Colour? ColourOf(RegionColor color) => color switch
    {
        RegionColor.Blue => blueColor,
        RegionColor.Red => redColor,
        RegionColor.Yellow => yellowColor,
        RegionColor.Green => greenColor,
        _ => null,
    };

    /// <summary>The deck at a place, or none over the pipe.</summary>
    public SortingRegion_TRSK? RegionAt(Vector3 position) =>
        position.X <= leftBorder.Position.X ? leftSortingRegion : position.X >= rightBorder.Position.X ? rightSortingRegion : null;

    /// <summary>Where a skater stands on the left or the right deck, in a lane: not right before another.</summary>
    public Vector3 SpotOn(float side, int lane)
    {
        // Those in front stand further in, or the buttons would hide them in a narrow picture.
        float far = BorderDistance + LaneSpacing * (lane % 3 - 1.3f);
        return new(side < 0 ? leftBorder.Position.X - far : rightBorder.Position.X + far, HalfPipe.DeckHeight + HalfPipe.BoardHeight,
            HalfPipe.LaneZ(lane));
    }

    public Vector3 GetCorrectBorderPositionToJump(Tottle_TRSK skater) =>
        SpotOn(leftSortingRegion.Color == skater.KidSortingColor ? -1 : 1, skater.Lane);

    /// <summary>Somebody has landed on a deck.</summary>
    public void CheckForRoundComplete()
    {
        if (hasCelebratedSorting || CurrentRound is null) return;
        SortingRegion_TRSK left = leftSortingRegion;
        SortingRegion_TRSK right = rightSortingRegion;
        if (left.CorrectTottlesInRegionCount + right.CorrectTottlesInRegionCount < skaters.Count || !left.HasOnlyCorrectTottles()
            || !right.HasOnlyCorrectTottles() || skaters.Exists(static skater => skater.IsKidSkating)) return;
        hasCelebratedSorting = true;
        CelebrateMatch();
        if (left.HasReachedMaxKids && right.HasReachedMaxKids)
        {
            Run(EndRound());
            return;
        }
        // Whoever lands during the cheers counts after them.
        After(CheerTime, () =>
        {
            hasCelebratedSorting = false;
            CheckForRoundComplete();
        });
        if (left.HasReachedMaxKids || !right.HasReachedMaxKids && shouldRespawnLeftSkater) RespawnLeftSkater();
        else RespawnRightSkater();
    }

    protected override void OnStarted()
    {
        magicWindow.OnOpen += () => Sound.PlayIfIdle(SFX.default_mobbi_door_open, magicWindow.Transform);
        magicWindow.OnClose += () => Sound.PlayIfIdle(SFX.default_mobbi_door_close, magicWindow.Transform);
        base.OnStarted();
    }

    void ManageRound()
    {
        if (CurrentRound is not null) return;
        var round = CurrentRound = rounds[nextRound++ % rounds.Count];
        hasCelebratedSorting = false;
        leftSortingRegion.SetRegion(round.LeftSortingRegionMaxSkaters, round.LeftRegionColor);
        rightSortingRegion.SetRegion(round.RightSortingRegionMaxSkaters, round.RightRegionColor);
        RespawnRightSkater();
        RespawnLeftSkater();
    }

    // Each arrives on the deck where it does not belong.
    void RespawnLeftSkater()
    {
        skaters.Add(leftSkaterRespawn.RespawnTottle(CurrentRound!.RightRegionColor));
        shouldRespawnLeftSkater = false;
    }

    void RespawnRightSkater()
    {
        skaters.Add(rightSkaterRespawn.RespawnTottle(CurrentRound!.LeftRegionColor));
        shouldRespawnLeftSkater = true;
    }

    void CelebrateMatch()
    {
        confetti.RevealConfetti();
        foreach (var skater in skaters) skater.WhenIdle(() => skater.Celebrate());
        if (!IsActiveScene) return;
        Sound.PlayIfIdle(SFX.mf_kids_cheer);
        Sound.PlayIfIdle(SFX.mf_fireworks_mixed);
    }

    IEnumerator<Wait> EndRound()
    {
        foreach (var skater in skaters) skater.SetFigInteractable(false);
        yield return Wait.Seconds(FlightDelay);
        foreach (var skater in skaters) Run(new SuckUpEffect { MaxHeight = 20, ShakeTime = (.8f, 1.3f) }.Take(skater.Transform));
        Sound.PlayIfIdle(SFX.th_hoover_oneshot);
        yield return Wait.Seconds(FlightTime);
        foreach (var skater in skaters)
            if (skater.IsAlive()) skater.Object.Destroy();
        skaters.Clear();
        CurrentRound = null;
        yield return Wait.Seconds(RoundDelay - FlightTime);
        ManageRound();
    }
}
