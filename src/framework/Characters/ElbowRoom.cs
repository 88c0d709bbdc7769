namespace Mobbi;

/// <summary>
/// Whoever is put down on the floor steps to the nearest place, aside or forward, where nobody else stands and a finger gets at him again:
/// two in one spot would melt into one, and behind furniture he would be lost.
/// </summary>
public static class ElbowRoom
{
    /// <summary>Seconds by which he has fallen, landed and turned round, or gone elsewhere.</summary>
    const float Patience = 4;

    /// <summary>Units a second.</summary>
    const float Speed = 3;

    /// <summary>How far from the edge of the picture he stays.</summary>
    const float Edge = .5f;

    /// <summary>Whoever stands further before or behind somebody is not in his way.</summary>
    const float Depth = 2;

    /// <summary>How broad somebody is beside others, as a share of what fingers touch of him.</summary>
    const float Breadth = .75f;

    /// <summary>
    /// A finger tries so many places across him, and as many up. One row is enough for him to stay where he is, and two to go elsewhere.
    /// </summary>
    const int Probes = 3;

    /// <summary>Places that are tried in one frame; all at once would hold it up.</summary>
    const int AtOnce = 21;

    // From the nearest to the furthest.
    static readonly Vector3[][] ways = [.. (from aside in Enumerable.Range(-15, 31) from forward in Enumerable.Range(0, 12)
        let way = new Vector3(aside, 0, -forward) * .4f orderby way.Length() select way).Chunk(AtOnce)];

    public static IEnumerator<Wait> Find(IMakesRoom figure)
    {
        double end = Time.Now + Patience;
        // A camera that has come near somebody sees everybody elsewhere.
        while (!figure.StandsFree || CameraEffects.Instance is { IsAtRest: false })
        {
            if (Time.Now > end) yield break;
            yield return Wait.Frame;
        }
        // He shall not go along with the view.
        if (TransitionSystem.Instance.OrNone() is { transitionInProgress: true }) yield break;
        var at = figure.Transform.Position;
        Vector3? place = null;
        for (int i = 0; place is null && i < ways.Length; i++)
        {
            if (i > 0) yield return Wait.Frame;
            place = FindPlace(figure, at, ways[i]);
        }
        // If he laughs or waves on his way, he goes on after that.
        while (place is { } goal && at != goal && Vector3.Distance(at, figure.Transform.Position) < .01f)
        {
            if (figure.StandsFree) figure.Transform.Position = at = at.Toward(goal, Speed * Time.Delta);
            yield return Wait.Frame;
        }
    }

    /// <summary>One of the two hides more than half of the other.</summary>
    public static bool IsInSomebody(IMakesRoom figure)
    {
        var body = BodyOf(figure);
        return body != default && OthersThan(figure).Exists(other => IsInTheWay(other.Body, body)
            && (Hides(other.Figure, figure, body) || Hides(figure, other.Figure, other.Body)));
    }

    static Vector3? FindPlace(IMakesRoom figure, Vector3 from, Vector3[] ways)
    {
        var (body, eye) = (BodyOf(figure), Camera.Of(figure.Transform));
        // Fingers shall not have him just now.
        if (body == default) return from;
        var others = OthersThan(figure);
        foreach (var way in ways)
        {
            var place = from + way;
            if (Vector3.Distance(figure.Within(eye.Inside(place, Edge)), place) > .01f) continue;
            // Further forward, the lower edge of the picture would cut him off.
            if (way.Z < 0 && eye.ToScreen(place).Y < 0) continue;
            var there = new Bounds(body.Low + way, body.High + way);
            if (!others.Exists(other => IsInTheWay(other.Body, there))
                && CountFree(there, figure.Transform, eye) >= (way == default ? Probes : 2 * Probes)) return place;
        }
        return null;
    }

    static List<(IMakesRoom Figure, Bounds Body)> OthersThan(IMakesRoom figure) => [.. Scenes.FindAll<IMakesRoom>()
        .Where(other => other != figure && (other.StandsFree || other.IsGesturing))
        .Select(static other => (other, BodyOf(other))).Where(static other => other.Item2 != default)];

    static Bounds BodyOf(IMakesRoom figure) => Bounds.Of(figure.Transform.GetAllBelow<Collider>()
        .Where(static shape => shape.IsRunning).SelectMany(static shape => new[] { shape.Bounds.Low, shape.Bounds.High }));

    static bool IsInTheWay(Bounds other, Bounds body)
    {
        Vector3 way = Vector3.Abs(other.Centre - body.Centre), both = (other.High - other.Low + body.High - body.Low) / 2;
        // Whoever is on another floor is not.
        return way.X < Breadth * both.X && way.Y < both.Y && way.Z < Depth;
    }

    // What a finger can take away from before him does not count, nor what lies behind the whole picture.
    static int CountFree(Bounds body, Transform figure, Camera eye)
    {
        return ProbesOn(body, eye).Count(spot => spot.Y > 0 && !Pointers.HitsAt(spot.AsVector2()).Any(hit => IsCover(hit, spot.Z)));

        bool IsCover(PointerHit hit, float depth) =>
            hit.IsSolid || hit.Layer >= eye.Depth && eye.ToScreen(hit.Point).Z < depth && !hit.Object.Transform.IsBelow(figure)
            && Pointers.ListenerAbove<IPointerListener>(hit.Object) is { } cover && cover != figure.Object && !Pointers.CanBeTaken(cover);
    }

    static bool Hides(IMakesRoom cover, IMakesRoom figure, Bounds body)
    {
        int free = 0, covered = 0;
        foreach (var spot in ProbesOn(body, Camera.Of(figure.Transform)))
        {
            List<PointerHit> hits = [.. Pointers.HitsAt(spot.AsVector2())];
            int own = hits.FindIndex(hit => IsOf(figure, hit)), before = hits.FindIndex(hit => IsOf(cover, hit));
            if (own < 0) continue;
            if (before >= 0 && before < own) covered++;
            else free++;
        }
        return covered > free;

        static bool IsOf(IMakesRoom figure, PointerHit hit) =>
            hit.Object == figure.Transform.Object || hit.Object.Transform.IsBelow(figure.Transform);
    }

    static IEnumerable<Vector3> ProbesOn(Bounds body, Camera eye) =>
        from i in Enumerable.Range(0, Probes * Probes)
        let share = new Vector3(i % Probes + .5f, i / Probes + .5f, Probes / 2f) / Probes
        select eye.ToScreen(body.Low + share * (body.High - body.Low));
}
