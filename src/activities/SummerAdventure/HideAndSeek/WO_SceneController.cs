namespace Mobbi.SummerAdventure;

/// <summary>Leads the child from one hiding place to the next, and cheers when everybody of one has been found.</summary>
sealed class WO_SceneController : AbstractSceneController<WO_SceneController>
{
    /// <summary>Units and seconds of the walk into the trees, and of the one out of them.⧉2</summary>
    const float Walk = 8;
    const float WalkTime = 1;

    /// <summary>In the order in which they are visited.</summary>
    public List<WO_Station> stations = [];

    public CelebrationConfetti confetti = null!;
    public CurtainTransition transitionUI = null!;
    public SA_SnapHappy snapHappy = null!;

    int stationIndex;
    Coroutine? transition;

    public WO_Station Station => stations[stationIndex];

    /// <summary>On the way from one station to the next.</summary>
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

    SubSceneCamera SceneCamera => SubSceneSession.Of(this).Camera;

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        transition?.Stop();
        transitionUI.Hide();
    }

    /// <summary>One of those who hide waves. If all are found, the signpost shows where it goes on.</summary>
    public override void HandleTimeOut()
    {
        if (Station.IsAllRevealed) Station.signPost.Signal();
        else Station.SignalHider();
    }

    protected override void Prepare()
    {
        IsTransitioning = false;
        SceneCamera.Pose = SceneCamera.DefaultPose;
        // Left in the middle, the game begins anew. It was not tidied up before: the child was still looking.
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

    void HandleBlindReveal(WO_Blind blind) => PlayAudio(blind.type == WO_Blind.BlindType.Bush ? AudioId.RevealBush : AudioId.RevealRock);

    static void HandleJumpPoint(WO_HidingSpot spot) =>
        (spot.Attached as WO_Hider)?.JumpTo(spot.jumpSpot!, .6f, spot.jumpCurve);

    // It leads on at any time, also before everybody is found.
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
        yield return Wait.For(SceneCamera.MoveTo(SceneCamera.DefaultPose.PulledBack(-Walk), WalkTime).Eased(Ease.InQuad));
        LeaveStation();
        stationIndex = (stationIndex + 1) % stations.Count;
        EnterStation();
        transitionUI.Open(WalkTime);
        SceneCamera.Pose = SceneCamera.DefaultPose.PulledBack(Walk);
        yield return Wait.For(SceneCamera.ReturnToDefault(WalkTime).Eased(Ease.OutQuad));
        IsTransitioning = false;
    }
}
