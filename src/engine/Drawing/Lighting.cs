namespace Toybox;

/// <summary>
/// The light that falls on a camera's picture: a mood, or two that melt while the camera goes from one stage to the next.
/// </summary>
sealed class Lighting
{
    // Close to a stage its own mood reigns; they melt on the way between.
    const float Leaves = .2f, Arrives = .8f;

    const int MostLamps = 4;

    readonly List<Lamp> lamps = [];

    public Vector3 SunWay { get; private set; }
    public Vector3 SunLight { get; private set; }

    /// <summary>What things gleam in.</summary>
    public Vector3 GleamWay { get; private set; }
    public Vector3 GleamLight { get; private set; }

    public Vector3 SkyLight { get; private set; }
    public Vector3 SideLight { get; private set; }
    public Vector3 FloorLight { get; private set; }
    public Vector3 SkyTop { get; private set; }
    public Vector3 SkyMiddle { get; private set; }
    public Vector3 SkyLow { get; private set; }
    public Vector3 Haze { get; private set; }
    public Vector2 HazeReach { get; private set; }
    public Vector3 Glowing { get; private set; }

    public float SkyDrop { get; private set; }
    public Vector3 SkyGlow { get; private set; }
    public Vector2 SkyGlowAt { get; private set; }

    /// <summary>Stars, shafts and polar lights.</summary>
    public Vector3 SkySights { get; private set; }
    public float Ripples { get; private set; }
    public float Vignette { get; private set; }

    /// <summary>In the world.</summary>
    public IReadOnlyList<Lamp> Lamps => lamps;

    /// <summary>The one that throws its spots here, if any.</summary>
    public Projector? Projector { get; private set; }

    /// <summary>The space whose toys throw shadows. It goes along with the camera.</summary>
    public Bounds Shaded { get; private set; }

    /// <inheritdoc cref="Scene.ToySize"/>
    public float ToySize { get; private set; } = 1;

    /// <inheritdoc cref="Stage.Shift"/>
    public Vector3 Shift { get; private set; }

    /// <summary>Takes what falls on the world of a camera, where that stands.</summary>
    public void Take(Camera camera)
    {
        var (here, next, way) = Stage.Around(camera);
        ToySize = here?.Object.Scene.ToySize ?? 1;
        Shift = here?.Shift ?? default;
        Mood from = here?.Mood ?? Moods.Day, to = next?.Mood ?? from;
        float share = Math.Clamp((way - Leaves) / (Arrives - Leaves), 0, 1);
        share = share * share * (3 - 2 * share);

        SunWay = Vector3.Normalize(Mix(from.SunWay, to.SunWay));
        SunLight = Mix(from.SunLight, to.SunLight);
        (GleamWay, GleamLight) = (SunWay, SunLight);
        if (PaintMaterial.Everywhere.Vector(Surface.GleamWay).AsVector3().Unit() is var gleam && gleam != Vector3.Zero)
            (GleamWay, GleamLight) = (gleam, SunLight * 2 * PaintMaterial.Everywhere.Vector(Surface.GleamColour).AsVector3());
        SkyLight = Mix(from.SkyLight, to.SkyLight);
        SideLight = Mix(from.SideLight, to.SideLight);
        FloorLight = Mix(from.FloorLight, to.FloorLight);
        SkyTop = Mix(from.SkyTop.Light, to.SkyTop.Light);
        SkyMiddle = Mix(from.SkyMiddle.Light, to.SkyMiddle.Light);
        SkyLow = Mix(from.SkyLow.Light, to.SkyLow.Light);
        Haze = Mix(from.Haze.Light, to.Haze.Light);
        HazeReach = Vector2.Lerp(from.HazeReach, to.HazeReach, share) + new Vector2(Shift.Z, 0);
        Glowing = Mix(from.Glowing, to.Glowing);
        SkyDrop = float.Lerp(from.SkyDrop, to.SkyDrop, share);
        SkyGlow = Mix(from.SkyGlow, to.SkyGlow);
        SkyGlowAt = Vector2.Lerp(from.SkyGlowAt, to.SkyGlowAt, share);
        SkySights = Mix(new(from.Stars, from.Shafts, from.PolarLights), new(to.Stars, to.Shafts, to.PolarLights));
        Ripples = float.Lerp(from.Ripples, to.Ripples, share);
        Vignette = float.Lerp(from.Vignette, to.Vignette, share);
        Shaded = here is null ? default : here.ShadedInWorld;
        if (next is not null)
            Shaded = new(Vector3.Lerp(Shaded.Low, next.ShadedInWorld.Low, way), Vector3.Lerp(Shaded.High, next.ShadedInWorld.High, way));

        lamps.Clear();
        if (here is not null) Light(here, from, 1 - share);
        if (next is not null) Light(next, to, share);
        for (int i = 0; i < Glow.All.Count && lamps.Count < MostLamps; i++)
            if (Glow.All[i].Lamp is { Reach: > 0 } lamp && lamp.Light != Vector3.Zero && Shaded.Distance(lamp.At) < lamp.Reach
                && camera.Shows(Glow.All[i].Object)) lamps.Add(lamp);
        Projector = null;
        for (int i = 0; i < Projector.All.Count; i++)
            if (Projector.All[i] is { Brightness: > 0 } projector && Shaded.Distance(projector.Transform.Position) < projector.Reach
                && camera.Shows(projector.Object))
                Projector = projector;

        Vector3 Mix(Vector3 a, Vector3 b) => Vector3.Lerp(a, b, share);
    }

    void Light(Stage stage, Mood mood, float strength)
    {
        for (int i = 0; i < mood.Lamps.Count && lamps.Count < MostLamps && strength > .01f; i++)
            lamps.Add(new(stage.ToWorld(mood.Lamps[i].At), mood.Lamps[i].Reach * ToySize, mood.Lamps[i].Light * strength));
    }
}
