namespace Mobbi;

/// <summary>Photo effect that shows a selected photo instead of the next one. See <see cref="photoChoice"/>.</summary>
public class PhotoEffectImageSelection : PhotoEffect
{
    /// <summary>Index of the next photo to show, in <see cref="PhotoEffect.photos"/>.</summary>
    public int photoChoice;

    protected override IEnumerator<Wait> AnimateNextFramedImage(FramedPhoto photo, Vector3 cameraPosition) =>
        Show(photo, photos[photoChoice], cameraPosition);
}
