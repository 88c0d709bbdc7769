using static Toybox.Toys.People.HatParts;

namespace Toybox.Toys.People;

/// <summary>3D models of soft, close-fitting caps.</summary>
public static class SoftHats
{
    public static Hat Beanie => field ??= Hat.CreateFromDrawing(mesh =>
    {
        DrawDome(mesh, height: .66f);
        mesh.Paint = Palette.Milk;
        DrawBand(mesh, height: .26f, thickness: .10f);
        mesh.AddSphere(new(0, .78f, 0), radius: .24f, detail: 5);
    });

    public static Hat Beret => field ??= Hat.CreateFromDrawing(mesh =>
    {
        DrawDome(mesh, height: .50f);
        using (mesh.PushTransform(new Vector3(.16f, .36f, -.02f), roll: -12))
            mesh.AddSphere(default, radii: new(1.14f, .28f, 1.08f), detail: 8);
        mesh.AddTube(radius: .045f, segments: 6, new(.22f, .62f, 0), new(.27f, .78f, 0));
    });

    /// <summary>Kippah: a small skullcap on the back of the head.</summary>
    public static Hat Kippah =>
        field ??= Hat.CreateFromShape(HeadBuilder.Skull.Inflated(.17f).IntersectedWith(blendDistance: .03f,
            Sdf.Sphere(.60f).At(0, .92f, -.42f)), keepsCrown: true);

    /// <summary>Swimming cap.</summary>
    public static Hat Swim => field ??= Hat.CreateFromDrawing(mesh =>
    {
        DrawDome(mesh, height: .60f);
        mesh.Paint = Palette.Milk.WithGloss(.7f);
        Vector3[] stripe = [new(0, .12f, 1.03f), new(0, .46f, .78f), new(0, .61f, 0), new(0, .46f, -.78f), new(0, .12f, -1.03f)];
        mesh.AddTube(radius: .06f, segments: 6, stripe);
    }) with { HidesHair = true };

    /// <summary>Bandana tied at the back of the head.</summary>
    public static Hat Bandana => field ??= Hat.CreateFromDrawing(mesh =>
    {
        DrawDome(mesh, height: .60f);
        Vector2[] hem = [new(.92f, -.08f), new(1.09f, -.07f), new(1.08f, .10f), new(.96f, .12f)];
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, hem);
        mesh.AddSphere(new(0, .0f, -1.10f), radius: .13f, detail: 4);
        mesh.AddTaperedTube(startRadius: .07f, endRadius: .13f, segments: 8, new(.04f, -.02f, -1.12f), new(.20f, -.38f, -1.20f));
        mesh.AddTaperedTube(startRadius: .07f, endRadius: .12f, segments: 8, new(-.04f, -.02f, -1.12f), new(-.14f, -.42f, -1.16f));
    });
}
