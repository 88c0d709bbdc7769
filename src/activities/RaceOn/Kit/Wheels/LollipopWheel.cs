using static Mobbi.RacingCars.WheelParts;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car wheel shaped like a lollipop.</summary>
static class LollipopWheel
{
    public static Model Create() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(Palette.Milk);
        AddTyre(mesh, Radius, Thickness, edge: .24f, segments: 28);
        mesh.SetPaint(Palette.Poppy.WithGloss(1)).AddTube(radius: .085f, segments: 7, CreateSpiral(mesh.GetStepCount(40, min: 18)));
    });

    /// <summary>Returns the points of a spiral with two and a half turns, on the outer side of a wheel.</summary>
    static Vector3[] CreateSpiral(int stepCount)
    {
        const float Turns = 2.5f;
        var points = new Vector3[stepCount + 1];
        for (int i = 0; i < points.Length; i++)
        {
            float progress = i / (float)stepCount;
            var direction = Angle.Direction(progress * (Turns * 360));
            points[i] = new Vector3(direction.X, 0, direction.Y) * (.06f + .66f * progress) + new Vector3(0, HalfThickness, 0);
        }
        return points;
    }
}
