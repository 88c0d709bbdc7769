using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Touch area of the sky, on which the player connects stars by drawing lines or by tapping one star after another. Wrong lines fade out.
/// When all connections have been drawn, the picture of the constellation appears.
/// </summary>
public sealed class StarGazingInput : AbstractTouchable
{
    /// <summary>Time that the astronauts look at a star after the player has connected it, in seconds.</summary>
    const float LookSeconds = 4;

    /// <summary>Number of sparks that a tap on the sky between the stars emits.</summary>
    const int SparkCount = 5;

    /// <summary>Prefab of the lines that the player draws.</summary>
    public SceneObject lineRendererPrefab = null!;

    /// <summary>Particle system for the sparks under the pointer.</summary>
    public ParticleSystem dragUpdateParticleEffect = null!;

    /// <summary>Particle system that plays at a star when the player has connected it.</summary>
    public ParticleSystem connectionParticleEffect = null!;

    public Tottle_WHAC tottle1 = null!;
    public Tottle_WHAC tottle2 = null!;

    /// <summary>Colour of a line that does not belong to the constellation.</summary>
    public RgbaColour disableColor = new(.6f, .62f, .72f);

    /// <summary>Speed of the animated line in the drawing hint, as a fraction of its full length per second.</summary>
    public float inviteToPlaySpeed = .5f;

    public CelebrationConfetti confetti = null!;
    public SceneController_CNST CNST = null!;

    /// <summary>Name of the sound event for a line that does not belong to the constellation.</summary>
    public string coolSound = "";

    /// <summary>Name of the sound event for a new line that belongs to the constellation.</summary>
    public string coolerSound = "";

    /// <summary>The current constellation. Only valid after <see cref="StartConstellation"/>.</summary>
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

    /// <summary>Number of connections in the constellation that the player has drawn.</summary>
    public int PointsAdded { get; private set; }

    /// <summary>Whether the player has completed the constellation.</summary>
    public bool celebrationDone { get; private set; }

    /// <summary>Whether the hint that shows how to draw a line is currently visible.</summary>
    public bool IsShowingHint => hint.IsShown;

    StarGazingController Game => field ??= this.Require<StarGazingController>();

    /// <summary>Astronauts who watch the player draw constellations.</summary>
    internal Tottle_WHAC[] Spectators => field ??= [tottle1, tottle2];

    /// <summary>Lets the player draw a new constellation.</summary>
    public void StartConstellation(StarGazingConstellation newConstellation)
    {
        constellation = newConstellation;
        lines.Colour = newConstellation.GlowColor;
        MissingConnections.AddRange(newConstellation.previewConnections);
    }

    /// <summary>Removes all lines that the player has drawn between the stars.</summary>
    public void ResetLevel()
    {
        hint.Hide();
        lines.Clear();
        MissingConnections.Clear();
        PointsAdded = 0;
        celebrationDone = false;
    }

    /// <summary>
    /// Shows a hint for drawing: a line that repeatedly extends from one star to another and retracts, until the player draws.
    /// </summary>
    public void StartInviteToPlay(StarGazingStar start, StarGazingStar target) => hint.Show(start, target);

    /// <summary>Cancels the drawing hint and the current drag. Called when the player leaves.</summary>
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

    /// <summary>Returns the point of the sky at a screen position, or null.</summary>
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
    /// Connects the star at which the next line starts with the star at a point. Returns the centre of the connected star, or null if there
    /// is no star at the point.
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
    /// Connects the star under the pointer. If there are no stars yet, prompts the player to tap the star brick. Called at the end of a
    /// drag, and after a tap.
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
