using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Touch area of the sky, where the player connects stars by drawing lines or by tapping one star after another. Wrong lines fade out. Once
/// all connections have been drawn, the picture of the constellation appears.
/// </summary>
public sealed class StarGazingInput : AbstractTouchable
{
    /// <summary>Time that the astronauts look at a newly connected star, in seconds.</summary>
    const float LookSeconds = 4;

    /// <summary>Number of sparks emitted by a tap between the stars.</summary>
    const int SparkCount = 5;

    /// <summary>Prefab of the lines that the player draws.</summary>
    public SceneObject lineRendererPrefab = null!;

    /// <summary>Particle system for the sparks under the pointer.</summary>
    public ParticleSystem dragUpdateParticleEffect = null!;

    /// <summary>Particle system that plays at a newly connected star.</summary>
    public ParticleSystem connectionParticleEffect = null!;

    public Tottle_WHAC tottle1 = null!;
    public Tottle_WHAC tottle2 = null!;

    /// <summary>Colour of a wrong line, which does not belong to the constellation.</summary>
    public RgbaColour disableColor = new(.6f, .62f, .72f);

    /// <summary>Speed of the line in the drawing hint, as a fraction of its full length per second.</summary>
    public float inviteToPlaySpeed = .5f;

    public CelebrationConfetti confetti = null!;
    public SceneController_CNST CNST = null!;

    /// <summary>Name of the sound event for a wrong line, which does not belong to the constellation.</summary>
    public string coolSound = "";

    /// <summary>Name of the sound event for a correct new line, which belongs to the constellation.</summary>
    public string coolerSound = "";

    /// <summary>Current constellation. Only valid after <see cref="StartConstellation"/>.</summary>
    StarGazingConstellation constellation = null!;

    readonly DrawnLines lines;
    readonly DrawingHint hint;
    readonly StarCelebration celebration;
    bool isDrawing;

    public StarGazingInput()
    {
        lines = new(this);
        hint = new(this, lines);
        celebration = new(this);
    }

    /// <summary>Connections of the constellation that the player has not drawn yet.</summary>
    public List<PreviewConnection> MissingConnections { get; } = [];

    /// <summary>Number of the constellation's connections that the player has drawn.</summary>
    public int PointsAdded { get; private set; }

    /// <summary>Whether the player has completed the constellation.</summary>
    public bool celebrationDone { get; private set; }

    /// <summary>Whether the drawing hint is currently visible.</summary>
    public bool IsShowingHint => hint.IsShown;

    StarGazingController Game => field ??= this.Require<StarGazingController>();

    /// <summary>Astronauts who watch the player draw.</summary>
    internal Tottle_WHAC[] Spectators => field ??= [tottle1, tottle2];

    protected override void OnCreated()
    {
        base.OnCreated();
        // Otherwise, a tap with a finger that slips would only start the next line at the star, and not connect the star.
        touchInput.requiresDeliberateDrag = true;
    }

    /// <summary>Starts a new constellation for the player to draw.</summary>
    public void StartConstellation(StarGazingConstellation newConstellation)
    {
        constellation = newConstellation;
        lines.Colour = newConstellation.GlowColor;
        MissingConnections.AddRange(newConstellation.previewConnections);
    }

    /// <summary>Removes all lines drawn by the player, and resets the progress in the constellation.</summary>
    public void ResetLevel()
    {
        hint.Hide();
        lines.Clear();
        MissingConnections.Clear();
        PointsAdded = 0;
        celebrationDone = false;
    }

    /// <summary>
    /// Shows a drawing hint until the player draws: a line that repeatedly extends from one star to another and retracts.
    /// </summary>
    public void StartInviteToPlay(StarGazingStar start, StarGazingStar target) => hint.Show(start, target);

    /// <summary>Hides the drawing hint and cancels the current line. Called when the player leaves.</summary>
    public void CancelDrawing()
    {
        hint.Hide();
        StopDrawing();
        lines.RemoveLoose();
    }

    void StopDrawing()
    {
        isDrawing = false;
        Sound.Stop(SFX.spsh_constellation_sparkles_loop);
        dragUpdateParticleEffect.Stop();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        if (!Game.IsStargazingInit || GetPointUnder(eventData) is not { } point) return;
        isDrawing = true;
        Game.FireStarGazingInputEvent();
        Sound.PlayIfIdle(SFX.spsh_constellation_sparkles_loop);
        dragUpdateParticleEffect.Transform.Position = point;
        dragUpdateParticleEffect.Play();
        hint.Hide();
        // Start the line at the star that was pressed, because the pointer may already have left it.
        if (GetPointUnder(eventData, eventData.PressPosition) is { } pressed) SelectStarNear(pressed);
        lines.AimLoose(Game.currentStar.Transform.Position, point);
    }

    Vector3? GetPointUnder(PointerEvent pointer) => GetPointUnder(pointer, pointer.Position);

    /// <summary>Projects a screen position onto the sky. Returns null if it misses the sky.</summary>
    Vector3? GetPointUnder(PointerEvent pointer, Vector2 screenPosition)
    {
        if (Camera.Main is not { } camera) return null;
        var sky = DragPlane.CreateThrough(Transform.Position);
        return GeometryClasses.FindIntersection(sky, camera.RayThrough(screenPosition));
    }

    void SelectStarNear(Vector3 position)
    {
        if (Game.FindNextStarAt(position) is { } star) Game.ContinueFrom(star);
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (!isDrawing || GetPointUnder(eventData) is not { } pointerPosition) return;
        Game.FireStarGazingInputEvent();
        var lineEnd = ConnectStarAt(pointerPosition) ?? pointerPosition;
        dragUpdateParticleEffect.Transform.Position = lineEnd;
        lines.AimLoose(Game.currentStar.Transform.Position, lineEnd);
        CelebrateIfFinished();
    }

    /// <summary>
    /// Draws a line from the current star to the star at a point. Returns the centre of that star, or null if there is none.
    /// </summary>
    Vector3? ConnectStarAt(Vector3 point)
    {
        if (Game.FindNextStarAt(point) is not { } star) return null;
        var start = Game.currentStar.Transform.Position;
        var end = star.Transform.Position;
        Game.ContinueFrom(star);
        lines.RemoveLoose();
        var line = lines.Add(start, end);
        ShowConnection(end);
        if (Game.LastConnection is { } connection) MarkAsDrawn(connection);
        else RejectLine(line);
        return end;
    }

    void ShowConnection(Vector3 end)
    {
        connectionParticleEffect.Transform.Position = end;
        connectionParticleEffect.Play();
        foreach (var spectator in Spectators)
            spectator.SetTemporaryObjectOfInterest(Game.currentStar.Transform, LookSeconds, overrideCurrent: true);
    }

    void MarkAsDrawn(PreviewConnection connection)
    {
        bool isNew = MissingConnections.Remove(connection);
        if (!isNew) return;
        PointsAdded++;
        Sound.RaiseEvent(coolerSound, Transform);
    }

    void RejectLine(LineRenderer line)
    {
        Sound.RaiseEvent(coolSound, Transform);
        RunCoroutine(lines.FadeOut(line));
    }

    void CelebrateIfFinished()
    {
        if (celebrationDone || MissingConnections.Count > 0) return;
        celebrationDone = true;
        celebration.Start(constellation.Constellation);
    }

    protected override void HandleDragEnd(PointerEvent eventData) => StopDrawing();

    /// <summary>
    /// Connects the star under the pointer, after a tap or at the end of a drag. If there are no stars yet, prompts the player to tap the
    /// star brick.
    /// </summary>
    protected override void HandleTouchEnd(PointerEvent eventData)
    {
        // There are no stars before the first tap on the star brick.
        if (!Game.IsStargazingInit) CNST.SignalStar();
        else if (GetPointUnder(eventData) is { } point) TapSky(point);
    }

    void TapSky(Vector3 point)
    {
        if (ConnectStarAt(point) is null) EmitSparks(point);
        else
        {
            Game.FireStarGazingInputEvent();
            hint.Hide();
            CelebrateIfFinished();
        }
        if (!IsShowingHint) lines.RemoveLoose();
    }

    void EmitSparks(Vector3 position)
    {
        dragUpdateParticleEffect.Transform.Position = position;
        dragUpdateParticleEffect.Emit(SparkCount);
    }
}
