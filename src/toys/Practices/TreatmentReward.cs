using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Reward for curing a patient: a star for the player to tap, followed by a treat with bunting and confetti.</summary>
public sealed class TreatmentReward : Component
{
    enum Stage { None, Star, Treat }

    readonly record struct Placement(Vector2 Position, float Scale);

    const float delayBeforeReveal = .4f;
    const float TreatScale = 2;
    const float VanishSeconds = .3f;

    static readonly Vector2 arcLift = new(0, 100);

    public UiButton celebrationStar = null!;
    public UiRect[] treats = [];
    public ParticleSystem[] celebrationConfetti = [];
    public Animator celebrationBunting = null!;
    public Vector2 starStartPosition;
    public Vector2 celebrationBaseStartPosition;

    /// <summary>Offset from where the reward star appears to where it waits for a tap, in canvas units.</summary>
    public Vector2 starOffset = new(-400, 140);

    public string starSound = "";
    public string tapSound = "";
    public string starVanishSound = "";
    public string[] cheerSounds = [];

    Coroutine? starMove;
    Stage stage;

    /// <summary>Treatment room that the reward belongs to, set by the room itself.</summary>
    public ITreatmentRoom Room { get; internal set; } = null!;

    /// <summary>Whether the reward star is visible and can be tapped.</summary>
    public bool IsStarWaiting => stage == Stage.Star;

    /// <summary>Whether the patient is receiving the treat. This happens after the player has tapped the star.</summary>
    public bool IsAwardingTreat => stage == Stage.Treat;

    public bool IsRunning => stage != Stage.None;

    UiRect Star => celebrationStar.Rect;

    public void AwardStar() => Restart(ref starMove, ShowStar());

    public void Clear()
    {
        StopCoroutines();
        stage = Stage.None;
        this.SetTriggerBriefly(celebrationBunting, "Reset");
        CanvasPictures.Hide([Star, .. treats]);
        foreach (var confetti in celebrationConfetti) confetti.Stop(clear: true);
    }

    protected override void OnCreated() => celebrationStar.Clicked += HandleStarTap;

    /// <summary>Moves and scales an image along an arc, so that it is higher and larger midway.</summary>
    /// <param name="bulge">Additional scale at the midpoint of the movement.</param>
    Coroutine Move(UiRect rect, Placement start, Placement end, float bulge, float seconds) =>
        Over(seconds, t => Place(rect, start, end, bulge, t));

    static void Place(UiRect rect, Placement start, Placement end, float bulge, float progress)
    {
        rect.AnchoredPosition = ArcTween.Lerp(start.Position, end.Position, arcLift, progress);
        rect.SetScale(ArcTween.Lerp(start.Scale, end.Scale, bulge, progress));
    }

    /// <summary>Tilts an image to and fro.</summary>
    /// <param name="earlierSeconds">Duration of the earlier rocking that this one continues, in seconds.</param>
    Coroutine Rock(UiRect rect, float seconds, float earlierSeconds = 0) =>
        Over(seconds, t => rect.SetTilt(5 * MathF.Sin(2 * (earlierSeconds + t * seconds))));

    void HandleStarTap()
    {
        Room.PlayResponse(tapSound);
        if (IsStarWaiting) Celebrate();
    }

    void Celebrate()
    {
        stage = Stage.Treat;
        Room.HandleCelebration();
        VanishStar();
        foreach (string sound in cheerSounds) Room.PlayAudio(sound);
        RunCoroutine(AwardTreat(GameRandom.Pick(treats)));
    }

    void VanishStar()
    {
        Placement start = new(Star.AnchoredPosition, Star.GetScale());
        var end = start with { Scale = 0 };
        Over(ref starMove, VanishSeconds, t => Place(Star, start, end, bulge: .3f, t), onComplete: () =>
        {
            Room.PlayAudio(starVanishSound);
            Star.SetShown(false);
        });
    }

    IEnumerator<Wait> ShowStar()
    {
        stage = Stage.Star;
        Star.SetShown(true);
        Room.PlayAudio(starSound);
        Placement first = new(starStartPosition, Scale: 1);
        Placement last = new(starStartPosition + starOffset, Scale: 1);
        yield return Move(Star, first with { Scale = 0 }, first, bulge: .3f, seconds: .7f);
        yield return Rock(Star, seconds: 2);
        yield return Move(Star, first, last, bulge: .3f, seconds: .7f);
        yield return Rock(Star, seconds: 3, earlierSeconds: 2);
    }

    void StartParty()
    {
        celebrationBunting.SetTrigger("Appear");
        foreach (var confetti in celebrationConfetti) confetti.Play();
    }

    IEnumerator<Wait> AwardTreat(UiRect treat)
    {
        yield return Wait.Seconds(delayBeforeReveal);
        StartParty();
        treat.SetShown(true);
        var start = celebrationBaseStartPosition;
        var end = start with { X = start.X * .5f };
        yield return Move(treat, new(start, Scale: 0), new(end, TreatScale), bulge: .6f, seconds: 1);
        Room.HandleTreat();
        yield return Rock(treat, seconds: 3);
        Room.Outro();
        celebrationBunting.SetTrigger("Disappear");
        RunCoroutine(treat.Grow(from: TreatScale, to: 0, arc: 0, seconds: .3f, () => Room.ResetScene(isFirst: false)));
    }
}
