using Mobbi.UI;

/// <summary>Fades the screen out before the scene changes.</summary>
public class CarouselFadeCover : Component
{
    public UiImage coverImage = null!;

    public void FadeOutThen(Action? onComplete) => coverImage.Cover(onComplete);
}
