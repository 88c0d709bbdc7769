namespace Toybox.Game;

/// <summary>
/// Fades in the landscape of the loading screen, over a backdrop in the colour to which the menu fades out. Belongs to the plane: if that
/// is hidden, the next scene opens so soon that the landscape would only flash up.
/// </summary>
sealed class LandscapeFadeIn : Component
{
    const float Duration = .4f;

    public UiImage? Landscape { get; set; }

    public UiImage? Backdrop { get; set; }

    protected override void OnCreated() => Landscape!.Alpha = 0;

    protected override void OnStarted() => RunCoroutine(FadeIn());

    IEnumerator<Wait> FadeIn()
    {
        yield return Over(Duration, progress => Landscape!.Alpha = progress);
        // Behind the landscape, it would delay the fade-out of the loading screen.
        Backdrop!.Object.IsActive = false;
    }
}
