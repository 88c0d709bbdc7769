namespace Toybox;

/// <summary>Finds what lies under a finger.</summary>
static class HitTest
{
    // A thing is smaller than another if it has less than this share of its size.
    const float Smaller = .7f;

    // Of a fingertip. So near to a thing, a finger means it and nothing that lies behind, or nobody would hit the rungs of a ladder.
    const float Beside = .25f;

    static readonly Vector2[] sides = [new(Beside, 0), new(-Beside, 0), new(0, Beside), new(0, -Beside)];

    static readonly List<RayHit> met = Scratch.List<RayHit>();
    static readonly List<PointerHit> hits = Scratch.List<PointerHit>();

    /// <summary>All of it, what is on top first.</summary>
    public static void Find(Vector2 position, List<PointerHit> into)
    {
        into.Clear();
        // A finger means a thing where it is seen.
        bool wereAtRest = VisualTweener.ShowAll();
        foreach (var source in Pointers.HitTesters)
            try { source.FindHits(position, into); }
            catch (Exception error) { Log.Exception(error, source); }
        var cameras = Camera.All;
        for (int i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            if (camera.Target is not null || camera.IsHidden || !IsIn(camera.PixelViewport, position)) continue;
            var ray = camera.RayThrough(position);
            // What is nearer than that is not in the picture.
            float near = camera.Near / MathF.Max(Vector3.Dot(ray.Direction, camera.Transform.Forward), .01f);
            using (Scenes.Within(camera.Object.Scene)) Physics.RayCastAll(ray with { Origin = ray.At(near) }, met, camera.Far, camera.LayerMask);
            if (met.Count > 1) PutSeenFirst(camera, position);
            foreach (var hit in met) into.Add(new(hit.Collider, hit.Point, camera.Depth, near + hit.Distance));
        }
        if (wereAtRest) VisualTweener.HideAll();
        Sort(into);
    }

    /// <summary>What a finger means there: the first thing that listens, or the first of all.</summary>
    public static PointerHit? Top(Vector2 position, SceneObject? except = null)
    {
        Find(position, hits);
        PointerHit? first = null;
        foreach (var hit in hits)
        {
            if (except is not null && IsWithin(hit.Object, except)) continue;
            if (hit.IsSolid || Pointers.ListenerAbove<IPointerListener>(hit.Object) is not null) return hit;
            first ??= hit;
        }
        return first;
    }

    public static bool IsWithin(SceneObject thing, SceneObject whole) => thing == whole || thing.Transform.IsDescendantOf(whole.Transform);

    // A cow is touched as wide as its ears are, and a car as high as its roof all along. What is seen past them is meant, not they.
    static void PutSeenFirst(Camera eye, Vector2 position)
    {
        var ray = eye.RayThrough(position);
        int first = 0;
        while (first < met.Count && Misses(met[first].Object, ray)) first++;
        if (first == 0 || first == met.Count) return;
        var seen = met[first];
        if (LookOf(seen.Object) is not { } look || Pointers.ListenerAbove<IPointerListener>(seen.Object) is not { } listener
            || Pointers.IsBackdrop(listener)) return;
        for (int i = 0; i < first; i++)
            if (!GivesWay(met[i].Object, look, eye, position)) return;
        met.RemoveAt(first);
        met.Insert(0, seen with { Distance = met[0].Distance });
    }

    // What has no look is there to be felt.
    static bool Misses(SceneObject thing, Ray ray) =>
        LookOf(thing) is { } look ? look.Intersect(ray) is null : Pointers.ListenerAbove<IPointerListener>(thing) is null;

    // What is smaller keeps the room around it, since small hands aim roughly. A car means its passengers too.
    static bool GivesWay(SceneObject thing, Renderer seen, Camera eye, Vector2 position)
    {
        if (LookOf(thing) is not { } look) return true;
        if (IsWithin(seen.Object, thing) || look.Bounds.Radius < Smaller * seen.Bounds.Radius) return false;
        if (seen is RiggedModelRenderer body && body[Joint.Head] is not null) return true;
        foreach (var side in sides)
            if (look.Intersect(eye.RayThrough(position + side * Pointers.Fingertip)) is not null) return false;
        return true;
    }

    // A seat is a part of the sofa that is seen.
    static Renderer? LookOf(SceneObject thing) =>
        (thing.Get<Renderer>() ?? Pointers.ListenerAbove<IPointerListener>(thing)?.Get<Renderer>()) is { IsActiveAndEnabled: true } look
            ? look : null;

    static bool IsIn(Vector4 frame, Vector2 spot) =>
        spot.X >= frame.X && spot.Y >= frame.Y && spot.X <= frame.X + frame.Z && spot.Y <= frame.Y + frame.W;

    // There are few, and equal ones have to stay as they are.
    static void Sort(List<PointerHit> hits)
    {
        for (int i = 1; i < hits.Count; i++)
        {
            var hit = hits[i];
            int at = i;
            for (; at > 0 && IsAbove(hit, hits[at - 1]); at--) hits[at] = hits[at - 1];
            hits[at] = hit;
        }
    }

    static bool IsAbove(in PointerHit hit, in PointerHit other) =>
        hit.Layer != other.Layer ? hit.Layer > other.Layer : hit.Distance < other.Distance;
}
