namespace Toybox.Toys.Mazes;

/// <summary>Pool of identical images on the maze board, such as road tiles. Images are reused from maze to maze.</summary>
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

    /// <summary>Shows an image from the pool, or creates one if all are in use.</summary>
    /// <param name="centre">Centre of the image, relative to the lower left corner of the board.</param>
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
