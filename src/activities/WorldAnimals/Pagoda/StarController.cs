namespace Mobbi.WorldAnimals;

/// <summary>
/// Component that controls the stars in the night sky. When the player has tapped each star, all of them spin together and play a short
/// melody.
/// </summary>
public sealed class StarController : Component
{
    const float NoteInterval = .3f;

    public SoundSource aSource = null!;
    public SoundClip[] aClipCelebration = [];

    /// <summary>How long all stars spin together, in seconds.</summary>
    public float groupSpinTimer = 4;

    readonly HashSet<StarTwinkle> starsClicked = [];
    StarTwinkle[] allStars = [];
    int playedClipCount;

    /// <summary>Whether all stars spin together.</summary>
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
