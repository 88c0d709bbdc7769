namespace Mobbi.CreativeBuilding;

/// <summary>
/// Shows the stars that the player earns for finished models. Each appears large, reacts to taps, and then flies to its slot in a row.
/// After the last one, all stars dance. All stars and positions must be children of this object.
/// </summary>
public class StarController : Component, IStarController
{
    const float FlyTime = 1;

    /// <summary>Scale of the large star on arrival at its slot in the row.</summary>
    const float RowScale = .15114f;

    static readonly Wait arrowDelay = Wait.Seconds(.4f);

    public ReferencePanel? referencePanel;

    /// <summary>Slots in the row of collected stars, one for each star.</summary>
    public Transform[] starCollectablePosition = [];

    /// <summary>Target positions of the collected stars for their dance.</summary>
    public Transform[] starWavePoints = [];

    /// <summary>Icons of the collected stars in the row, one for each brick model. Hidden until the star is collected.</summary>
    public UiImage[] starCollectables = [];

    /// <summary>Sparkle particle systems of the collected stars, for their dance.</summary>
    public ParticleSystem[] starCollectablesShinyParticle = [];

    /// <summary>Marker objects for the dance of the collected stars. Only their number matters: one star dances for each.</summary>
    public SceneObject[] starCirclePoints = [];

    public KeyframeCurve dropDownAnimation = Utils.SineCurve(iterations: 12, frequency: 3, amplitude: 1, decay: true);
    public KeyframeCurve starPulseAnimation = BrickCurves.Arch;

    public SceneObject bigStar = null!;
    public SceneObject? starShinyParticle;

    /// <summary>Dark overlay behind the large star, or null for none.</summary>
    public SceneObject? bigStarBackground;

    public SoundClip? starAppearClip;
    public SoundClip? starIdleClip;
    public SoundClip? allStarsCollectionClip;
    public SoundClip? kidsCheer;

    Coroutine? pulse;

    /// <summary>Controller that plays the sounds of the stars.</summary>
    internal IFreeBuildController? soundController;
    Vector3 bigStarOrginalPosition;
    bool isMoving;

    /// <summary>Puzzle controller, which tracks the model that the player is building, or null.</summary>
    static FreeBuildController? LevelController => FreeBuildController.Instance.AliveOrNull();

    StarShade Shade => field ??= new(this);

    Transform BigStarTransform => bigStar.Transform;

    protected override void OnStarted()
    {
        bigStarOrginalPosition = BigStarTransform.LocalPosition;
        bigStarBackground.AliveOrNull()?.IsActive = false;
        foreach (var star in starCollectables) star.Object.IsActive = false;
        foreach (var particles in starCollectablesShinyParticle) particles.Object.IsActive = false;
    }

    public void SetController(IFreeBuildController controller) => soundController = controller;

    /// <summary>Shows a large star for a finished model. The star then flies to its slot in the row.</summary>
    public void CollectStar()
    {
        bigStar.IsActive = true;
        Shade.FadeIn();
        RunCoroutine(Collect());
    }

    IEnumerator<Wait> Collect()
    {
        const float StayTime = 1.85f;
        isMoving = false;
        yield return DropIn();
        TapStar();
        yield return Wait.Seconds(StayTime);

        isMoving = true;
        int slotIndex = Math.Clamp(LevelController?.NewestLevel ?? 0, 0, starCollectables.Length - 1);
        var slot = starCollectables[slotIndex].Transform;
        yield return FlyTo(slot);
        bigStar.IsActive = false;
        Shade.FadeOut();
        slot.Object.IsActive = true;

        bool isLast = LevelController is not { HasNextBlueprint: true };
        if (isLast) RunCoroutine(new StarDance(this, Shade).Dance());
        yield return arrowDelay;
        if (!isLast) referencePanel.AliveOrNull()?.NextLevelRevealUI();
    }

    Coroutine DropIn()
    {
        const float DropTime = .75f;
        const float DropHeight = 10;
        const float DropSwing = 1.5f;
        BigStarTransform.LocalScale = Vector3.One;
        starShinyParticle.AliveOrNull()?.IsActive = true;
        soundController?.PlayAudio(starIdleClip);
        After(.3f, () => soundController?.PlayAudio(kidsCheer));
        var start = bigStarOrginalPosition.Add(y: DropHeight);
        return Over(DropTime, progress =>
        {
            float swing = DropSwing * dropDownAnimation.Evaluate(progress);
            BigStarTransform.LocalPosition = Vector3.Lerp(start, bigStarOrginalPosition, progress).Add(y: swing);
        });
    }

    Coroutine FlyTo(Transform slot) => Move(BigStarTransform, slot.LocalPosition, new(RowScale, RowScale, 1), FlyTime);

    /// <summary>Makes the large star pulse. Called when the player taps it.</summary>
    public void TapStar()
    {
        const float PulseTime = 1;
        if (isMoving) return;
        soundController?.PlayAudio(starAppearClip);
        Over(ref pulse, PulseTime, SetPulse, onComplete: () => BigStarTransform.LocalScale = Vector3.One, asLongAs: () => !isMoving);

        void SetPulse(float progress) => BigStarTransform.LocalScale = new(new Vector2(1 + .2f * starPulseAnimation.Evaluate(progress)), 1);
    }

    /// <summary>Animates a star to a local position and scale.</summary>
    internal Coroutine Move(Transform star, Vector3 position, Vector3 scale, float seconds)
    {
        var startPosition = star.LocalPosition;
        var startScale = star.LocalScale;
        return Over(seconds, progress =>
        {
            star.LocalPosition = Vector3.Lerp(startPosition, position, progress);
            star.LocalScale = Vector3.Lerp(startScale, scale, progress);
        });
    }
}
