using static Toybox.Toys.People.HatParts;

namespace Toybox.Toys.People;

/// <summary>3D models of hats for parties, performers and royalty.</summary>
public static class PartyHats
{
    public static Hat Party => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] cone = [new(0, .36f), new(.52f, .36f), new(.50f, .42f), new(.06f, 1.42f), new(0, 1.44f)];
        mesh.AddRevolved(segments: 22, edgeRadius: .04f, cone);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, 1.46f, 0), radius: .15f, detail: 4);
    }, keepsCrown: true);

    public static Hat Bow => field ??= Hat.CreateFromDrawing(mesh =>
    {
        using var _ = mesh.PushTransform(new Vector3(.42f, .52f, .42f), yaw: 30, roll: -28);
        foreach (float side in Drawing.BothSides) DrawBowLoop(mesh, side);
        mesh.AddSphere(default, radius: .12f, detail: 4);
    }, keepsCrown: true);

    public static Hat TopHat => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] brimAndTop =
        [
            new(.9f, -.06f), new(1.34f, -.04f), new(1.36f, .03f), new(.98f, .06f), new(.90f, .50f), new(.98f, 1.04f),
            new(.92f, 1.12f), new(0, 1.12f),
        ];
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, brimAndTop);
        DrawRibbon(mesh, Palette.Poppy.WithGloss(.6f), edgeRadius: .02f,
            new(.95f, .07f), new(.99f, .07f), new(.955f, .26f), new(.91f, .26f));
    });

    public static Hat Crown => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] band = [new(.94f, -.06f), new(1.03f, -.05f), new(1.03f, .22f), new(.94f, .24f)];
        mesh.AddRevolved(segments: 26, edgeRadius: .05f, band);
        mesh.Paint = Palette.Berry.WithGloss(.2f);
        DrawDome(mesh, height: .52f);
        foreach (var (i, direction) in Angle.Directions(mesh.GetStepCount(7, min: 6), startAngle: 90).Index())
            DrawCrownPoint(mesh, direction, jewel: i % 2 == 0 ? Palette.Poppy : Palette.Ocean);
    });

    static void DrawBowLoop(MeshBuilder mesh, float side) => mesh.AddMetaballs(
        [new(side * .30f, .06f, 0, .17f), new(side * .30f, -.08f, 0, .16f), new(side * .08f, 0, 0, .10f)],
        blendDistance: .12f, detail: 5);

    /// <summary>Adds one point of a crown to the mesh, with a jewel on its tip.</summary>
    /// <param name="direction">Horizontal direction from the centre of the crown.</param>
    static void DrawCrownPoint(MeshBuilder mesh, Vector2 direction, Colour jewel)
    {
        mesh.SetPaint(Palette.Honey).AddTaperedTube(startRadius: .17f, endRadius: .06f, segments: 8,
            direction.AtRadius(.97f, .14f), direction.AtRadius(1.04f, .52f));
        mesh.Paint = jewel;
        if (mesh.Level != DetailLevel.Far) mesh.AddSphere(direction.AtRadius(1.06f, .58f), radius: .095f, detail: 2);
    }
}
