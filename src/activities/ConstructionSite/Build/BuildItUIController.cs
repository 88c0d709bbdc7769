namespace Mobbi.ConstructionSite;

/// <summary>
/// Component for the user interface of the sub-scene in which the player builds a house. It shows a picture of the house, which moves
/// between the sign and the centre of the screen, and a star for each finished house.
/// </summary>
public sealed class BuildItUIController : Component
{
    enum PicturePlace { Sign, InFlight, ScreenCentre }

    /// <summary>Scale of the house's reference picture in the centre of the screen.</summary>
    const float LargeScale = .785f;

    /// <summary>Scale of the house's reference picture on the sign.</summary>
    const float SignScale = .175f;

    const float FlightTime = .42f;

    /// <summary>Delay before the star for a finished house is collected, in seconds.</summary>
    const float StartCollectionDelay = 5;

    /// <summary>Interval between prompts to tap the large reference picture of the house, in seconds.</summary>
    const float PromptInterval = 7;

    public BuildItController buildItController = null!;
    public TransitionData transitionData = null!;

    /// <summary>Object that blocks touches behind the large reference picture of the house.</summary>
    public SceneObject backgroundBlocker = null!;

    public Transform referenceImage = null!;
    public Transform collectedStarBackground = null!;
    public Transform collectedStar = null!;
    public UiImage houseImage = null!;

    /// <summary>Renderer of the house's reference picture on the sign in the scene.</summary>
    public SpriteRenderer houseInspirationImage = null!;

    /// <summary>
    /// Renderer of the sheet of paper behind the house's reference picture on the sign. It is hidden while the picture is large.
    /// </summary>
    public SpriteRenderer backgroundReferenceImage = null!;

    /// <summary>Height of the arc on which the house's picture and the star move, over normalised time.</summary>
    public KeyframeCurve arcCurve = new((0, 0), (.6f, .2f), (1, 0));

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

    public bool IsMaximized => Place == PicturePlace.ScreenCentre;

    /// <summary>
    /// Current place of the house's reference picture. While it is at the sign, the sign shows its own copy of the picture instead.
    /// </summary>
    PicturePlace Place
    {
        get;
        set
        {
            field = value;
            referenceImage.Object.IsActive = value != PicturePlace.Sign;
            backgroundReferenceImage.Object.IsActive = value == PicturePlace.Sign;
        }
    }

    /// <summary>Position of the sign on the screen, in the local space of the parent of the house's picture.</summary>
    Vector3 SignPoint
    {
        get
        {
            var screenPoint = Camera.GetCameraOf(this).ToScreen(houseInspirationImage.Transform.Position).AsVector2();
            var canvas = referenceImage.Parent!.Require<UiRect>();
            return new(canvas.PixelToLocal(screenPoint) ?? Vector2.Zero, 0);
        }
    }

    /// <summary>Sets the reference picture of the house on the sign and in the user interface.</summary>
    public void HouesImage(Texture sprite)
    {
        houseInspirationImage.Texture = sprite;
        houseImage.Texture = sprite;
    }

    public void MaximizeReferenceImage()
    {
        if (IsMaximized || !transitionData.IsActiveScene) return;
        referenceImage.SetLocalTransform(SignPoint, Quaternion.Identity, new(SignScale));
        FlyPictureTo(PicturePlace.ScreenCentre);
    }

    public void MinimizeReferenceImage()
    {
        if (!IsMaximized) return;
        if (!buildItController.BlocksDispenced) buildItController.TruckDriveOn();
        FlyPictureTo(PicturePlace.Sign);
    }

    public void StarCelebration()
    {
        if (Place != PicturePlace.Sign) FlyPictureTo(PicturePlace.Sign);
        if (transitionData.IsActiveScene) celebration = RunCoroutine(Celebrate());
    }

    public void OnTap()
    {
        Tweening.CompleteNow(collectedStar);
        collectedStar.SpinBy(new(0, 0, -360), seconds: .6f);
        buildItController.PlayAudio(starTapClip);
    }

    /// <summary>
    /// Shakes the large reference picture of the house, to show the player that it has to be tapped before the bricks are delivered.
    /// </summary>
    public void ShakeAsPrompt()
    {
        if (!IsMaximized) return;
        referenceImage.PunchRotation(new(0, 0, 6), seconds: 1, vibrato: 5);
        buildItController.PlayPromptAudio();
    }

    public void OnTransitionAway()
    {
        flight?.Stop();
        // Stops the celebration, which would start another house although the player has come back to the current one.
        celebration?.Stop();
        ResetUI();
    }

    protected override void OnCreated() => ResetUI();

    void ResetUI()
    {
        collectedStarBackground.Object.IsActive = false;
        backgroundBlocker.IsActive = false;
        Place = PicturePlace.Sign;
    }

    /// <summary>Starts an animation that moves the house's reference picture to the sign or to the centre of the screen.</summary>
    void FlyPictureTo(PicturePlace destination)
    {
        bool enlarges = destination == PicturePlace.ScreenCentre;
        var start = referenceImage.LocalPosition;
        var end = enlarges ? Vector3.Zero : SignPoint;
        float startScale = referenceImage.LocalScale.X;
        float endScale = enlarges ? LargeScale : SignScale;

        Place = PicturePlace.InFlight;
        backgroundBlocker.IsActive = enlarges;
        buildItController.PlayAudio(starToRowClip);
        Over(ref flight, FlightTime, MovePicture, onComplete: Land);

        void MovePicture(float progress)
        {
            referenceImage.LocalPosition = Vector3.Lerp(start, end, progress);
            referenceImage.Position += referenceImage.Up * 4 * arcCurve.Evaluate(progress);
            referenceImage.LocalScale = new(float.Lerp(startScale, endScale, progress));
        }

        void Land()
        {
            Place = destination;
            if (enlarges) flight = RunCoroutine(PromptRepeatedly());
        }
    }

    IEnumerator<Wait> PromptRepeatedly()
    {
        while (true)
        {
            yield return Wait.Seconds(PromptInterval);
            ShakeAsPrompt();
        }
    }

    IEnumerator<Wait> Celebrate()
    {
        collectedStarBackground.Object.IsActive = true;
        buildItController.PlayAudio(starAppearClip);
        RunCoroutine(EnableConfetti());
        yield return ShowStar();
        buildItController.PlayAudio(ooohClip);
        yield return PulseStar();
        buildItController.PlayAudio(collectedStarProgress[starsCollected % collectedStarProgress.Length]);
        starsCollected++;
        yield return CollectStar();
        collectedStarBackground.Object.IsActive = false;
        buildItController.CreateNewBuild();
    }

    Coroutine ShowStar() => Over(1.2f, progress =>
    {
        collectedStar.LocalPosition = new(0, arcCurve.Evaluate(progress), 0);
        collectedStar.LocalScale = new(progress + arcCurve.Evaluate(progress));
    });

    Coroutine PulseStar() =>
        Over(StartCollectionDelay, progress => collectedStar.LocalScale = new(1 + .06f * Curves.SineWave(progress, 4)));

    Coroutine CollectStar() => Over(.5f, progress =>
    {
        collectedStar.LocalPosition = new(0, 600 * progress, 0);
        collectedStar.LocalScale = new(1 - progress);
    });

    IEnumerator<Wait> EnableConfetti()
    {
        const int ConfettiPerCannon = 60;
        foreach (float pause in new[] { 0, 1.55f, 1.3f })
        {
            if (pause > 0) yield return Wait.Seconds(pause);
            buildItController.PlayAudio(confettiClip);
            foreach (var cannon in confetti) cannon.Emit(ConfettiPerCannon);
        }
    }
}
