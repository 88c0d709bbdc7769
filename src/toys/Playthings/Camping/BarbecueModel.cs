namespace Toybox.Toys.Playthings;

/// <summary>Model of a barbecue with two sausages on its grill.</summary>
static class BarbecueModel
{
    /// <summary>Draws a barbecue with two sausages on its grill.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Materials.Steel);
        foreach (var direction in Angle.Directions(3, startAngle: 90))
            mesh.AddTube(radius: .05f, segments: 7, direction.AtRadius(.62f, .05f),
                direction.AtRadius(.34f, 1.1f));
        mesh.SetPaint(colour).AddRevolved(new(0, .95f, 0), segments: 32, mesh.CreateSmoothProfile(
            new(0, 0), new(.4f, .05f), new(.68f, .25f), new(.78f, .5f), new(.7f, .48f), new(.4f, .3f), new(0, .3f)));
        mesh.SetPaint(Palette.Poppy.WithGlow(.9f, coloured: true)).AddRevolved(new(0, 1.28f, 0), segments: 22, edgeRadius: .03f,
            new(0, 0), new(.6f, 0), new(.5f, .06f), new(0, .07f));
        DrawGrill(mesh);
        using (mesh.PushTransform(new Vector3(-.15f, 1.44f, -.1f), scale: .24f, yaw: 30))
            MeatModels.DrawSausage(mesh);
        using (mesh.PushTransform(new Vector3(.12f, 1.44f, .22f), scale: .24f, yaw: 24)) MeatModels.DrawSausage(mesh);
    }

    static void DrawGrill(MeshBuilder mesh)
    {
        const float SquaredMaxHalfLength = .52f, SquaredSpacing = .048f;
        mesh.SetPaint(Materials.Steel);
        for (int i = -3; i < 4; i++)
        {
            // The squared length of the bars decreases evenly with the square of their distance from the middle.
            float halfLength = MathF.Sqrt(SquaredMaxHalfLength - i * i * SquaredSpacing);
            mesh.AddTube(radius: .02f, segments: 4, new(i * .2f, 1.46f, -halfLength), new(i * .2f, 1.46f, halfLength));
        }
    }
}
