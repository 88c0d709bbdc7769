namespace Mobbi.WorldAnimals;

/// <summary>
/// Controls the stars in the night sky. Once the player has tapped every star, they all spin together and play a short melody.
/// </summary>
public sealed class StarController : Component
{
    const float NoteInterval = .3f;

    public SoundSource aSource = null!;
    public SoundClip[] aClipCelebration = [];

    /// <summary>Duration of the spin of all stars together, in seconds.</summary>
    public float groupSpinTimer = 4;

    readonly HashSet<StarTwinkle> starsClicked = [];
    StarTwinkle[] allStars = [];
    int playedClipCount;

    /// <summary>Whether all stars are spinning together.</summary>
    public bool IsGroupSpinning { get; private set; }

    /// <summary>Whether the player has tapped all stars.</summary>
    internal bool IsComplete => starsClicked.Count == allStars.Length;

    protected override void OnStarted() => allStars = [.. Scenes.FindAll<StarTwinkle>()];

    internal void HandleTap(StarTwinkle star) => starsClicked.Add(star);

    /// <summary>Returns the sound for the next tap on a star. The sounds alternate, regardless of which star is tapped.</summary>
    internal SoundClip PickNextClip(SoundClip[] clips)
    {
        var clip = clips[playedClipCount % clips.Length];
        playedClipCount++;
        return clip;
    }

    protected override void OnUpdate()
    {
        if (!IsGroupSpinning && allStars.Length > 0 && IsComplete) RunCoroutine(SpinAll());
    }

    IEnumerator<Wait> SpinAll()
    {
        IsGroupSpinning = true;
        foreach (var star in starsClicked) star.SetUpGroupScaleChange();
        PlayCelebrationSound();
        yield return Wait.Seconds(groupSpinTimer);
        IsGroupSpinning = false;
        foreach (var star in starsClicked) star.SetUpScaleChange();
        starsClicked.Clear();
    }

    public void PlayCelebrationSound() => RunCoroutine(PlayMelody());

    IEnumerator<Wait> PlayMelody()
    {
        aSource.Volume = .8f;
        foreach (var clip in aClipCelebration)
        {
            aSource.PlayOneShot(clip);
            yield return Wait.Seconds(NoteInterval);
        }
    }
}
