namespace Mobbi.UI;

/// <summary>
/// Extension methods that fade images and sounds in and out. To cancel a fade, pass the faded object to
/// <see cref="Tweening.Kill(object)"/>.
/// </summary>
public static class FadeExtensions
{
    const float CoverDuration = 1;

    public static Tweener FadeTo(this UiGroup group, float alpha, float seconds) =>
        Tweening.To(group, () => group.Alpha, alpha, seconds, value => group.Alpha = value);

    public static Tweener FadeTo(this UiGraphic graphic, float alpha, float seconds) =>
        Tweening.To(graphic, () => graphic.Alpha, alpha, seconds, value => graphic.Alpha = value);

    /// <summary>Fades a sound source to the given volume.</summary>
    public static Tweener FadeTo(this SoundSource source, float volume, float seconds) =>
        Tweening.To(source, () => source.Volume, volume, seconds, value => source.Volume = value);

    /// <summary>Starts a sound source and fades it in.</summary>
    public static void FadeIn(this SoundSource source, float seconds)
    {
        source.Volume = 0;
        source.Play();
        source.FadeTo(1, seconds);
    }

    /// <summary>Fades out a sound source and then stops it. Has no effect if it is not playing.</summary>
    public static void FadeOut(this SoundSource source, float seconds) => source.FadeIfPlaying(0, seconds)?.WhenDone(source.Stop);

    /// <summary>
    /// Fades a sound source to the given volume, replacing any fade in progress. Returns null if the source is not playing.
    /// </summary>
    public static Tweener? FadeIfPlaying(this SoundSource source, float volume, float seconds)
    {
        if (!source.IsPlaying) return null;
        Tweening.Kill(source);
        return source.FadeTo(volume, seconds);
    }

    public static Tweener ColourTo(this UiGraphic graphic, RgbaColour colour, float seconds) =>
        Tweening.To(graphic, () => graphic.Colour, colour, seconds, value => graphic.Colour = value, RgbaColour.Lerp);

    /// <summary>Fades in a full-screen cover image.</summary>
    /// <param name="onComplete">Called when the image is opaque.</param>
    public static void FadeInCover(this UiImage cover, Action? onComplete)
    {
        Tweening.Kill(cover);
        if (!cover.Object.IsActive) cover.Alpha = 0;
        cover.Object.IsActive = true;
        cover.FadeTo(1, CoverDuration).WhenDone(onComplete);
    }

    /// <summary>Fades out a full-screen cover image, and then deactivates it.</summary>
    /// <param name="onComplete">Called when the image has been deactivated.</param>
    public static void FadeOutCover(this UiImage cover, Action? onComplete)
    {
        cover.Alpha = 1;
        cover.Object.IsActive = true;
        cover.FadeTo(0, CoverDuration).WhenDone(() =>
        {
            cover.Object.IsActive = false;
            onComplete?.Invoke();
        });
    }
}
