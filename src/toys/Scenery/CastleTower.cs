namespace Toybox.Toys.Scenery;

/// <summary>Round tower of a <see cref="Castle"/>, with a conical roof and a flag.</summary>
/// <param name="Height">Height of the tower up to its roof, in units.</param>
sealed record CastleTower(float Radius, float Height, Castle Castle)
{
    float RoofHeight => Radius * 2.3f;

    public void Draw(MeshBuilder mesh)
    {
        mesh.Paint = Castle.StoneColour.Mix(Palette.Milk, .12f).WithGloss(.35f);
        mesh.AddRevolved(segments: 24, edgeRadius: .1f,
            new(Radius * 1.12f, 0), new(Radius, .5f), new(Radius, Height - .5f),
            new(Radius * 1.2f, Height - .1f), new(Radius * 1.2f, Height + .35f), new(0, Height + .35f));
        mesh.Paint = Castle.RoofColour.WithGloss(.5f);
        mesh.AddRevolved(new(0, Height + .3f, 0), segments: 26, edgeRadius: .12f,
            new(0, 0), new(Radius * 1.42f, 0), new(Radius * 1.3f, .3f), new(.1f, RoofHeight), new(0, RoofHeight));
        DrawFlag(mesh);
        DrawWindow(mesh);
    }

    void DrawFlag(MeshBuilder mesh)
    {
        float roofTop = Height + RoofHeight;
        var cloth = mesh.RoundedOutline(radius: .05f, new(0, 0), new(0, .6f), new(.95f, .3f));
        mesh.Paint = Palette.Milk;
        mesh.AddPole(radius: .05f, bottom: Height + Radius * 2, top: roofTop + 1.3f, segments: 6);
        mesh.Paint = Castle.FlagColour;
        mesh.AddExtruded(new(0, roofTop + .75f, 0), cloth, thickness: .1f, edgeRadius: .04f);
    }

    void DrawWindow(MeshBuilder mesh)
    {
        var outline = mesh.CreateArchway(halfWidth: .24f, archStart: .6f, archSteps: 6, cornerRadius: .03f);
        mesh.Paint = Palette.Night.Mix(Palette.Ocean, .35f).WithGlow(.9f);
        mesh.AddExtruded(new(0, Height - 1.9f, -Radius + .02f), outline, thickness: .14f, edgeRadius: .03f);
    }
}
