namespace Toybox.Toys.Thoughts;

/// <summary>
/// Thought bubble of a sleeping figure, which shows several pictures. The next picture appears automatically or when the bubble is tapped.
/// Each dream has a random order.
/// </summary>
/// <example section="Thought bubbles" seen="FireRescue/WakeUp">
/// `toy.AddThoughtBubble&lt;DreamBubble&gt;()`, then `Dream()` and `Pop()`
/// </example>
public class DreamBubble : PictureBubble
{
    const float FadeSeconds = .5f;

    public List<Texture> dreamImages = [];

    /// <summary>Time for which each picture of the dream is shown, in seconds.</summary>
    public float pictureSeconds = 8;

    public string? tapSound;

    readonly GenerationCounter cycleGeneration = new();
    int dreamIndex;

    public DreamBubble()
    {
        puffInterval = .06f;
        growSeconds = .23f;
        puffSound = null;
        cloudSound = null;
    }

    /// <summary>
    /// Raised when the next picture starts to appear in the dream bubble. The argument is the picture's index in the current dream.
    /// </summary>
    public event Action<int>? Changing;

    /// <summary>Whether the picture in the dream bubble is changing. Meanwhile, taps are ignored.</summary>
    public bool IsCycling { get; private set; }

    /// <summary>
    /// Makes the sleeping figure dream: shows the bubble and its changing pictures. Has no effect if the figure is already dreaming. <see
    /// cref="PictureBubble.Pop"/> ends the dream.
    /// </summary>
    public void Dream()
    {
        if (IsShown) return;
        cycleGeneration.Cancel();
        dreamIndex = 0;
        GameRandom.Shuffle(dreamImages);
        Show(null);
    }

    public void CycleDreamImage(bool fadeOutPrevious)
    {
        if (IsShown && dreamImages.Count > 0) RunCoroutine(Cycle(cycleGeneration.StartNew(), fadeOutPrevious));
    }

    protected override void HandleOpened() => CycleDreamImage(fadeOutPrevious: false);

    protected override void HandleTap()
    {
        if (IsCycling) return;
        PlaySound(tapSound);
        CycleDreamImage(fadeOutPrevious: true);
        base.HandleTap();
    }

    IEnumerator<Wait> Cycle(GenerationCounter.Generation generation, bool fadeOutPrevious)
    {
        IsCycling = true;
        Changing?.Invoke(dreamIndex);
        if (fadeOutPrevious) yield return Fade(generation, to: 0);
        if (!ShouldContinue(generation)) yield break;
        Picture = dreamImages[dreamIndex];
        dreamIndex = (dreamIndex + 1) % dreamImages.Count;
        yield return Fade(generation, to: 1);
        if (!ShouldContinue(generation)) yield break;
        IsCycling = false;
        yield return Wait.Seconds(pictureSeconds);
        if (ShouldContinue(generation)) CycleDreamImage(fadeOutPrevious: true);
    }

    bool ShouldContinue(GenerationCounter.Generation generation) => generation.IsCurrent && IsShown;

    Coroutine Fade(GenerationCounter.Generation generation, float to)
    {
        float from = 1 - to;
        return Over(FadeSeconds, progress => image.Colour = RgbaColour.White.WithAlpha(float.Lerp(from, to, progress)),
            asLongAs: () => ShouldContinue(generation));
    }
}
