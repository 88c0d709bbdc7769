using Toybox.Toys.Effects;
using Toybox.Toys.Household;

namespace Mobbi.SpaceExplorers;

/// <summary>Crew photos that fly across the screen when the player taps the camera among the cargo items.</summary>
static class PhotoPrefab
{
    /// <summary>Adds the crew photo effect to the sub-scene.</summary>
    public static PhotoEffect AddTo(Scene scene)
    {
        var canvas = scene.Add<UiRoot>(name: "Photos");
        canvas.ReferenceSize = new(1280, 720);
        var frame = AddFrameTemplate(canvas);
        return canvas.Rect.AddChild("Album").FillParent().Object.Add<PhotoEffect>(effect =>
        {
            effect.framedPicturePrefab = frame;
            effect.flashImage = canvas.Rect.AddChild("Flash").FillParent().Add<UiImage>();
            effect.canvasScaler = canvas;
            effect.aSource = canvas.Object.Add<SoundSource>();
            effect.takingPhotoAudioCLip = Sound.GetClip("camera_click");
            effect.clearPhotosClip = Sound.GetClip("photo_swish");
            effect.photos =
            [
                CreatePhoto(Toy.RoundPerson(Crew.Female), SpaceClips.Boosting, yaw: 150),
                CreatePhoto(Toy.RoundPerson(Crew.Pug), WavingClips.Waving, yaw: 175),
                CreatePhoto(Toy.Planet(new(0xD9588E), new(0xF29A6A)), pose: null, yaw: 0),
                CreatePhoto(Toy.RoundPerson(Crew.Male), FeelingClips.Cheering, yaw: 190),
            ];
        });
    }

    static SceneObject AddFrameTemplate(UiRoot canvas)
    {
        Vector2 photoSize = new(400, 280);
        Vector2 photoPosition = new(0, 8);
        var frame = canvas.Rect.AddChild("Frame", new(440, 336)).Add<UiImage>(static image => image.StyleAsPanel(Palette.Milk));
        frame.Rect.AddChild("Paper", photoSize, photoPosition).Add<UiImage>(static image => image.Colour = new Colour(0x3A2C7A));
        frame.Rect.AddChild("Photo", photoSize, photoPosition).Add<UiImage>();
        frame.Object.IsActive = false;
        return frame.Object;
    }

    static Texture CreatePhoto(Toy toy, Clip? pose, float yaw) =>
        new Portrait(toy) { Width = 400, Height = 280, Yaw = yaw, PoseClip = pose, PoseTime = .6f }.CreateTexture();
}
