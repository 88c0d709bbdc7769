namespace Mobbi.WorldAnimals;

/// <summary>Once every star has been tapped, all of them whirl together to a small fanfare.</summary>
public sealed class StarController : Component
{
    static readonly Wait delay = Wait.Seconds(.3f);

    readonly HashSet<StarTwinkle> starsClicked = [];
    StarTwinkle[] allStars = [];
    int clipCount;

    public SoundSource aSource = null!;
    public SoundClip[] aClipCelebration = [];

    /// <summary>Seconds of the whirl.</summary>
    public float groupSpinTimer = 4;

    public bool GroupSpin { get; private set; }

    /// <summary>Whether a star that is tapped has something to say of its own.</summary>
    internal bool IsComplete => starsClicked.Count == allStars.Length;

    /// <summary>Two sounds in turn, whichever star is tapped.</summary>
    internal int NextClip() => clipCount++ % 2;

    internal void HandleTap(StarTwinkle star) => starsClicked.Add(star);

    public void PlayCelebrationSound() => Run(Fanfare());

    protected override void OnStarted() => allStars = [.. Scenes.FindAll<StarTwinkle>()];

    protected override void OnUpdate()
    {
        if (!GroupSpin && allStars.Length > 0 && IsComplete) Run(SpinAll());
    }

    IEnumerator<Wait> SpinAll()
    {
        GroupSpin = true;
        foreach (var star in starsClicked) star.SetUpGroupScaleChange();
        PlayCelebrationSound();
        yield return Wait.Seconds(groupSpinTimer);
        GroupSpin = false;
        foreach (var star in starsClicked) star.SetUpScaleChange();
        starsClicked.Clear();
    }

    IEnumerator<Wait> Fanfare()
    {
        aSource.Volume = .8f;
        foreach (var clip in aClipCelebration)
        {
            aSource.PlayOneShot(clip);
            yield return delay;
        }
    }
}
