using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>Extension methods that add framed photos to a canvas. See <see cref="PhotoCameras"/> for cameras that take photos.</summary>
public static class PhotoSetup
{
    /// <summary>Width of a photo, in canvas units.</summary>
    internal const int Width = 512;

    /// <summary>Height of a photo, in canvas units.</summary>
    internal const int Height = 340;

    const int MaxVisiblePhotos = 5;

    static readonly Vector2 frameSize = new(560, 400);

    /// <summary>Adds an effect that shows framed photos taken by cameras in the scene.</summary>
    /// <param name="canvas">Canvas for the photos. At least 1280 by 720 units of it must be visible.</param>
    public static RenderTexturePhotoEffect AddPhotos(this UiRoot canvas, params Camera[] cameras) =>
        canvas.AddPhotos<RenderTexturePhotoEffect>(cameras);

    /// <inheritdoc cref="AddPhotos(UiRoot, Camera[])"/>
    public static T AddPhotos<T>(this UiRoot canvas, params Camera[] cameras) where T : RenderTexturePhotoEffect, new()
    {
        var (flash, frame, photoImage) = canvas.AddFlashAndFrame();
        frame.Add<RenderTexturePhoto>(photo => photo.photoImage = photoImage);
        return canvas.Rect.AddChild("Album").FillParent().Object.Add<T>(album =>
        {
            album.framedPicturePrefab = frame;
            album.flashImage = flash;
            album.canvasScaler = canvas;
            album.picturePoolSize = MaxVisiblePhotos;
            album.snapCameras = cameras;
        });
    }

    /// <summary>Adds an effect in which pre-rendered photos fly out of a camera one after another.</summary>
    /// <param name="camera">Object from which the photos fly out.</param>
    /// <param name="background">Background of all photos. See <see cref="CreateBackground"/>.</param>
    /// <param name="subjects">Characters to show, one per photo.</param>
    public static PhotoEffect AddPhotos(this UiRoot canvas, Transform camera, Texture background, params Portrait[] subjects) =>
        canvas.AddPhotos<PhotoEffect>(camera, background, subjects);

    /// <inheritdoc cref="AddPhotos(UiRoot, Transform, Texture, Portrait[])"/>
    public static T AddPhotos<T>(this UiRoot canvas, Transform camera, Texture background, params Portrait[] subjects)
        where T : PhotoEffect, new()
    {
        var (flash, frame, photoImage) = canvas.AddFlashAndFrame();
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

    /// <summary>Renders a photo background from SVG elements, with a view box of 512 by 340.</summary>
    public static Texture CreateBackground(string shapes) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Width} {Height}'>{shapes}</svg>", Width, Height);

    /// <summary>UI elements shared by all photo effects.</summary>
    /// <param name="Flash">Full-screen image for the camera flash.</param>
    /// <param name="Frame">Inactive prefab of a framed photo.</param>
    /// <param name="Photo">Image inside the frame.</param>
    readonly record struct PhotoParts(UiImage Flash, SceneObject Frame, UiImage Photo);

    static PhotoParts AddFlashAndFrame(this UiRoot canvas)
    {
        var flash = canvas.Rect.AddChild("Flash").FillParent().Add<UiImage>();
        var frame = new SceneObject(name: "Frame", canvas.Transform, isActive: false);
        frame.Add<UiImage>(static image => image.StyleAsPanel(Palette.Milk)).Rect.Size = frameSize;
        var photoRect = frame.Require<UiRect>().AddChild("Photo", new(Width, Height));
        var photo = photoRect.Add<UiImage>(static image => image.ReceivesTouches = false);
        return new(flash, frame, photo);
    }
}
