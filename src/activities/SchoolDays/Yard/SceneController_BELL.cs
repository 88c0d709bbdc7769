using static Mobbi.SchoolDays.Tottle_BELL;

namespace Mobbi.SchoolDays;

/// <summary>
/// The break. The bell calls everybody out and in again; meanwhile they play on the whale, the swing, the see-saw and the rocket, and dance
/// once the star is tapped.
/// </summary>
public sealed class SceneController_BELL : AbstractSceneController<SceneController_BELL>
{
    const float YardHalfWidth = 6;

    public WhaleController_BELL whaleSlide = null!;
    public SeeSaw_BELL seeSaw = null!;
    public Rocket_BELL rocket = null!;
    public CountDownCanvas_BELL countDownCanvas = null!;
    public Swing_BELL swing = null!;

    /// <summary>Without the teacher.</summary>
    public List<Tottle_BELL> kids = [];

    public Tottle_BELL teacher = null!;

    /// <summary>Where those land who jump off the swing.</summary>
    public Transform swingJumpPoint = null!;

    public RecessAlarm_BELL bell = null!;
    public DiscoStar_BELL discoStar = null!;
    public CelebrationConfetti celebration = null!;
    public Bird_BELL bird = null!;

    /// <summary>Plays the music of the yard.</summary>
    public SoundSource music = null!;

    NumberReader? numbers;
    bool hasSettedScene;

    public bool IsDiscoDancing { get; private set; }

    /// <summary>Everybody is out in the yard.</summary>
    public bool CanStartDisco => bell.CurrentBellState == RecessAlarm_BELL.BellStates.KidsOnScene;

    /// <summary>Whoever comes off a ride now goes on playing.</summary>
    public bool IsBreak =>
        bell.CurrentBellState is RecessAlarm_BELL.BellStates.KidsEnteringScene or RecessAlarm_BELL.BellStates.KidsOnScene;

    List<Tottle_BELL> Everybody { get; } = [];

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        celebration.HandleOnTransitionComplete();
        PlayMusic();
        bell.ToggleCanvas(true);
        bell.BackOnScene();
        if (hasSettedScene) return;
        hasSettedScene = true;
        SetupScene();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        music.Stop();
        countDownCanvas.Stop();
        bell.ToggleCanvas(false);
    }

    public override void HandleTimeOut()
    {
        Chance.Shuffle(kids);
        kids.Find(static kid => kid.CurrentPlaygroundArea != PlaygroundArea.Rocket && kid.IsIdle)?.WaveAt(null);
    }

    public void MakeTottlesEnterScene()
    {
        bird.LeaveScene();
        Sound.PlayIfIdle(VO.character_crowd_yeah_short, Transform);
        foreach (var figure in Everybody) figure.EnterScene();
    }

    public void MakeTottlesLeaveScene()
    {
        bird.EnterScene();
        StopDisco();
        CancelTimeout();
        foreach (var figure in Everybody) figure.LeaveScene();
    }

    /// <summary>A free place to play, for somebody who has been tapped; none if all are taken.</summary>
    public (AttachPoint Point, PlaygroundArea Area)? GetRandomPlaygroundAreaAttachpoint(Tottle_BELL figure)
    {
        (AttachPoint?, PlaygroundArea) whale = (Free(whaleSlide.AttachPoints), PlaygroundArea.Whale);
        List<(AttachPoint? Point, PlaygroundArea Area)> places =
        [
            whale, (Free(seeSaw.Attachpoints), PlaygroundArea.SeeSaw), (Free([swing.attachPoint]), PlaygroundArea.Swing),
            // The teacher slides all the more often.
            figure.IsKid ? (rocket.TakesKids ? Free([rocket.attachpoint]) : null, PlaygroundArea.Rocket) : whale,
        ];
        places.RemoveAll(static place => place.Point is null);
        return places.Count > 0 && Chance.Pick(places) is { Point: { } point, Area: var area } ? (point, area) : null;

        static AttachPoint? Free(List<AttachPoint> points) => points.FindLast(static point => point.IsAvailable);
    }

    public void AddKidAttachPoint(AttachPoint point)
    {
        foreach (var kid in kids) kid.AddAttachPoint(point);
    }

    public void RemoveKidAttachPoint(AttachPoint point)
    {
        foreach (var kid in kids) kid.RemoveAttachPoint(point);
    }

    public void Celebrate()
    {
        if (!IsActiveScene) return;
        celebration.RevealConfetti();
        Sound.Restart(SFX.default_fireworks_mixed, Transform);
        Sound.Restart(SFX.default_kids_cheer, Transform);
        foreach (var figure in Everybody)
            if (figure.CurrentPlaygroundArea != PlaygroundArea.Rocket) figure.Celebrate();
    }

    public void StartDisco()
    {
        IsDiscoDancing = true;
        PlayMusic();
        foreach (var figure in Everybody) figure.DiscoDance();
    }

    public void StopDisco()
    {
        if (!IsDiscoDancing) return;
        IsDiscoDancing = false;
        PlayMusic();
        discoStar.StopDisco();
        foreach (var figure in Everybody) figure.BackFromDisco();
    }

    /// <summary>From 1 to 10, in the language of the app.</summary>
    public void PlayNumberLocalizedSound(int number)
    {
        ResetTimeout();
        numbers ??= new(Object.GetOrAdd<SoundSource>());
        numbers.Read(number);
    }

    protected override void OnUpdate()
    {
        switch (bell.CurrentBellState)
        {
            case RecessAlarm_BELL.BellStates.KidsLeavingScene:
                rocket.LaunchSequence();
                // Whoever was held up sets out once more.
                foreach (var kid in kids)
                    if (kid is { IsOnScene: true, IsBusy: false, IsOnRide: false }) kid.LeaveSceneLate();
                if (!kids.Exists(static kid => kid.IsOnScene)) bell.AllKidsLeavedScene();
                break;

            case RecessAlarm_BELL.BellStates.KidsOnScene:
                // Whoever has made room for others may have left the picture.
                foreach (var figure in Everybody)
                    if (figure is { IsIdle: true, IsBusy: false, IsAttached: false, IsOnRide: false }
                        && MathF.Abs(figure.Transform.Position.X) > YardHalfWidth) figure.GoToStandingPoint();
                break;

            default:
                if (!bell.IsRinging || kids.Exists(static kid => !kid.IsOnScene) || !teacher.IsOnScene) break;
                bell.AllKidsOnScene();
                ResetTimeout();
                break;
        }
    }

    void SetupScene()
    {
        Everybody.AddRange([.. kids, teacher]);
        foreach (var figure in Everybody) figure.AddAttachPoints([.. whaleSlide.AttachPoints, .. seeSaw.Attachpoints, swing.attachPoint]);
        bell.InitialBellSetup();
        Sound.PlayIfIdle(SFX.sd_school_bell);
        MakeTottlesEnterScene();
    }

    void PlayMusic()
    {
        if (!IsActiveScene || !BackgroundMusic.IsAllowed) return;
        music.Clip = Sound.Clip(IsDiscoDancing ? SFX.sd_discoball_disco : SFX.sd_schoolday);
        music.Play();
    }
}
