namespace Toybox.Toys.Playthings;

/// <summary>3D model of a basketball hoop.</summary>
static class BasketballHoopModel
{
    /// <summary>Adds a basketball hoop to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour post, Colour board)
    {
        mesh.SetPaint(post).AddRevolved(new(0, 0, .5f), segments: 26, edgeRadius: .08f,
            new(0, 0), new(.75f, 0), new(.7f, .22f), new(.14f, .34f), new(.12f, 3.2f), new(0, 3.2f));
        mesh.SetPaint(board).AddStandingBox(0, 2.8f, .3f, size: new(2, 1.45f, .16f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, 2.9f, .24f, size: new(1.8f, 1.25f, .12f), edgeRadius: .05f);
        mesh.SetPaint(board).DrawAt(new(0, 3.34f, .17f), DrawTarget);
        mesh.DrawAt(new(0, 2.98f, -.32f), DrawBasket);
    }

    /// <summary>Draws the target rectangle on the backboard of a basketball hoop, centred on the origin.</summary>
    static void DrawTarget(MeshBuilder mesh)
    {
        const float HalfWidth = .38f, HalfHeight = .28f, BarThickness = .07f;
        mesh.ForBothSides(HalfHeight, y => mesh.AddBox(0, y, 0, size: new(.8f, BarThickness, .05f), edgeRadius: .02f, steps: 1));
        mesh.ForBothSides(HalfWidth, x => mesh.AddBox(x, 0, 0, size: new(BarThickness, .6f, .05f), edgeRadius: .02f, steps: 1));
    }

    /// <summary>Draws the rim and the net of a basketball hoop. The centre of the rim is at the origin.</summary>
    static void DrawBasket(MeshBuilder mesh)
    {
        const float RingRadius = .44f;
        mesh.SetPaint(Palette.Carrot).AddFlatRing(RingRadius, thickness: .05f, segments: 26);
        mesh.SetPaint(Palette.Milk);
        int cordCount = mesh.Level == DetailLevel.Near ? 12 : 6;
        float angleStep = 360f / cordCount;
        for (int i = 0; i < cordCount; i++)
        {
            // Neighbouring cords bulge towards each other and meet at half their height.
            var knot = Angle.Direction((i + .5f) * angleStep);
            AddCord(Angle.Direction(i * angleStep), knot);
            AddCord(Angle.Direction((i + 1) * angleStep), knot);
        }

        void AddCord(Vector2 end, Vector2 knot) => mesh.AddTube(radius: .016f, segments: 3,
            (end * RingRadius).AtHeight(-.01f), (knot * .33f).AtHeight(-.28f), (end * .27f).AtHeight(-.56f));
    }
}
