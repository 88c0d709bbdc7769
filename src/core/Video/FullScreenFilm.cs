namespace Quillmark.VideoPlayer;

/// <summary>Plays a full-screen video until it ends or the player touches the screen.</summary>
public sealed class FullScreenFilm : Component, IPointerDown
{
    FilmPlayer player = null!;

    /// <summary>Plays a packaged video file in full screen.</summary>
    /// <param name="path">Path of the video file.</param>
    /// <param name="background">Background colour until the first frame is ready.</param>
    public static void Play(string path, RgbaColour background)
    {
        var root = new SceneObject(name: "Full-screen film").Add<UiRoot>(root => root.SortingOrder = 9000);
        root.Rect.Add<UiImage>(image => image.Colour = background);
        var picture = root.Rect.AddChild("Picture").FillParent().Add<UiImage>();
        var film = root.Add<FullScreenFilm>();
        film.player = root.Add<FilmPlayer>(player =>
        {
            player.Screen = picture;
            player.Path = path;
        });
        film.player.EndReached += film.Close;
        film.player.Failed += film.Close;
        ScreenWakeLock.IsHeld = true;
        film.player.Play();
    }

    public void OnPointerDown(PointerEvent pointer) => Close();

    protected override void OnDestroyed() => ScreenWakeLock.IsHeld = false;

    void Close() => Object.Destroy();
}
