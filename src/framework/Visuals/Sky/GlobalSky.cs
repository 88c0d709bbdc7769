namespace Mobbi;

/// <summary>
/// One sky for a whole activity: a picture behind, suns and clouds, and a cover before them. The cover closes as the child swipes on;
/// behind it the sky becomes that of the next sub-scene, and the cover fades away.
/// </summary>
public class GlobalSky : Component
{
    const string SunGroup = "Sun_Group";

    // How fast the cover fades, as a share a second.
    const float FadeSpeed = 1.25f;

    // How many times faster than the view goes its way the cover closes.
    const float CoverSpeedFactor = 5;

    public Transform cameraRef = null!;

    public SpriteRenderer coverSky = null!;
    public SpriteRenderer backgroundSky = null!;

    /// <summary>Groups with an <see cref="Interactive_Sun"/>, whose names say so, and objects with a <see cref="RainCloud"/>.</summary>
    public SceneObject[] skyElements = [];

    /// <summary>Seconds before the sky changes.</summary>
    public float fadeDelay = .25f;

    /// <summary>Seconds in which the cover fades.</summary>
    public float fadeTime = 1;

    /// <summary>One for each sub-scene.</summary>
    public Texture?[] skySceneBackgrounds = [];

    /// <summary>For each sub-scene, which elements are there. Where nothing is said, none is.⧉8</summary>
    public bool[] skyElementsToggle_Scene0 = [];
    public bool[] skyElementsToggle_Scene1 = [];
    public bool[] skyElementsToggle_Scene2 = [];
    public bool[] skyElementsToggle_Scene3 = [];
    public bool[] skyElementsToggle_Scene4 = [];
    public bool[] skyElementsToggle_Scene5 = [];
    public bool[] skyElementsToggle_Scene6 = [];
    public bool[] skyElementsToggle_Scene7 = [];

    /// <summary>The usual place of each element, from the middle of the sky.</summary>
    public Vector3[] defaultPositions = [];

    /// <summary>For each sub-scene, if there are other places.</summary>
    public SkyElementsOffset[] skyElementsOffset = [];

    Coroutine? changing;
    bool[][] skyElementsToggle = [];
    float skyCameraOffset = 25.32f;
    bool transition;

    public static GlobalSky? Instance { get; private set; }

    /// <summary>How far the cover is closed, as far as the child's swipes are concerned.</summary>
    public float currentColorAlpha { get; private set; }

    static int CurrentIndex => TransitionSystem.Instance.OrNull()?.currentTransitionIndex ?? 0;

    /// <summary>Changes the sky to that of the current sub-scene. Called on each arrival.</summary>
    public void SkySetUp()
    {
        transition = false;
        SetAlpha(1);
        Restart(ref changing, FadeDelay());
    }

    /// <summary>The view has moved.</summary>
    public void UpdateSkyTransition(TransitionData transitionData)
    {
        if (TransitionSystem.Instance.OrNull() is not { } system) return;
        float way = system.floatTransitionValue - system.currentTransitionIndex;
        if (system.floatTransitionValue < system.dragInitTransitionValue) way = -way;
        currentColorAlpha = Math.Clamp(CoverSpeedFactor * way, 0, 1);
        if (transition) SetAlpha(currentColorAlpha);
    }

    public void SetAlpha(float alpha) => coverSky.Colour = coverSky.Colour.WithAlpha(alpha);

    protected override void OnCreated()
    {
        Instance = this;
        skyCameraOffset = Vector3.Distance(cameraRef.Position, Transform.Position);
        skyElementsToggle = [skyElementsToggle_Scene0, skyElementsToggle_Scene1, skyElementsToggle_Scene2, skyElementsToggle_Scene3,
            skyElementsToggle_Scene4, skyElementsToggle_Scene5, skyElementsToggle_Scene6, skyElementsToggle_Scene7];
    }

    protected override void OnStarted()
    {
        coverSky.Texture = backgroundSky.Texture = CurrentBackground;
        SkySetUp();
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }

    // After the view has moved.
    protected override void OnLateUpdate() => Transform.Position = cameraRef.Position.Add(z: skyCameraOffset);

    Texture? CurrentBackground => skySceneBackgrounds.ElementAtOrDefault(CurrentIndex);

    static bool IsSun(SceneObject element) => element.Name.Contains(SunGroup, StringComparison.Ordinal);

    // Behind the cover the sky becomes that of this place.
    IEnumerator<Wait> FadeDelay()
    {
        yield return Wait.Seconds(fadeDelay);
        backgroundSky.Texture = CurrentBackground;
        foreach (var element in skyElements)
            if (!IsSun(element) && element.Get<RainCloud>() is { isPlaying: true } cloud) cloud.ToggleParticles();
        for (int i = 0; i < skyElements.Length; i++) SetUp(i);
        yield return Wait.For(FadeAlpha());
    }

    // The cover clears, and shows the same picture from then on.
    IEnumerator<Wait> FadeAlpha()
    {
        yield return Over(fadeTime / FadeSpeed, progress => SetAlpha(currentColorAlpha = 1 - progress * fadeTime));
        transition = true;
        coverSky.Texture = CurrentBackground;
    }

    void SetUp(int index)
    {
        var element = skyElements[index];
        bool isOn = skyElementsToggle.ElementAtOrDefault(CurrentIndex)?.ElementAtOrDefault(index) ?? false;
        if (isOn) element.Transform.LocalPosition = PositionOf(index);
        element.Get<Collider>()?.IsEnabled = isOn;
        if (IsSun(element))
        {
            foreach (var part in element.Require<Interactive_Sun>().sunSprites) part.IsEnabled = isOn;
            return;
        }
        var cloud = element.Require<RainCloud>();
        cloud.cloudSprite.IsEnabled = isOn;
        cloud.rainDrops.Object.IsActive = isOn;
        if (isOn) cloud.EnableCloud();
    }

    Vector3 PositionOf(int index)
    {
        var target = skyElementsOffset.ElementAtOrDefault(CurrentIndex) is { reposition: true } other
            ? other.newPosition.ElementAtOrDefault(index)
            : default;
        return target.LengthSquared() < 1e-10f ? defaultPositions.ElementAtOrDefault(index) : target;
    }

    /// <summary>Where the things of the sky are in one sub-scene, if not at their usual places.</summary>
    public sealed class SkyElementsOffset
    {
        public bool reposition;

        /// <summary>One for each; zero stands for its usual place.</summary>
        public Vector3[] newPosition = new Vector3[3];
    }
}
