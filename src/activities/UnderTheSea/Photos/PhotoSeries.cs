namespace Mobbi.UnderTheSea;

/// <summary>
/// Series of photos taken by the diver. The first photo shows the visiting animal, if there is one, and the others show the sea.
/// </summary>
sealed class PhotoSeries(PhotoEffectImageSelection pictures)
{
    /// <summary>Number of photos in a series, after which the subjects repeat.</summary>
    const int PhotosInSeries = 4;

    /// <summary>Zero-based index of the next photo in the series.</summary>
    int photoSelection;

    /// <summary>Clears the photos from the screen and restarts the series.</summary>
    public void Restart()
    {
        photoSelection = 0;
        pictures.ClearPictures();
    }

    public void TakeNext(SnapHappySeaController.AnimalChoice animal)
    {
        pictures.photoChoice = GetPhotoChoice(animal);
        photoSelection = (photoSelection + 1) % PhotosInSeries;
        pictures.DoDelyedPictureEffect(.1f);
    }

    /// <summary>
    /// Returns the index of the picture for the next photo. The animal pictures come first, in the order of
    /// <see cref="SnapHappySeaController.AnimalChoice"/>.
    /// </summary>
    int GetPhotoChoice(SnapHappySeaController.AnimalChoice animal)
    {
        bool showsAnimal = photoSelection == 0 && animal != SnapHappySeaController.AnimalChoice.Invalid;
        if (showsAnimal) return (int)animal;
        int indexFromEnd = photoSelection < 2 ? 2 : 1;
        return pictures.numPhotos - indexFromEnd;
    }
}
