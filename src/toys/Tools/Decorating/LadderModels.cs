namespace Toybox.Toys.Tools;

/// <summary>3D models of ladders.</summary>
static class LadderModels
{
    const float RungSpacing = .62f;

    /// <summary>Adds an upright ladder to the mesh.</summary>
    public static void DrawLadder(MeshBuilder mesh, int rungCount, Colour colour)
    {
        float height = rungCount * RungSpacing + .3f;
        mesh.Paint = colour;
        mesh.ForBothSides(.62f, x => mesh.AddStandingBox(x, 0, 0, size: new(.2f, height, .24f), edgeRadius: .07f));
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < rungCount; i++)
        {
            float y = .42f + i * RungSpacing;
            mesh.AddCrossbar(radius: .085f, left: -.6f, right: .6f, segments: 8, y);
        }
    }

    /// <summary>Adds a stepladder with three steps and a platform to the mesh.</summary>
    public static void DrawStepLadder(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.ForBothSides(.72f, x =>
        {
            mesh.AddTube(radius: .1f, segments: 9, new(x, .1f, -.85f), new(x * .82f, 2.5f, -.05f));
            mesh.AddTube(radius: .08f, segments: 9, new(x, .08f, .9f), new(x * .82f, 2.42f, .12f));
        });
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < 3; i++) DrawStep(y: .55f + i * RungSpacing, z: -.68f + i * .205f, width: 1.28f - i * .08f);
        mesh.Paint = Palette.Honey;
        mesh.AddBox(0, 2.5f, .02f, size: new(1.42f, .15f, .75f), edgeRadius: .07f);

        void DrawStep(float y, float z, float width) => mesh.AddBox(0, y, z, size: new(width, .12f, .4f), edgeRadius: .05f);
    }
}
