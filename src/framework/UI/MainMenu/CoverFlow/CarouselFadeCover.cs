using Mobbi.UI;

/// <summary>Full-screen cover that fades out the main menu before a scene change.</summary>
public class CarouselFadeCover : Component
{
    public UiImage coverImage = null!;

    public void FadeOutThen(Action? onComplete) => coverImage.FadeInCover(onComplete);
}
