namespace Mobbi;

/// <summary>Photo effect that shows the photo selected by <see cref="photoChoice"/>.</summary>
public class PhotoEffectImageSelection : PhotoEffect
{
    /// <summary>Index in <see cref="PhotoEffect.photos"/> of the photo that is shown next.</summary>
    public int photoChoice;

    protected override IEnumerator<Wait> AnimateNextFramedImage(FramedPhoto photo, Vector3 cameraPosition) =>
        Show(photo, photos[photoChoice], cameraPosition);
}
