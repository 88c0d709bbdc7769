namespace Mobbi.Farm;

/// <summary>
/// The time of day of the whole farm. When the child comes to a place with another sky, sun and moon change places and the night fades in
/// or out. It moves only marks: each place shows them in a <see cref="FarmSky"/> of its own.
/// </summary>
public sealed class DayNightCycle : SceneSingleton<DayNightCycle>
{
    /// <summary>Seconds that a place in <see cref="delayedTransitionScenes"/> keeps the old sky.</summary>
    public const float TransitionDelay = 3.05f;

    // Seconds before sun, moon and night set out.
    const float ChangeDelay = .4f;

    public TransitionSystem transitionSystem = null!;

    /// <summary>For each place: its sky, and where the sun or the moon stands in it.</summary>
    public SkyState[] sceneSkyChoices = [];
    public List<Vector3> shownPositionPerScene = [];

    public List<int> delayedTransitionScenes = [];
    public Transform sun = null!, moon = null!, hiddenSkyPosition = null!;
    public Transform[] nightStars = [];
    public SoundSource aSource = null!;

    /// <summary>How the one who arrives dips.</summary>
    public KeyCurve rotationCurve = new((0, 0), (.35f, 1), (.75f, -.25f), (1, 0));

    Coroutine? due, slide, change, fade;
    SkyState skyState = SkyState.Night;
    bool inTransition;

    public enum SkyState { Day, Night }

    /// <summary>The sun or the moon has arrived, and greets the child.</summary>
    public event Action? SunReveal, MoonReveal;

    /// <summary>A change of the sky waits for its time.</summary>
    public bool InTransitionDelay { get; private set; }

    /// <summary>0 by day, 1 by night.</summary>
    public float Darkness { get; private set; } = 1;

    Transform ShownBody => skyState == SkyState.Day ? sun : moon;

    Vector3 ShownPosition => shownPositionPerScene[transitionSystem.currentTransitionIndex];

    /// <summary>The child moves to another place.</summary>
    public void HandleTransitionChange() => Restart(ref due, ChangeWhenDue());

    public void SkyTransition(SkyState skyChoice)
    {
        skyState = skyChoice;
        slide?.Stop();
        Restart(ref change, SwapSunAndMoon());
        Restart(ref fade, skyChoice == SkyState.Night ? FadeNight(to: 1, seconds: 1.75f) : FadeNight(to: 0, seconds: 1.25f));
        foreach (var star in nightStars) Run(ScaleStar(star));
    }

    /// <summary>It is day at once.</summary>
    public void SetSkyDay()
    {
        skyState = SkyState.Day;
        Darkness = 0;
        sun.LocalPosition = ShownPosition;
        moon.LocalPosition = hiddenSkyPosition.LocalPosition;
        foreach (var star in nightStars) star.LocalScale = default;
    }

    public void PlayOneShot(SoundClip clip) => aSource.PlayOneShot(clip);

    protected override void OnStarted()
    {
        // Whoever begins in the middle of the day has seen no night.
        int first = transitionSystem.currentTransitionIndex;
        if (sceneSkyChoices[first] == SkyState.Day && !delayedTransitionScenes.Contains(first)) SetSkyDay();
        HandleTransitionChange();
    }

    IEnumerator<Wait> ChangeWhenDue()
    {
        InTransitionDelay = false;
        // By then the transition system knows where it is going.
        yield return Wait.Seconds(.1f);
        int place = transitionSystem.currentTransitionIndex;
        if (sceneSkyChoices[place] == skyState)
        {
            if (!inTransition) Slide(ShownBody, ShownPosition);
            yield break;
        }

        if (delayedTransitionScenes.Contains(place))
        {
            InTransitionDelay = true;
            yield return Wait.Seconds(TransitionDelay);
            InTransitionDelay = false;
        }

        SkyTransition(sceneSkyChoices[place]);
    }

    void Slide(Transform body, Vector3 to)
    {
        var from = body.LocalPosition;
        Over(ref slide, .75f, t => body.LocalPosition = Vector3.Lerp(from, to, t));
    }

    IEnumerator<Wait> SwapSunAndMoon()
    {
        inTransition = true;
        yield return Wait.Seconds(ChangeDelay);

        Transform rising = ShownBody, setting = rising == sun ? moon : sun;
        Vector3 risesFrom = rising.LocalPosition, setsFrom = setting.LocalPosition;
        yield return Over(1.8f, t =>
        {
            rising.LocalPosition = Vector3.Lerp(risesFrom, ShownPosition, t);
            setting.LocalPosition = Vector3.Lerp(setsFrom, hiddenSkyPosition.LocalPosition, t);
        });

        inTransition = false;
        yield return Over(.6f, t => rising.LocalPosition = ShownPosition.Add(y: -.5f * rotationCurve.At(t)));
        (rising == sun ? SunReveal : MoonReveal)?.Invoke();
    }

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
        float from = isNight ? 0 : star.LocalScale.X, to = isNight ? 1 : 0;
        yield return Wait.Seconds(isNight ? Chance.Between(1.5f, 2) : Chance.Between(0, .5f));
        Over(1, t => star.LocalScale = new(float.Lerp(from, to, t) + .8f * Curves.Arc(t, 0, 1)),
            asLongAs: () => skyState == sky);
    }
}
