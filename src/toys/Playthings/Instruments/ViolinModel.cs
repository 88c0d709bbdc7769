namespace Toybox.Toys.Playthings;

/// <summary>3D model of a violin with a bow.</summary>
static class ViolinModel
{
    /// <summary>Draws an upright violin with its bow on the right.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        DrawBody(mesh.SetPaint(colour));
        DrawNeck(mesh);
        if (mesh.Level == DetailLevel.Near) DrawStrings(mesh.SetPaint(Palette.Milk));
        using (mesh.PushTransform(new Vector3(.5f, 0, 0), roll: -9)) DrawBow(mesh);
    }

    static void DrawBody(MeshBuilder mesh)
    {
        var points = Angle.Directions(mesh.GetStepCount(34, min: 16), startAngle: 90).Select(GetEdgePoint);
        mesh.AddExtruded(Outline.SmoothClosed([.. points]), thickness: .2f, edgeRadius: .07f);

        // Returns a point on the outline of the violin's body: an ellipse that is narrower in the middle.
        static Vector2 GetEdgePoint(Vector2 direction)
        {
            float waist = MathF.Exp(-26 * (direction.Y - .08f) * (direction.Y - .08f));
            return new(direction.X * (.4f - .06f * direction.Y - .14f * waist), .55f + direction.Y * .53f);
        }
    }

    static void DrawNeck(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).AddBox(0, 1.18f, -.1f, size: new(.11f, .95f, .09f), edgeRadius: .035f);
        mesh.AddBox(0, .22f, -.12f, size: new(.13f, .28f, .05f), edgeRadius: .02f);
        DrawScrollAndPegs(mesh.SetPaint(Palette.Cocoa));
        mesh.SetPaint(Palette.Straw).AddBox(0, .48f, -.14f, size: new(.2f, .04f, .08f), edgeRadius: .015f, steps: 1);
    }

    static void DrawScrollAndPegs(MeshBuilder mesh)
    {
        const float PegBoxY = 1.72f, PegBoxZ = -.06f;
        mesh.AddBox(0, PegBoxY, PegBoxZ, size: new(.13f, .22f, .13f), edgeRadius: .05f);
        mesh.AddSphere(new(0, PegBoxY + .13f, -.04f), radius: .09f, detail: 4);
        float[] pegHeights = [1.66f, 1.78f];
        foreach (float y in pegHeights)
            mesh.AddCrossbar(radius: .028f, left: -.15f, right: .15f, segments: 5, y, PegBoxZ);
    }

    static void DrawStrings(MeshBuilder mesh)
    {
        for (int i = -1; i <= 1; i++)
            mesh.AddTube(radius: .007f, segments: 3, new(i * .03f, .3f, -.16f), new(i * .025f, 1.65f, -.15f));
    }

    static void DrawBow(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa).AddTube(radius: .028f, segments: 6, new(0, .03f, 0), new(.05f, .9f, 0), new(0, 1.75f, 0));
        mesh.SetPaint(Palette.Milk).AddPole(radius: .018f, bottom: .08f, top: 1.7f, segments: 5, x: -.06f);
    }
}
