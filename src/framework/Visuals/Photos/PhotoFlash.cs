namespace Mobbi;

/// <summary>Flash of an <see cref="AbstractPhotoEffect"/>, which covers the screen for a moment when a photo is taken.</summary>
sealed class PhotoFlash(AbstractPhotoEffect effect)
{
    // Duration of the flash, in seconds.
    const float FlashTime = 1;

    UiImage Image => effect.flashImage;

    /// <summary>Shows the flash. Has no effect while it is visible, because overlapping flashes would flicker.</summary>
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
