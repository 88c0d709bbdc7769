namespace Toybox.Toys.Playthings;

/// <summary>3D model of an abacus.</summary>
static class AbacusModel
{
    const int RowCount = 5;
    const int BeadsPerRow = 7;
    const float BeadSpacing = .165f;

    /// <summary>Distance from the centre of a row to its outermost beads.</summary>
    const float OutermostBeadX = .74f;

    /// <summary>Adds an abacus to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawFrame(mesh.SetPaint(Materials.VarnishedBirch));
        // Each row has one more bead on the left than the row below it.
        for (int row = 0; row < RowCount; row++) DrawRow(mesh, y: .36f + row * .25f, leftBeadCount: row + 2, ColourSequences.Notes[row]);
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        var outline = mesh.CreateRoundedRectangle(radius: .1f, left: -1, bottom: 0, right: 1, top: 1.7f);
        var opening = mesh.CreateRoundedRectangle(radius: .05f, left: -.82f, bottom: .18f, right: .82f, top: 1.52f);
        mesh.AddExtruded(outline, thickness: .2f, edgeRadius: .07f, opening);
        mesh.ForBothSides(.75f, x => mesh.AddStandingBox(x, 0, 0, size: new(.3f, .1f, .8f), edgeRadius: .04f));
    }

    /// <summary>Draws a rod with beads. The given number of beads is pushed to the left, the others to the right.</summary>
    static void DrawRow(MeshBuilder mesh, float y, int leftBeadCount, Colour colour)
    {
        mesh.SetPaint(Materials.Steel).AddCrossbar(radius: .02f, left: -.85f, right: .85f, segments: 5, y);
        mesh.Paint = colour;
        for (int bead = 0; bead < BeadsPerRow; bead++)
        {
            float x = bead < leftBeadCount ? GetLeftBeadX(bead) : -GetLeftBeadX(BeadsPerRow - 1 - bead);
            mesh.AddSphere(new(x, y, 0), radii: new(.075f, .11f, .11f), detail: 3);
        }
    }

    /// <summary>Returns the x coordinate of a bead that is pushed to the left. The index is counted from the frame.</summary>
    static float GetLeftBeadX(int index) => -OutermostBeadX + index * BeadSpacing;
}
