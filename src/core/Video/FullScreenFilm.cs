namespace Quillmark.VideoPlayer;

/// <summary>Shows a film over everything else until it ends or somebody touches it.</summary>
public sealed class FullScreenFilm : Component, IPointerDown
{
    FilmPlayer player = null!;

    /// <param name="path">A file among the packaged ones.</param>
    /// <param name="background">Seen before the first picture.</param>
    public static void Play(string path, Tint background)
    {
        var root = new SceneObject("Full-screen film").Add<UiRoot>(root => root.SortingOrder = 9000);
        root.Rect.Add<UiImage>(image => image.Colour = background);
        var picture = root.Rect.Add("Picture").Fill().Add<UiImage>();
        var film = root.Add<FullScreenFilm>();
        film.player = root.Add<FilmPlayer>(player => (player.Screen, player.Path) = (picture, path));
        film.player.EndReached += film.Close;
        film.player.Failed += film.Close;
        ScreenWakeLock.IsHeld = true;
        film.player.Play();
    }

    public void OnPointerDown(PointerEvent pointer) => Close();

    protected override void OnDestroyed() => ScreenWakeLock.IsHeld = false;

    void Close() => Object.Destroy();
}
