namespace Toybox.Toys.Mazes;

/// <summary>Pool of identical images on the board of a maze, such as road tiles. The images are reused for the next maze.</summary>
/// <param name="size">Width and height of each image, in board units.</param>
sealed class BoardImages(UiRect parent, string name, Vector2 size)
{
    readonly List<UiImage> images = [];
    int shownCount;

    public void HideAll()
    {
        foreach (var image in images) image.Object.IsActive = false;
        shownCount = 0;
    }

    /// <summary>Shows another image from the pool, or a new one if all are in use.</summary>
    /// <param name="centre">Position of the image's centre, relative to the lower left corner of the board.</param>
    public UiImage Show(Vector2 centre)
    {
        if (shownCount == images.Count) images.Add(Create());
        var image = images[shownCount];
        shownCount++;
        image.Rect.AnchoredPosition = centre;
        image.Object.IsActive = true;
        return image;
    }

    UiImage Create()
    {
        var image = parent.AddChild(name, size, anchor: Vector2.Zero).Add<UiImage>();
        image.Rect.Pivot = new(.5f);
        image.ReceivesTouches = false;
        return image;
    }
}
