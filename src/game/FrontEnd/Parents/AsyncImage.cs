namespace Toybox.Game;

/// <summary>UI image that loads its texture asynchronously, so that pages with many images open without delay.</summary>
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
