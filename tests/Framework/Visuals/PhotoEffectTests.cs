using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class PhotoEffectTests : PhotoFixture
{
    // Duration of a photo's flight from the camera to its final position, in seconds.
    const float FlightSeconds = .6f;

    static readonly Texture[] pictures = [.. Enumerable.Range(0, 4).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];

    [Fact]
    public void Photo_flies_from_the_camera_to_its_place_above_the_middle()
    {
        var toy = new SceneObject(name: "Toy") { Transform = { Position = new(-3, -2, 0) } }.Transform;
        var effect = AddPhotoEffect(toy);

        effect.DoDelyedPictureEffect(0);
        var frame = Assert.Single(GetVisibleFrames(effect));
        AssertNear(PixelAt(-3, -2), frame.AnchoredPosition, tolerance: 1);

        play.Wait(FlightSeconds);
        AssertNear(GetRestPosition(CanvasHeight), frame.AnchoredPosition, tolerance: .1f);
        Assert.Equal(1, frame.Transform.LocalScale.X);
    }

    [Fact]
    public void First_picture_is_shown_last()
    {
        var effect = AddPhotoEffect(canvas.Transform);

        effect.DoDelyedPictureEffect(0);

        Assert.Equal(pictures[1], GetPhoto(Assert.Single(GetVisibleFrames(effect))));
    }

    [Fact]
    public void Photo_rests_higher_if_the_window_shows_more_above_and_below()
    {
        const int WindowWidth = 960;
        var effect = AddPhotoEffect(canvas.Transform);
        Screen.Resize(WindowWidth, height: 720);

        effect.DoPictureEffect();
        play.Wait(FlightSeconds);

        const float VisibleHeight = 720f * CanvasWidth / WindowWidth;
        AssertNear(GetRestPosition(VisibleHeight), Assert.Single(GetVisibleFrames(effect)).AnchoredPosition, tolerance: .1f);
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

    [Fact]
    public void Chosen_picture_is_shown()
    {
        var effect = TakeSixPhotosOf(picture: 3);

        Assert.All(GetVisibleFrames(effect), frame => Assert.Same(pictures[3], GetPhoto(frame)));
    }

    [Fact]
    public void Five_photos_are_shown_and_leave_together()
    {
        var effect = TakeSixPhotosOf(picture: 3);
        Assert.Equal(5, GetVisibleFrames(effect).Count);

        play.Wait(3);
        Assert.Equal(5, GetVisibleFrames(effect).Count);

        play.Wait(2.4f);
        Assert.Empty(GetVisibleFrames(effect));
    }

    [Fact]
    public void Touched_photo_leaves_to_the_left() => AssertLeaves(drag: new(20, 0), expectedDirection: -Vector2.UnitX);

    [Fact]
    public void Swiped_photo_leaves_with_the_swipe() => AssertLeaves(drag: new(0, 200), expectedDirection: Vector2.UnitY);

    [Fact]
    public void Quick_taps_do_not_keep_a_photo_on_the_screen()
    {
        var effect = AddPhotoEffect(canvas.Transform);
        effect.DoPictureEffect();
        play.Wait(1);
        var position = Assert.Single(GetVisibleFrames(effect)).AnchoredPosition;

        for (int taps = 0; taps < 6; taps++) play.Tap(position).Wait(.1f);

        Assert.Empty(GetVisibleFrames(effect));
    }

    PhotoEffect AddPhotoEffect(Transform photographedFrom) => AddEffect<PhotoEffect>(effect =>
    {
        effect.photos = pictures;
        effect.mobbiCameraTransform = photographedFrom;
    });

    PhotoEffectImageSelection TakeSixPhotosOf(int picture)
    {
        var effect = AddEffect<PhotoEffectImageSelection>(added =>
        {
            added.photos = pictures;
            added.mobbiCameraTransform = added.Transform;
            added.photoChoice = picture;
        });
        for (int i = 0; i < 6; i++)
        {
            effect.DoPictureEffect();
            play.Wait(.3f);
        }
        return effect;
    }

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

    static Texture? GetPhoto(UiRect frame) => frame.Object.Find("Photo")!.Get<UiImage>()!.Texture;

    static Vector2 GetRestPosition(float canvasHeight) => new(CanvasWidth / 2, canvasHeight * .6f);

    static void AssertNear(Vector2 expected, Vector2 actual, float tolerance) =>
        Assert.Equal(expected, actual, (a, b) => Vector2.Distance(a, b) < tolerance);
}
