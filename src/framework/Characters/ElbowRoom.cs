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

    /// <summary>Whoever stands further than both are broad, times this, before or behind somebody does not step aside for him.</summary>
    const float Depth = 1.25f;

    /// <summary>So little behind another, one stands beside him.</summary>
    const float Beside = .5f;

    /// <summary>
    /// Shares of somebody that another may hide: nearly half of one behind him, but little of one beside him, who would melt into him.
    /// Whoever steps aside leaves little of anybody hidden, and for each unit that he has to go so much more.
    /// </summary>
    const float Much = .45f, Little = .2f, Haste = .1f;

    /// <summary>
    /// A finger tries so many places across him, and as many up. One row is enough for him to stay where he is, and two to go elsewhere.
    /// </summary>
    const int Probes = 3;

    /// <summary>Places that are tried in one frame; all at once would hold it up.</summary>
    const int AtOnce = 21;

    // From the nearest to the furthest.
    static readonly Vector3[][] ways = [.. (from aside in Enumerable.Range(-25, 51) from forward in Enumerable.Range(0, 12)
        let way = new Vector3(aside, 0, -forward) * .4f orderby way.Length() select way).Chunk(AtOnce)];

    static readonly List<Collider> shapes = Scratch.List<Collider>();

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

    /// <summary>In the picture, he hides much of one of these people, or the other way round.</summary>
    public static bool IsInSomebody(IMakesRoom figure, IEnumerable<IMakesRoom> people)
    {
        var (body, eye) = (BodyOf(figure), Camera.Of(figure.Transform));
        return body != default && eye.Inside(body.Centre, 0) == body.Centre
            && BodiesOf(people, figure).Exists(other => IsNear(other, body) && Hidden(other, body, eye) > Much);
    }

    static Vector3? FindPlace(IMakesRoom figure, Vector3 from, Vector3[] ways)
    {
        var (body, eye) = (BodyOf(figure), Camera.Of(figure.Transform));
        // Fingers shall not have him just now.
        if (body == default) return from;
        var others = BodiesOf(Scenes.FindAll<IMakesRoom>(), figure);
        float half = MathF.Max((body.High.X - body.Low.X) / 2, Edge);
        foreach (var way in ways)
        {
            var place = from + way;
            if (Vector3.Distance(figure.Within(eye.Inside(place, way == default ? Edge : half)), place) > .01f) continue;
            // Further forward, the lower edge of the picture would cut him off.
            if (way.Z < 0 && eye.ToScreen(place).Y < 0) continue;
            var there = new Bounds(body.Low + way, body.High + way);
            bool isFree = way == default
                ? others.TrueForAll(other => !IsNear(other, body) || Hidden(other, body, eye) <= (AreApart(other, body) ? Much : Little))
                : others.TrueForAll(other => Hidden(other, there, eye) <= MathF.Min(Little + Haste * way.Length(), Much));
            if (isFree && CountFree(there, figure.Transform, eye) >= (way == default ? Probes : 2 * Probes)) return place;
        }
        return null;
    }

    // Whoever cannot step aside himself, on a seat or at work, only counts if he is not behind the other: the child may want it so.
    static List<Bounds> BodiesOf(IEnumerable<IMakesRoom> people, IMakesRoom except) => [.. people
        .Where(one => one != except && one.StandsStill
            && (one.StandsFree || one.Transform.Position.Z < except.Transform.Position.Z + Beside))
        .Select(BodyOf).Where(static body => body != default)];

    // With what he holds in his arms, but without a bunch of balloons above him.
    static Bounds BodyOf(IMakesRoom figure)
    {
        shapes.Clear();
        figure.Transform.Object.GetAllBelow(shapes);
        Bounds body = default;
        foreach (var shape in shapes)
            if (shape is { IsRunning: true, Bounds: var room } && (room.Centre.Y < body.High.Y || !IsHeldBy(figure, shape)))
                body = body == default ? room : new(Vector3.Min(body.Low, room.Low), Vector3.Max(body.High, room.High));
        return body;
    }

    static bool IsHeldBy(IMakesRoom figure, Collider shape) =>
        Pointers.ListenerAbove<IDragListener>(shape.Object)?.Transform.IsBelow(figure.Transform) == true;

    static bool IsNear(Bounds one, Bounds other) =>
        MathF.Abs(one.Centre.Z - other.Centre.Z) < Depth * (one.High.X - one.Low.X + other.High.X - other.Low.X);

    static bool AreApart(Bounds one, Bounds other) => one.Low.Z > other.High.Z || other.Low.Z > one.High.Z;

    /// <summary>The share that is hidden of the one further back, or of the smaller one if they stand in each other.</summary>
    static float Hidden(Bounds one, Bounds other, Camera eye)
    {
        UiArea seen = AreaOf(one, eye), otherSeen = AreaOf(other, eye);
        var both = Vector2.Max(Vector2.Min(seen.High, otherSeen.High) - Vector2.Max(seen.Low, otherSeen.Low), Vector2.Zero);
        float size = seen.Width * seen.Height, otherSize = otherSeen.Width * otherSeen.Height;
        return both.X * both.Y / (!AreApart(one, other) ? MathF.Min(size, otherSize) : one.Low.Z > other.Low.Z ? size : otherSize);
    }

    static UiArea AreaOf(Bounds body, Camera eye) => new(eye.ToScreen(body.Low with { Z = body.Centre.Z }).AsVector2(),
        eye.ToScreen(body.High with { Z = body.Centre.Z }).AsVector2());

    // What a finger can take away from before him does not count, nor what lies behind the whole picture.
    static int CountFree(Bounds body, Transform figure, Camera eye)
    {
        return ProbesOn(body, eye).Count(spot => spot.Y > 0 && !Pointers.HitsAt(spot.AsVector2()).Any(hit => IsCover(hit, spot.Z)));

        bool IsCover(PointerHit hit, float depth) =>
            hit.IsSolid || hit.Layer >= eye.Depth && eye.ToScreen(hit.Point).Z < depth && !hit.Object.Transform.IsBelow(figure)
            && Pointers.ListenerAbove<IPointerListener>(hit.Object) is { } cover && cover != figure.Object && !Pointers.CanBeTaken(cover);
    }

    static IEnumerable<Vector3> ProbesOn(Bounds body, Camera eye) =>
        from i in Enumerable.Range(0, Probes * Probes)
        let share = new Vector3(i % Probes + .5f, i / Probes + .5f, Probes / 2f) / Probes
        select eye.ToScreen(body.Low + share * (body.High - body.Low));
}
