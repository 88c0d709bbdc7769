using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class ScreenCaptureTests
{
    static readonly Texture[] pictures = [.. Enumerable.Range(0, 4).Select(_ => Texture.FromPixels(1, 1, new byte[4]))];

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly UiRoot canvas;
    readonly UiImage flash;

    public ScreenCaptureTests()
    {
        canvas = new SceneObject("Canvas").Add<UiRoot>(static it => it.ReferenceSize = new(1280, 720));
        flash = canvas.Rect.AddChild("Flash").FillParent().Add<UiImage>();
    }

    T AddEffect<T>(Action<T> configure) where T : AbstractPhotoEffect, new()
    {
        var frame = new SceneObject("Frame", isActive: false);
        frame.Add<UiImage>().Rect.Size = new(300, 200);
        var photo = frame.AddChild("Photo").Add<UiImage>();
        frame.Add<RenderTexturePhoto>(it => it.photoImage = photo);
        var effect = canvas.Rect.AddChild("Photos").FillParent().Object.Add<T>(it =>
        {
            it.framedPicturePrefab = frame;
            it.flashImage = flash;
            it.canvasScaler = canvas;
            configure(it);
        });
        play.Wait(Time.FrameSeconds);
        return effect;
    }

    static List<UiRect> Shown(AbstractPhotoEffect effect) =>
        [.. effect.Transform.Children.Where(it => it.Object.IsActive).Select(it => it.Get<UiRect>()!)];

    static Texture? PhotoOn(UiRect frame) => frame.Object.Find("Photo")!.Get<UiImage>()!.Texture;

    [Fact]
    public void A_photo_flashes_and_flies_from_the_camera_to_the_middle()
    {
        var toy = new SceneObject("Toy") { Transform = { Position = new(-3, -2, 0) } }.Transform;
        var effect = AddEffect<PhotoEffect>(it => (it.photos, it.mobbiCameraTransform) = (pictures, toy));
        Assert.False(flash.Object.IsActive);
        effect.DoDelyedPictureEffect(0);
        var frame = Assert.Single(Shown(effect));
        Assert.Equal(PixelAt(-3, -2), frame.AnchoredPosition, (a, b) => Vector2.Distance(a, b) < 1);
        Assert.Equal(1, flash.Colour.Alpha);
        Assert.Equal(pictures[1], PhotoOn(frame));
        play.Wait(.6f);
        Assert.Equal(new(640, 432), frame.AnchoredPosition, (a, b) => Vector2.Distance(a, b) < .1f);
        Assert.Equal(1, frame.Transform.LocalScale.X);
        Assert.Equal(.4f, flash.Colour.Alpha, .05f);
        play.Wait(.5f);
        Assert.False(flash.Object.IsActive);

        // A window of another shape shows more above and below.
        Screen.Resize(960, 720);
        effect.DoPictureEffect();
        play.Wait(.6f);
        Assert.Equal(new(640, 576), Shown(effect)[^1].AnchoredPosition, (a, b) => Vector2.Distance(a, b) < .1f);
    }

    [Fact]
    public void More_photos_than_places_use_the_oldest_again_and_all_leave_together()
    {
        var effect = AddEffect<PhotoEffectImageSelection>(it => (it.photos, it.mobbiCameraTransform, it.photoChoice) =
            (pictures, it.Transform, 3));
        for (int i = 0; i < 6; i++, play.Wait(.3f)) effect.DoPictureEffect();
        Assert.Equal(5, Shown(effect).Count);
        Assert.All(Shown(effect), it => Assert.Same(pictures[3], PhotoOn(it)));
        play.Wait(3);
        Assert.Equal(5, Shown(effect).Count);
        play.Wait(2.4f);
        Assert.Empty(Shown(effect));
    }

    [Theory]
    [InlineData(20, 0, -1, 0)]
    [InlineData(0, 200, 0, 1)]
    public void A_touch_sends_them_to_the_left_and_a_swipe_its_own_way(float x, float y, float wayX, float wayY)
    {
        var effect = AddEffect<PhotoEffect>(it => (it.photos, it.mobbiCameraTransform) = (pictures, it.Transform));
        effect.DoPictureEffect();
        play.Wait(1);
        var frame = Assert.Single(Shown(effect));
        var previous = frame.AnchoredPosition;
        int pointerId = play.Press(frame.AnchoredPosition);
        play.Move(pointerId, frame.AnchoredPosition + new Vector2(x, y)).Release(pointerId).Wait(.8f);
        Assert.Equal(new(wayX, wayY), Vector2.Normalize(frame.AnchoredPosition - previous), (a, b) => Vector2.Distance(a, b) < .01f);
        play.Wait(.3f);
        Assert.Empty(Shown(effect));
    }

    [Fact]
    public void Real_photos_take_turns_among_the_cameras_and_tell_when_they_go()
    {
        Camera[] cameras = [.. Enumerable.Range(0, 2).Select(i => new SceneObject("Snap").Add<Camera>(it =>
            (it.RenderTarget, it.DrawsEveryFrame) = (new(8 + i, 8), false)))];
        int cleared = 0;
        var effect = AddEffect<RenderTexturePhotoEffect>(it =>
        {
            it.snapCameras = cameras;
            it.OnPhotosCleared += () => cleared++;
        });
        effect.TakePhoto(default, 7);
        play.Wait(.1f);
        effect.TakePhoto(default);
        play.Wait(.1f);
        effect.TakePhoto(default, cameras[1]);
        play.Wait(1);
        Assert.Equal([8, 9, 9], effect.Transform.Children.Select(it => it.Get<RenderTexturePhoto>()!.photoImage.Texture!.Width));
        effect.ClearPhotos();
        play.Wait(1.5f);
        Assert.Equal(3, cleared);
        Assert.All(effect.Transform.Children, it => Assert.Null(it.Get<RenderTexturePhoto>()!.photoImage.Texture));

        effect.TakePhoto(default);
        play.Wait(.2f);
        effect.Object.IsActive = false;
        effect.Object.IsActive = true;
        Assert.Empty(Shown(effect));
        Assert.False(flash.Object.IsActive);
    }
}
