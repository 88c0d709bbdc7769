namespace Toybox.Toys.Food;

/// <summary>3D model of a lollipop.</summary>
static class LollipopModel
{
    /// <summary>Adds a lollipop with a spiral in a second colour to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        mesh.SetPaint(Palette.Milk).AddPole(radius: .07f, bottom: .07f, top: 1.7f, segments: 8);
        using var _ = mesh.PushTransform(0, 2.35f, .12f);
        mesh.SetPaint(colour).AddUprightDisc(radius: .9f, thickness: .34f, edgeRadius: .14f, segments: 34);
        mesh.Paint = secondColour;
        int steps = mesh.GetStepCount(34, min: 16);
        int sides = mesh.Level == DetailLevel.Near ? 8 : 5;
        foreach (float startAngle in stackalloc[] { 0f, 180f })
        {
            var spiral = Enumerable.Range(0, steps).Select(i => GetSpiralPoint(startAngle, (float)i / steps));
            mesh.AddTaperedTube(startRadius: .05f, endRadius: .11f, sides, [.. spiral]);
        }

        static Vector3 GetSpiralPoint(float startAngle, float progress) =>
            new(Angle.Direction(startAngle + progress * 500) * (.08f + .72f * progress), -.33f);
    }
}
