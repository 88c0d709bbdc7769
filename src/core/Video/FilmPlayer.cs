namespace Quillmark.VideoPlayer;

/// <summary>Shows a film in an image of the user interface.</summary>
public sealed class FilmPlayer : Component
{
    // Stages stand where no other camera looks, and apart from each other.
    const float StageDistance = 4000;
    const float StageSpacing = 500;

    static readonly List<FilmPlayer?> stageSlots = [];

    string path = "";
    Film? clip;
    Film? film;
    SceneObject? stage;
    Camera? camera;
    SoundSource? music;
    (float Time, SoundClip Sound)[] sounds = [];
    float time;

    static FilmPlayer() => World.Ended += stageSlots.Clear;

    /// <summary>Where the film is seen. It fills the whole image, whose size tells how sharp it is.</summary>
    public UiImage? Screen { get; set; }

    /// <summary>A file among the packaged ones; setting it takes the <see cref="Clip"/> away.</summary>
    public string Path
    {
        get => path;
        set
        {
            Stop();
            path = value;
            clip = null;
        }
    }

    /// <summary>A film that somebody has loaded; setting it takes the <see cref="Path"/> away.</summary>
    public Film? Clip
    {
        get => clip;
        set
        {
            Stop();
            path = "";
            clip = value;
        }
    }

    /// <summary>The stage stands, and the picture shows the present moment.</summary>
    public bool IsPrepared => stage.IsAlive();

    public bool IsPlaying { get; private set; }

    public bool IsPaused => IsPrepared && !IsPlaying;

    /// <summary>Seconds from the beginning.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = Math.Clamp(value, 0, Length);
            if (music is not null) music.Position = time;
            Show();
        }
    }

    /// <summary>In seconds; 0 as long as nothing is prepared.</summary>
    public float Length => film?.Length ?? 0;

    public int Frame
    {
        get => (int)(time * Film.FramesPerSecond + .01f);
        set => Time = (float)value / Film.FramesPerSecond;
    }

    public int FrameCount => film?.FrameCount ?? 0;

    /// <summary>The film has come to its end by itself. Its last picture stays.</summary>
    public event Action? EndReached;

    /// <summary>There is no such film, or its stage cannot be built.</summary>
    public event Action? Failed;

    public void Prepare()
    {
        if (IsPrepared) return;
        film = clip ?? Find(path);
        if (film is null)
        {
            Failed?.Invoke();
            return;
        }
        var ground = new SceneObject("Film", null, isActive: false);
        ground.MoveTo(Object.Scene);
        int place = stageSlots.IndexOf(null);
        if (place < 0)
        {
            place = stageSlots.Count;
            stageSlots.Add(null);
        }
        ground.Transform.Position = new(StageDistance + StageSpacing * place, 0, 0);
        try
        {
            film.BuildOn(ground.Transform);
            film.ShowAt(0);
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
            ground.Destroy();
            film = null;
            Failed?.Invoke();
            return;
        }
        stageSlots[place] = this;
        (stage, camera) = (ground, ground.GetBelow<Camera>(inactive: true));
        ground.IsActive = true;
        music = ground.Add<SoundSource>(source => source.Clip = film.Music is { } tune ? Sound.Clip(tune) : null);
        sounds = [.. film.Sounds];
        Show();
    }

    /// <summary>Begins, or goes on after a pause.</summary>
    public void Play()
    {
        if (IsPlaying) return;
        Prepare();
        if (!IsPrepared) return;
        if (time >= Length) Time = 0;
        IsPlaying = true;
        music?.Play();
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        music?.Pause();
    }

    /// <summary>Takes the stage down; the next start is from the beginning.</summary>
    public void Stop()
    {
        stage.OrNull()?.Destroy();
        int place = stageSlots.IndexOf(this);
        if (place >= 0) stageSlots[place] = null;
        if (Screen.IsAlive() && camera?.Target is { } target && Screen.Texture == target.Texture) Screen.Texture = null;
        IsPlaying = false;
        time = 0;
        film = null;
        stage = null;
        camera = null;
        music = null;
    }

    // Films go on while play stands still.
    protected override void OnUpdate()
    {
        if (!IsPlaying) return;
        float before = time;
        time = MathF.Min(time + Toybox.Time.UnscaledDelta, Length);
        foreach (var (moment, sound) in sounds)
            if (moment >= before && moment < time) music!.PlayOneShot(sound);
        Show();
        if (time < Length) return;
        IsPlaying = false;
        music?.Stop();
        EndReached?.Invoke();
    }

    protected override void OnDisabled() => Stop();

    static Film? Find(string path)
    {
        string name = System.IO.Path.GetRelativePath(Files.PackagedFolder, System.IO.Path.Combine(Files.PackagedFolder, path));
        return path == "" ? null : Assets.Get<Film>(System.IO.Path.ChangeExtension(name, null).Replace('\\', '/'));
    }

    void Show()
    {
        if (!IsPrepared) return;
        film!.ShowAt(time);
        if (music is not null) music.Volume = Math.Clamp(Length - time, 0, 1);
        if (camera is null || !Screen.IsAlive()) return;
        var size = Screen.Rect.Size * (Screen.Rect.Root?.ScaleFactor ?? 1);
        int width = (int)MathF.Max(size.X, 1);
        int height = (int)MathF.Max(size.Y, 1);
        if (camera.Target is not { } target || (target.Width, target.Height) != (width, height)) camera.Target = new(width, height);
        Screen.Texture = camera.Target.Texture;
    }
}
