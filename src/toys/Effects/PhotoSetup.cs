using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>Extension methods that add framed photos to a canvas. For the cameras that take them, see <see cref="PhotoCameras"/>.</summary>
public static class PhotoSetup
{
    /// <summary>Width of a photo on the canvas, in canvas units.</summary>
    internal const int Width = 512;

    /// <summary>Height of a photo on the canvas, in canvas units.</summary>
    internal const int Height = 340;

    const int MaxVisiblePhotos = 5;

    static readonly Vector2 frameSize = new(560, 400);

    /// <summary>Adds photos that are taken during play by cameras in the scene.</summary>
    /// <param name="canvas">Canvas of the photos, of which at least 1280 by 720 units must be visible.</param>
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

    /// <summary>Renders a background for photos from SVG elements, in a view box of 512 by 340.</summary>
    public static Texture CreateBackground(string shapes) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Width} {Height}'>{shapes}</svg>", Width, Height);

    /// <summary>Parts that a photo effect needs on its canvas.</summary>
    /// <param name="Flash">Image that covers the screen while a photo is taken.</param>
    /// <param name="Frame">Inactive template of a framed photo.</param>
    /// <param name="Photo">Image in the frame.</param>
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
