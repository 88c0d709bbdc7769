namespace Toybox.Toys.Scenery;

/// <summary>3D model of an igloo with an entrance tunnel.</summary>
static class Igloo
{
    const float Radius = IglooDome.Radius;

    public static void Draw(MeshBuilder mesh)
    {
        IglooDome.Draw(mesh);
        DrawTunnel(mesh);
    }

    static void DrawTunnel(MeshBuilder mesh)
    {
        const int BrickCount = 7;
        const float FloorHeight = .3f, TunnelZ = -Radius - .15f, Joint = 1.5f;
        mesh.Paint = SnowAndIce.SnowPaint;
        foreach (var brick in mesh.CreateArchStones(inner: 1.15f, outer: 1.6f, BrickCount, cornerRadius: .05f, Joint))
            mesh.AddExtruded(new(0, FloorHeight, TunnelZ), brick, thickness: 1.5f, edgeRadius: .1f);
        mesh.ForBothSides(1.375f, x => mesh.AddStandingBox(x, -.05f, TunnelZ, size: new(.45f, .38f, 1.5f), edgeRadius: .1f, steps: 1));
        using (mesh.PushTransform(0, FloorHeight, -Radius - .2f)) DrawDarkness(mesh);
    }

    static void DrawDarkness(MeshBuilder mesh)
    {
        const float HalfWidth = 1.2f;
        var arch = Angle.DirectionsBetween(0, 180, steps: 8).Select(direction => direction * HalfWidth);
        var outline = mesh.RoundedOutline(radius: .02f, [new(HalfWidth, -.3f), .. arch, new(-HalfWidth, -.3f)]);
        mesh.Paint = Palette.Night.Mix(Palette.Ocean, .5f).WithGloss(0);
        mesh.AddExtruded(outline, thickness: .1f, edgeRadius: .02f);
    }
}
