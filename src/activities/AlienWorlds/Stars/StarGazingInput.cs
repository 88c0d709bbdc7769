using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;
using static Mobbi.SpaceShuttle.StarGazingController;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// The sky as a sheet to draw on: lines go from star to star, whether a finger is drawn along or taps one star after the other. Those that
/// do not belong there fade away. When none is missing any more, the picture appears.
/// </summary>
public sealed class StarGazingInput : AbstractTouchable
{
    const float WrongLineFadeTime = 2;
    const float PictureFadeTime = 7;
    const float LookSeconds = 4;

    /// <summary>Where there is no star.</summary>
    const int SparkCount = 5;

    /// <summary>Copied for each line.</summary>
    public SceneObject lineRendererPrefab = null!;

    /// <summary>Under the finger, and at a star that it has found.⧉2</summary>
    public ParticleSystem dragUpdateParticleEffect = null!;
    public ParticleSystem connectionParticleEffect = null!;

    public Tottle_WHAC tottle1 = null!;
    public Tottle_WHAC tottle2 = null!;

    /// <summary>Of a line that does not belong there.</summary>
    public Tint disableColor = new(.6f, .62f, .72f);

    /// <summary>Ways that a hint goes in a second.</summary>
    public float inviteToPlaySpeed = .5f;

    public CelebrationConfetti confetti = null!;
    public SceneController_CNST CNST = null!;

    /// <summary>Fired for a line that does not belong there, and for a new one that does.⧉2</summary>
    public string coolSound = "";
    public string coolerSound = "";

    readonly List<SceneObject> oldLineRenderers = [];

    // The picture that is drawn, once there are stars.
    StarGazingConstellation level = null!;
    LineRenderer? looseLine;
    Coroutine? hint;
    Tweener? picture;
    bool isDrawing;

    /// <summary>Lines of the picture that have not been drawn.</summary>
    public List<PreviewConnection> MissingLines { get; } = [];

    public int PointsAdded { get; private set; }

    public bool celebrationDone { get; private set; }

    /// <summary>A line goes to and fro between two stars.</summary>
    public bool IsShowingHint => hint is { IsRunning: true };

    StarGazingController Game => field ??= this.Require<StarGazingController>();

    public void Begin(StarGazingConstellation next)
    {
        level = next;
        MissingLines.AddRange(level.previewConnections);
    }

    public void ResetLevel()
    {
        hint?.Stop();
        foreach (var line in oldLineRenderers) line.Destroy();
        oldLineRenderers.Clear();
        MissingLines.Clear();
        looseLine = null;
        PointsAdded = 0;
        celebrationDone = false;
    }

    /// <summary>Draws a line to the star that comes next, and takes it back, until the child draws.</summary>
    public void StartInviteToPlay(StarGazingStar start, StarGazingStar target) => Restart(ref hint, ShowHint(start, target));

    /// <summary>The child leaves.</summary>
    public void Rest()
    {
        StopHint();
        StopDrawing();
        RemoveLooseLine();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        if (!Game.IsStargazingInit || PointUnder(eventData) is not { } point) return;
        isDrawing = true;
        Game.FireStarGazingInputEvent();
        Sound.PlayIfIdle(SFX.spsh_constellation_sparkles_loop);
        dragUpdateParticleEffect.Transform.Position = point;
        dragUpdateParticleEffect.Play();
        StopHint();
        // Where the finger came down says which star it starts from.
        if (PointUnder(eventData, eventData.PressPosition) is { } pressed) Game.ValidatePosition(ref pressed);
        AimLine(point);
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (!isDrawing || PointUnder(eventData) is not { } point) return;
        Game.FireStarGazingInputEvent();
        Draw(ref point);
        dragUpdateParticleEffect.Transform.Position = point;
        AimLine(point);
        CelebrateIfDone();
    }

    protected override void HandleDragEnd(PointerEvent eventData) => StopDrawing();

    /// <summary>After a tap too.</summary>
    protected override void HandleTouchEnd(PointerEvent eventData)
    {
        if (!Game.IsStargazingInit)
        {
            // The brick has the stars.
            CNST.SignalStar();
            return;
        }
        if (PointUnder(eventData) is not { } point) return;
        if (Draw(ref point))
        {
            Game.FireStarGazingInputEvent();
            StopHint();
            CelebrateIfDone();
        }
        else
        {
            dragUpdateParticleEffect.Transform.Position = point;
            dragUpdateParticleEffect.Emit(SparkCount);
        }
        if (!IsShowingHint) RemoveLooseLine();
    }

    Vector3? PointUnder(PointerEvent pointer) => PointUnder(pointer, pointer.Position);

    Vector3? PointUnder(PointerEvent pointer, Vector2 pixel) => Camera.Main is { } camera
        ? GeometryClasses.FindPlaneAndRayIntersectionPoint(DragPlane.Through(Transform.Position), camera.RayThrough(pixel)) : null;

    // Closes the line at a star, if one is there.
    bool Draw(ref Vector3 point)
    {
        var from = Game.currentStar.Transform.Position;
        var result = Game.ValidatePosition(ref point);
        if (result == ValidationResult.Failed) return false;
        RemoveLooseLine();
        var line = AddLine(from, point);
        connectionParticleEffect.Transform.Position = point;
        connectionParticleEffect.Play();
        tottle1.SetTemporaryObjectOfInterest(Game.currentStar.Transform, LookSeconds, true);
        tottle2.SetTemporaryObjectOfInterest(Game.currentStar.Transform, LookSeconds, true);
        if (result == ValidationResult.Succeeded_WrongCotConnection)
        {
            Sound.Fire(coolSound, Transform);
            Run(Fade(line));
        }
        else if (MissingLines.Remove(level.previewConnections[Game.connectionIndex]))
        {
            PointsAdded++;
            Sound.Fire(coolerSound, Transform);
        }
        return true;
    }

    // The end that follows the finger.
    void AimLine(Vector3 point)
    {
        var from = Game.currentStar.Transform.Position;
        if (looseLine is null) looseLine = AddLine(from, point);
        else looseLine.SetPoints([from, point]);
    }

    void RemoveLooseLine()
    {
        if (looseLine is null) return;
        oldLineRenderers.Remove(looseLine.Object);
        looseLine.Object.Destroy();
        looseLine = null;
    }

    LineRenderer AddLine(Vector3 from, Vector3 to)
    {
        var line = lineRendererPrefab.Copy(Transform, isActive: true);
        oldLineRenderers.Add(line);
        var ribbon = line.Require<LineRenderer>();
        ribbon.Colour = level.GlowColor;
        ribbon.SetPoints([from, to]);
        return ribbon;
    }

    void StopDrawing()
    {
        isDrawing = false;
        Sound.Stop(SFX.spsh_constellation_sparkles_loop);
        dragUpdateParticleEffect.Stop();
    }

    void StopHint()
    {
        if (!IsShowingHint) return;
        hint?.Stop();
        RemoveLooseLine();
    }

    void CelebrateIfDone()
    {
        if (celebrationDone || MissingLines.Count > 0) return;
        celebrationDone = true;
        FadeInConstellation();
        confetti.RevealConfetti();
        Sound.PlayIfIdle(SFX.rem_fireworks_mixed);
        Sound.PlayIfIdle(SFX.rem_kids_cheer);
        tottle1.Celebrate();
        tottle2.Celebrate();
        CNST.SignalStar();
    }

    void FadeInConstellation()
    {
        var drawn = level.Constellation;
        Sound.PlayIfIdle(SFX.spsh_cosmic_realization);
        drawn.Colour = Tint.White.WithAlpha(0);
        drawn.Object.IsActive = true;
        picture?.Kill();
        picture = Tweening.Value(drawn, 0, 1, PictureFadeTime, progress => drawn.Colour = Tint.White.WithAlpha(progress));
    }

    IEnumerator<Wait> Fade(LineRenderer line)
    {
        yield return Over(WrongLineFadeTime,
            progress => line.Colour = Tint.Lerp(disableColor, disableColor.WithAlpha(0), Ease.InExpo.Evaluate(progress)));
        oldLineRenderers.Remove(line.Object);
        line.Object.Destroy();
    }

    IEnumerator<Wait> ShowHint(StarGazingStar start, StarGazingStar target)
    {
        for (float time = 0; ; time += Time.Delta * inviteToPlaySpeed)
        {
            AimLine(Vector3.Lerp(start.Transform.Position, target.Transform.Position, 1 - MathF.Abs(time % 2 - 1)));
            yield return Wait.Frame;
        }
    }
}
