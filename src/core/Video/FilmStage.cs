namespace Quillmark.VideoPlayer;

/// <summary>
/// Scene objects of a cutscene that is being played. They are far away from all other objects, so that other cameras do not see them.
/// </summary>
sealed class FilmStage : ISharedOnCopy
{
    // Distance from the origin of the world to the first cutscene, in units.
    const float Distance = 4000;

    // Distance between cutscenes that are prepared at the same time, in units.
    const float Spacing = 500;

    // Cutscenes by the index of their place in the world. Null for a free place.
    static readonly List<FilmStage?> places = [];

    readonly SceneObject root;
    readonly Camera? camera;
    readonly SoundSource music;
    readonly (float Time, SoundClip Sound)[] sounds;

    static FilmStage() => World.Ended += places.Clear;

    /// <summary>Builds the scene objects of a cutscene. If an error occurs, destroys them and rethrows the exception.</summary>
    /// <param name="scene">Scene to which the objects belong.</param>
    public FilmStage(Film film, Scene scene)
    {
        Film = film;
        root = new(name: "Film", parent: null, isActive: false);
        root.MoveToScene(scene);
        int place = FindFreePlace();
        root.Transform.Position = new(Distance + Spacing * place, 0, 0);
        places[place] = this;
        try
        {
            film.BuildBelow(root.Transform);
            film.ShowAt(0);
            camera = root.GetInChildren<Camera>(includeInactive: true);
            root.IsActive = true;
            music = root.Add<SoundSource>(source => source.Clip = film.Music is { } name ? Sound.GetClip(name) : null);
            sounds = [.. film.Sounds];
        }
        catch
        {
            Destroy();
            throw;
        }
    }

    public Film Film { get; }

    public bool IsAlive => root.IsAlive;

    public void PlayMusic() => music.Play();

    public void PauseMusic() => music.Pause();

    public void StopMusic() => music.Stop();

    /// <summary>Seeks the music to a playback time.</summary>
    /// <param name="time">Playback time, in seconds.</param>
    public void SeekMusic(float time) => music.Position = time;

    /// <summary>Plays all sound effects of the cutscene that start between two playback times, in seconds.</summary>
    public void PlaySounds(float from, float to)
    {
        foreach (var (time, sound) in sounds)
            if (time >= from && time < to) music.PlayOneShot(sound);
    }

    /// <summary>Shows the frame of the cutscene at a playback time, in seconds. The music fades out in the last second.</summary>
    public void ShowAt(float time)
    {
        Film.ShowAt(time);
        music.Volume = Math.Clamp(Film.Length - time, 0, 1);
    }

    /// <summary>Renders the cutscene to the texture of an image, at the resolution at which the image appears on the screen.</summary>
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

    /// <summary>Whether an image shows this cutscene.</summary>
    public bool IsShownOn(UiImage image) => camera?.RenderTarget is { } target && image.Texture == target.Texture;

    /// <summary>Destroys the scene objects of the cutscene, and frees its place in the world.</summary>
    public void Destroy()
    {
        if (root.IsAlive) root.Destroy();
        int place = places.IndexOf(this);
        if (place >= 0) places[place] = null;
    }

    static int FindFreePlace()
    {
        int place = places.IndexOf(null);
        if (place >= 0) return place;
        places.Add(null);
        return places.Count - 1;
    }
}
