namespace Toybox.Toys.People;

/// <summary>3D models of headphones and earmuffs, which leave the hair visible.</summary>
public static class EarCoverings
{
    public static Hat Headphones => field ??= CreateOverEars(mesh =>
    {
        foreach (float side in Drawing.BothSides)
        {
            Vector2[] earCup = [new(0, -.04f), new(.30f, -.04f), new(.28f, .17f), new(0, .19f)];
            using (mesh.PushTransform(new Vector3(side * 1.02f, -.08f, -.02f), roll: side * -90))
                mesh.AddRevolved(segments: 16, edgeRadius: .07f, earCup);
        }
    });

    public static Hat Earmuffs => field ??= CreateOverEars(mesh =>
    {
        foreach (float side in Drawing.BothSides)
            mesh.AddSphere(new(side * 1.08f, -.08f, -.02f), radii: new(.19f, .30f, .30f), detail: 5);
    });

    static Hat CreateOverEars(Action<MeshBuilder> draw) => Hat.CreateOnTop(mesh =>
    {
        mesh.Paint = Palette.Night.WithGloss(.5f);
        var headband = Angle.DirectionsBetween(4, 176, mesh.GetStepCount(14, min: 7))
            .Select(direction => new Vector3(direction.X * 1.08f, direction.Y * .90f + .02f, -.02f));
        mesh.AddTube(radius: .065f, segments: 7, [.. headband]);
        mesh.Paint = Paint.Tinted.WithGloss(.4f);
        draw(mesh);
    });
}
