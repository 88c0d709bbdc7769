using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>A vine that bounces where something happens to it, with all that hangs on it.</summary>
sealed class VineRenderer : Component
{
    const float Duration = .6f;
    const float Depth = .3f;

    /// <summary>Where it is touched in its middle, all of the middle swings.⧉3</summary>
    const int MiddleStart = 16;
    const int MiddleEnd = 31;
    const int Middle = 24;

    public LineRenderer lineRenderer = null!;
    public WayPath path = null!;

    /// <summary>Of how many points the line is.</summary>
    public int smoothness = 45;

    /// <summary>How far it is down, over a time from 0 to 1.</summary>
    public KeyCurve wobbleCurve = new((0, 0), (.18f, 1), (.42f, -.62f), (.66f, .36f), (.85f, -.14f), (1, 0));

    /// <summary>What goes along with it, and with which point of the line.</summary>
    public List<(Transform Thing, int Point)> riders = [];

    readonly List<Bounce> bounces = [];
    Vector3[] basePositions = [];
    Vector3[] points = [];

    readonly record struct Bounce(int PointIndex, bool IsMiddle, double Start)
    {
        int AffectedPoints => IsMiddle ? 12 : 8;

        public float WeightOf(int point)
        {
            int far = Math.Abs(point - PointIndex);
            if (far > AffectedPoints) return 0;
            return IsMiddle ? far < 4 ? .56f : 1.4f / far : far < 1 ? .96f : .8f / far;
        }
    }

    /// <summary>The line at rest, in the world.</summary>
    public Vector3 RestPointAt(int index) => path.GetPoint(index == smoothness - 1 ? 1 : index / (float)smoothness);

    /// <summary>Bounces at the point of the line that is nearest to a place.</summary>
    public void InteractionPoint(Vector3 position)
    {
        var game = CongaVineSceneController.Instance;
        if (!game.IsActiveScene || basePositions.Length == 0) return;
        int near = 0;
        for (int i = 1; i < points.Length; i++)
            if (Vector3.DistanceSquared(points[i], position) < Vector3.DistanceSquared(points[near], position)) near = i;
        if (!Sound.IsPlaying("sfx_sa_vine_bounce")) game.PlayAudio(CongaVineSceneController.AudioID.CE_VineBounce);
        bool isMiddle = near is >= MiddleStart and <= MiddleEnd;
        bounces.Add(new(isMiddle ? Middle : near, isMiddle, Time.Now));
    }

    /// <summary>Hangs still again.</summary>
    public void ResetVine() => bounces.Clear();

    public void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap && pointer is not null) InteractionPoint(pointer.WorldPosition);
    }

    protected override void OnCreated()
    {
        basePositions = [.. Enumerable.Range(0, smoothness).Select(RestPointAt)];
        points = [.. basePositions];
        lineRenderer.SetPoints(points);
    }

    protected override void OnLateUpdate()
    {
        if (bounces.Count == 0 && points.AsSpan().SequenceEqual(basePositions)) return;
        bounces.RemoveAll(static bounce => Time.Now - bounce.Start > Duration);
        basePositions.CopyTo(points, 0);
        foreach (var bounce in bounces)
        {
            float depth = Depth * wobbleCurve.Evaluate((float)(Time.Now - bounce.Start) / Duration);
            for (int i = 2; i <= points.Length - 2; i++) points[i].Y -= depth * bounce.WeightOf(i);
        }
        lineRenderer.SetPoints(points);
        foreach (var (target, point) in riders) target.Position = points[point];
    }
}
