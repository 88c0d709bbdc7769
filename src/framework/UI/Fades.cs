namespace Mobbi.UI;

/// <summary>Fades pictures and sounds. <see cref="Glides.Kill(object)"/> with the same one ends its fade.</summary>
public static class Fades
{
    const float CoverSeconds = 1;

    public static Glide FadeTo(this UiGroup group, float alpha, float seconds) =>
        Glides.To(group, () => group.Alpha, alpha, seconds, value => group.Alpha = value);

    public static Glide FadeTo(this UiGraphic graphic, float alpha, float seconds) =>
        Glides.To(graphic, () => graphic.Alpha, alpha, seconds, value => graphic.Alpha = value);

    public static Glide ColourTo(this UiGraphic graphic, Tint colour, float seconds) =>
        Glides.To(graphic, () => graphic.Colour, colour, seconds, value => graphic.Colour = value, Tint.Lerp);

    /// <summary>Lets a picture that covers a screen come.</summary>
    public static void Cover(this UiImage cover, Action? onComplete)
    {
        Glides.Kill(cover);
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
    public static Glide FadeTo(this SoundSource source, float volume, float seconds) =>
        Glides.To(source, () => source.Volume, volume, seconds, value => source.Volume = value);
}
