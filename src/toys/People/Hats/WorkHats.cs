using static Toybox.Toys.People.HatParts;

namespace Toybox.Toys.People;

/// <summary>3D models of work hats, such as those of rangers and sailors.</summary>
public static class WorkHats
{
    public static Hat Chef => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] band = [new(.94f, -.06f), new(1.02f, -.05f), new(1.02f, .34f), new(.9f, .36f)];
        mesh.AddRevolved(segments: 26, edgeRadius: .05f, band);
        var puffs = Angle.Directions(6, startAngle: 90)
            .Select(direction => new Vector4(direction.X * .64f, .62f, direction.Y * .64f, .46f));
        mesh.AddMetaballs([new(0, .78f, 0, .56f), .. puffs], blendDistance: .12f, detail: 9);
    });

    /// <summary>Ranger's hat with a wide, flat brim and a dented crown.</summary>
    public static Hat Ranger => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] brim = [new(.92f, -.04f), new(1.52f, -.02f), new(1.56f, .04f), new(1.02f, .08f)];
        mesh.AddRevolved(segments: 30, edgeRadius: .05f, brim);
        Vector4[] dentedCrown =
            [new(0, -.12f, 0, .98f), new(.30f, .50f, .06f, .36f), new(-.30f, .50f, .06f, .36f), new(0, .50f, -.40f, .34f)];
        mesh.AddMetaballs(dentedCrown, blendDistance: .08f, detail: 8, floor: .0f);
        DrawRibbon(mesh, Palette.Cocoa.WithGloss(.3f), edgeRadius: .02f,
            new(1.0f, .05f), new(1.05f, .05f), new(1.03f, .19f), new(.97f, .20f));
    });

    /// <summary>Sailor's round cap with an upturned brim.</summary>
    public static Hat Sailor => field ??= Hat.CreateFromDrawing(mesh =>
    {
        DrawDome(mesh, height: .50f);
        Vector2[] brim = [new(.92f, -.04f), new(1.05f, -.04f), new(1.16f, .24f), new(1.08f, .27f), new(.98f, .06f)];
        mesh.AddRevolved(segments: 28, edgeRadius: .06f, brim);
        DrawRibbon(mesh, Palette.Ocean, edgeRadius: .02f, new(1.07f, .00f), new(1.10f, .00f), new(1.125f, .08f), new(1.09f, .08f));
    });

    /// <summary>Side cap, worn by flight attendants and by ice cream and pizza sellers.</summary>
    public static Hat Side => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] cap = [new(0, -.06f), new(.86f, -.06f), new(.80f, .20f), new(.30f, .36f), new(0, .37f)];
        using (mesh.PushTransform(new Vector3(-.08f, .42f, .04f), roll: 7))
        using (mesh.PushScale(.86f, 1.1f, 1.10f))
            mesh.AddRevolved(segments: 24, edgeRadius: .08f, cap);
        mesh.Paint = Palette.Honey.WithGloss(.9f);
        mesh.AddSphere(new(.10f, .54f, .96f), radius: .085f, detail: 3);
    }, keepsCrown: true);
}
