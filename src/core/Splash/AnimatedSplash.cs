namespace Quillmark.UI.Splash;

/// <summary>A logo that moves and sounds, until a coat of colour covers it.</summary>
public class AnimatedSplash : Component
{
    static readonly int playTrigger = Animator.Hash("Play");

    /// <summary>What is left in the end.</summary>
    public Tint backgroundColor = new(.7176471f, .9137255f, .94509804f);

    public Animator animator = null!;

    /// <summary>Lies over the logo.</summary>
    public SpriteRenderer fadeOutRenderer = null!;

    public SoundClip? audioClip;

    public SoundSource audioSource = null!;

    public void Play()
    {
        animator.SetTrigger(playTrigger);
        audioSource.PlayOneShot(audioClip);
    }

    /// <summary>The logo stands still from now on.</summary>
    /// <param name="fadeOutDuration">In seconds.</param>
    public void StopAndFadeOut(float fadeOutDuration)
    {
        animator.IsEnabled = false;
        Run(FadeOutRoutine(fadeOutDuration));
    }

    IEnumerator<Wait> FadeOutRoutine(float duration)
    {
        float volume = audioSource.Volume;
        Tint start = backgroundColor with { Alpha = 0 };
        fadeOutRenderer.Colour = start;
        fadeOutRenderer.Object.IsActive = true;
        for (float elapsed = 0; elapsed < duration; elapsed += Time.Delta)
        {
            float progress = elapsed / duration;
            audioSource.Volume = volume * (1 - progress);
            fadeOutRenderer.Colour = Tint.Lerp(start, backgroundColor, progress);
            yield return Wait.Frame;
        }
        audioSource.Stop();
        fadeOutRenderer.Colour = backgroundColor;
    }
}
