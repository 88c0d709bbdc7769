using Mobbi.VyxWater;

namespace Mobbi.UnderTheSea;

/// <summary>
/// Photo sub-scene controller. Four kinds of animal visit the scene in turn. When the player has ignored the current visitor for a while,
/// it leaves and the next one arrives.
/// </summary>
public sealed class SnapHappySeaController : AbstractSceneController<SnapHappySeaController>
{
    public enum Direction { LEFT, RIGHT, RANDOM }

    /// <summary>Kinds of animal that visit the photo scene. The value is the index of the photo that shows the animal.</summary>
    public enum AnimalChoice { Invalid = -1, AdultWhale, BabyWhale, TropicalFish, BossyFish }

    public SoundSource aSource = null!;

    /// <summary>Waiting positions for the whales and the bossy fish. The first one is the highest.</summary>
    public Transform[] babyWhalePositions = [];

    /// <summary>Hiding places for the bossy fish. The children of each one are the waypoints that lead there.</summary>
    public Transform[] bossyFishHidingPoints = [];

    public Colour[] tropicalFishColours = [];
    public SoundClip[] tropicalFishSounds = [];
    public SceneObject babyWhaleTemplate = null!;
    public SceneObject adultWhaleTemplate = null!;
    public SceneObject bossyFishTemplate = null!;
    public TropicalFishSchoolCameo schoolOfFishCameo = null!;
    public SnapHappyDiver snapHappyDiver = null!;
    public WhaleFood foodBlock = null!;
    public ProceduralWater water = null!;
    public ParticleSystem splashEffect = null!;

    /// <summary>Time without any interaction before the visiting animal leaves and the next one arrives, in seconds.</summary>
    public float cameoChangeTime = 6;

    public List<AnimalChoice> validAnimalChoices =
        [AnimalChoice.AdultWhale, AnimalChoice.BabyWhale, AnimalChoice.TropicalFish, AnimalChoice.BossyFish];

    ISnapHappyCameo currentCameo = new NullCameo();
    float cameoChangeTimer;
    int cameoPickIndex;

    public BabyWhaleCameo? BabyWhaleCameoRef { get => field.AliveOrNull(); internal set; }

    public AdultWhaleCameo? AdultWhaleCameoRef { get => field.AliveOrNull(); internal set; }

    public BossyFishCameo? BossyFishCameoRef { get => field.AliveOrNull(); internal set; }

    public AnimalChoice ActiveAnimalChoice => currentCameo.Type;

    /// <summary>
    /// Returns the rotation that makes a visiting animal face the horizontal centre of the screen, tilted slightly upwards.
    /// </summary>
    public static Quaternion GetRotationToCentre(Transform animal) =>
        Swimming.GetSideViewRotation(animal.Position.X <= Camera.GetCameraOf(animal).Transform.Position.X ? 1 : -1, pitch: -5);

    /// <summary>Returns an off-screen position to the left or right, at the height and depth of a visiting animal.</summary>
    /// <param name="offset">Distance from the side of the screen, in units.</param>
    public static Vector3 GetOffscreenPosition(Transform animal, Direction side, float offset) =>
        side == Direction.LEFT ? Animal.ScreenLeftPosition(animal).Add(x: -offset) : Animal.ScreenRightPosition(animal).Add(x: offset);

    public void OnTransitionIn() => StartCameos();

    public void OnTransitionAway() => RemoveCameo();

    /// <summary>Restarts the departure timer of the visiting animal. Called when the player interacts with it.</summary>
    public void ResetTimer() => cameoChangeTimer = 0;

    public void Play(SoundClip clip) => aSource.PlayOneShot(clip);

    /// <summary>Plays a splash effect at a position, for example where an animal leaps out of the water.</summary>
    public void SplashAt(Vector3 position) => splashEffect.SpawnAndPlay(position);

    /// <summary>Zooms the camera in on a position for a while. Does nothing if the player is in another sub-scene.</summary>
    /// <param name="distance">Distance between the camera and the position, in units.</param>
    /// <param name="duration">Duration of the close-up, in seconds.</param>
    public void ZoomFocus(Vector3 position, float distance, float duration, float smoothTime = .5f)
    {
        if (IsActiveScene) CameraEffects.Instance?.ZoomFocus(position, distance, duration, smoothTime);
    }

    public void ResetCamera() => CameraEffects.Instance?.ResetCamera();

    /// <summary>Does nothing when the player has been idle, because the visiting animals have their own prompts.</summary>
    public override void HandleTimeOut() { }

    protected override void Prepare() => StartCameos();

    protected override void OnUpdate()
    {
        if (!IsActiveScene) return;
        cameoChangeTimer += Time.Delta;
        if (cameoChangeTimer >= cameoChangeTime) CreateCameo(nextCameo: true);
    }

    /// <summary>Restarts the visits in a new random order. The first animal is already on the screen.</summary>
    void StartCameos()
    {
        RemoveCameo();
        GameRandom.Shuffle(validAnimalChoices);
        CreateCameo(nextCameo: false);
    }

    void RemoveCameo()
    {
        currentCameo.Destroy();
        currentCameo = new NullCameo();
    }

    /// <summary>Replaces the visiting animal with the next one, unless the player is interacting with it.</summary>
    /// <param name="nextCameo">Whether the new animal swims in from off-screen. Otherwise, it is already there when the player
    /// arrives.</param>
    void CreateCameo(bool nextCameo)
    {
        if (!currentCameo.CanExit) return;
        bool isDiverOnRight = snapHappyDiver.Transform.Position.X > Camera.GetCameraOf(this).Transform.Position.X;
        var exitSide = isDiverOnRight ? Direction.RIGHT : Direction.LEFT;
        currentCameo.Exit(exitSide);
        var kind = validAnimalChoices[cameoPickIndex];
        cameoPickIndex = (cameoPickIndex + 1) % validAnimalChoices.Count;
        currentCameo = new CameoFactory(this, exitSide).Create(kind, swimsIn: nextCameo);
        ResetTimer();
    }
}
