namespace Mobbi.RacingCars;

/// <summary>Extension method that adds the toy camera for taking photos of the award ceremony.</summary>
static class PhotoCorner
{
    /// <summary>Adds the toy camera that the player taps, and the three scene cameras that render the photos.</summary>
    public static TRPY_RenderTexturePhotoEffect AddToyCamera(this Scene scene, UiRoot canvas, SceneController_TRPY ceremony)
    {
        var photoCamera = scene.Add("Photo camera", new(1.85f, 0, -3));
        photoCamera.WithBoxCollider(new(1, 1.3f, .8f), new(0, .65f, 0));
        // The camera is low, so that it does not cover the number of the third step.
        var cameraOnTripod = photoCamera.AddChild("Camera on tripod");
        scene.Add(CeremonyProps.Tripod, scale: .42f, parent: cameraOnTripod.Transform);
        var cameraBody =
            scene.Add(Toy.PhotoCamera(Palette.Lagoon), new(0, .44f, 0), yaw: -32, scale: 1.4f, parent: cameraOnTripod.Transform);
        cameraOnTripod.DisableColliders();
        var photos = canvas.AddPhotos<TRPY_RenderTexturePhotoEffect>(
            scene.AddPhotoCamera(new(0, 3, -7.5f), new(0, 1.5f, 1)),
            scene.AddPhotoCamera(new(-1.8f, 2.5f, -5), new(-.6f, 1.6f, 1.4f)),
            scene.AddPhotoCamera(new(2, 2.2f, -5), new(.7f, 1.5f, 1.4f)));
        photos.cameraObject = cameraOnTripod;
        photos.props = [ceremony.trophy, .. ceremony.cars.Select(static car => car.carProp)];
        photoCamera.Add<SnapHappy_TRPY>(component =>
        {
            component.draggingPlane = photoCamera.Transform.Position;
            component.cameraTransform = cameraBody.Transform;
            component.photoEffect = photos;
        });
        return photos;
    }
}
