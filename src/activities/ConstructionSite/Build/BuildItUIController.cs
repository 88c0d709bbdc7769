namespace Mobbi.ConstructionSite;

/// <summary>
/// User interface for building a house. It shows a picture of the house, which moves between the sign and the centre of the screen, and a
/// star for each finished house.
/// </summary>
public sealed class BuildItUIController : Component
{
    public BuildItController buildItController = null!;
    public TransitionData transitionData = null!;

    /// <summary>Blocks touches behind the large picture of the house.</summary>
    public SceneObject backgroundBlocker = null!;

    public Transform referenceImage = null!;
    public Transform collectedStarBackground = null!;
    public Transform collectedStar = null!;
    public UiImage houseImage = null!;

    /// <summary>Picture of the house on the sign in the scene.</summary>
    public SpriteRenderer houseInspirationImage = null!;

    /// <summary>Sheet of paper behind the picture on the sign. Hidden while the picture is large.</summary>
    public SpriteRenderer backgroundReferenceImage = null!;

    /// <summary>Arc height of the flying house picture and star over normalised time (0 to 1).</summary>
    public KeyframeCurve arcCurve = new((0, 0), (.6f, .2f), (1, 0));

    public ParticleSystem[] confetti = [];
    public string starAppearClip = "celebration";
    public string starTapClip = "star_tap";
    public string starToRowClip = "swish";
    public string ooohClip = "crowd_ohh";
    public string confettiClip = "confetti";
    public string[] collectedStarProgress = ["star_collect_01", "star_collect_02", "star_collect_03"];

    readonly HousePicture picture;
    readonly StarAward star;
    Coroutine? celebration;

    public BuildItUIController()
    {
        picture = new(this);
        star = new(this);
    }

    public bool IsMaximized => picture.IsMaximized;

    protected override void OnCreated() => ResetUI();

    void ResetUI()
    {
        collectedStarBackground.Object.IsActive = false;
        picture.Reset();
    }

    /// <summary>Sets the picture of the house on the sign and in the user interface.</summary>
    public void HouesImage(Texture sprite)
    {
        houseInspirationImage.Texture = sprite;
        houseImage.Texture = sprite;
    }

    public void MaximizeReferenceImage()
    {
        if (!IsMaximized && transitionData.IsActiveScene) picture.Maximize();
    }

    public void MinimizeReferenceImage()
    {
        if (!IsMaximized) return;
        if (!buildItController.BlocksDispenced) buildItController.TruckDriveOn();
        picture.ReturnToSign();
    }

    public void StarCelebration()
    {
        picture.ReturnToSign();
        if (transitionData.IsActiveScene) celebration = RunCoroutine(star.Present());
    }

    public void OnTap() => star.Spin();

    /// <summary>
    /// Shakes the large picture of the house, to prompt the player to tap it. The bricks are only delivered after the tap.
    /// </summary>
    public void ShakeAsPrompt()
    {
        if (!IsMaximized) return;
        referenceImage.PunchRotation(new(0, 0, 6), seconds: 1, vibrato: 5);
        buildItController.PlayPromptAudio();
    }

    public void OnTransitionAway()
    {
        // Stops the celebration, which would start another house although the player has come back to the current one.
        celebration?.Stop();
        ResetUI();
    }
}
