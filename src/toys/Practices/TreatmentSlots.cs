namespace Toybox.Toys.Practices;

/// <summary>
/// Finds the image of a patient, such as a wound, that is closest to the position of a treatment. Distances are in grid cells; see <see
/// cref="CanvasPictures.CellSize"/>.
/// </summary>
static class TreatmentSlots
{
    /// <summary>Returns the index of the image closest to a position. Returns -1 if no image is in range.</summary>
    /// <param name="onlyShown">Whether to ignore hidden images.</param>
    public static int FindClosest(List<UiImage> images, Vector2 position, float checkRange, bool onlyShown = false)
    {
        int closest = -1;
        float closestDistance = checkRange;
        foreach (var (i, image) in images.Index())
        {
            if (onlyShown && !image.IsShown()) continue;
            float distance = Vector2.Distance(position, image.GetCanvasPosition());
            if (distance < closestDistance)
            {
                closest = i;
                closestDistance = distance;
            }
        }
        return closest;
    }

    /// <summary>Makes the image closest to a position visible. Returns false if no image is in range.</summary>
    /// <param name="texture">New texture of the image, or null to keep its texture.</param>
    /// <param name="index">Index of the image, or -1 if no image is in range.</param>
    public static bool TryShowClosest(List<UiImage> images, Vector2 position, float checkRange, Texture? texture, out int index)
    {
        index = FindClosest(images, position, checkRange);
        if (index < 0) return false;
        images[index].SetShown(true);
        if (texture is not null) images[index].Texture = texture;
        return true;
    }
}
