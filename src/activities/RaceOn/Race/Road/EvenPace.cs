namespace Mobbi.RacingCars;

/// <summary>Where one is on a path after a share of its length, however its curves are spread.</summary>
static class EvenPace
{
    /// <summary>Straight pieces that a path is cut into.</summary>
    const int Pieces = 15;

    const float Shortest = 1e-5f;

    public static (Vector3 Position, Vector3 Direction) At(WayPath path, float progress)
    {
        float left = path.GetLength(Pieces) * progress;
        var from = path.GetPoint(0);
        for (int i = 1; ; i++)
        {
            var to = path.GetPoint(i / (float)Pieces);
            float length = Vector3.Distance(from, to);
            if (length >= left || i == Pieces)
                return length < Shortest ? (to, default) : (Vector3.Lerp(from, to, Math.Clamp(left / length, 0, 1)), (to - from) / length);
            left -= length;
            from = to;
        }
    }
}
