using static Mobbi.FireRescue.TowerColours;

namespace Mobbi.FireRescue;

/// <summary>3D models of the training tower, in world units.</summary>
static class TowerModels
{
    /// <summary>Creates the 3D model of a ladder. The rungs end at the upper floor, and the side rails extend above it.</summary>
    public static Model CreateLadder(float height) => Model.Create(mesh =>
    {
        const float HalfWidth = .38f;
        const float RailExtension = .95f;
        const float RungSpacing = .34f;
        // Without this, rounding could omit the rung at the upper floor.
        const float HeightTolerance = .05f;
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f));
        mesh.ForBothSides(HalfWidth, x => mesh.AddTube(radius: .08f, segments: 10, new(x, .02f, 0), new(x, height + RailExtension, 0)));
        mesh.SetPaint(White);
        for (float y = RungSpacing; y < height + HeightTolerance; y += RungSpacing)
            mesh.AddTube(radius: .055f, segments: 8, new(-HalfWidth, y, 0), new(HalfWidth, y, 0));
    });

    /// <summary>3D model of an arrow that points down at the volunteer.</summary>
    public static readonly Model GoalArrow = Model.Create(static mesh =>
    {
        var arrow = mesh.RoundedOutline(.09f,
            new(0, 0), new(.62f, .62f), new(.26f, .62f), new(.26f, 1.15f), new(-.26f, 1.15f), new(-.26f, .62f), new(-.62f, .62f));
        mesh.SetPaint(Palette.Honey.WithGloss(.9f)).AddExtruded(arrow, thickness: .3f, edgeRadius: .09f);
    });

    public static readonly Model Siren = Model.Create(static mesh =>
    {
        mesh.SetPaint(OrangeLacquer).AddTube(radius: .12f, segments: 10, new(0, -2.7f, 0), new(0, .05f, 0));
        mesh.SetPaint(Steel.WithGloss(.8f)).AddCylinder(radius: .5f, height: .18f, edgeRadius: .05f);
        mesh.SetPaint(new Colour(0xFF5A48).Unlit())
            .AddRevolved(segments: 26, edgeRadius: .2f, new(0, .18f), new(.36f, .18f), new(.36f, .62f), new(0, .82f));
    });

    /// <summary>3D model of a puddle that reflects the sky.</summary>
    public static readonly Model Puddle = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(new Vector3(0, .012f, 0), pitch: 90);
        mesh.SetPaint(new Colour(0xA9C6F6).WithGloss(1))
            .AddExtruded(CreatePuddleOutline(width: 1, depth: .46f), thickness: .02f, edgeRadius: .01f);
        using var highlight = mesh.PushTransform(-.3f, .16f, -.012f);
        mesh.SetPaint(Palette.Milk.WithGloss(1))
            .AddExtruded(CreatePuddleOutline(width: .3f, depth: .07f), thickness: .02f, edgeRadius: .01f);
    });

    /// <summary>3D model of a coiled fire hose with a nozzle.</summary>
    public static readonly Model Hose = Model.Create(static mesh =>
    {
        const float Thickness = .11f;
        const float Turns = 3.5f;
        const int Steps = 56;
        const float NozzleY = .16f;
        var coil = Enumerable.Range(0, Steps + 1).Select(static i =>
        {
            var position = Angle.Direction(i * Turns * 360 / Steps) * (.15f + i * .85f / Steps);
            return new Vector3(position.X, Thickness, position.Y);
        });
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .25f).WithGloss(.4f));
        mesh.AddTube(Thickness, segments: 8, [.. coil, new(-1.1f, Thickness, -.75f), new(-.4f, Thickness, -1), new(.9f, Thickness, -.95f)]);
        mesh.SetPaint(Palette.Poppy.WithGloss(.7f))
            .AddTube(radius: .16f, segments: 12, new(.9f, NozzleY, -.95f), new(1.5f, NozzleY, -.85f));
        mesh.SetPaint(Steel.WithGloss(.9f)).AddTube(radius: .12f, segments: 12, new(1.5f, NozzleY, -.85f), new(1.75f, NozzleY, -.81f));
    });

    /// <summary>3D model of the crate that a pizza lies on.</summary>
    public static readonly Model Crate = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x57B3A6).WithGloss(.5f)).AddStandingBox(new(.78f, .4f, .6f), edgeRadius: .06f);
        mesh.SetPaint(White).AddBox(0, .2f, -.31f, new(.5f, .14f, .04f), edgeRadius: .02f);
    });

    static Outline CreatePuddleOutline(float width, float depth)
    {
        var points = Angle.Directions(32)
            .Select((direction, i) => direction * new Vector2(width, depth) * (1 + .1f * MathF.Sin(i * MathF.Tau / 32 * 3 + 1)));
        return Outline.SmoothClosed([.. points]);
    }
}
