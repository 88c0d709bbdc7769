using Mobbi.UI;

/// <summary>Covers the whole screen before it changes.</summary>
public class CarouselFadeCover : Component
{
    public UiImage coverImage = null!;

    bool isReady = true;

    public void FadeOutThen(Action? onComplete)
    {
        if (!isReady) return;
        isReady = false;
        coverImage.Alpha = 0;
        coverImage.Object.IsActive = true;
        coverImage.FadeTo(1, 1).WhenDone(onComplete);
        isReady = true;
    }
}
