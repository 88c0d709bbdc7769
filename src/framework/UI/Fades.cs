namespace Mobbi.UI;

/// <summary>Fades pictures and sounds. <see cref="Tweening.Kill(object)"/> with the same one ends its fade.</summary>
public static class Fades
{
    const float CoverSeconds = 1;

    public static Tweener FadeTo(this UiGroup group, float alpha, float seconds) =>
        Tweening.To(group, () => group.Alpha, alpha, seconds, value => group.Alpha = value);

    public static Tweener FadeTo(this UiGraphic graphic, float alpha, float seconds) =>
        Tweening.To(graphic, () => graphic.Alpha, alpha, seconds, value => graphic.Alpha = value);

    public static Tweener ColourTo(this UiGraphic graphic, Tint colour, float seconds) =>
        Tweening.To(graphic, () => graphic.Colour, colour, seconds, value => graphic.Colour = value, Tint.Lerp);

    /// <summary>Lets a picture that covers a screen come.</summary>
    public static void Cover(this UiImage cover, Action? onComplete)
    {
        Tweening.Kill(cover);
        if (!cover.Object.IsActive) cover.Alpha = 0;
        cover.Object.IsActive = true;
        cover.FadeTo(1, CoverSeconds).WhenDone(onComplete);
    }

    /// <summary>Lets a picture that covers a screen go.</summary>
    public static void Uncover(this UiImage cover, Action? onComplete)
    {
        cover.Alpha = 1;
        cover.Object.IsActive = true;
        cover.FadeTo(0, CoverSeconds).WhenDone(() =>
        {
            cover.Object.IsActive = false;
            onComplete?.Invoke();
        });
    }

    /// <summary>Changes the volume.</summary>
    public static Tweener FadeTo(this SoundSource source, float volume, float seconds) =>
        Tweening.To(source, () => source.Volume, volume, seconds, value => source.Volume = value);
}
