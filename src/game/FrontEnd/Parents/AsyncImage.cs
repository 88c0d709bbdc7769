namespace Toybox.Game;

/// <summary>Component for an image that loads its texture in the background, so that pages with many images open immediately.</summary>
sealed class AsyncImage : Component
{
    public string Path { get; set; } = "";

    protected override void OnStarted()
    {
        var image = Object.Add<UiImage>();
        image.Colour = RgbaColour.Clear;
        image.ReceivesTouches = false;
        RunCoroutine(Show(image, Assets.LoadAsync<Texture>(Path)));
    }

    static IEnumerator<Wait> Show(UiImage image, AssetLoad<Texture> load)
    {
        if (!load.IsDone) yield return Wait.For(load);
        if (load.Asset is { } texture)
        {
            image.Texture = texture;
            image.Colour = RgbaColour.White;
        }
    }
}
