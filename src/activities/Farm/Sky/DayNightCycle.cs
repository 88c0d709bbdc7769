namespace Mobbi.Farm;

/// <summary>
/// Day-night cycle of the farm's sub-scenes. When the player moves to a scene with a different sky, the sun and moon swap and the night
/// fades in or out. Moves only invisible markers, which each scene's <see cref="FarmSky"/> displays.
/// </summary>
public sealed class DayNightCycle : SceneSingleton<DayNightCycle>
{
    /// <summary>Delay before the sky changes in the scenes listed in <see cref="delayedTransitionScenes"/>, in seconds.</summary>
    public const float TransitionDelay = 3.05f;

    /// <summary>Delay before the sun, moon and light start to change, in seconds.</summary>
    internal const float ChangeDelay = .4f;

    public TransitionSystem transitionSystem = null!;

    /// <summary>State of the sky (day or night) for each scene, by scene index.</summary>
    public SkyState[] sceneSkyChoices = [];

    /// <summary>Position of the sun or moon for each scene, by scene index.</summary>
    public List<Vector3> shownPositionPerScene = [];

    /// <summary>Indices of the scenes whose sky changes only after <see cref="TransitionDelay"/>.</summary>
    public List<int> delayedTransitionScenes = [];

    public Transform sun = null!;
    public Transform moon = null!;
    public Transform hiddenSkyPosition = null!;
    public Transform[] nightStars = [];
    public SoundSource aSource = null!;

    /// <summary>
    /// Bounce of the sun or moon after it arrives, over normalised time (0 to 1). A value of 1 is half a unit below its final position.
    /// </summary>
    public KeyframeCurve rotationCurve = new((0, 0), (.35f, 1), (.75f, -.25f), (1, 0));

    readonly SunAndMoon sunAndMoon;
    Coroutine? pendingChange;
    Coroutine? fade;
    SkyState skyState = SkyState.Night;

    public DayNightCycle() => sunAndMoon = new(this);

    public enum SkyState { Day, Night }

    /// <summary>Raised when the sun has risen to its position in the sky.</summary>
    public event Action? SunReveal;

    /// <summary>Raised when the moon has risen to its position in the sky.</summary>
    public event Action? MoonReveal;

    /// <summary>Whether a delayed sky change is pending.</summary>
    public bool InTransitionDelay { get; private set; }

    /// <summary>Darkness of the sky, from 0 (day) to 1 (night).</summary>
    public float Darkness { get; private set; } = 1;

    internal Transform VisibleBody => skyState == SkyState.Day ? sun : moon;

    internal Vector3 VisiblePosition => shownPositionPerScene[transitionSystem.currentTransitionIndex];

    protected override void OnStarted()
    {
        // If the player starts in a daytime scene, there is no night to fade out.
        int first = transitionSystem.currentTransitionIndex;
        if (sceneSkyChoices[first] == SkyState.Day && !delayedTransitionScenes.Contains(first)) SetSkyDay();
        HandleTransitionChange();
    }

    /// <summary>Switches to the daytime sky immediately, without a transition.</summary>
    public void SetSkyDay()
    {
        skyState = SkyState.Day;
        Darkness = 0;
        sun.LocalPosition = VisiblePosition;
        moon.LocalPosition = hiddenSkyPosition.LocalPosition;
        foreach (var star in nightStars) star.LocalScale = default;
    }

    /// <summary>Changes to the sky of the scene that the player is moving to.</summary>
    public void HandleTransitionChange() => Restart(ref pendingChange, ChangeWhenDue());

    IEnumerator<Wait> ChangeWhenDue()
    {
        InTransitionDelay = false;
        // The transition system does not know the next scene before this delay.
        yield return Wait.Seconds(.1f);
        int sceneIndex = transitionSystem.currentTransitionIndex;
        if (sceneSkyChoices[sceneIndex] == skyState)
        {
            sunAndMoon.SlideToVisiblePosition();
            yield break;
        }

        if (delayedTransitionScenes.Contains(sceneIndex))
        {
            InTransitionDelay = true;
            yield return Wait.Seconds(TransitionDelay);
            InTransitionDelay = false;
        }

        SkyTransition(sceneSkyChoices[sceneIndex]);
    }

    public void SkyTransition(SkyState skyChoice)
    {
        skyState = skyChoice;
        sunAndMoon.StartSwap(RaiseReveal);
        Restart(ref fade, skyChoice == SkyState.Night ? FadeNight(to: 1, seconds: 1.75f) : FadeNight(to: 0, seconds: 1.25f));
        foreach (var star in nightStars) RunCoroutine(ScaleStar(star));
    }

    void RaiseReveal(Transform body) => (body == sun ? SunReveal : MoonReveal)?.Invoke();

    IEnumerator<Wait> FadeNight(float to, float seconds)
    {
        yield return Wait.Seconds(ChangeDelay);
        float from = Darkness;
        yield return Over(seconds, t => Darkness = float.Lerp(from, to, t));
    }

    IEnumerator<Wait> ScaleStar(Transform star)
    {
        var sky = skyState;
        bool isNight = sky == SkyState.Night;
        float from = isNight ? 0 : star.LocalScale.X;
        float to = isNight ? 1 : 0;
        yield return Wait.Seconds(isNight ? GameRandom.Range(1.5f, 2) : GameRandom.Range(0, .5f));
        Over(1, ShowScale, asLongAs: () => skyState == sky);

        // The star is briefly larger during the change.
        void ShowScale(float t) => star.LocalScale = new(float.Lerp(from, to, t) + .8f * Curves.Arc(t, 0, 1));
    }

    public void PlayOneShot(SoundClip clip) => aSource.PlayOneShot(clip);
}
