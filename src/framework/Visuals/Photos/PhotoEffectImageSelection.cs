namespace Mobbi;

/// <summary>Photo effect that shows the image selected by <see cref="photoChoice"/>.</summary>
public class PhotoEffectImageSelection : PhotoEffect
{
    /// <summary>Index of the next image in <see cref="PhotoEffect.photos"/>.</summary>
    public int photoChoice;

    protected override IEnumerator<Wait> AnimateNextFramedImage(int slot) => Show(slot, photos[photoChoice]);
}
