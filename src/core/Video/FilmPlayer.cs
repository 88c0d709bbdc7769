namespace Quillmark.VideoPlayer;

/// <summary>Video player that shows a cutscene (<see cref="Film"/>) in an image of the user interface.</summary>
public sealed class FilmPlayer : Component
{
    // Distance between the origin of the world and the first cutscene, in units. No other camera sees objects so far away.
    const float StageDistance = 4000;

    // Distance between cutscenes that are prepared at the same time, in units.
    const float StageSpacing = 500;

    // Players by the index of the position at which their cutscene is built. Null for a free position.
    static readonly List<FilmPlayer?> stageSlots = [];

    string path = "";
    Film? selectedFilm;
    Film? loadedFilm;
    SceneObject? stage;
    Camera? camera;
    SoundSource? music;
    (float Time, SoundClip Sound)[] sounds = [];
    float position;

    static FilmPlayer() => World.Ended += stageSlots.Clear;

    /// <summary>Image in which the video is shown. The video is rendered in the image's size and fills the whole image.</summary>
    public UiImage? Screen { get; set; }

    /// <summary>Path of a packaged video file. Setting it resets <see cref="SelectedFilm"/>.</summary>
    public string Path
    {
        get => path;
        set
        {
            Stop();
            path = value;
            selectedFilm = null;
        }
    }

    /// <summary>Loaded cutscene. Setting it resets <see cref="Path"/>.</summary>
    public Film? SelectedFilm
    {
        get => selectedFilm;
        set
        {
            Stop();
            path = "";
            selectedFilm = value;
        }
    }

    /// <summary>Whether the cutscene has been built and its current picture is shown.</summary>
    public bool IsPrepared => stage.IsAlive();

    public bool IsPlaying { get; private set; }

    public bool IsPaused => IsPrepared && !IsPlaying;

    /// <summary>Current playback time of the video, in seconds.</summary>
    public float Position
    {
        get => position;
        set
        {
            position = Math.Clamp(value, 0, Length);
            if (music is not null) music.Position = position;
            ShowCurrentFrame();
        }
    }

    /// <summary>Length of the video in seconds, or 0 if no video is prepared.</summary>
    public float Length => loadedFilm?.Length ?? 0;

    /// <summary>Index of the video's current frame. Setting it changes the playback time.</summary>
    public int Frame
    {
        // The tolerance compensates for rounding errors of the position.
        get => (int)(position * Film.FramesPerSecond + .01f);
        set => Position = (float)value / Film.FramesPerSecond;
    }

    public int FrameCount => loadedFilm?.FrameCount ?? 0;

    /// <summary>Raised when the video has ended. The last picture remains visible.</summary>
    public event Action? EndReached;

    /// <summary>Raised when the video does not exist, or when the objects of its cutscene cannot be created.</summary>
    public event Action? Failed;

    /// <summary>Builds the cutscene and shows its first picture. Does nothing if it is already prepared.</summary>
    public void Prepare()
    {
        if (IsPrepared) return;
        loadedFilm = selectedFilm ?? Find(path);
        if (loadedFilm is null)
        {
            Failed?.Invoke();
            return;
        }
        var root = new SceneObject(name: "Film", parent: null, isActive: false);
        root.MoveToScene(Object.Scene);
        int slot = FindFreeSlot();
        root.Transform.Position = new(StageDistance + StageSpacing * slot, 0, 0);
        try
        {
            loadedFilm.BuildBelow(root.Transform);
            loadedFilm.ShowAt(0);
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
            root.Destroy();
            loadedFilm = null;
            Failed?.Invoke();
            return;
        }
        stageSlots[slot] = this;
        stage = root;
        camera = root.GetInChildren<Camera>(includeInactive: true);
        root.IsActive = true;
        music = root.Add<SoundSource>(source => source.Clip = loadedFilm.Music is { } name ? Sound.GetClip(name) : null);
        sounds = [.. loadedFilm.Sounds];
        ShowCurrentFrame();
    }

    /// <summary>Starts the video, or resumes it after a pause.</summary>
    public void Play()
    {
        if (IsPlaying) return;
        Prepare();
        if (!IsPrepared) return;
        if (position >= Length) Position = 0;
        IsPlaying = true;
        music?.Play();
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        music?.Pause();
    }

    /// <summary>Stops the video: destroys the objects of the cutscene and resets the playback time.</summary>
    public void Stop()
    {
        stage.AliveOrNull()?.Destroy();
        FreeSlot();
        ClearScreen();
        IsPlaying = false;
        position = 0;
        loadedFilm = null;
        stage = null;
        camera = null;
        music = null;
    }

    // Uses unscaled time: videos continue while the game is paused.
    protected override void OnUpdate()
    {
        if (!IsPlaying) return;
        float previousTime = position;
        position = MathF.Min(position + Toybox.Time.UnscaledDelta, Length);
        foreach (var (soundTime, sound) in sounds)
        {
            if (soundTime >= previousTime && soundTime < position) music!.PlayOneShot(sound);
        }
        ShowCurrentFrame();
        if (position < Length) return;
        IsPlaying = false;
        music?.Stop();
        EndReached?.Invoke();
    }

    protected override void OnDisabled() => Stop();

    // Cutscenes are assets, whose names are the paths of the packaged video files without their extension.
    static Film? Find(string path)
    {
        if (path == "") return null;
        string fullPath = System.IO.Path.Combine(Files.PackagedFolder, path);
        string relativePath = System.IO.Path.GetRelativePath(Files.PackagedFolder, fullPath);
        return Assets.Get<Film>(System.IO.Path.ChangeExtension(relativePath, null).Replace('\\', '/'));
    }

    // Returns the index of a position in the world that no other cutscene occupies.
    static int FindFreeSlot()
    {
        int slot = stageSlots.IndexOf(null);
        if (slot >= 0) return slot;
        stageSlots.Add(null);
        return stageSlots.Count - 1;
    }

    void FreeSlot()
    {
        int slot = stageSlots.IndexOf(this);
        if (slot >= 0) stageSlots[slot] = null;
    }

    void ClearScreen()
    {
        bool isShowingFilm = Screen.IsAlive() && camera?.RenderTarget is { } target && Screen.Texture == target.Texture;
        if (isShowingFilm) Screen!.Texture = null;
    }

    void ShowCurrentFrame()
    {
        if (!IsPrepared) return;
        loadedFilm!.ShowAt(position);
        if (music is not null) music.Volume = Math.Clamp(Length - position, 0, 1);
        if (camera is null || !Screen.IsAlive()) return;
        var size = Screen.Rect.Size * (Screen.Rect.Root?.ScaleFactor ?? 1);
        int width = (int)MathF.Max(size.X, 1);
        int height = (int)MathF.Max(size.Y, 1);
        var target = camera.RenderTarget;
        if (target is null || target.Width != width || target.Height != height)
        {
            target = new(width, height);
            camera.RenderTarget = target;
        }
        Screen.Texture = target.Texture;
    }
}
