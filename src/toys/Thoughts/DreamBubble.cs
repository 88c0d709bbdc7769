namespace Toybox.Toys.Thoughts;

/// <summary>
/// Thought bubble with the dream of a sleeping figure: a sequence of pictures in random order. The next picture appears after a while, or
/// when the player taps the bubble.
/// </summary>
/// <example section="Thought bubbles" seen="FireRescue/WakeUp">
/// `toy.AddThoughtBubble&lt;DreamBubble&gt;()`, then `Dream()` and `Pop()`
/// </example>
public class DreamBubble : PictureBubble
{
    const float FadeSeconds = .5f;

    public List<Texture> dreamImages = [];

    /// <summary>Display time of each picture in the dream, in seconds.</summary>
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
    /// Raised when the dream bubble starts to change to the next picture. The argument is the picture's index in the current dream.
    /// </summary>
    public event Action<int>? Changing;

    /// <summary>Whether the dream bubble is fading to another picture. Taps are ignored during the fade.</summary>
    public bool IsCycling { get; private set; }

    /// <summary>
    /// Starts a dream: shows the bubble and cycles through its pictures. Has no effect if the figure is already dreaming. To end the dream,
    /// call <see cref="PictureBubble.Pop"/>.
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
