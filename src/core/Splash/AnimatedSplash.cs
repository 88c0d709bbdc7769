namespace Quillmark.UI.Splash;

/// <summary>Splash screen with an animated logo and a sound, which fades out to a solid colour.</summary>
public class AnimatedSplash : Component
{
    static readonly int playTrigger = Animator.Hash("Play");

    /// <summary>Solid colour that the splash screen fades out to.</summary>
    public RgbaColour backgroundColor = new(.7176471f, .9137255f, .94509804f);

    public Animator animator = null!;

    /// <summary>Overlay sprite that covers the logo as the splash screen fades out.</summary>
    public SpriteRenderer fadeOutRenderer = null!;

    public SoundClip? audioClip;

    public SoundSource audioSource = null!;

    public void Play()
    {
        animator.SetTrigger(playTrigger);
        audioSource.PlayOneShot(audioClip);
    }

    /// <summary>Stops the logo animation, and fades out the logo and its sound.</summary>
    /// <param name="fadeOutDuration">Duration of the fade-out, in seconds.</param>
    public void StopAndFadeOut(float fadeOutDuration)
    {
        animator.IsEnabled = false;
        RunCoroutine(FadeOutRoutine(fadeOutDuration));
    }

    IEnumerator<Wait> FadeOutRoutine(float duration)
    {
        float volume = audioSource.Volume;
        RgbaColour transparent = backgroundColor with { Alpha = 0 };
        fadeOutRenderer.Colour = transparent;
        fadeOutRenderer.Object.IsActive = true;
        for (float elapsed = 0; elapsed < duration; elapsed += Time.Delta)
        {
            float progress = elapsed / duration;
            audioSource.Volume = volume * (1 - progress);
            fadeOutRenderer.Colour = RgbaColour.Lerp(transparent, backgroundColor, progress);
            yield return Wait.NextFrame;
        }
        audioSource.Stop();
        fadeOutRenderer.Colour = backgroundColor;
    }
}
