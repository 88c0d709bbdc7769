namespace Toybox.Toys.Practices;

/// <summary>
/// Finds the image of a patient, such as a wound, that is closest to a treatment. Distances are in grid cells
/// (<see cref="CanvasPictures.CellSize"/>).
/// </summary>
static class TreatmentSlots
{
    /// <summary>Returns the image closest to a position, or null if no image is in range.</summary>
    public static UiImage? FindClosest(IEnumerable<UiImage> images, Vector2 position, float range)
    {
        return images.Where(image => GetDistance(image) < range).MinBy(GetDistance);

        float GetDistance(UiImage image) => Vector2.Distance(position, image.GetCanvasPosition());
    }

    /// <summary>Shows the image closest to a position, and returns it. Returns null if no image is in range.</summary>
    public static UiImage? ShowClosest(IEnumerable<UiImage> images, Vector2 position, float range)
    {
        var closest = FindClosest(images, position, range);
        closest?.SetShown(true);
        return closest;
    }
}
