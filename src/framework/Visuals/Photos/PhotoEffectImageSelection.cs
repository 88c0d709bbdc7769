namespace Mobbi;

/// <summary>Shows the picture that play has chosen.</summary>
public class PhotoEffectImageSelection : PhotoEffect
{
    /// <summary>Its place among <see cref="PhotoEffect.photos"/>, set before each photo.</summary>
    public int photoChoice;

    protected override IEnumerator<Wait> AnimateNextFramedImage(int slot) => Show(slot, photos[photoChoice]);
}
