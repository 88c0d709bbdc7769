using Toybox.Toys.Sounds;

namespace Mobbi.AmusementPark;

/// <summary>Base class for the amusement park's sub-scenes.</summary>
abstract class ParkSubScene : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => ParkSounds.Book;

    /// <summary>Adds a photographer who visits the scene and takes photos.</summary>
    /// <param name="cameras">Cameras that take turns to take the photos.</param>
    public AP_Photographer AddPhotographer(Vector3 position, params Camera[] cameras)
    {
        // The canvas is close to the camera, so that no object of the scene covers the photos.
        var photos = AddCanvas("Photos", new(1280, 720), distance: 2.5f).AddPhotos(cameras);
        var figure = AddFigure<AP_Photographer>(Characters.Photographer, position);
        figure.WithCamera(photos);
        return figure;
    }

    /// <summary>Returns the hold points of a figure's left and right hands, without the one for both hands.</summary>
    public static List<PropHoldPoint> GetHands(MobbiTottle figure) =>
        figure.Object.GetAllInChildren<PropHoldPoint>(includeInactive: true)
        .FindAll(static hand => hand.holdPosition != HoldPosition.BothHands);
}
