namespace Toybox;

/// <summary>Draws one picture of the world into a file, without a display.</summary>
public static class Photo
{
    public static void Save(string path, Quality quality)
    {
        var camera = Camera.Main ?? throw new InvalidOperationException("The scene has no camera.");
        using var window = new Window("Toybox", 64, 64, offscreen: true);
        using var canvas = new Canvas(window.GL, Screen.Width, Screen.Height, quality);
        new WorldRenderer(window.GL, quality).Draw(camera, canvas.Target, canvas.Width, canvas.Height);
        using var ui = new UiPainter(window.GL);
        ui.DrawInWorld(camera, canvas.Target, canvas.Width, canvas.Height);
        canvas.Finish(camera);
        ui.Draw(canvas.Finished, canvas.Width, canvas.Height);
        using var picture = PictureFile.Read(window.GL, canvas, camera);
        PictureFile.Save(picture, path);
    }
}
