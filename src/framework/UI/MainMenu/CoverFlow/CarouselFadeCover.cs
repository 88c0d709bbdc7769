using Mobbi.UI;

/// <summary>Covers the whole screen before it changes.</summary>
public class CarouselFadeCover : Component
{
    public UiImage coverImage = null!;

    public void FadeOutThen(Action? onComplete) => coverImage.Cover(onComplete);
}
