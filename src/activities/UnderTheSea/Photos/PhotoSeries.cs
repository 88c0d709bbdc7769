namespace Mobbi.UnderTheSea;

/// <summary>
/// Series of photos that the diver takes. The first photo shows the visiting animal, if there is one, and the others show the sea.
/// </summary>
sealed class PhotoSeries(PhotoEffectImageSelection pictures)
{
    /// <summary>Number of photos in a series. The next series shows the same subjects again.</summary>
    const int PhotosInSeries = 4;

    /// <summary>Index of the next photo within the series, from 0 to 3.</summary>
    int photoSelection;

    /// <summary>Removes the photos from the screen, and starts the series again.</summary>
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

    /// <summary>Returns the index of the next photo's picture. The pictures of the animals come first, in the order of the enum.</summary>
    int GetPhotoChoice(SnapHappySeaController.AnimalChoice animal)
    {
        bool showsAnimal = photoSelection == 0 && animal != SnapHappySeaController.AnimalChoice.Invalid;
        if (showsAnimal) return (int)animal;
        int indexFromEnd = photoSelection < 2 ? 2 : 1;
        return pictures.numPhotos - indexFromEnd;
    }
}
