namespace Mobbi.SummerAdventure;

/// <summary>
/// Hide-and-seek sub-scene controller. Leads the player from clearing to clearing, and celebrates when all animals in a clearing have been
/// found.
/// </summary>
sealed class WO_SceneController : AbstractSceneController<WO_SceneController>
{
    /// <summary>Distance that the camera moves forward out of a clearing, and again into the next one, in units.</summary>
    const float WalkDistance = 8;

    /// <summary>Duration of the camera movement out of a clearing, and of the one into the next clearing, in seconds.</summary>
    const float WalkTime = 1;

    /// <summary>Clearings in the forest, in the order in which the player visits them.</summary>
    public List<WO_Station> stations = [];

    public CelebrationConfetti confetti = null!;
    public CurtainTransition transitionUI = null!;
    public SA_SnapHappy snapHappy = null!;

    int stationIndex;
    Coroutine? transition;

    public WO_Station Station => stations[stationIndex];

    /// <summary>Whether the camera is moving from one clearing to the next.</summary>
    public bool IsTransitioning { get; private set; }

    static class AudioId
    {
        public const string KidsCheer = "kids_cheer";
        public const string Fireworks = "fireworks_short_01";
        public const string SignTransition = "witw_sign_ontap_transition";
        public const string RevealBush = "bush_ontap";
        public const string RevealRock = "stone_movement";
        public const string Reveal = "witw_animal_reveal";
    }

    SubSceneCamera SceneCamera => SubSceneSession.FindFor(this).Camera;

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        transition?.Stop();
        transitionUI.Hide();
    }

    /// <summary>Prompts an idle player: a random animal waves or, once all animals have been found, the signpost wobbles.</summary>
    public override void HandleTimeOut()
    {
        if (Station.IsAllRevealed) Station.signPost.Signal();
        else Station.SignalHider();
    }

    protected override void Prepare()
    {
        IsTransitioning = false;
        SceneCamera.Pose = SceneCamera.DefaultPose;
        // The clearing is restarted while the sub-scene is off the screen, so that the reset is not visible.
        LeaveStation();
        EnterStation();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var station in stations)
        {
            station.Object.IsActive = false;
            station.OnTransition += HandleTapSignPost;
            station.OnBlindReveal += HandleBlindReveal;
            station.OnJumpPoint += HandleJumpPoint;
            foreach (var hider in station.hiders) hider.OnTap += HandleTapHider;
        }
    }

    void EnterStation()
    {
        Station.Object.IsActive = true;
        Station.Setup();
    }

    void LeaveStation()
    {
        Station.Teardown();
        Station.Object.IsActive = false;
    }

    void HandleTapHider(ITouchable touched)
    {
        ResetTimeout();
        var hider = (WO_Hider)touched;
        hider.IsTapHandled = true;
        if (!hider.TryReveal())
        {
            hider.TryReact();
            return;
        }
        PlayAudio(AudioId.Reveal);
        if (!Station.IsAllRevealed) return;
        Celebrate();
        Station.signPost.Signal();
    }

    void Celebrate()
    {
        PlayAudio(AudioId.KidsCheer);
        PlayAudio(AudioId.Fireworks);
        Station.Complete();
        confetti.RevealConfetti();
    }

    void HandleBlindReveal(WO_Blind blind)
    {
        bool isBush = blind.type == WO_Blind.BlindType.Bush;
        PlayAudio(isBush ? AudioId.RevealBush : AudioId.RevealRock);
    }

    static void HandleJumpPoint(WO_HidingSpot spot) =>
        (spot.Attached as WO_Hider)?.JumpTo(spot.jumpSpot!, duration: .6f, spot.jumpCurve);

    // Moves the camera to the next clearing, even if some animals are still hidden.
    void HandleTapSignPost(WO_Station station)
    {
        ResetTimeout();
        if (IsTransitioning) return;
        PlayAudio(AudioId.SignTransition);
        snapHappy.DismissPhotographer();
        Restart(ref transition, TransitionToStation());
    }

    IEnumerator<Wait> TransitionToStation()
    {
        IsTransitioning = true;
        transitionUI.Rise(WalkTime);
        yield return Wait.For(SceneCamera.MoveTo(SceneCamera.DefaultPose.PulledBack(-WalkDistance), WalkTime).WithEase(Ease.InQuad));
        LeaveStation();
        stationIndex = (stationIndex + 1) % stations.Count;
        EnterStation();
        transitionUI.Open(WalkTime);
        SceneCamera.Pose = SceneCamera.DefaultPose.PulledBack(WalkDistance);
        yield return Wait.For(SceneCamera.ReturnToDefault(WalkTime).WithEase(Ease.OutQuad));
        IsTransitioning = false;
    }
}
