using Mobbi;
using Toybox.Toys.People;

namespace Toybox.Toys.Effects;

/// <summary>What it takes to take photos: framed pictures before everything, and lenses that see what is photographed.</summary>
public static class PhotoSetup
{
    const int Width = 512;
    const int Height = 340;

    /// <param name="canvas">1280 by 720 of its units always show.</param>
    public static RenderTexturePhotoEffect AddPhotos(this UiRoot canvas, params Camera[] lenses) =>
        canvas.AddPhotos<RenderTexturePhotoEffect>(lenses);

    /// <inheritdoc cref="AddPhotos(UiRoot, Camera[])"/>
    public static T AddPhotos<T>(this UiRoot canvas, params Camera[] lenses) where T : RenderTexturePhotoEffect, new()
    {
        var (flash, frame, paper) = canvas.AddFrame();
        frame.Add<RenderTexturePhoto>(it => it.photoImage = paper);
        return canvas.Rect.Add("Album").Fill().Object.Add<T>(it =>
        {
            it.framedPicturePrefab = frame;
            it.flashImage = flash;
            it.canvasScaler = canvas;
            it.picturePoolSize = 5;
            it.snapCameras = lenses;
        });
    }

    /// <summary>The same for photos that are there already: they come in turn.</summary>
    /// <param name="camera">They fly out of it.</param>
    /// <param name="ground">What is behind everybody: see <see cref="CreateBackground"/>.</param>
    /// <param name="subjects">Who is on them.</param>
    public static PhotoEffect AddPhotos(this UiRoot canvas, Transform camera, Texture ground, params Portrait[] subjects) =>
        canvas.AddPhotos<PhotoEffect>(camera, ground, subjects);

    /// <inheritdoc cref="AddPhotos(UiRoot, Transform, Texture, Portrait[])"/>
    public static T AddPhotos<T>(this UiRoot canvas, Transform camera, Texture ground, params Portrait[] subjects)
        where T : PhotoEffect, new()
    {
        var (flash, frame, paper) = canvas.AddFrame();
        paper.Texture = ground;
        paper.Rect.Add("Subject").Fill().Add<UiImage>(static it => it.ReceivesTouches = false);
        return canvas.Rect.Add("Album").Fill().Object.Add<T>(it =>
        {
            it.framedPicturePrefab = frame;
            it.flashImage = flash;
            it.canvasScaler = canvas;
            it.mobbiCameraTransform = camera;
            it.photos = [.. subjects.Select(static subject => (subject with { Width = Width, Height = Height }).Take())];
            it.aSource = it.Add<SoundSource>();
            it.takingPhotoAudioCLip = Sound.Clip("camera_click");
            it.clearPhotosClip = Sound.Clip("photo_swish");
        });
    }

    /// <summary>The ground of photos, from the inside of an SVG file of 512 by 340.</summary>
    public static Texture CreateBackground(string shapes) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {Width} {Height}'>{shapes}</svg>", Width, Height);

    /// <summary>Sees one thing from one side, whenever a photo is taken.</summary>
    public static Camera AddPhotoCamera(this Scene scene, Vector3 from, Vector3 position, float field = 44)
    {
        var lens = scene.Add("Lens", from);
        lens.Transform.LookAt(position);
        return lens.Add<Camera>(it =>
        {
            it.Target = new(768, 510);
            it.DrawsEveryFrame = false;
            it.FieldOfView = field;
        });
    }

    /// <summary>What all photos are copied from, and the light that they are taken with.</summary>
    static (UiImage Flash, SceneObject Frame, UiImage Paper) AddFrame(this UiRoot canvas)
    {
        var flash = canvas.Rect.Add("Flash").Fill().Add<UiImage>();
        var frame = new SceneObject("Frame", canvas.Transform, isActive: false);
        frame.Add<UiImage>(static it => it.StyleAsPlate(Palette.Milk)).Rect.Size = new(560, 400);
        var paper = frame.Require<UiRect>().Add("Photo", new(Width, Height)).Add<UiImage>(static it => it.ReceivesTouches = false);
        return (flash, frame, paper);
    }

    /// <summary>Puts a camera between the hands of a small figure.</summary>
    public static Photographer WithCamera(this Photographer figure, RenderTexturePhotoEffect photos)
    {
        var camera = Toy.PhotoCamera().Instantiate(figure.Require<RiggedModelRenderer>()[Joint.Body]!, new(0, .66f, .8f), yaw: 180);
        camera.Untouchable();
        figure.photoEffect = photos;
        figure.cameraTransform = camera.Transform;
        return figure;
    }
}
