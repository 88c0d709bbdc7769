namespace Toybox.Toys.Scenery;

/// <summary>Models of a sun and a moon with faces.</summary>
public static class SunAndMoon
{
    public static void AddSun(this MeshBuilder mesh)
    {
        mesh.AddSunFace();
        mesh.AddSunRays();
    }

    public static void AddSunFace(this MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGlow(.8f);
        using (mesh.PushTransform(Vector3.Zero, pitch: -90))
            mesh.AddRevolved(segments: 32, edgeRadius: .3f, new(0, -.35f), new(1.5f, -.35f), new(1.5f, .25f), new(0, .5f));
        mesh.Paint = Palette.Cocoa;
        mesh.ForBothSides(.5f, x => mesh.AddSphere(new(x, .3f, -.42f), radii: new(.13f, .18f, .08f), detail: 5));
        mesh.AddSmile(new(0, -.26f, -.42f), halfWidth: .5f, thickness: .07f);
    }

    public static void AddSunRays(this MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot.Mix(Palette.Honey, .5f).WithGlow(.8f);
        for (int i = 0; i < 12; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 30))
                mesh.AddTube(segments: 8, t => .2f - .06f * t, new(0, 1.85f, 0), new(0, i % 2 == 0 ? 2.5f : 2.3f, 0));
    }

    /// <summary>Adds a sleeping crescent moon to the mesh.</summary>
    public static void AddMoon(this MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Milk, .5f).WithGlow(.75f);
        using var _ = mesh.PushTransform(Vector3.Zero, roll: -14);
        var arc = Angle.DirectionsBetween(58, 302, steps: 12).Select(static direction => new Vector3(direction * 1.25f, 0));
        using (mesh.PushScale(z: .62f)) mesh.AddTube(segments: 16, GetCrescentRadius, [.. arc]);
        AddMoonFace(mesh);

        // Returns the radius of the crescent, which is thickest in the middle and almost pointed at its ends.
        static float GetCrescentRadius(float t) => .09f + .52f * MathF.Pow(MathF.Max(MathF.Sin(t * MathF.PI), 0), .8f);
    }

    static void AddMoonFace(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa;
        mesh.AddSmile(new(-1.08f, .3f, -.39f), halfWidth: .19f, thickness: .045f);
        mesh.AddSmile(new(-.92f, -.3f, -.37f), halfWidth: .17f, thickness: .045f);
        mesh.Paint = Palette.Blossom.Mix(Palette.Straw, .3f).WithGloss(.3f);
        mesh.AddSphere(new(-1.22f, -.1f, -.34f), radii: new(.13f, .11f, .06f), detail: 4);
    }
}
