namespace Quillmark.VideoPlayer;

/// <summary>Instance of a cutscene during playback: its scene objects, camera, music and sound effects.</summary>
sealed class FilmStage : ISharedOnCopy
{
    // Duration for which the music fades out at the end, in seconds.
    const float FadeOutSeconds = 1;

    readonly SceneObject root;
    readonly Camera? camera;
    readonly SoundSource music;
    readonly (float Time, SoundClip Sound)[] sounds;

    FilmStage(Film film, SceneObject root)
    {
        Film = film;
        this.root = root;
        camera = root.GetInChildren<Camera>(includeInactive: true);
        root.IsActive = true;
        music = root.Add<SoundSource>(source => source.Clip = film.Music is { } name ? Sound.GetClip(name) : null);
        sounds = [.. film.Sounds];
    }

    public Film Film { get; }

    public bool IsAlive => root.IsAlive;

    /// <summary>Builds the scene objects of a cutscene. If an error occurs, destroys them and rethrows the exception.</summary>
    /// <param name="scene">Scene that the objects are added to.</param>
    public static FilmStage Build(Film film, Scene scene)
    {
        var root = new SceneObject(name: "Film", parent: null, isActive: false);
        root.MoveToScene(scene);
        FilmPlaces.Take(root);
        try
        {
            film.BuildBelow(root.Transform);
            film.ShowAt(0);
            return new(film, root);
        }
        catch
        {
            Destroy(root);
            throw;
        }
    }

    public void PlayMusic() => music.Play();

    public void PauseMusic() => music.Pause();

    public void StopMusic() => music.Stop();

    /// <summary>Seeks the cutscene's music to a playback time.</summary>
    /// <param name="time">Playback time, in seconds.</param>
    public void SeekMusic(float time) => music.Position = time;

    /// <summary>Plays the cutscene's sound effects that start between two playback times, in seconds.</summary>
    public void PlaySounds(float from, float to)
    {
        foreach (var (time, sound) in sounds)
            if (time >= from && time < to) music.PlayOneShot(sound);
    }

    /// <summary>Shows the cutscene's frame at a playback time, in seconds. Fades out the music towards the end.</summary>
    public void ShowAt(float time)
    {
        Film.ShowAt(time);
        music.Volume = Math.Clamp((Film.Length - time) / FadeOutSeconds, 0, 1);
    }

    /// <summary>Renders the cutscene to a UI image's texture, at the image's on-screen resolution.</summary>
    public void RenderTo(UiImage image)
    {
        if (camera is null) return;
        var size = image.Rect.Size * (image.Rect.Root?.ScaleFactor ?? 1);
        int width = (int)MathF.Max(size.X, 1);
        int height = (int)MathF.Max(size.Y, 1);
        if (camera.RenderTarget is not { } target || target.Width != width || target.Height != height)
        {
            target = new(width, height);
            camera.RenderTarget = target;
        }
        image.Texture = target.Texture;
    }

    /// <summary>Returns whether a UI image shows this cutscene.</summary>
    public bool IsShownOn(UiImage image) => camera?.RenderTarget is { } target && image.Texture == target.Texture;

    /// <summary>Destroys the scene objects of the cutscene, and frees its place in the world.</summary>
    public void Destroy() => Destroy(root);

    static void Destroy(SceneObject root)
    {
        if (root.IsAlive) root.Destroy();
        FilmPlaces.Free(root);
    }
}
