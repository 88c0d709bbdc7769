using static Mobbi.SchoolDays.Tottle_BELL;

namespace Mobbi.SchoolDays;

/// <summary>
/// Schoolyard scene controller. The bell calls the figures out and back in. During the break, they play on the whale, swing, see-saw and
/// rocket, and dance when the player taps the star.
/// </summary>
public sealed class SceneController_BELL : AbstractSceneController<SceneController_BELL>
{
    public WhaleController_BELL whaleSlide = null!;
    public SeeSaw_BELL seeSaw = null!;
    public Rocket_BELL rocket = null!;
    public CountDownCanvas_BELL countDownCanvas = null!;
    public Swing_BELL swing = null!;

    /// <summary>All kids in the schoolyard, without the teacher.</summary>
    public List<Tottle_BELL> kids = [];

    public Tottle_BELL teacher = null!;

    /// <summary>Landing position for figures hopping off the swing.</summary>
    public Transform swingJumpPoint = null!;

    public RecessAlarm_BELL bell = null!;
    public DiscoStar_BELL discoStar = null!;
    public CelebrationConfetti celebration = null!;
    public Bird_BELL bird = null!;

    /// <summary>Sound source for the schoolyard's background music.</summary>
    public SoundSource music = null!;

    readonly YardSupervision supervision;
    readonly YardEquipment equipment;
    NumberReader? numberReader;
    bool hasSettedScene;

    public SceneController_BELL()
    {
        supervision = new(this);
        equipment = new(this);
    }

    /// <summary>Whether the schoolyard disco is on.</summary>
    public bool IsDiscoDancing { get; private set; }

    /// <summary>Whether all figures are in the yard, so that a disco can start.</summary>
    public bool CanStartDisco => bell.CurrentBellState == RecessAlarm_BELL.BellStates.KidsOnScene;

    /// <summary>Whether it is break time, with the figures in the yard or on their way out.</summary>
    public bool IsBreak =>
        bell.CurrentBellState is RecessAlarm_BELL.BellStates.KidsEnteringScene or RecessAlarm_BELL.BellStates.KidsOnScene;

    /// <summary>All kids and the teacher. Empty until the player's first visit to the schoolyard.</summary>
    internal List<Tottle_BELL> AllCharacters { get; } = [];

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        celebration.HandleOnTransitionComplete();
        PlayMusic();
        bell.ToggleCanvas(on: true);
        bell.BackOnScene();
        // No figure can start to dance while the yard is out of view.
        foreach (var figure in AllCharacters) figure.WhenIdle(figure.DiscoDance);
        if (hasSettedScene) return;
        hasSettedScene = true;
        SetupScene();
    }

    void PlayMusic()
    {
        if (!IsActiveScene || !BackgroundMusic.IsAllowed) return;
        music.Clip = Sound.GetClip(IsDiscoDancing ? SFX.sd_discoball_disco : SFX.sd_schoolday);
        music.Play();
    }

    void SetupScene()
    {
        AllCharacters.AddRange([.. kids, teacher]);
        foreach (var figure in AllCharacters)
            figure.AddAttachPoints([.. whaleSlide.AttachPoints, .. seeSaw.Attachpoints, swing.attachPoint]);
        bell.InitialBellSetup();
        Sound.PlayIfIdle(SFX.sd_school_bell);
        MakeTottlesEnterScene();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        music.Stop();
        countDownCanvas.Stop();
        bell.ToggleCanvas(on: false);
    }

    public override void HandleTimeOut()
    {
        GameRandom.Shuffle(kids);
        kids.Find(static kid => kid.CurrentPlaygroundArea != PlaygroundArea.Rocket && kid.IsIdle)?.WaveAtCamera();
    }

    public void MakeTottlesEnterScene()
    {
        bird.LeaveScene();
        Sound.PlayIfIdle(VO.character_crowd_yeah_short, Transform);
        foreach (var figure in AllCharacters) figure.EnterScene();
    }

    public void MakeTottlesLeaveScene()
    {
        bird.EnterScene();
        StopDisco();
        CancelTimeout();
        foreach (var figure in AllCharacters) figure.LeaveScene();
    }

    /// <summary>Returns a free attach point on randomly chosen playground equipment, or null if everything is occupied.</summary>
    public (AttachPoint Point, PlaygroundArea Area)? GetRandomPlaygroundAreaAttachpoint(Tottle_BELL figure) =>
        equipment.PickFreeSpotFor(figure);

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
        foreach (var figure in AllCharacters)
            if (figure.CurrentPlaygroundArea != PlaygroundArea.Rocket) figure.Celebrate();
    }

    public void StartDisco()
    {
        IsDiscoDancing = true;
        PlayMusic();
        foreach (var figure in AllCharacters) figure.DiscoDance();
    }

    public void StopDisco()
    {
        if (!IsDiscoDancing) return;
        IsDiscoDancing = false;
        PlayMusic();
        discoStar.StopDisco();
        foreach (var figure in AllCharacters) figure.BackFromDisco();
    }

    /// <summary>Plays the spoken number in the app's language.</summary>
    /// <param name="number">Number to speak, from 1 to 10.</param>
    public void PlayNumberLocalizedSound(int number)
    {
        ResetTimeout();
        numberReader ??= new(Object.GetOrAdd<SoundSource>());
        numberReader.Read(number);
    }

    protected override void OnUpdate() => supervision.Update();
}
