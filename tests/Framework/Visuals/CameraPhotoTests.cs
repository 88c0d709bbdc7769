using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Tests for photos taken by two cameras in the scene. The width of a photo reveals which camera took it.</summary>
public sealed class CameraPhotoTests : PhotoFixture
{
    const int FirstPhotoWidth = 8;
    const int SecondPhotoWidth = 9;

    readonly RenderTexturePhotoEffect effect;

    public CameraPhotoTests()
    {
        Camera[] cameras = [AddSnapCamera(FirstPhotoWidth), AddSnapCamera(SecondPhotoWidth)];
        effect = AddEffect<RenderTexturePhotoEffect>(added => added.snapCameras = cameras);
    }

    IEnumerable<Texture?> Photos => effect.Transform.Children.Select(frame => frame.Require<RenderTexturePhoto>().photoImage.Texture);

    IEnumerable<int> PhotoWidths => Photos.Select(photo => photo!.Width);

    [Fact]
    public void Cameras_take_photos_in_turn()
    {
        TakePhotos(() => effect.TakePhoto(default), () => effect.TakePhoto(default), () => effect.TakePhoto(default));

        Assert.Equal([FirstPhotoWidth, SecondPhotoWidth, FirstPhotoWidth], PhotoWidths);
    }

    [Fact]
    public void Chosen_camera_takes_the_photo()
    {
        var (first, second) = (effect.snapCameras[0], effect.snapCameras[1]);

        TakePhotos(
            () => effect.TakePhoto(default, second),
            () => effect.TakePhoto(default, second),
            () => effect.TakePhoto(default, first));

        Assert.Equal([SecondPhotoWidth, SecondPhotoWidth, FirstPhotoWidth], PhotoWidths);
    }

    [Fact]
    public void First_camera_takes_the_photo_if_the_index_is_invalid()
    {
        TakePhotos(() => effect.TakePhoto(default), () => effect.TakePhoto(default, 7), () => effect.TakePhoto(default));

        Assert.Equal([FirstPhotoWidth, FirstPhotoWidth, SecondPhotoWidth], PhotoWidths);
    }

    [Fact]
    public void Each_photo_is_reported_when_it_was_cleared()
    {
        int clearedPhotos = 0;
        effect.OnPhotosCleared += () => clearedPhotos++;
        TakePhotos(() => effect.TakePhoto(default), () => effect.TakePhoto(default), () => effect.TakePhoto(default));

        effect.ClearPhotos();
        play.Wait(1.5f);

        Assert.Equal(3, clearedPhotos);
        Assert.All(Photos, Assert.Null);
    }

    [Fact]
    public void Photos_and_flash_disappear_when_the_effect_is_deactivated()
    {
        effect.TakePhoto(default);
        play.Wait(.2f);

        effect.Object.IsActive = false;
        effect.Object.IsActive = true;

        Assert.Empty(GetVisibleFrames(effect));
        Assert.False(flash.Object.IsActive);
    }

    /// <summary>Takes photos in quick succession, and waits until all of them have reached their final positions.</summary>
    void TakePhotos(params Action[] takes)
    {
        foreach (var takePhoto in takes)
        {
            takePhoto();
            play.Wait(.1f);
        }
        play.Wait(1);
    }

    static Camera AddSnapCamera(int width) => new SceneObject(name: "Snap").Add<Camera>(camera =>
    {
        camera.RenderTarget = new(width, height: 8);
        camera.DrawsEveryFrame = false;
    });
}
