namespace Toybox.Toys.Food;

/// <summary>3D model of a picnic blanket.</summary>
static class PicnicBlanketModel
{
    /// <summary>Adds a picnic blanket to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const int SquaresPerSide = 6;
        const float SquareSize = .62f;
        for (int column = 0; column < SquaresPerSide; column++)
            for (int row = 0; row < SquaresPerSide; row++)
            {
                // Woven check pattern: stripes in two colours mix where they cross.
                Colour columnColour = column % 2 == 0 ? colour : secondColour;
                Colour rowColour = row % 2 == 0 ? colour : secondColour;
                mesh.Paint = columnColour.Mix(rowColour, .5f).WithGloss(.05f);
                mesh.AddStandingBox(GetCentre(column), 0, GetCentre(row),
                    size: new(SquareSize + .01f, .08f, SquareSize + .01f), edgeRadius: .03f, steps: 1);
            }

        static float GetCentre(int square) => (square - (SquaresPerSide - 1) / 2f) * SquareSize;
    }
}
