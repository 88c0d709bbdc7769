namespace Mobbi.ConstructionSite;

/// <summary>
/// The picture of the house, which flies between its sign and the middle of the screen, and the star for a house that stands.
/// </summary>
public sealed class BuildItUIController : Component
{
    const float ReferenceImageLarge = .785f;
    const float ReferenceImageSmall = .175f;
    const float FlightTime = .42f;
    const float StartCollectionDelay = 5;

    public BuildItController buildItController = null!;
    public TransitionData transitionData = null!;

    /// <summary>Stops fingers behind the large picture.</summary>
    public SceneObject backgroundBlocker = null!;

    public Transform referenceImage = null!;
    public Transform collectedStarBackground = null!;
    public Transform collectedStar = null!;
    public UiImage houseImage = null!;

    /// <summary>The small picture on the sign in the world, on the sheet that is gone from there while it is shown large.⧉2</summary>
    public SpriteRenderer houseInspirationImage = null!;
    public SpriteRenderer backgroundReferenceImage = null!;

    /// <summary>The bump of all flights.</summary>
    public KeyCurve arcCurve = new((0, 0), (.6f, .2f), (1, 0));

    public ParticleSystem[] confetti = [];
    public string starAppearClip = "celebration";
    public string starTapClip = "star_tap";
    public string starToRowClip = "swish";
    public string ooohClip = "crowd_ohh";
    public string confettiClip = "confetti";
    public string[] collectedStarProgress = ["star_collect_01", "star_collect_02", "star_collect_03"];

    Coroutine? flight;
    Coroutine? celebration;
    int starsCollected;

    public bool ReferenceImageMaximized { get; private set; }

    Vector3 SignPoint => referenceImage.Parent!.Require<UiRect>()
        .ToLocal(Camera.For(this).ToScreen(houseInspirationImage.Transform.Position).AsVector2()) is { } point ? new(point, 0) : default;

    public void HouesImage(Texture sprite) => houseImage.Texture = houseInspirationImage.Texture = sprite;

    public void MaximizeReferenceImage()
    {
        if (ReferenceImageMaximized || !transitionData.IsActiveScene) return;
        referenceImage.SetLocal(SignPoint, Quaternion.Identity, new(ReferenceImageSmall));
        Fly(toLarge: true);
    }

    public void MinimizeReferenceImage()
    {
        if (!ReferenceImageMaximized) return;
        if (!buildItController.BlocksDispenced) buildItController.TruckDriveOn();
        Fly(toLarge: false);
    }

    public void StarCelebration()
    {
        if (referenceImage.Object.IsActive) Fly(toLarge: false);
        if (transitionData.IsActiveScene) celebration = Run(Celebrate());
    }

    public void OnTap()
    {
        Tweening.Finish(collectedStar);
        collectedStar.SpinBy(new(0, 0, -360), .6f);
        buildItController.PlayAudio(starTapClip);
    }

    /// <summary>The large picture shakes, since it has to be tapped before anything else.</summary>
    public void ShakeForAttention()
    {
        if (!ReferenceImageMaximized) return;
        referenceImage.PunchRotation(new(0, 0, 6), 1, 5);
        buildItController.PlayPromptAudio();
    }

    public void OnTransitionAway()
    {
        flight?.Stop();
        // Left running, it would begin another house under the hands of a child who has come back.
        celebration?.Stop();
        ResetUI();
    }

    protected override void OnCreated() => ResetUI();

    void ResetUI()
    {
        collectedStarBackground.Object.IsActive = false;
        backgroundBlocker.IsActive = false;
        ReferenceImageMaximized = false;
        ShowOnSign(true);
    }

    void ShowOnSign(bool isOnSign)
    {
        referenceImage.Object.IsActive = !isOnSign;
        backgroundReferenceImage.Object.IsActive = isOnSign;
    }

    void Fly(bool toLarge)
    {
        ReferenceImageMaximized = false;
        backgroundBlocker.IsActive = toLarge;
        ShowOnSign(false);
        buildItController.PlayAudio(starToRowClip);
        var from = referenceImage.LocalPosition;
        var to = toLarge ? default : SignPoint;
        float size = referenceImage.LocalScale.X;
        Over(ref flight, FlightTime, progress =>
        {
            referenceImage.LocalPosition = Vector3.Lerp(from, to, progress);
            referenceImage.Position += referenceImage.Up * 4 * arcCurve.Evaluate(progress);
            referenceImage.LocalScale = new(float.Lerp(size, toLarge ? ReferenceImageLarge : ReferenceImageSmall, progress));
        }, onComplete: () =>
        {
            ReferenceImageMaximized = toLarge;
            ShowOnSign(!toLarge);
            if (toLarge) flight = Run(PromptRepeatedly());
        });
    }

    IEnumerator<Wait> PromptRepeatedly()
    {
        while (true)
        {
            yield return Wait.Seconds(7);
            ShakeForAttention();
        }
    }

    IEnumerator<Wait> Celebrate()
    {
        collectedStarBackground.Object.IsActive = true;
        buildItController.PlayAudio(starAppearClip);
        Run(EnableConfetti());
        yield return Over(1.2f, progress =>
        {
            collectedStar.LocalPosition = new(0, arcCurve.Evaluate(progress), 0);
            collectedStar.LocalScale = new(progress + arcCurve.Evaluate(progress));
        });
        buildItController.PlayAudio(ooohClip);
        yield return Over(StartCollectionDelay, progress => collectedStar.LocalScale = new(1 + .06f * Curves.Swing(progress, 4)));
        buildItController.PlayAudio(collectedStarProgress[starsCollected++ % collectedStarProgress.Length]);
        yield return Over(.5f, progress =>
        {
            collectedStar.LocalPosition = new(0, 600 * progress, 0);
            collectedStar.LocalScale = new(1 - progress);
        });
        collectedStarBackground.Object.IsActive = false;
        buildItController.CreateNewBuild();
    }

    IEnumerator<Wait> EnableConfetti()
    {
        foreach (float pause in new[] { 0, 1.55f, 1.3f })
        {
            if (pause > 0) yield return Wait.Seconds(pause);
            buildItController.PlayAudio(confettiClip);
            foreach (var cannon in confetti) cannon.Emit(60);
        }
    }
}
