namespace Toybox;

/// <summary>Draws one picture of the world into a file, without a display.</summary>
public static class Photo
{
    public static void Save(string path, Quality quality)
    {
        var camera = Camera.Main ?? throw new InvalidOperationException("The scene has no camera.");
        using var window = new Window("Toybox", 64, 64, offscreen: true);
        using var easel = new Easel(window.GL);
        using var picture = PictureFile.Read(window.GL, easel.Paint(quality), camera);
        PictureFile.Save(picture, path);
    }
}
