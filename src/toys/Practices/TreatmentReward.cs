using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Reward for curing a patient: a star that the player taps, and then a treat with bunting and confetti.</summary>
public sealed class TreatmentReward : Component
{
    enum Stage { None, Star, Treat }

    readonly record struct Placement(Vector2 Position, float Scale);

    const float delayBeforeReveal = .4f;

    static readonly Vector2 arcLift = new(0, 100);

    public UiButton celebrationStar = null!;
    public UiRect[] treats = [];
    public ParticleSystem[] celebrationConfetti = [];
    public Animator celebrationBunting = null!;
    public Vector2 starStartPosition;
    public Vector2 celebrationBaseStartPosition;

    /// <summary>
    /// Offset from the position at which the reward star appears to the position at which it waits for a tap, in canvas units.
    /// </summary>
    public Vector2 starOffset = new(-400, 140);

    public string starSound = "";
    public string tapSound = "";
    public string starVanishSound = "";
    public string[] cheerSounds = [];

    Coroutine? starMove;
    Stage stage;

    /// <summary>Treatment room of the reward. The room sets this property itself.</summary>
    public ITreatmentRoom Room { get; internal set; } = null!;

    /// <summary>Whether the reward star is visible and can be tapped.</summary>
    public bool IsStarWaiting => stage == Stage.Star;

    /// <summary>Whether the patient is being given the treat, which happens after the player has tapped the star.</summary>
    public bool IsAwardingTreat => stage == Stage.Treat;

    public bool IsRunning => stage != Stage.None;

    UiRect Star => celebrationStar.Rect;

    public void AwardStar() => Restart(ref starMove, ShowStar());

    public void Clear()
    {
        StopCoroutines();
        stage = Stage.None;
        this.Trigger(celebrationBunting, "Reset");
        CanvasPictures.Hide([Star, .. treats]);
        foreach (var confetti in celebrationConfetti) confetti.Stop(clear: true);
    }

    protected override void OnCreated() => celebrationStar.Clicked += Celebrate;

    // Moves and scales an image. Between the ends of the movement, the image is higher and larger.
    // bulge: Additional scale in the middle of the movement.
    static void Move(UiRect rect, Placement start, Placement end, float bulge, float progress)
    {
        rect.AnchoredPosition = ArcTween.Lerp(start.Position, end.Position, arcLift, progress);
        rect.SetScale(ArcTween.Lerp(start.Scale, end.Scale, bulge, progress));
    }

    Coroutine Rock(UiRect rect, float seconds) => Over(seconds, t => rect.SetTilt(5 * MathF.Sin(2 * t * seconds)));

    void Celebrate()
    {
        Room.PlayResponse(tapSound);
        if (!IsStarWaiting) return;
        stage = Stage.Treat;
        Room.HandleCelebration();
        var position = Star.AnchoredPosition;
        float size = Star.GetScale();
        Over(ref starMove, seconds: .3f, t => Move(Star, new(position, size), new(position, Scale: 0), bulge: .3f, t), () =>
        {
            Room.PlayAudio(starVanishSound);
            Star.SetShown(false);
        });
        foreach (string sound in cheerSounds) Room.PlayAudio(sound);
        RunCoroutine(AwardTreat(GameRandom.Pick(treats)));
    }

    IEnumerator<Wait> ShowStar()
    {
        stage = Stage.Star;
        Star.SetShown(true);
        Room.PlayAudio(starSound);
        yield return Over(.7f, t => Move(Star, new(starStartPosition, Scale: 0), new(starStartPosition, Scale: 1), bulge: .3f, t));
        yield return Rock(Star, seconds: 2);
        var waitingPosition = starStartPosition + starOffset;
        yield return Over(.7f, t => Move(Star, new(starStartPosition, Scale: 1), new(waitingPosition, Scale: 1), bulge: .3f, t));
        yield return Rock(Star, seconds: 3);
    }

    IEnumerator<Wait> AwardTreat(UiRect treat)
    {
        var start = celebrationBaseStartPosition;
        yield return Wait.Seconds(delayBeforeReveal);
        celebrationBunting.SetTrigger("Appear");
        foreach (var confetti in celebrationConfetti) confetti.Play();
        treat.SetShown(true);
        var end = start with { X = start.X * .5f };
        yield return Over(1, t => Move(treat, new(start, Scale: 0), new(end, Scale: 2), bulge: .6f, t));
        Room.HandleTreat();
        yield return Rock(treat, seconds: 3);
        Room.Outro();
        celebrationBunting.SetTrigger("Disappear");
        RunCoroutine(treat.Grow(from: 2, to: 0, arc: 0, seconds: .3f, () => Room.ResetScene(isFirst: false)));
    }
}
