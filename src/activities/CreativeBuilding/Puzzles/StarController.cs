namespace Mobbi.CreativeBuilding;

/// <summary>
/// Component that shows the stars that the player earns by building models. Each star first appears large, and can be tapped. Then it flies
/// to its slot in a row. After the last star, all of them dance. Call <see cref="CollectStar"/> for each finished model. All stars and
/// positions must be children of the controller's object.
/// </summary>
public class StarController : Component, IStarController
{
    const float DropTime = .75f;
    const float DropHeight = 10;
    const float DropSwing = 1.5f;
    const float StayTime = 1.85f;
    const float FlyTime = 1;
    const float PulseTime = 1;

    /// <summary>Scale of the large star when it reaches its slot in the row.</summary>
    const float RowScale = .15114f;

    /// <summary>Opacity of the dark overlay behind the large star, from 0 to 1.</summary>
    const float ShadeAlpha = .2f;

    /// <summary>Time that the dark overlay behind the large star takes to fade in or out, in seconds.</summary>
    const float FadeTime = .5f;

    /// <summary>Scale of the collected stars in the row while they dance.</summary>
    const float DanceScale = 12;

    /// <summary>Scale of the collected stars in the row after their dance.</summary>
    const float RestScale = 3;

    const float DanceTime = 4;
    const float DanceFrequency = 3.5f;
    const float DanceSpeed = 2.5f;

    static readonly Wait starDelay = Wait.Seconds(.2f);
    static readonly Wait arrowDelay = Wait.Seconds(.4f);

    public ReferencePanel? referencePanel;

    /// <summary>Slots in the row of collected stars, one for each star.</summary>
    public Transform[] starCollectablePosition = [];

    /// <summary>Positions of the collected stars during their dance.</summary>
    public Transform[] starWavePoints = [];

    /// <summary>Star icons in the row of rewards, one for each brick model. Each is shown once its star has been collected.</summary>
    public UiImage[] starCollectables = [];

    /// <summary>Particle systems of the sparkles around the collected stars while they dance.</summary>
    public ParticleSystem[] starCollectablesShinyParticle = [];

    /// <summary>Objects whose number determines how many of the collected stars dance.</summary>
    public SceneObject[] starCirclePoints = [];

    public KeyframeCurve dropDownAnimation = Utils.SineCurve(iterations: 12, frequency: 3, amplitude: 1, decay: true);
    public KeyframeCurve starPulseAnimation = BrickCurves.Arch;

    public SceneObject bigStar = null!;
    public SceneObject? starShinyParticle;

    /// <summary>Overlay that darkens the scene behind the large star, or null.</summary>
    public SceneObject? bigStarBackground;

    public SoundClip? starAppearClip;
    public SoundClip? starIdleClip;
    public SoundClip? allStarsCollectionClip;
    public SoundClip? kidsCheer;

    Coroutine? backgroundFade;
    Coroutine? pulse;
    /// <summary>Controller that plays the sounds of the stars.</summary>
    IFreeBuildController? soundController;
    Vector3 bigStarOrginalPosition;
    bool isMoving;

    /// <summary>Number of collected stars that have already finished their dance.</summary>
    int starReady;

    /// <summary>Controller that knows which model the player has built.</summary>
    static FreeBuildController? LevelController => FreeBuildController.Instance.AliveOrNull();

    Transform BigStarTransform => bigStar.Transform;

    public void SetController(IFreeBuildController controller) => soundController = controller;

    /// <summary>Shows a large star for a finished model. The star then flies to its slot in the row.</summary>
    public void CollectStar()
    {
        bigStar.IsActive = true;
        Restart(ref backgroundFade, FadeIn());
        RunCoroutine(Collect());
    }

    /// <summary>Called when the player taps the large star: makes it pulse.</summary>
    public void TapStar()
    {
        if (isMoving) return;
        soundController?.PlayAudio(starAppearClip);
        Over(ref pulse, PulseTime, SetPulse, onComplete: () => BigStarTransform.LocalScale = Vector3.One, asLongAs: () => !isMoving);

        void SetPulse(float t) => BigStarTransform.LocalScale = new(new Vector2(1 + .2f * starPulseAnimation.Evaluate(t)), 1);
    }

    protected override void OnStarted()
    {
        bigStarOrginalPosition = BigStarTransform.LocalPosition;
        bigStarBackground.AliveOrNull()?.IsActive = false;
        foreach (var star in starCollectables) star.Object.IsActive = false;
        foreach (var particles in starCollectablesShinyParticle) particles.Object.IsActive = false;
    }

    IEnumerator<Wait> Collect()
    {
        isMoving = false;
        yield return DropIn();
        TapStar();
        yield return Wait.Seconds(StayTime);

        isMoving = true;
        int level = Math.Clamp((LevelController?.CurrentLevel ?? 1) - 1, 0, starCollectables.Length - 1);
        var slot = starCollectables[level].Transform;
        yield return FlyTo(slot);
        bigStar.IsActive = false;
        Restart(ref backgroundFade, FadeOut());
        slot.Object.IsActive = true;

        bool isLast = LevelController is not { } game || game.CurrentLevel >= game.buildBlueprints.Length;
        if (isLast) RunCoroutine(Dance());
        yield return arrowDelay;
        if (!isLast) referencePanel.AliveOrNull()?.NextLevelRevealUI();
    }

    Coroutine DropIn()
    {
        BigStarTransform.LocalScale = Vector3.One;
        starShinyParticle.AliveOrNull()?.IsActive = true;
        soundController?.PlayAudio(starIdleClip);
        After(.3f, () => soundController?.PlayAudio(kidsCheer));
        var start = bigStarOrginalPosition.Add(y: DropHeight);
        return Over(DropTime, t =>
        {
            float swing = DropSwing * dropDownAnimation.Evaluate(t);
            BigStarTransform.LocalPosition = Vector3.Lerp(start, bigStarOrginalPosition, t).Add(y: swing);
        });
    }

    Coroutine FlyTo(Transform slot) => Move(BigStarTransform, slot.LocalPosition, new(RowScale, RowScale, 1), FlyTime);

    IEnumerator<Wait> Dance()
    {
        starReady = 0;
        soundController?.PlayAudio(allStarsCollectionClip);
        After(.7f, () => soundController?.PlayAudio(kidsCheer));
        for (int i = 0; i < starCirclePoints.Length; i++)
        {
            // Each star that starts to dance makes the rest of the dark overlay lighter.
            Restart(ref backgroundFade, FadeOut());
            RunCoroutine(DanceStar(i));
            yield return starDelay;
        }
    }

    IEnumerator<Wait> DanceStar(int index)
    {
        var star = starCollectables[index].Transform;
        var particles = starCollectablesShinyParticle[index];
        yield return Move(star, starWavePoints[index].LocalPosition with { Z = 0 }, new(DanceScale, DanceScale, 1), seconds: .6f);
        particles.Object.IsActive = true;
        yield return Over(DanceTime, progress =>
        {
            float direction = MathF.Sin(DanceFrequency * progress * DanceTime);
            star.LocalPosition += new Vector3(0, Time.Delta * direction * DanceSpeed, 0);
        });
        yield return Move(star, starCollectablePosition[index].LocalPosition, new(RestScale), seconds: .75f);
        particles.Stop();
        starReady++;
        if (starReady == starCollectables.Length) referencePanel.AliveOrNull()?.LookBackThrough();
    }

    Coroutine Move(Transform star, Vector3 position, Vector3 scale, float seconds)
    {
        var startPosition = star.LocalPosition;
        var startScale = star.LocalScale;
        return Over(seconds, t =>
        {
            star.LocalPosition = Vector3.Lerp(startPosition, position, t);
            star.LocalScale = Vector3.Lerp(startScale, scale, t);
        });
    }

    IEnumerator<Wait> FadeIn()
    {
        if (bigStarBackground.AliveOrNull() is not { } background || background.Get<UiImage>() is not { } shade) yield break;
        shade.ReceivesTouches = true;
        background.IsActive = true;
        yield return Over(FadeTime, progress => shade.Alpha = ShadeAlpha * progress);
    }

    IEnumerator<Wait> FadeOut()
    {
        if (bigStarBackground.AliveOrNull()?.Get<UiImage>() is not { } shade) yield break;
        shade.ReceivesTouches = false;
        float startAlpha = shade.Alpha;
        // The additional factor FadeTime makes the shade much lighter immediately.
        yield return Over(FadeTime, progress => shade.Alpha = startAlpha * FadeTime * (1 - progress));
    }
}
