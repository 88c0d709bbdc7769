namespace Mobbi.CreativeBuilding;

/// <summary>
/// Another way to show stars: a big one drops into the middle, can be tapped, and flies to its place in a row. After the last one all of
/// them dance. Who wants it in a scene calls <see cref="CollectStar"/> for each finished model. All its stars and places hang on one
/// object and count in the units of that, so that they go along with the camera.
/// </summary>
public class StarController : Component, IStarController
{
    const float DropTime = .75f;
    const float DropHeight = 10;
    const float DropSwing = 1.5f;
    const float StayTime = 1.85f;
    const float FlyTime = 1;
    const float PulseTime = 1;

    /// <summary>Size of the big star where it joins the row.</summary>
    const float RowScale = .15114f;

    /// <summary>How dark it gets behind the big star, at so much a second, and the longest time for that.⧉2</summary>
    const float ShadeAlpha = .2f;
    const float FadeTime = .5f;

    /// <summary>Sizes of the row's stars while they dance and afterwards.⧉2</summary>
    const float DanceScale = 12;
    const float RestScale = 3;

    static readonly Wait starDelay = Wait.Seconds(.2f);
    static readonly Wait arrowDelay = Wait.Seconds(.4f);

    public ReferencePanel? referencePanel;

    /// <summary>Where the stars of the row rest, and where they dance.⧉2</summary>
    public Transform[] starCollectablePosition = [];
    public Transform[] starWavePoints = [];

    /// <summary>The row: one star for each model.</summary>
    public UiImage[] starCollectables = [];

    public ParticleSystem[] starCollectablesShinyParticle = [];

    /// <summary>One for each star that dances.</summary>
    public SceneObject[] starCirclePoints = [];

    public KeyCurve dropDownAnimation = Utils.SineCurve(12, 3, 1, decay: true);
    public KeyCurve starPulseAnimation = BrickCurves.Arch;

    public SceneObject bigStar = null!;
    public SceneObject? starShinyParticle;
    public SceneObject? bigStarBackground;

    public SoundClip? starAppearClip;
    public SoundClip? starIdleClip;
    public SoundClip? allStarsCollectionClip;
    public SoundClip? kidsCheer;

    Coroutine? backgroundFade;
    Coroutine? pulse;
    IFreeBuildController? controller;
    Vector3 bigStarOrginalPosition;
    bool isMoving;
    int starReady;

    static FreeBuildController? Levels => FreeBuildController.Instance.OrNull();

    Transform Star => bigStar.Transform;

    public void SetController(IFreeBuildController controller) => this.controller = controller;

    public void CollectStar()
    {
        bigStar.IsActive = true;
        Restart(ref backgroundFade, FadeIn());
        Run(Collect());
    }

    /// <summary>A finger has tapped on the big star.</summary>
    public void TapStar()
    {
        if (isMoving) return;
        controller?.PlayAudio(starAppearClip);
        Over(ref pulse, PulseTime, progress => Star.LocalScale = new(new Vector2(1 + .2f * starPulseAnimation.Evaluate(progress)), 1),
            onComplete: () => Star.LocalScale = Vector3.One, asLongAs: () => !isMoving);
    }

    protected override void OnStarted()
    {
        bigStarOrginalPosition = Star.LocalPosition;
        bigStarBackground.OrNull()?.IsActive = false;
        foreach (var star in starCollectables) star.Object.IsActive = false;
        foreach (var particles in starCollectablesShinyParticle) particles.Object.IsActive = false;
    }

    IEnumerator<Wait> Collect()
    {
        isMoving = false;
        Star.LocalScale = Vector3.One;
        starShinyParticle.OrNull()?.IsActive = true;
        controller?.PlayAudio(starIdleClip);
        After(.3f, () => controller?.PlayAudio(kidsCheer));
        var above = bigStarOrginalPosition.Add(y: DropHeight);
        yield return Over(DropTime,
            t => Star.LocalPosition = Vector3.Lerp(above, bigStarOrginalPosition, t).Add(y: DropSwing * dropDownAnimation.Evaluate(t)));
        TapStar();
        yield return Wait.Seconds(StayTime);

        isMoving = true;
        int level = Math.Clamp((Levels?.CurrentLevel ?? 1) - 1, 0, starCollectables.Length - 1);
        var slot = starCollectables[level].Transform;
        var from = Star.LocalPosition;
        var size = Star.LocalScale;
        yield return Over(FlyTime, t =>
        {
            Star.LocalPosition = Vector3.Lerp(from, slot.LocalPosition, t);
            Star.LocalScale = Vector3.Lerp(size, new(RowScale, RowScale, 1), t);
        });
        bigStar.IsActive = false;
        Restart(ref backgroundFade, FadeOut());
        slot.Object.IsActive = true;
        bool isLast = Levels is not { } levels || levels.CurrentLevel >= levels.buildBlueprints.Length;
        if (isLast) Run(Dance());
        yield return arrowDelay;
        if (!isLast) referencePanel.OrNull()?.NextLevelRevealUI();
    }

    IEnumerator<Wait> Dance()
    {
        starReady = 0;
        controller?.PlayAudio(allStarsCollectionClip);
        After(.7f, () => controller?.PlayAudio(kidsCheer));
        for (int i = 0; i < starCirclePoints.Length; i++)
        {
            Restart(ref backgroundFade, FadeOut());
            Run(Dance(i));
            yield return starDelay;
        }
    }

    IEnumerator<Wait> Dance(int index)
    {
        var star = starCollectables[index].Transform;
        var particles = starCollectablesShinyParticle[index];
        yield return Move(star, starWavePoints[index].LocalPosition with { Z = 0 }, new(DanceScale, DanceScale, 1), .6f);
        particles.Object.IsActive = true;
        yield return Over(4, progress => star.LocalPosition += new Vector3(0, Time.Delta * MathF.Sin(3.5f * progress * 4) * 2.5f, 0));
        yield return Move(star, starCollectablePosition[index].LocalPosition, new(RestScale), .75f);
        particles.Stop();
        if (++starReady == starCollectables.Length) referencePanel.OrNull()?.LookBackThrough();
    }

    Coroutine Move(Transform star, Vector3 to, Vector3 size, float seconds)
    {
        var from = star.LocalPosition;
        var fromSize = star.LocalScale;
        return Over(seconds,
            t => (star.LocalPosition, star.LocalScale) = (Vector3.Lerp(from, to, t), Vector3.Lerp(fromSize, size, t)));
    }

    IEnumerator<Wait> FadeIn()
    {
        if (bigStarBackground.OrNull() is not { } ground || ground.Get<UiImage>() is not { } shade) yield break;
        shade.ReceivesTouches = true;
        ground.IsActive = true;
        yield return Over(FadeTime, progress => shade.Alpha = ShadeAlpha * progress);
    }

    IEnumerator<Wait> FadeOut()
    {
        if (bigStarBackground.OrNull()?.Get<UiImage>() is not { } shade) yield break;
        shade.ReceivesTouches = false;
        float dark = shade.Alpha;
        yield return Over(FadeTime, progress => shade.Alpha = dark * FadeTime * (1 - progress));
    }
}
