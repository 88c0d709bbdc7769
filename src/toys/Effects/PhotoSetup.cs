using Mobbi;
using Toybox.Toys.People;

namespace Toybox.Toys.Effects;

/// <summary>Extension methods that set up photos: the framed pictures on the canvas, and the cameras that take them.</summary>
public static class PhotoSetup
{
    const int Width = 512;
    const int Height = 340;

    /// <summary>Adds photos that are taken during play by cameras in the scene.</summary>
    /// <param name="canvas">Canvas of the photos, of which at least 1280 by 720 units must be visible.</param>
    public static RenderTexturePhotoEffect AddPhotos(this UiRoot canvas, params Camera[] cameras) =>
        canvas.AddPhotos<RenderTexturePhotoEffect>(cameras);

    /// <inheritdoc cref="AddPhotos(UiRoot, Camera[])"/>
    public static T AddPhotos<T>(this UiRoot canvas, params Camera[] cameras) where T : RenderTexturePhotoEffect, new()
    {
        var (flash, frame, photoImage) = canvas.AddFrame();
        frame.Add<RenderTexturePhoto>(photo => photo.photoImage = photoImage);
        return canvas.Rect.AddChild("Album").FillParent().Object.Add<T>(album =>
        {
            album.framedPicturePrefab = frame;
            album.flashImage = flash;
            album.canvasScaler = canvas;
            album.picturePoolSize = 5;
            album.snapCameras = cameras;
        });
    }

    /// <summary>Adds photos that fly out of a camera one after another. They are rendered in advance.</summary>
    /// <param name="camera">Object from which the photos fly out.</param>
    /// <param name="background">Background of all photos. See <see cref="CreateBackground"/>.</param>
    /// <param name="subjects">Characters in the photos, one for each photo.</param>
    public static PhotoEffect AddPhotos(this UiRoot canvas, Transform camera, Texture background, params Portrait[] subjects) =>
        canvas.AddPhotos<PhotoEffect>(camera, background, subjects);

    /// <inheritdoc cref="AddPhotos(UiRoot, Transform, Texture, Portrait[])"/>
    public static T AddPhotos<T>(this UiRoot canvas, Transform camera, Texture background, params Portrait[] subjects)
        where T : PhotoEffect, new()
    {
        var (flash, frame, photoImage) = canvas.AddFrame();
        photoImage.Texture = background;
        photoImage.Rect.AddChild("Subject").FillParent().Add<UiImage>(static image => image.ReceivesTouches = false);
        return canvas.Rect.AddChild("Album").FillParent().Object.Add<T>(album =>
        {
            album.framedPicturePrefab = frame;
            album.flashImage = flash;
            album.canvasScaler = canvas;
            album.mobbiCameraTransform = camera;
            album.photos = [.. subjects.Select(static subject => (subject with { Width = Width, Height = Height }).CreateTexture())];
            album.aSource = album.Add<SoundSource>();
            album.takingPhotoAudioCLip = Sound.GetClip("camera_click");
            album.clearPhotosClip = Sound.GetClip("photo_swish");
        });
    }

    /// <summary>Renders a background for photos from SVG elements, in a view box of 512 by 340.</summary>
    public static Texture CreateBackground(string shapes) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Width} {Height}'>{shapes}</svg>", Width, Height);

    /// <summary>Adds a camera that only renders when a photo is taken.</summary>
    /// <param name="target">Point at which the camera looks.</param>
    /// <param name="fieldOfView">Field of view, in degrees.</param>
    public static Camera AddPhotoCamera(this Scene scene, Vector3 from, Vector3 target, float fieldOfView = 44)
    {
        var lens = scene.Add("Lens", from);
        lens.Transform.LookAt(target);
        return lens.Add<Camera>(camera =>
        {
            camera.RenderTarget = new(Width * 3 / 2, Height * 3 / 2);
            camera.DrawsEveryFrame = false;
            camera.FieldOfView = fieldOfView;
        });
    }

    /// <summary>Adds the camera flash, and the inactive template of a framed photo, to a canvas.</summary>
    static (UiImage Flash, SceneObject Frame, UiImage Photo) AddFrame(this UiRoot canvas)
    {
        var flash = canvas.Rect.AddChild("Flash").FillParent().Add<UiImage>();
        var frame = new SceneObject(name: "Frame", canvas.Transform, isActive: false);
        frame.Add<UiImage>(static image => image.StyleAsPanel(Palette.Milk)).Rect.Size = new(560, 400);
        var photoRect = frame.Require<UiRect>().AddChild("Photo", new(Width, Height));
        var photo = photoRect.Add<UiImage>(static image => image.ReceivesTouches = false);
        return (flash, frame, photo);
    }

    /// <summary>Puts a photo camera into the hands of a small figure.</summary>
    public static Photographer WithCamera(this Photographer figure, RenderTexturePhotoEffect photos)
    {
        var camera = Toy.PhotoCamera().Instantiate(figure.Require<RiggedModelRenderer>()[Joint.Body]!, new(0, .66f, .8f), yaw: 180);
        camera.DisableColliders();
        figure.photoEffect = photos;
        figure.cameraTransform = camera.Transform;
        return figure;
    }
}
