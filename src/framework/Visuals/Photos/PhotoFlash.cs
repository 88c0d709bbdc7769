namespace Mobbi;

/// <summary>Camera flash of an <see cref="AbstractPhotoEffect"/>: a white screen that fades out.</summary>
sealed class PhotoFlash(AbstractPhotoEffect effect)
{
    // Duration of the flash, in seconds.
    const float FlashTime = 1;

    UiImage Image => effect.flashImage;

    /// <summary>Triggers the flash. Has no effect while it is still visible, because overlapping flashes would flicker.</summary>
    public void Show()
    {
        if (!Image.Object.IsActive) effect.RunCoroutine(FadeOut());
    }

    IEnumerator<Wait> FadeOut()
    {
        Image.Object.IsActive = true;
        yield return effect.Over(FlashTime, progress => Image.Colour = RgbaColour.White.WithAlpha(1 - progress));
        Image.Object.IsActive = false;
    }

    public void Hide() => Image.AliveOrNull()?.Object.IsActive = false;
}
