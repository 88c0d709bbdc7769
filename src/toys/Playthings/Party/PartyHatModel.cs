namespace Toybox.Toys.Playthings;

/// <summary>3D model of a party hat with dots and a pompom.</summary>
static class PartyHatModel
{
    /// <summary>Adds a party hat with dots and a pompom to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const float BrimRadius = .42f;
        const float PomponRadius = .09f;
        mesh.SetPaint(colour.WithGloss(.4f))
            .AddTaperedCylinder(bottomRadius: BrimRadius, topRadius: .03f, height: 1, edgeRadius: .03f, segments: 26);
        mesh.Paint = secondColour;
        DrawDots(y: .2f, count: 6, startAngle: 90);
        DrawDots(y: .46f, count: 4, startAngle: 120);
        DrawDots(y: .7f, count: 3, startAngle: 100);
        DrawPompon();
        foreach (var position in GroundPlan.PointsOnCircle(14, BrimRadius, y: .03f)) mesh.AddSphere(position, radius: .06f, detail: 2);

        void DrawDots(float y, int count, float startAngle)
        {
            float radius = BrimRadius - y * .39f;
            foreach (var direction in Angle.Directions(count, startAngle))
            {
                Vector3 outward = new(direction.X, .4f, direction.Y);
                mesh.AddDot((outward * radius) with { Y = y }, outward, radius: .055f, detail: 2);
            }
        }

        void DrawPompon()
        {
            Vector3 centre = new(0, 1.03f, 0);
            var tufts = Sdf.PointsOnSphere(9).Select(direction => new Vector4(centre + direction * PomponRadius, .05f));
            mesh.AddMetaballs([new(centre, PomponRadius), .. tufts], blendDistance: .02f, detail: 5);
        }
    }
}
