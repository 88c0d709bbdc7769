using RegionColor = Mobbi.Treehouse.SortingRegion_TRSK.RegionColor;

namespace Mobbi.Treehouse;

/// <summary>
/// Skate park sub-scene controller. Skaters arrive on the wrong deck, and the player sorts them by the colour of their skateboards. Once
/// all are sorted, they celebrate and another skater arrives. When both decks are full, the skaters fly away and a new round starts with
/// other colours.
/// </summary>
public sealed class SceneController_TRSK : AbstractSceneController<SceneController_TRSK>
{
    const float BorderDistance = 1.5f;
    const float LaneSpacing = .35f;

    public PathsManager_TRSK pathsManager = null!;
    public SkaterRespawner_TRSK leftSkaterRespawn = null!;
    public SkaterRespawner_TRSK rightSkaterRespawn = null!;
    public SortingRegion_TRSK leftSortingRegion = null!;
    public SortingRegion_TRSK rightSortingRegion = null!;

    public Colour redColor;
    public Colour blueColor;
    public Colour yellowColor;
    public Colour greenColor;

    /// <summary>Left lip of the half-pipe.</summary>
    public Transform leftBorder = null!;

    /// <summary>Right lip of the half-pipe.</summary>
    public Transform rightBorder = null!;

    /// <summary>Left limit for dragging skaters.</summary>
    public Transform leftBoundry = null!;

    /// <summary>Right limit for dragging skaters.</summary>
    public Transform rightBoundry = null!;

    public CelebrationConfetti confetti = null!;
    public Radio_TRSK radio = null!;
    public TappableWindowOrDoor magicWindow = null!;

    /// <summary>Rounds of the sorting game, repeated in a loop.</summary>
    public List<Round_TRSK> rounds = [];

    public readonly List<Tottle_TRSK> skaters = [];

    readonly SortingGame game;

    public SceneController_TRSK() => game = new(this);

    /// <summary>Current round of the sorting game, or null between rounds while the skaters fly away.</summary>
    public Round_TRSK? CurrentRound => game.CurrentRound;

    public Vector3 LeftBoundry => leftBoundry.Position;

    public Vector3 RightBoundry => rightBoundry.Position;

    protected override void OnStarted()
    {
        magicWindow.OnOpen += () => Sound.PlayIfIdle(SFX.default_mobbi_door_open, magicWindow.Transform);
        magicWindow.OnClose += () => Sound.PlayIfIdle(SFX.default_mobbi_door_close, magicWindow.Transform);
        base.OnStarted();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        radio.PlayParkMusic();
        confetti.HandleOnTransitionComplete();
        game.ManageRound();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        radio.Stop();
        Sound.Stop(SFX.mf_kids_cheer);
        Sound.Stop(SFX.mf_fireworks_mixed);
    }

    /// <summary>Prompts the player by making a skater on the wrong deck jump. Called when the player has been idle.</summary>
    public override void HandleTimeOut()
    {
        if (skaters.Find(IsIdleInWrongRegion) is not { } misplacedSkater) return;
        misplacedSkater.JumpInPlace();
        Sound.PlayIfIdle(SFX.default_prompt);

        static bool IsIdleInWrongRegion(Tottle_TRSK skater) => skater.IsIdle && skater.CurrentSortingRegion?.IsMisplaced(skater) == true;
    }

    public Colour? GetColour(RegionColor color) => color switch
    {
        RegionColor.Blue => blueColor,
        RegionColor.Red => redColor,
        RegionColor.Yellow => yellowColor,
        RegionColor.Green => greenColor,
        _ => null,
    };

    /// <summary>Returns the deck at a position, or null if the position is over the half-pipe.</summary>
    public SortingRegion_TRSK? GetRegion(Vector3 position)
    {
        if (position.X <= leftBorder.Position.X) return leftSortingRegion;
        return position.X >= rightBorder.Position.X ? rightSortingRegion : null;
    }

    /// <summary>
    /// Returns the spot on a deck for the skater of a lane. The spots are staggered, so that skaters do not hide each other.
    /// </summary>
    /// <param name="side">Negative for the left deck, positive for the right deck.</param>
    public Vector3 GetSpot(float side, int lane)
    {
        // Skaters in the front lanes stand further inside, because buttons would cover them on a narrow screen.
        float distance = BorderDistance + LaneSpacing * (lane % 3 - 1.3f);
        float x = side < 0 ? leftBorder.Position.X - distance : rightBorder.Position.X + distance;
        return new(x, HalfPipe.DeckFeetHeight, HalfPipe.GetLaneZ(lane));
    }

    /// <summary>Returns a skater's spot on the deck that matches the colour of the skateboard.</summary>
    public Vector3 GetCorrectBorderPositionToJump(Tottle_TRSK skater) =>
        GetSpot(leftSortingRegion.Color == skater.KidSortingColor ? -1 : 1, skater.Lane);

    /// <summary>
    /// Celebrates if all skaters are sorted, then sends another skater, or ends the round if both decks are full. Called when a skater
    /// lands on a deck.
    /// </summary>
    public void CheckForRoundComplete() => game.CheckForRoundComplete();
}
