using Mobbi;
using Toybox.Toys.People;

namespace Toybox.Toys.Effects;

/// <summary>Extension methods that add cameras for taking photos of the scene during play.</summary>
public static class PhotoCameras
{
    // Size of a rendered photo, in pixels. It is larger than on the canvas, so that photos stay sharp on large screens.
    const int RenderWidth = PhotoSetup.Width * 3 / 2;
    const int RenderHeight = PhotoSetup.Height * 3 / 2;

    /// <summary>Adds a camera that renders only when a photo is taken.</summary>
    /// <param name="target">Look-at point of the camera.</param>
    /// <param name="fieldOfView">Field of view, in degrees.</param>
    public static Camera AddPhotoCamera(this Scene scene, Vector3 from, Vector3 target, float fieldOfView = 44)
    {
        var lens = scene.Add("Lens", from);
        lens.Transform.LookAt(target);
        return lens.Add<Camera>(camera =>
        {
            camera.RenderTarget = new(RenderWidth, RenderHeight);
            camera.DrawsEveryFrame = false;
            camera.FieldOfView = fieldOfView;
        });
    }

    /// <summary>Gives a figure a photo camera to hold.</summary>
    public static Photographer WithCamera(this Photographer figure, RenderTexturePhotoEffect photos)
    {
        var camera = Toy.PhotoCamera().Instantiate(figure.Require<RiggedModelRenderer>()[Joint.Body]!, new(0, .66f, .8f), yaw: 180);
        camera.DisableColliders();
        figure.photoEffect = photos;
        figure.cameraTransform = camera.Transform;
        return figure;
    }
}
