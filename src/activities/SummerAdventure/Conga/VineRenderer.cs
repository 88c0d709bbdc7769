using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>Renders a vine that bounces where it is touched. Objects attached to the vine move with it.</summary>
sealed class VineRenderer : Component
{
    /// <summary>Maximum displacement of the vine during a bounce, in units.</summary>
    const float Depth = .3f;

    public LineRenderer lineRenderer = null!;
    public WayPath path = null!;

    /// <summary>Number of points on the vine's line renderer.</summary>
    public int smoothness = 45;

    /// <summary>
    /// Downward displacement of the vine during a bounce, as a fraction of <see cref="Depth"/>, over normalised time (0 to 1).
    /// </summary>
    public KeyframeCurve wobbleCurve = new((0, 0), (.18f, 1), (.42f, -.62f), (.66f, .36f), (.85f, -.14f), (1, 0));

    /// <summary>Transforms that move with the vine, each with the index of its point on the line renderer.</summary>
    public List<(Transform Target, int Point)> riders = [];

    readonly List<VineBounce> bounces = [];
    Vector3[] basePositions = [];
    Vector3[] points = [];

    /// <summary>Returns the world-space rest position of a point on the vine.</summary>
    /// <param name="index">Index of the point on the line renderer.</param>
    public Vector3 GetRestPoint(int index) => path.GetPoint(index == smoothness - 1 ? 1 : index / (float)smoothness);

    /// <summary>Makes the vine bounce at the point closest to the given position.</summary>
    /// <param name="position">Position in world space.</param>
    public void InteractionPoint(Vector3 position)
    {
        var game = CongaVineSceneController.Instance;
        if (!game.IsActiveScene || basePositions.Length == 0) return;
        int closest = FindClosestPoint(position);
        if (!Sound.IsPlaying("sfx_sa_vine_bounce")) game.PlayAudio(CongaVineSceneController.AudioID.CE_VineBounce);
        bounces.Add(VineBounce.StartAt(closest));
    }

    /// <summary>Cancels all current bounces.</summary>
    public void ResetVine() => bounces.Clear();

    public void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap && pointer is not null) InteractionPoint(pointer.WorldPosition);
    }

    protected override void OnCreated()
    {
        basePositions = [.. Enumerable.Range(0, smoothness).Select(GetRestPoint)];
        points = [.. basePositions];
        lineRenderer.SetPoints(points);
    }

    protected override void OnLateUpdate()
    {
        if (bounces.Count == 0 && points.AsSpan().SequenceEqual(basePositions)) return;
        bounces.RemoveAll(static bounce => bounce.IsOver);
        basePositions.CopyTo(points, 0);
        foreach (var bounce in bounces)
        {
            float depth = Depth * wobbleCurve.Evaluate(bounce.Progress);
            for (int i = 2; i <= points.Length - 2; i++) points[i].Y -= depth * bounce.GetWeight(i);
        }
        lineRenderer.SetPoints(points);
        foreach (var (target, point) in riders) target.Position = points[point];
    }

    int FindClosestPoint(Vector3 position)
    {
        int closest = 0;
        for (int i = 1; i < points.Length; i++)
            if (Vector3.DistanceSquared(points[i], position) < Vector3.DistanceSquared(points[closest], position)) closest = i;
        return closest;
    }
}
