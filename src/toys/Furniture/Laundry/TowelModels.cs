namespace Toybox.Toys.Furniture;

/// <summary>3D models of rolled and hanging towels.</summary>
static class TowelModels
{
    /// <summary>Adds a stack of three rolled towels to the mesh.</summary>
    public static void DrawTowels(MeshBuilder mesh, Colour first, Colour second, Colour third)
    {
        DrawRolledTowel(mesh, x: -.3f, y: .28f, first);
        DrawRolledTowel(mesh, x: .3f, y: .28f, second);
        DrawRolledTowel(mesh, x: 0, y: .76f, third);
    }

    static void DrawRolledTowel(MeshBuilder mesh, float x, float y, Colour colour)
    {
        const float Length = 1.1f;
        using var _ = mesh.PushTransform(new Vector3(x, y, Length / 2), pitch: -90);
        mesh.SetPaint(colour.WithGloss(.05f)).AddCylinder(radius: .29f, Length, edgeRadius: .08f, segments: 22);
        var spiral = Enumerable.Range(0, 18).Select(i => (Angle.Direction(i * 50) * (.03f + i * .0125f)).AtHeight(Length));
        mesh.SetPaint(colour.Mix(Palette.Milk, .4f).WithGloss(.05f)).AddTube(radius: .025f, segments: 5, [.. spiral]);
    }

    /// <summary>Adds a towel hanging on a rail to the mesh. The rail is at the origin.</summary>
    public static void DrawHungTowel(MeshBuilder mesh, Colour colour, Colour stripe)
    {
        const float StripeHeight = .34f;
        mesh.SetPaint(Materials.StainlessSteel)
            .AddTube(radius: .06f, segments: 8, new(-.95f, 0, .25f), new(-.95f, 0, 0), new(.95f, 0, 0), new(.95f, 0, .25f));
        foreach (var (i, stripeColour) in new[] { colour, colour, colour, stripe, colour }.Index())
            mesh.SetPaint(stripeColour.WithGloss(.05f))
                .AddBox(0, -.12f - i * StripeHeight, -.07f, size: new(1.45f, StripeHeight + .02f, .12f), edgeRadius: .045f);
        mesh.SetPaint(colour.WithGloss(.05f)).AddBox(0, -.45f, .08f, size: new(1.42f, 1.1f, .1f), edgeRadius: .045f);
        mesh.AddBox(0, .06f, 0, size: new(1.45f, .1f, .26f), edgeRadius: .05f);
    }
}
