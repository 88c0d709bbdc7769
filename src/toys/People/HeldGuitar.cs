namespace Toybox.Toys.People;

/// <summary>3D model of a guitar held in front of a figure's belly. Its neck points along the negative x axis.</summary>
static class HeldGuitar
{
    const float BridgeX = .34f;

    /// <summary>X coordinate of the guitar's headstock, where the strings end.</summary>
    const float HeadX = -1.42f;

    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        // Dimensions are in peg spacings, like the dimensions of figures.
        using var _ = mesh.PushTransform(Vector3.Zero, scale: Grid.PegSpacing);
        DrawBody(mesh.SetPaint(colour));
        mesh.SetPaint(Palette.Cocoa);
        DrawSoundHole(mesh);
        DrawNeck(mesh);
        DrawBridge(mesh);
        if (mesh.Level != DetailLevel.Far) DrawStrings(mesh.SetPaint(Palette.Milk));
    }

    static void DrawBody(MeshBuilder mesh)
    {
        var edge = Angle.Directions(mesh.GetStepCount(32, min: 12)).Select(GetEdgePoint);
        mesh.AddExtruded(Outline.SmoothClosed([.. edge]), thickness: .24f, edgeRadius: .07f);

        // Returns a point on the outline: an ellipse that is wider at the bridge, and has a waist.
        static Vector2 GetEdgePoint(Vector2 direction)
        {
            const float HalfLength = .58f, HalfWidth = .43f, WaistDepth = .13f, WaistPosition = -.12f;
            float distanceToWaist = direction.X - WaistPosition;
            float waist = MathF.Exp(-14 * distanceToWaist * distanceToWaist);
            return new(direction.X * HalfLength, direction.Y * (HalfWidth + .07f * direction.X - WaistDepth * waist));
        }
    }

    static void DrawSoundHole(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(.06f, 0, .12f), pitch: 90);
        mesh.AddRevolved(segments: 16, edgeRadius: .01f, new(0, 0), new(.13f, 0), new(.13f, .012f), new(0, .014f));
    }

    static void DrawNeck(MeshBuilder mesh)
    {
        mesh.AddBox(-.90f, 0, .05f, size: new(.95f, .13f, .10f), edgeRadius: .04f);
        mesh.AddBox(HeadX, 0, .05f, size: new(.26f, .22f, .09f), edgeRadius: .04f);
    }

    static void DrawBridge(MeshBuilder mesh) => mesh.AddBox(BridgeX, 0, .13f, size: new(.06f, .26f, .04f), edgeRadius: .015f);

    static void DrawStrings(MeshBuilder mesh)
    {
        float[] stringPositions = [-.04f, 0, .04f];
        foreach (float y in stringPositions)
            mesh.AddTube(radius: .008f, segments: 3, new(BridgeX, y, .16f), new(HeadX + .02f, y, .13f));
    }
}
