using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of framed photos that appear on the screen after a flash.</summary>
public abstract class PhotoFixture
{
    protected const int CanvasWidth = 1280;
    protected const int CanvasHeight = 720;

    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    protected readonly UiRoot canvas;
    protected readonly UiImage flash;

    protected PhotoFixture()
    {
        canvas = new SceneObject(name: "Canvas").Add<UiRoot>(static root => root.ReferenceSize = new(CanvasWidth, CanvasHeight));
        flash = canvas.Rect.AddChild("Flash").FillParent().Add<UiImage>();
    }

    protected T AddEffect<T>(Action<T> configure) where T : AbstractPhotoEffect, new()
    {
        var frame = CreateFrame();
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

    protected static List<UiRect> GetVisibleFrames(AbstractPhotoEffect effect) =>
        [.. effect.Transform.Children.Where(frame => frame.Object.IsActive).Select(frame => frame.Require<UiRect>())];

    static SceneObject CreateFrame()
    {
        var frame = new SceneObject(name: "Frame", isActive: false);
        frame.Add<UiImage>().Rect.Size = new(300, 200);
        var photo = frame.AddChild("Photo").Add<UiImage>();
        frame.Add<RenderTexturePhoto>(framedPhoto => framedPhoto.photoImage = photo);
        return frame;
    }
}
