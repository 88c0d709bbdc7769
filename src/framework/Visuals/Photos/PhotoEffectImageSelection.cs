namespace Mobbi;

/// <summary>Photo effect that shows the image selected by <see cref="photoChoice"/>.</summary>
public class PhotoEffectImageSelection : PhotoEffect
{
    /// <summary>Index in <see cref="PhotoEffect.photos"/> of the image that the next photo shows.</summary>
    public int photoChoice;

    protected override IEnumerator<Wait> AnimateNextFramedImage(int slot) => Show(slot, photos[photoChoice]);
}
