using Mobbi.UI;

/// <summary>Full-screen cover that fades out the main menu before the scene changes.</summary>
public class CarouselFadeCover : Component
{
    public UiImage coverImage = null!;

    public void FadeOutThen(Action? onComplete) => coverImage.FadeInCover(onComplete);
}
