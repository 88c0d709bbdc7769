using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class ScreenCaptureTests
{
    // Duration of a photo's flight from the camera to its place, in seconds.
    const float FlightSeconds = .6f;

    static readonly Texture[] pictures = [.. Enumerable.Range(0, 4).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly UiRoot canvas;
    readonly UiImage flash;

    public ScreenCaptureTests()
    {
        canvas = new SceneObject(name: "Canvas").Add<UiRoot>(static root => root.ReferenceSize = new(1280, 720));
        flash = canvas.Rect.AddChild("Flash").FillParent().Add<UiImage>();
    }

    T AddEffect<T>(Action<T> configure) where T : AbstractPhotoEffect, new()
    {
        var frame = new SceneObject(name: "Frame", isActive: false);
        frame.Add<UiImage>().Rect.Size = new(300, 200);
        var photo = frame.AddChild("Photo").Add<UiImage>();
        frame.Add<RenderTexturePhoto>(framedPhoto => framedPhoto.photoImage = photo);
        var effect = canvas.Rect.AddChild("Photos").FillParent().Object.Add<T>(added =>
        {
            added.framedPicturePrefab = frame;
            added.flashImage = flash;
            added.canvasScaler = canvas;
            configure(added);
        });
        play.Wait(Time.FrameSeconds);
        return effect;
    }

    static List<UiRect> GetVisibleFrames(AbstractPhotoEffect effect) =>
        [.. effect.Transform.Children.Where(frame => frame.Object.IsActive).Select(frame => frame.Get<UiRect>()!)];

    static Texture? GetPhoto(UiRect frame) => frame.Object.Find("Photo")!.Get<UiImage>()!.Texture;

    static void AssertNear(Vector2 expected, Vector2 actual, float tolerance) =>
        Assert.Equal(expected, actual, (a, b) => Vector2.Distance(a, b) < tolerance);

    [Fact]
    public void Photo_flies_from_the_camera_to_its_place_above_the_middle()
    {
        var toy = new SceneObject(name: "Toy") { Transform = { Position = new(-3, -2, 0) } }.Transform;
        var effect = AddPhotoEffect(toy);

        effect.DoDelyedPictureEffect(0);
        var frame = Assert.Single(GetVisibleFrames(effect));
        AssertNear(PixelAt(-3, -2), frame.AnchoredPosition, tolerance: 1);
        // The first picture is shown last.
        Assert.Equal(pictures[1], GetPhoto(frame));

        play.Wait(FlightSeconds);
        AssertNear(GetRestPosition(canvasHeight: 720), frame.AnchoredPosition, tolerance: .1f);
        Assert.Equal(1, frame.Transform.LocalScale.X);
    }

    [Fact]
    public void Photo_rests_higher_if_the_window_shows_more_above_and_below()
    {
        var effect = AddPhotoEffect(canvas.Transform);
        Screen.Resize(width: 960, height: 720);

        effect.DoPictureEffect();
        play.Wait(FlightSeconds);

        AssertNear(GetRestPosition(canvasHeight: 960), Assert.Single(GetVisibleFrames(effect)).AnchoredPosition, tolerance: .1f);
    }

    [Fact]
    public void Screen_flashes_during_a_photo()
    {
        var effect = AddPhotoEffect(canvas.Transform);
        Assert.False(flash.Object.IsActive);

        effect.DoDelyedPictureEffect(0);
        Assert.Equal(1, flash.Colour.Alpha);

        play.Wait(.6f);
        Assert.Equal(.4f, flash.Colour.Alpha, .05f);

        play.Wait(.5f);
        Assert.False(flash.Object.IsActive);
    }

    PhotoEffect AddPhotoEffect(Transform photographedFrom) => AddEffect<PhotoEffect>(effect =>
    {
        effect.photos = pictures;
        effect.mobbiCameraTransform = photographedFrom;
    });

    static Vector2 GetRestPosition(float canvasHeight) => new(1280 / 2, canvasHeight * .6f);

    [Fact]
    public void Oldest_frames_are_reused_for_further_photos_and_all_photos_leave_together()
    {
        var effect = AddEffect<PhotoEffectImageSelection>(added =>
        {
            added.photos = pictures;
            added.mobbiCameraTransform = added.Transform;
            added.photoChoice = 3;
        });

        for (int i = 0; i < 6; i++)
        {
            effect.DoPictureEffect();
            play.Wait(.3f);
        }
        Assert.Equal(5, GetVisibleFrames(effect).Count);
        Assert.All(GetVisibleFrames(effect), frame => Assert.Same(pictures[3], GetPhoto(frame)));

        play.Wait(3);
        Assert.Equal(5, GetVisibleFrames(effect).Count);

        play.Wait(2.4f);
        Assert.Empty(GetVisibleFrames(effect));
    }

    [Fact]
    public void Touched_photo_leaves_to_the_left() => AssertLeaves(drag: new(20, 0), expectedDirection: -Vector2.UnitX);

    [Fact]
    public void Swiped_photo_leaves_with_the_swipe() => AssertLeaves(drag: new(0, 200), expectedDirection: Vector2.UnitY);

    void AssertLeaves(Vector2 drag, Vector2 expectedDirection)
    {
        var effect = AddPhotoEffect(canvas.Transform);
        effect.DoPictureEffect();
        play.Wait(1);
        var frame = Assert.Single(GetVisibleFrames(effect));
        var startPosition = frame.AnchoredPosition;

        play.Touch(startPosition).MoveTo(startPosition + drag).Lift().Wait(.8f);
        AssertNear(expectedDirection, Vector2.Normalize(frame.AnchoredPosition - startPosition), tolerance: .01f);

        play.Wait(.3f);
        Assert.Empty(GetVisibleFrames(effect));
    }

    const int FirstPhotoWidth = 8;
    const int SecondPhotoWidth = 9;

    static Camera AddSnapCamera(int width) => new SceneObject(name: "Snap").Add<Camera>(camera =>
    {
        camera.RenderTarget = new(width, height: 8);
        camera.DrawsEveryFrame = false;
    });

    RenderTexturePhotoEffect AddEffectWithTwoCameras()
    {
        Camera[] cameras = [AddSnapCamera(FirstPhotoWidth), AddSnapCamera(SecondPhotoWidth)];
        return AddEffect<RenderTexturePhotoEffect>(added => added.snapCameras = cameras);
    }

    static IEnumerable<Texture?> GetPhotos(RenderTexturePhotoEffect effect) =>
        effect.Transform.Children.Select(frame => frame.Require<RenderTexturePhoto>().photoImage.Texture);

    [Fact]
    public void Cameras_take_photos_in_turn_unless_one_is_chosen()
    {
        var effect = AddEffectWithTwoCameras();
        effect.TakePhoto(default, 7);
        play.Wait(.1f);
        effect.TakePhoto(default);
        play.Wait(.1f);
        effect.TakePhoto(default, effect.snapCameras[1]);
        play.Wait(1);
        Assert.Equal([FirstPhotoWidth, SecondPhotoWidth, SecondPhotoWidth], GetPhotos(effect).Select(photo => photo!.Width));
    }

    [Fact]
    public void Each_photo_is_reported_when_it_was_cleared()
    {
        var effect = AddEffectWithTwoCameras();
        int clearedPhotos = 0;
        effect.OnPhotosCleared += () => clearedPhotos++;
        for (int i = 0; i < 3; i++)
        {
            effect.TakePhoto(default);
            play.Wait(.1f);
        }
        play.Wait(1);

        effect.ClearPhotos();
        play.Wait(1.5f);
        Assert.Equal(3, clearedPhotos);
        Assert.All(GetPhotos(effect), Assert.Null);
    }

    [Fact]
    public void Photos_and_flash_disappear_when_the_effect_is_deactivated()
    {
        var effect = AddEffectWithTwoCameras();
        effect.TakePhoto(default);
        play.Wait(.2f);
        effect.Object.IsActive = false;
        effect.Object.IsActive = true;
        Assert.Empty(GetVisibleFrames(effect));
        Assert.False(flash.Object.IsActive);
    }
}
