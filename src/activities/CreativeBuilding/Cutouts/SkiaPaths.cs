using SkiaSharp;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>Extension methods for conversion between <see cref="FlatShape"/> and Skia paths.</summary>
static class SkiaPaths
{
    /// <summary>
    /// Minimum polygon area, in square drawing units. Smaller polygons are slivers left over from a cut, and are discarded.
    /// </summary>
    const float MinArea = .6f;

    public static SKPath ToPath(this FlatShape shape)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        foreach (var ring in shape.Rings)
            builder.AddPoly(ring.Select(static corner => new SKPoint(corner.X, corner.Y)).ToArray(), close: true);
        return builder.Detach();
    }

    /// <summary>Converts a Skia path to a shape. Curves are approximated by line segments.</summary>
    public static FlatShape ToFlatShape(this SKPath path)
    {
        List<List<Vector2>> polygons = [];
        using var iterator = path.CreateRawIterator();
        var points = new SKPoint[4];
        for (var verb = iterator.Next(points); verb != SKPathVerb.Done; verb = iterator.Next(points))
        {
            if (verb == SKPathVerb.Move) polygons.Add([]);
            Vector2[] controlPoints = [.. points.Select(static point => new Vector2(point.X, point.Y))];
            polygons[^1].AddRange(verb switch
            {
                SKPathVerb.Move => [controlPoints[0]],
                SKPathVerb.Line => [controlPoints[1]],
                SKPathVerb.Quad => GetCurvePoints(controlPoints, [1, 2, 1]),
                SKPathVerb.Conic => GetCurvePoints(controlPoints, [1, 2 * iterator.ConicWeight(), 1]),
                SKPathVerb.Cubic => GetCurvePoints(controlPoints, [1, 3, 3, 1]),
                _ => [],
            });
        }
        return new([.. polygons.Select(WithoutDuplicates).Where(static polygon => MathF.Abs(Polygon.Area(polygon)) > MinArea)]);
    }

    /// <summary>Returns points on a rational Bézier curve, excluding its start point.</summary>
    /// <param name="weights">Weight of each control point, multiplied by its binomial coefficient.</param>
    static IEnumerable<Vector2> GetCurvePoints(Vector2[] controlPoints, float[] weights)
    {
        // Number of steps per square root of the curve's length.
        const float StepDensity = 1.7f;
        const int MinSteps = 2, MaxSteps = 14;
        float length = Enumerable.Range(0, weights.Length - 1).Sum(i => Vector2.Distance(controlPoints[i], controlPoints[i + 1]));
        int steps = Math.Clamp((int)(StepDensity * MathF.Sqrt(length)), MinSteps, MaxSteps);
        for (int step = 1; step <= steps; step++) yield return EvaluateCurve(controlPoints, weights, step / (float)steps);
    }

    static Vector2 EvaluateCurve(Vector2[] controlPoints, float[] weights, float t)
    {
        int degree = weights.Length - 1;
        // The third coordinate is the sum of the weights.
        var sum = Vector3.Zero;
        for (int i = 0; i <= degree; i++)
            sum += new Vector3(controlPoints[i], 1) * weights[i] * MathF.Pow(t, i) * MathF.Pow(1 - t, degree - i);
        return sum.AsVector2() / sum.Z;
    }

    // Removes duplicate corners of a polygon, because there is no direction between two corners at the same position.
    static Vector2[] WithoutDuplicates(List<Vector2> corners)
    {
        const float MinDistance = .05f;
        return [.. corners.Where((corner, i) => Vector2.Distance(corner, corners[(i + 1) % corners.Count]) > MinDistance)];
    }
}
