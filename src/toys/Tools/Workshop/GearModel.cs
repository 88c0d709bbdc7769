namespace Toybox.Toys.Tools;

/// <summary>3D model of a gear.</summary>
static class GearModel
{
    /// <summary>Draws an upright gear that meshes with gears of any size.</summary>
    public static void Draw(MeshBuilder mesh, int toothCount, Colour colour)
    {
        float radius = toothCount * .1f;
        var axleHole = Outline.Circle(default, radius: .11f, mesh.GetStepCount(16, min: 8));
        mesh.Paint = colour;
        mesh.AddExtruded(mesh.RoundedOutline(radius: .04f, [.. CreateTeeth()]), thickness: .28f, edgeRadius: .06f,
            [.. CreateHoles(), axleHole]);
        mesh.Paint = colour.Mix(Palette.Milk, .35f);
        var hub = Outline.Circle(default, radius: .22f, mesh.GetStepCount(18, min: 10));
        mesh.AddExtruded(new(0, 0, .17f), hub, thickness: .01f, edgeRadius: .004f, axleHole);

        List<Vector2> CreateTeeth()
        {
            const float HalfToothHeight = .09f;
            var corners = new List<Vector2>();
            for (int i = 0; i < toothCount; i++)
            {
                AddCorner(i - .3f, -HalfToothHeight);
                AddCorner(i - .18f, HalfToothHeight);
                AddCorner(i + .18f, HalfToothHeight);
                AddCorner(i + .3f, -HalfToothHeight);
            }
            return corners;

            void AddCorner(float tooth, float height) => corners.Add(Angle.Direction(tooth * 360f / toothCount) * (radius + height));
        }

        // Returns the holes of a gear. Large gears have five holes around the axle.
        IEnumerable<Outline> CreateHoles()
        {
            const int MaxSolidToothCount = 9;
            int holeCount = toothCount > MaxSolidToothCount && mesh.Level != DetailLevel.Far ? 5 : 0;
            for (int i = 0; i < holeCount; i++)
            {
                var centre = Angle.Direction(i * 360f / holeCount) * radius * .58f;
                yield return Outline.Circle(centre, radius * .19f, mesh.GetStepCount(16, min: 8));
            }
        }
    }
}
