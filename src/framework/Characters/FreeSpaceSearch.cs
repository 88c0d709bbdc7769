namespace Mobbi;

/// <summary>
/// Whoever is put down on the floor steps to the nearest place, aside or forward, where nobody else stands and a finger gets at him again:
/// two in one spot would melt into one, and behind furniture he would be lost. Where it is full, he goes to where the least is hidden. He
/// steps neither into a thing nor through one, nor onto water, nor off his ground.
/// </summary>
public static class FreeSpaceSearch
{
    /// <summary>Seconds by which he has fallen, landed and turned round, or gone elsewhere.</summary>
    const float Timeout = 4;

    /// <summary>Units a second, and degrees.⧉2</summary>
    const float Speed = 3;
    const float TurnSpeed = 540;

    /// <summary>No further does anybody step aside with his face to the viewer.</summary>
    const float MaxSideStep = 2;

    /// <summary>How far from the edge of the picture he stays.</summary>
    const float ScreenMargin = .5f;

    /// <summary>
    /// Shares of somebody that another may hide: nearly half of one behind him, but little of one beside him, who would melt into him.
    /// Whoever steps aside leaves little of anybody hidden, and for each unit that he has to go so much more. Where no place is that good,
    /// he goes further for a better one: a unit only counts as a little more that is hidden.
    /// ⧉4</summary>
    const float MaxOverlapBehind = .45f;
    const float MaxOverlapBeside = .2f;
    const float OverlapPerUnit = .1f;
    const float Effort = .03f;

    /// <summary>
    /// A finger tries so many places across him, and as many up. One row is enough for him to stay where he is, and two to go elsewhere.
    /// </summary>
    const int ProbesPerAxis = 3;

    /// <summary>Places that are tried in one frame; all at once would hold it up.</summary>
    const int CandidatesPerFrame = 21;

    // From the nearest to the furthest. Each time, where he is comes first: what was in the way may be gone by then.
    static readonly Vector3[][] offsets = [.. (from aside in Enumerable.Range(-25, 51) from forward in Enumerable.Range(0, 12)
        let way = new Vector3(aside, 0, -forward) * .4f where way != default orderby way.Length() select way)
        .Chunk(CandidatesPerFrame).Select(static some => (Vector3[])[default, .. some])];

    static readonly List<Collider> things = Scratch.List<Collider>();

    // Where those who step aside just now will stand: for all others, they are there already.
    static readonly Dictionary<IRepositionable, Vector3> goals = [];

    static FreeSpaceSearch() => World.Ended += goals.Clear;

    /// <param name="inFullView">For whoever came down by himself: he does not stay either behind what a finger could take away.</param>
    /// <param name="comesIn">For whoever the window has left beside the picture. Others who are there have gone by themselves.</param>
    public static IEnumerator<Wait> Find(IRepositionable figure, bool inFullView = false, bool comesIn = false)
    {
        double end = Time.Now + Timeout;
        // A camera that has come near somebody sees everybody elsewhere.
        while (!figure.CanStepAside || CameraEffects.Instance is { IsAtRest: false })
        {
            if (Time.Now > end) yield break;
            yield return Wait.Frame;
        }
        // He shall not go along with the view.
        if (TransitionSystem.Instance.OrNull() is { transitionInProgress: true }) yield break;
        var position = figure.Transform.Position;
        var best = (Place: comesIn ? Camera.For(figure.Transform).ClampToView(position, ScreenMargin) : position,
            Fault: float.PositiveInfinity);
        for (int i = 0; i < offsets.Length
            && !TryOffsets(figure, position, offsets[i], inFullView, comesIn, ref best); i++) yield return Wait.Frame;
        // Whoever goes far looks where he goes, and is turned back on the last steps.
        var direction = best.Place - position;
        var facing = figure.Transform.Rotation;
        var ahead = direction.Length() > MaxSideStep ? Angle.LookRotation(direction) : facing;
        try
        {
            goals[figure] = best.Place;
            // If he laughs or waves on his way, he goes on after that.
            while (position != best.Place && Vector3.Distance(position, figure.Transform.Position) < .01f)
            {
                bool goes = figure.CanStepAside;
                if (goes)
                {
                    var rotation = Vector3.Distance(position, best.Place) > MaxSideStep / 2 ? ahead : facing;
                    figure.Transform.SetPose(position = position.MoveToward(best.Place, Speed * Time.Delta),
                        figure.Transform.Rotation.MoveToward(rotation, TurnSpeed * Time.Delta));
                }
                figure.AnimateSteps(goes ? Speed : 0);
                yield return Wait.Frame;
            }
        }
        finally
        {
            goals.Remove(figure);
            figure.AnimateSteps(0);
        }
    }

    /// <summary>In the picture, he hides much of one of these people, or the other way round.</summary>
    public static bool OverlapsAnyone(IRepositionable figure, IEnumerable<IRepositionable> people) =>
        ScreenOcclusion.Of(figure) is { TotalBounds.Centre: var centre } body
        && Camera.For(figure.Transform).ClampToView(centre, 0) == centre
        && OcclusionsOf(people, figure).Exists(other => other.IsNear(body) && other.Overlap(body) > MaxOverlapBehind);

    /// <param name="best">The best place so far, and how bad it is: where none is good, that will do.</param>
    /// <returns>One of these ways leads to a good place.</returns>
    static bool TryOffsets(IRepositionable figure, Vector3 from, Vector3[] ways, bool inFullView, bool comesIn,
        ref (Vector3 Place, float Fault) best)
    {
        if (ScreenOcclusion.Of(figure) is not { } body) return true;
        var camera = Camera.For(figure.Transform);
        float half = MathF.Max(body.Width / 2, ScreenMargin);
        // Whoever has left the picture meanwhile is not called back.
        if (!comesIn && camera.ClampToView(from, -half) != from) return true;
        var others = OcclusionsOf(Scenes.FindAll<IRepositionable>(), figure);
        var scene = figure.Transform.Object.Scene;
        var ground = WalkArea.Of(scene) is { } area && area.IsFree(from) ? area : null;
        var waters = Scenes.FindAll<ModelRenderer>()
            .FindAll(renderer => renderer.Role == RenderRole.Water && renderer.Object.Scene.SharesWorldWith(scene));
        bool isAshore = !IsWater(from);
        foreach (var direction in ways)
        {
            var position = from + direction;
            bool stays = direction == default;
            if (Vector3.Distance(figure.ClampToBounds(camera.ClampToView(position, half)), position) > .01f) continue;
            // Further forward, the lower edge of the picture would cut him off.
            if (direction.Z < 0 && camera.ToScreen(position).Y < 0 || ground?.IsClear(from, position) == false
                || isAshore && IsWater(position)) continue;
            var there = body.MovedBy(direction);
            float far = direction.Length();
            float hidden = others.Select(other => stays ? HiddenWhereHeIs(other) : other.Overlap(there))
                .DefaultIfEmpty().Max();
            bool isGood = hidden <= MathF.Min(MaxOverlapBeside + OverlapPerUnit * far, MaxOverlapBehind);
            if (!isGood && hidden + Effort * far >= best.Fault || !stays && IsObstructed(body.TotalBounds, direction)) continue;
            bool isContent = stays && !inFullView;
            int free = CountVisibleProbes(there.TotalBounds, others, camera, isContent);
            isGood &= free >= (isContent ? ProbesPerAxis : 2 * ProbesPerAxis);
            float fault = MathF.Max(hidden, 1 - free / (float)(ProbesPerAxis * ProbesPerAxis)) + Effort * far;
            if (!isGood && fault >= best.Fault) continue;
            best = (position, fault);
            if (isGood) return true;
        }
        return false;

        bool IsWater(Vector3 position) => waters.Exists(water => water.Bounds.Distance(position with { Y = water.Bounds.Min.Y }) == 0);

        // He does not go for somebody far behind him, and only for much of one who stands clear of him.
        float HiddenWhereHeIs(ScreenOcclusion other) =>
            !other.IsNear(body) ? 0 : other.Overlap(body) - (other.IsApartFrom(body) ? MaxOverlapBehind - MaxOverlapBeside : 0);
    }

    static List<ScreenOcclusion> OcclusionsOf(IEnumerable<IRepositionable> people, IRepositionable except) =>
        [.. from one in people
            where one != except && one.IsStationary
            let body = ScreenOcclusion.Of(one)
            where body is not null
            select goals.TryGetValue(one, out var target) ? body.MovedBy(target - one.Transform.Position) : body];

    // He would stand in a thing, such as a table, or go through one. People do not count.
    static bool IsObstructed(Bounds body, Vector3 direction)
    {
        const float Thin = .1f;
        var whole = body.Max - body.Min;
        // What reaches above his head is no thing but the room that he is in. From where he is, he may always get out, over low things too.
        return Meets(direction, whole * new Vector3(.5f, .75f, .5f), Quaternion.Identity, except: body.Max)
            || Meets(direction / 2, new(Thin, whole.Y / 2, direction.Length()), Angle.LookRotation(direction), except: body.Centre);

        bool Meets(Vector3 from, Vector3 size, Quaternion rotation, Vector3 except)
        {
            Physics.Overlaps(body.Centre + from, size, rotation, things);
            return things.Exists(collider => collider.Bounds.Distance(except) > 0 && collider.GetAbove<IRepositionable>() is null);
        }
    }

    // He is hidden by people and things together, and steps behind none of them. But he does not go for what a finger can take away from
    // before him. What lies behind the whole picture does not count.
    static int CountVisibleProbes(Bounds body, List<ScreenOcclusion> others, Camera camera, bool isContent)
    {
        return ProbesOn(body, camera).Count(position => position.Y > 0 && !others.Exists(other => other.Covers(position))
            && !Pointers.HitsAt(position.AsVector2()).Any(hit => IsCover(hit, position.Z)));

        bool IsCover(PointerHit hit, float depth) =>
            hit.IsSolid || hit.Layer >= camera.Depth && camera.ToScreen(hit.Point).Z < depth
            && hit.Object.GetAbove<IRepositionable>() is null
            && Pointers.ListenerAbove<IPointerListener>(hit.Object) is { } cover && !(isContent && Pointers.CanBeDragged(cover));
    }

    static IEnumerable<Vector3> ProbesOn(Bounds body, Camera camera) =>
        from i in Enumerable.Range(0, ProbesPerAxis * ProbesPerAxis)
        let share = new Vector3(i % ProbesPerAxis + .5f, i / ProbesPerAxis + .5f, ProbesPerAxis / 2f) / ProbesPerAxis
        select camera.ToScreen(body.Min + share * (body.Max - body.Min));
}
