namespace Mobbi.MarketFair;

/// <summary>3D model, animations and rain particle effect of the smiling cloud above the raised beds.</summary>
static class RainCloud
{
    public static readonly Model Model = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xF4F0FF).WithGloss(.25f)).AddMetaballs(
        [
            new(0, .2f, 0, 1.35f),
            new(-1.5f, -.15f, .1f, 1),
            new(1.55f, -.1f, .1f, 1.05f),
            new(-.75f, .75f, .2f, .95f),
            new(.85f, .8f, .2f, .9f),
            new(-2.35f, -.35f, .2f, .6f),
            new(2.45f, -.3f, .2f, .62f),
        ], blendDistance: .14f, detail: 12);
        DrawFace(mesh);
    });

    static readonly Clip floating = Clip.Loop("Swaying", seconds: 6, static (pose, t) =>
    {
        pose.Move(Joint.Body, y: .12f * Curves.SineWave(t, 1 / 3f));
        pose.Squash(Joint.Body, .025f * Curves.SineWave(t, 1 / 3f));
        pose.Rotate(Joint.Body, z: 2 * Curves.SineWave(t, 1 / 6f));
    });

    /// <summary>Animator controller that makes the idle cloud sway and bob.</summary>
    public static readonly AnimatorController Controller = ObjectControllers.Default.With(
        new AnimatorLayer("Air", AnimatorState.While("isIdle", floating) with { BlendSeconds = .4f }) { IsAdditive = true });

    /// <summary>Creates a particle effect for steady rain onto the raised beds.</summary>
    /// <param name="area">Width and height of the emission area, in units.</param>
    /// <param name="rate">Emission rate, in drops per second.</param>
    public static ParticleEffect CreateRain(Vector2 area, float rate) => new("Rain", system =>
    {
        ParticleEffect.Rain.Configure(system);
        system.PlaysOnStart = false;
        system.Shape = EmissionShape.Box(new(area.X, area.Y, 0));
        system.Rate = rate;
        system.Size = (.2f, .3f);
        // Each drop disappears when it hits a bed.
        system.Speed = (-5, -4);
        system.Lifetime = 2;
        system.CollisionLayers = 1u << RaisedBed.Layer;
    });

    static void DrawFace(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).ForBothSides(.46f, x => mesh.AddSphere(new(x, .3f, -1.3f), new Vector3(.12f, .17f, .07f), detail: 5));
        var smile = Angle.DirectionsBetween(215, 325, steps: 8)
            .Select(static direction => new Vector3(direction.X * .34f, .22f + direction.Y * .34f, -1.34f));
        mesh.AddTube(radius: .05f, segments: 6, [.. smile]);
        mesh.SetPaint(Palette.Blossom);
        mesh.ForBothSides(.86f, x => mesh.AddSphere(new(x, .02f, -1.2f), new Vector3(.2f, .14f, .06f), detail: 4));
    }
}
