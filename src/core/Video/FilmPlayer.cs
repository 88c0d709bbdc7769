using System.Diagnostics.CodeAnalysis;

namespace Quillmark.VideoPlayer;

/// <summary>Video player that shows a cutscene (<see cref="Film"/>) in a UI image.</summary>
public sealed class FilmPlayer : Component
{
    /// <summary>
    /// Fraction of a frame that is added when the playback time is rounded down to a frame index, to absorb rounding errors.
    /// </summary>
    const float FrameTolerance = .01f;

    string path = "";
    Film? selectedFilm;
    FilmStage? stage;
    float position;

    /// <summary>UI image that shows the video. The video is rendered at the image's size and fills it completely.</summary>
    public UiImage? Screen { get; set; }

    /// <summary>Path of a packaged video file. Setting it stops the current video and clears <see cref="SelectedFilm"/>.</summary>
    public string Path
    {
        get => path;
        set => Select(value, film: null);
    }

    /// <summary>Cutscene to play, already loaded. Setting it stops the current video and clears <see cref="Path"/>.</summary>
    public Film? SelectedFilm
    {
        get => selectedFilm;
        set => Select(path: "", value);
    }

    /// <summary>Whether the cutscene has been built and is ready to play.</summary>
    [MemberNotNullWhen(true, nameof(stage))]
    public bool IsPrepared => stage is { IsAlive: true };

    public bool IsPlaying { get; private set; }

    public bool IsPaused => IsPrepared && !IsPlaying;

    /// <summary>Playback time of the video, in seconds. Set it to seek.</summary>
    public float Position
    {
        get => position;
        set
        {
            position = Math.Clamp(value, 0, Length);
            stage?.SeekMusic(position);
            ShowCurrentFrame();
        }
    }

    /// <summary>Duration of the video in seconds, or 0 if no video is prepared.</summary>
    public float Length => stage?.Film.Length ?? 0;

    /// <summary>Index of the current video frame. Set it to seek to a frame.</summary>
    public int Frame
    {
        get => (int)(position * Film.FramesPerSecond + FrameTolerance);
        set => Position = (float)value / Film.FramesPerSecond;
    }

    public int FrameCount => stage?.Film.FrameCount ?? 0;

    /// <summary>Raised when the video ends. The last frame remains visible.</summary>
    public event Action? EndReached;

    /// <summary>Raised when the video does not exist or its cutscene cannot be built.</summary>
    public event Action? Failed;

    /// <summary>Builds the cutscene and shows its first frame. Does nothing if it is already prepared.</summary>
    public void Prepare()
    {
        if (IsPrepared) return;
        stage?.Destroy();
        stage = BuildStage();
        if (stage is null) Failed?.Invoke();
        else ShowCurrentFrame();
    }

    /// <summary>Starts or resumes the video.</summary>
    public void Play()
    {
        if (IsPlaying) return;
        Prepare();
        if (!IsPrepared) return;
        if (position >= Length) Position = 0;
        IsPlaying = true;
        stage.PlayMusic();
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        stage?.PauseMusic();
    }

    /// <summary>Stops and rewinds the video, and destroys the objects of its cutscene.</summary>
    public void Stop()
    {
        if (Screen.IsAlive() && stage?.IsShownOn(Screen) == true) Screen.Texture = null;
        stage?.Destroy();
        stage = null;
        IsPlaying = false;
        position = 0;
    }

    // Uses unscaled time: videos continue while the game is paused.
    protected override void OnUpdate()
    {
        if (!IsPlaying) return;
        float previousTime = position;
        position = MathF.Min(position + Toybox.Time.UnscaledDelta, Length);
        stage?.PlaySounds(previousTime, position);
        ShowCurrentFrame();
        if (position < Length) return;
        IsPlaying = false;
        stage?.StopMusic();
        EndReached?.Invoke();
    }

    protected override void OnDisabled() => Stop();

    void Select(string path, Film? film)
    {
        Stop();
        this.path = path;
        selectedFilm = film;
    }

    // Builds the scene objects of the selected video. Returns null if the video does not exist or if an error occurs.
    FilmStage? BuildStage()
    {
        if ((selectedFilm ?? Find(path)) is not { } film) return null;
        try { return FilmStage.Build(film, Object.Scene); }
        catch (Exception error)
        {
            Log.Exception(error, this);
            return null;
        }
    }

    // Cutscenes are assets, whose names are the paths of the packaged video files without their extension.
    static Film? Find(string path)
    {
        if (path == "") return null;
        string fullPath = System.IO.Path.Combine(Files.PackagedFolder, path);
        string relativePath = System.IO.Path.GetRelativePath(Files.PackagedFolder, fullPath);
        return Assets.Get<Film>(System.IO.Path.ChangeExtension(relativePath, null).Replace('\\', '/'));
    }

    void ShowCurrentFrame()
    {
        if (!IsPrepared) return;
        stage.ShowAt(position);
        if (Screen.IsAlive()) stage.RenderTo(Screen);
    }
}
