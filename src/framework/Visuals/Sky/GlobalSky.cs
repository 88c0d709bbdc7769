namespace Mobbi;

/// <summary>
/// Sky for all sub-scenes of an activity: background image, suns and clouds. To hide the change between two sub-scenes, a cover image fades
/// in during the swipe, and out after it.
/// </summary>
public class GlobalSky : Component
{
    // Speed multiplier for the fade-out of the sky's cover image.
    const float FadeSpeed = 1.25f;

    // Increase of the cover image's opacity relative to the progress of the swipe between two sub-scenes.
    const float CoverSpeedFactor = 5;

    public Transform cameraRef = null!;

    public SpriteRenderer coverSky = null!;
    public SpriteRenderer backgroundSky = null!;

    /// <summary>Suns and clouds in the sky. Each requires an <see cref="Interactive_Sun"/> or a <see cref="RainCloud"/>.</summary>
    public SceneObject[] skyElements = [];

    /// <summary>Delay before the sky changes behind the opaque cover image, in seconds.</summary>
    public float fadeDelay = .25f;

    /// <summary>Duration of the cover image's fade-out, in seconds, before it is divided by <see cref="FadeSpeed"/>.</summary>
    public float fadeTime = 1;

    /// <summary>Background images of the sky, by sub-scene index.</summary>
    public Texture?[] skySceneBackgrounds = [];

    /// <summary>
    /// Visibility of each of the <see cref="skyElements"/> in the first sub-scene, by index. Missing values count as false.
    /// </summary>
    public bool[] skyElementsToggle_Scene0 = [];

    // Whether each of the skyElements is visible in the second sub-scene, by index. The next arrays apply to the following sub-scenes.
    public bool[] skyElementsToggle_Scene1 = [];
    public bool[] skyElementsToggle_Scene2 = [];
    public bool[] skyElementsToggle_Scene3 = [];
    public bool[] skyElementsToggle_Scene4 = [];
    public bool[] skyElementsToggle_Scene5 = [];
    public bool[] skyElementsToggle_Scene6 = [];
    public bool[] skyElementsToggle_Scene7 = [];

    /// <summary>Default local position of each of the <see cref="skyElements"/>, by index.</summary>
    public Vector3[] defaultPositions = [];

    /// <summary>Overrides for the positions of the <see cref="skyElements"/>, by sub-scene index. Optional.</summary>
    public SkyElementsOffset[] skyElementsOffset = [];

    readonly SkyElementLayout elementLayout;

    // Running coroutine that changes the background and fades out the cover image.
    Coroutine? skyChange;
    float distanceToCamera;

    public GlobalSky() => elementLayout = new(this);

    public static GlobalSky? Instance { get; private set; }

    /// <summary>Opacity of the cover image that hides the change of the sky between sub-scenes, from 0 to 1.</summary>
    public float currentColorAlpha { get; private set; }

    static int CurrentIndex => TransitionSystem.Instance.AliveOrNull()?.currentTransitionIndex ?? 0;

    Texture? CurrentBackground => skySceneBackgrounds.ElementAtOrDefault(CurrentIndex);

    bool IsChanging => skyChange is { IsRunning: true };

    protected override void OnCreated()
    {
        Instance = this;
        distanceToCamera = Vector3.Distance(cameraRef.Position, Transform.Position);
    }

    protected override void OnStarted()
    {
        backgroundSky.Texture = CurrentBackground;
        coverSky.Texture = CurrentBackground;
        SkySetUp();
    }

    // The late update runs after other code has moved the camera.
    protected override void OnLateUpdate() => Transform.Position = cameraRef.Position.Add(z: distanceToCamera);

    /// <summary>Updates the opacity of the cover image while the camera moves between two sub-scenes.</summary>
    public void UpdateSkyTransition(TransitionData transitionData)
    {
        if (TransitionSystem.Instance.AliveOrNull() is not { } system) return;
        currentColorAlpha = Math.Clamp(CoverSpeedFactor * GetSwipeProgress(system), 0, 1);
        if (!IsChanging) SetAlpha(currentColorAlpha);
    }

    // Returns the progress of a swipe from the current sub-scene to its neighbour, which is 1 at the end of the swipe.
    static float GetSwipeProgress(TransitionSystem system)
    {
        float offset = system.floatTransitionValue - system.currentTransitionIndex;
        bool isSwipeToPrevious = system.floatTransitionValue < system.dragInitTransitionValue;
        return isSwipeToPrevious ? -offset : offset;
    }

    /// <summary>Changes the sky to that of the current sub-scene, after the camera has arrived there.</summary>
    public void SkySetUp()
    {
        SetAlpha(1);
        Restart(ref skyChange, FadeDelay());
    }

    // Coroutine that changes the sky behind the opaque cover image, and then fades out the cover.
    IEnumerator<Wait> FadeDelay()
    {
        yield return Wait.Seconds(fadeDelay);
        backgroundSky.Texture = CurrentBackground;
        elementLayout.Show(CurrentIndex);
        yield return Wait.For(FadeAlpha());
    }

    // Coroutine that fades out the cover image, and then assigns the new background image of the sky to it.
    IEnumerator<Wait> FadeAlpha()
    {
        yield return Over(fadeTime / FadeSpeed, progress =>
        {
            float fadedAlpha = progress * fadeTime;
            currentColorAlpha = 1 - fadedAlpha;
            SetAlpha(currentColorAlpha);
        });
        coverSky.Texture = CurrentBackground;
    }

    public void SetAlpha(float alpha) => coverSky.Colour = coverSky.Colour.WithAlpha(alpha);

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }

    /// <summary>Position overrides for the <see cref="skyElements"/> in one sub-scene.</summary>
    public sealed class SkyElementsOffset
    {
        // Squared tolerance for zero positions, which stand for the default position.
        const float SquaredTolerance = 1e-10f;

        /// <summary>Whether the overrides are applied. If false, all sky elements keep their default positions.</summary>
        public bool reposition;

        /// <summary>Local position of each sky element, by index. Zero keeps the default position.</summary>
        public Vector3[] newPosition = new Vector3[3];

        /// <summary>Returns the local position of a sky element in this sub-scene, or null for its default position.</summary>
        /// <param name="index">Index in <see cref="skyElements"/>.</param>
        internal Vector3? GetPosition(int index)
        {
            if (!reposition) return null;
            var position = newPosition.ElementAtOrDefault(index);
            bool isZero = position.LengthSquared() < SquaredTolerance;
            return isZero ? null : position;
        }
    }
}
