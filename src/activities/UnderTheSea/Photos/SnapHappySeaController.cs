using Mobbi.VyxWater;

namespace Mobbi.UnderTheSea;

/// <summary>
/// Lets the four visitors come in turn: whenever nobody has played with one for a while, it leaves and the next swims in.
/// </summary>
public sealed class SnapHappySeaController : AbstractSceneController<SnapHappySeaController>
{
    public enum Direction { LEFT, RIGHT, RANDOM }

    /// <summary>Its value is the place of the visitor's picture among the photos.</summary>
    public enum AnimalChoice { Invalid = -1, AdultWhale, BabyWhale, TropicalFish, BossyFish }

    public SoundSource aSource = null!;

    /// <summary>Where whales and the bossy fish wait; the first is the highest.</summary>
    public Transform[] babyWhalePositions = [];

    /// <summary>Each has the points of a path as its children.</summary>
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
    public float cameoChangeTime = 6;
    public List<AnimalChoice> validAnimalChoices =
        [AnimalChoice.AdultWhale, AnimalChoice.BabyWhale, AnimalChoice.TropicalFish, AnimalChoice.BossyFish];

    ISnapHappyCameo currentCameo = new NullCameo();
    float cameoChangeTimer;
    int cameoPickIndex;

    public BabyWhaleCameo? BabyWhaleCameoRef { get => field.OrNull(); private set; }

    public AdultWhaleCameo? AdultWhaleCameoRef { get => field.OrNull(); private set; }

    public BossyFishCameo? BossyFishCameoRef { get => field.OrNull(); private set; }

    public AnimalChoice ActiveAnimalChoice => currentCameo.Type;

    /// <summary>Looks toward the middle of the picture, with the nose a little up.</summary>
    public static Quaternion FacingCentre(Transform visitor) =>
        Swimming.SideViewRotation(visitor.Position.X <= Camera.For(visitor).Transform.Position.X ? 1 : -1, pitch: -5);

    /// <summary>A point that many units beside the picture, level with a visitor.</summary>
    public static Vector3 OffscreenPosition(Transform visitor, Direction side, float offset) =>
        side == Direction.LEFT ? Animal.ScreenLeftPosition(visitor).Add(x: -offset) : Animal.ScreenRightPosition(visitor).Add(x: offset);

    public void OnTransitionIn()
    {
        OnTransitionAway();
        Chance.Shuffle(validAnimalChoices);
        CreateCameo(nextCameo: false);
    }

    public void OnTransitionAway()
    {
        currentCameo.Destroy();
        currentCameo = new NullCameo();
    }

    /// <summary>The child plays with the visitor: it stays.</summary>
    public void ResetTimer() => cameoChangeTimer = 0;

    public void Play(SoundClip clip) => aSource.PlayOneShot(clip);

    /// <summary>Drops fly where something goes through the surface.</summary>
    public void SplashAt(Vector3 position) => splashEffect.PlayCopy(position);

    /// <summary>Looks closely at something, if the child is here.</summary>
    public void ZoomFocus(Vector3 position, float distance, float duration, float smoothTime = .5f)
    {
        if (IsActiveScene) CameraEffects.Instance?.ZoomFocus(position, distance, duration, smoothTime);
    }

    public void ResetCamera() => CameraEffects.Instance?.ResetCamera();

    /// <summary>The pieces invite the child themselves.</summary>
    public override void HandleTimeOut() { }

    protected override void Prepare() => OnTransitionIn();

    protected override void OnUpdate()
    {
        if (IsActiveScene && (cameoChangeTimer += Time.Delta) >= cameoChangeTime) CreateCameo(nextCameo: true);
    }

    // The old one leaves on the diver's side, and the new one comes from the other.
    static Vector3 GetStartPosition(Transform visitor, Direction side, float offset) =>
        OffscreenPosition(visitor, side == Direction.RIGHT ? Direction.LEFT : Direction.RIGHT, offset);

    void CreateCameo(bool nextCameo)
    {
        if (!currentCameo.CanExit) return;
        var side = snapHappyDiver.Transform.Position.X > Camera.For(this).Transform.Position.X ? Direction.RIGHT : Direction.LEFT;
        currentCameo.Exit(side);
        var kind = validAnimalChoices[cameoPickIndex];
        cameoPickIndex = (cameoPickIndex + 1) % validAnimalChoices.Count;
        currentCameo = kind switch
        {
            AnimalChoice.AdultWhale => AdultWhaleCameoRef = Create<AdultWhaleCameo>(adultWhaleTemplate, sideOffset: 5, offset: 1),
            AnimalChoice.BabyWhale => BabyWhaleCameoRef = Create<BabyWhaleCameo>(babyWhaleTemplate, sideOffset: 3, offset: 1),
            AnimalChoice.BossyFish => BossyFishCameoRef = Create<BossyFishCameo>(bossyFishTemplate, sideOffset: 3, offset: 3),
            AnimalChoice.TropicalFish => CreateSchool(),
            _ => new NullCameo(),
        };
        (currentCameo as AdultWhaleCameo)?.SetFood(foodBlock);
        ResetTimer();

        T Create<T>(SceneObject template, float sideOffset, float offset) where T : Component
        {
            var position = babyWhalePositions[0].Position.Add(x: side == Direction.RIGHT ? sideOffset : -sideOffset);
            var visitor = snapHappyDiver.ActiveAnimal = template.Copy(at: position, isActive: true).Transform;
            if (nextCameo) visitor.Position = GetStartPosition(visitor, side, offset);
            else visitor.Rotation = visitor.Heading(snapHappyDiver.Transform.Position - position);
            return visitor.Require<T>();
        }

        ISnapHappyCameo CreateSchool()
        {
            schoolOfFishCameo.Init(tropicalFishColours, GetStartPosition(schoolOfFishCameo.Transform, side, 3), nextCameo);
            snapHappyDiver.ActiveAnimal = schoolOfFishCameo.FirstFish;
            return schoolOfFishCameo;
        }
    }
}
