namespace Toybox.Toys.Furniture;

/// <summary>3D model of a tube of toothpaste or shampoo.</summary>
static class TubeModel
{
    static readonly Model tubeBody = Model.Create(DrawBody);

    /// <summary>Adds a tube of toothpaste or shampoo to the mesh, standing on its cap.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour cap)
    {
        mesh.SetPaint(cap).AddTaperedCylinder(bottomRadius: .17f, topRadius: .2f, height: .17f, edgeRadius: .03f, segments: 20);
        using (mesh.PushTransform(0, .15f, 0)) mesh.AddModel(tubeBody, colour);
        mesh.SetPaint(colour.Mix(Palette.Night, .12f)).AddBox(0, 1.16f, 0, size: new(.62f, .12f, .07f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new Vector3(0, .6f, -.185f), Symbols.CreateStar(mesh, radius: .13f), thickness: .04f, edgeRadius: .015f);
    }

    /// <summary>Adds the body of the tube to the mesh, round at the bottom and flattened at the top.</summary>
    static void DrawBody(MeshBuilder mesh)
    {
        const float Radius = .22f, FlatHalfWidth = .31f, FlatHalfDepth = .035f, UpwardTilt = .3f;
        Vector2[] directions = [.. Angle.Directions(mesh.GetStepCount(24, min: 10))];
        int rows = mesh.GetStepCount(8, min: 3);
        uint[] lowerRing = AddRing(height: 0);
        for (int row = 1; row <= rows; row++)
        {
            uint[] upperRing = AddRing(height: row / (float)rows);
            Connect(lowerRing, upperRing);
            lowerRing = upperRing;
        }

        uint[] AddRing(float height)
        {
            // The tube is pinched more and more towards the top.
            float pinch = height * height * .4f + height * .6f;
            Vector2 halfSize = new(float.Lerp(Radius, FlatHalfWidth, height), float.Lerp(Radius, FlatHalfDepth, pinch));
            return [.. directions.Select(direction =>
                mesh.AddVertex((direction * halfSize).AtHeight(height), normal: (direction / halfSize).AtHeight(UpwardTilt)))];
        }

        void Connect(uint[] lower, uint[] upper)
        {
            for (int i = 0; i < lower.Length; i++)
            {
                int next = (i + 1) % lower.Length;
                mesh.AddQuad(lower[i], lower[next], upper[next], upper[i]);
            }
        }
    }
}
