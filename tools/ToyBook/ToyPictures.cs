namespace Toybox.ToyBook;

/// <summary>Renders the pictures of the toys in the catalogue.</summary>
sealed class ToyPictures : IDisposable
{
    const string Folder = "docs/toys";

    readonly bool keepsExisting;
    readonly Window window;
    readonly FrameRenderer renderer;

    /// <param name="keepsExisting">Whether to keep existing pictures, and render only the missing ones.</param>
    public ToyPictures(bool keepsExisting)
    {
        this.keepsExisting = keepsExisting;
        Directory.CreateDirectory(Folder);
        if (!keepsExisting)
            foreach (string file in Directory.GetFiles(Folder)) File.Delete(file);
        Screen.Resize(width: 200, height: 150);
        window = new("Toybox", width: 64, height: 64, offscreen: true);
        renderer = new(window.GL);
    }

    public void Dispose()
    {
        renderer.Dispose();
        window.Dispose();
    }

    /// <summary>Saves a picture of a toy, and returns its path relative to the pages.</summary>
    public string Save(Toy toy, string name)
    {
        string file = name.Replace(' ', '-') + ".jpg";
        if (!keepsExisting || !File.Exists($"{Folder}/{file}")) Draw(toy, $"{Folder}/{file}");
        return $"toys/{file}";
    }

    void Draw(Toy toy, string path)
    {
        World.Start();
        Scenes.Open(new ToyPageScene(toy));
        World.Simulate(.5f);
        using var bitmap = FramebufferReader.Read(renderer.Render(Quality.High), Camera.Main!);
        ImageFile.Save(bitmap, path);
    }
}
