namespace Toybox.Toys.Playthings;

/// <summary>Model of an abacus.</summary>
static class AbacusModel
{
    /// <summary>Adds an abacus to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.VarnishedBirch).AddExtruded(
            mesh.CreateRoundedRectangle(.1f, -1, 0, 1, 1.7f),
            thickness: .2f, edgeRadius: .07f,
            mesh.CreateRoundedRectangle(.05f, -.82f, .18f, .82f, 1.52f));
        mesh.ForBothSides(.75f, x => mesh.AddStandingBox(x, 0, 0, new(.3f, .1f, .8f), edgeRadius: .04f));
        DrawBeadRows(mesh);
    }

    static void DrawBeadRows(MeshBuilder mesh)
    {
        for (int row = 0; row < 5; row++)
        {
            float y = .36f + row * .25f;
            mesh.SetPaint(Materials.Steel).AddCrossbar(radius: .02f, left: -.85f, right: .85f, segments: 5, y);
            mesh.Paint = ColourSequences.Notes[row];
            for (int i = 0; i < 7; i++)
                mesh.AddSphere(new(i < row + 2 ? -.74f + i * .165f : .74f - (6 - i) * .165f, y, 0),
                    new Vector3(.075f, .11f, .11f), detail: 3);
        }
    }
}
