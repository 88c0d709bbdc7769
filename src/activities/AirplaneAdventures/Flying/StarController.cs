using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Controller for the ten collectable stars of a flight. Places them in the sky, counts them aloud, and merges them into a final star that
/// explodes.
/// </summary>
public sealed class StarController : Component, FH_SceneController.ITransitionHandler
{
    public const float collectableStarCloudScale = 3.75f;
    public const float zSpawnPosition = 27;
    public const float targetCollectedScale = .2f;

    const float delayVoNumber = 2.65f;
    const float FireworkCooldown = .6f;
    const float StarSoundDelay = 1.3f;
    const float FinalStarDelay = .6f;

    public FH_SceneController game = null!;

    public NumberReader numberReader = null!;

    /// <summary>Animator of the large star that shows the number of collected stars.</summary>
    public Animator starCollectionAnimator = null!;

    public KeyframeCurve collectionArc = new((0, 0), (.35f, .85f), (.6f, 1), (1, 1));

    /// <summary>Images of the star bar's empty slots.</summary>
    public UiImage[] collectableStarsUI = [];

    /// <summary>Images of the collected stars in the star bar, one per slot. Each becomes visible when its star is collected.</summary>
    public UiImage[] collectableStarsFullUI = [];

    public UiImage colelctableNumber = null!;
    public UiImage finalCollectionVignette = null!;

    /// <summary>Image of the collected star on its way to the star bar. Also used for the large final star.</summary>
    public UiImage collectableSmallStar = null!;

    public Texture colelctableStarSprite = null!;
    public Texture colelctableNumberSprite = null!;
    public Texture[] numberSprites = [];
    public SceneObject canvasBlocker = null!;
    public SceneObject confettiFirework = null!;
    public SceneObject starUIGroup = null!;
    public SceneObject starCloudCollectableParticle = null!;
    public Transform starCloudCollectable = null!;
    public Collider starCloudCollectableCollider = null!;
    public ParticleSystem confettiParticleStarCenter = null!;

    readonly SkyStar skyStar;
    readonly StarBar starBar;
    double nextFireworkAt;

    public StarController()
    {
        skyStar = new(this);
        starBar = new(this);
    }

    /// <summary>Whether a collected star is being celebrated. While true, the player cannot steer.</summary>
    public bool IsCelebrating { get; private set; }

    public bool AllStarsCollected { get; private set; }

    public int StarCount { get; private set; }

    int MaxStars => collectableStarsUI.Length;

    protected override void OnCreated() => starCollectionAnimator.EventReached += _ => CallMoveStarToTop();

    public void Prepare() => starUIGroup.IsActive = false;

    public void OnTransitionIn() => starUIGroup.IsActive = true;

    /// <summary>
    /// Ends the celebration of a collected star, if there is one, so that the player can steer again. Called when the player leaves the
    /// scene.
    /// </summary>
    public void OnTransitionAway()
    {
        finalCollectionVignette.ReceivesTouches = false;
        canvasBlocker.IsActive = false;
        IsCelebrating = false;
    }

    public void ResetStarController()
    {
        StarCount = 0;
        AllStarsCollected = false;
        starBar.Reset();
        SpawnStar();
    }

    /// <summary>Spawns the next star off-screen, ahead of the plane.</summary>
    public void SpawnStar() => skyStar.SpawnStar();

    /// <summary>Moves the next star closer to the plane's height, so that it scrolls into view.</summary>
    public void MoveNearPlane() => skyStar.MoveNearPlane();

    public void StarCollected()
    {
        canvasBlocker.IsActive = true;
        IsCelebrating = true;
        game.PlayAudio(AudioId.Item_Transition);
        CallAfter(StarSoundDelay, () => game.PlayAudio(AudioId.star_collected));
        game.Pilot?.Celebrate(true);
        game.airplane.DisableInteraction();
        skyStar.HideCollectableStarCloud();
        colelctableNumber.Texture = numberSprites[StarCount];
        StarCount++;
        ShowCollectedStar();
    }

    void ShowCollectedStar()
    {
        if (StarCount == MaxStars) CallAfter(FinalStarDelay, ShowFinalStar);
        else CountStar();
    }

    void CountStar()
    {
        starCollectionAnimator.SetTrigger("showStar");
        CallAfter(delayVoNumber, () => Speak(StarCount));
    }

    /// <summary>Ends the celebration of a collected star and moves it to its slot in the star bar. Also spawns the next star.</summary>
    public void CallMoveStarToTop()
    {
        SpawnStar();
        EndCelebration();
        starBar.Fill(StarCount - 1);
    }

    void ShowFinalStar()
    {
        // The ninth star may still be flying to its slot. The final star uses the same image.
        starBar.EndFlight();
        AllStarsCollected = true;
        new FinalStar(this).Appear();
    }

    /// <summary>Launches a firework at a point in world space. Has no effect shortly after the previous one.</summary>
    public void CallTenCelebration(Vector3 point)
    {
        if (Time.Now < nextFireworkAt) return;
        nextFireworkAt = Time.Now + FireworkCooldown;
        Speak(MaxStars);
        game.PlayAudio(AudioId.Explosion);
        confettiFirework.Copy(position: point.MoveToward(game.MainCam.Transform.Position, 2), isActive: true);
    }

    /// <summary>Ends the celebration of a collected star, and lets the player steer the plane again.</summary>
    internal void EndCelebration()
    {
        canvasBlocker.IsActive = false;
        IsCelebrating = false;
        game.Pilot?.Celebrate(false);
    }

    void Speak(int number)
    {
        if (game.IsActiveScene) numberReader.Read(number);
    }
}
