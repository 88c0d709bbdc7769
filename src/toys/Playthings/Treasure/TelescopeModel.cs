namespace Toybox.Toys.Playthings;

/// <summary>3D model of a hand-held telescope with three tubes, pointing to the left.</summary>
static class TelescopeModel
{
    /// <summary>Draws a hand-held telescope with three tubes, pointing to the left.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(.85f, .24f, 0), roll: 90);
        DrawSection(y: 0, radius: .13f, height: .62f);
        DrawSection(y: .55f, radius: .17f, height: .6f);
        DrawSection(y: 1.08f, radius: .21f, height: .62f);
        DrawEyepiece();
        DrawFrontLens();

        void DrawSection(float y, float radius, float height)
        {
            mesh.SetPaint(colour.WithGloss(.6f)).AddCylinder(new(0, y, 0), radius, height, edgeRadius: .02f, segments: 24);
            mesh.SetPaint(Materials.Gold).AddBand(new(0, y + height - .08f, 0), innerRadius: radius - .05f, outerRadius: radius + .03f,
                height: .11f, edgeRadius: .02f, segments: 24);
        }

        void DrawEyepiece() => mesh.AddCylinder(new(0, -.03f, 0), radius: .15f, height: .08f, edgeRadius: .02f, segments: 22);

        void DrawFrontLens() => mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .3f))
            .AddRevolved(new(0, 1.7f, 0), segments: 20, edgeRadius: .01f, new(0, 0), new(.19f, 0), new(0, .04f));
    }
}
