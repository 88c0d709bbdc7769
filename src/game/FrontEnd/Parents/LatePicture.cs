namespace Toybox.Game;

/// <summary>Shows a picture as soon as it is there, so that a page with many of them opens at once.</summary>
sealed class LatePicture : Component
{
    public string Path { get; set; } = "";

    protected override void OnStarted()
    {
        var image = Object.With<UiImage>();
        image.Colour = Tint.Clear;
        image.ReceivesTouches = false;
        Run(Show(image, Assets.Load<Picture>(Path)));
    }

    static IEnumerator<Wait> Show(UiImage image, AssetLoad<Picture> load)
    {
        if (!load.IsDone) yield return Wait.For(load);
        if (load.Asset is { } picture) (image.Picture, image.Colour) = (picture, Tint.White);
    }
}
