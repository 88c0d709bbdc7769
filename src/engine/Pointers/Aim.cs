namespace Toybox;

/// <summary>Finds what lies under a finger.</summary>
static class Aim
{
    static readonly List<RayHit> met = Scratch.List<RayHit>();
    static readonly List<PointerHit> hits = Scratch.List<PointerHit>();

    /// <summary>All of it, what is on top first.</summary>
    public static void Find(Vector2 position, List<PointerHit> into)
    {
        into.Clear();
        // A finger means a thing where it is seen.
        bool wereAtRest = Knock.ShowAll();
        foreach (var source in Pointers.Sources)
            try { source.FindHits(position, into); }
            catch (Exception error) { Log.Exception(error, source); }
        var cameras = Camera.All;
        for (int i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            if (camera.Target is not null || camera.IsHidden || !IsIn(camera.Frame, position)) continue;
            var ray = camera.RayThrough(position);
            // What is nearer than that is not in the picture.
            float near = camera.Near / MathF.Max(Vector3.Dot(ray.Way, camera.Transform.Forward), .01f);
            using (Scenes.Within(camera.Object.Scene)) Physics.RayCastAll(ray with { From = ray.At(near) }, met, camera.Far, camera.Sees);
            if (met.Count > 1) PutSeenFirst(ray);
            foreach (var hit in met) into.Add(new(hit.Collider, hit.Point, camera.Depth, near + hit.Distance));
        }
        if (wereAtRest) Knock.HideAll();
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

    public static bool IsWithin(SceneObject thing, SceneObject whole) => thing == whole || thing.Transform.IsBelow(whole.Transform);

    // An animal's box is as wide as its ears and as high as its horns. Whoever is seen past them is meant, and not the animal.
    static void PutSeenFirst(Ray ray)
    {
        int missed = -1;
        for (int i = 0; i < met.Count; i++)
        {
            var hit = met[i];
            bool listens = Pointers.ListenerAbove<IPointerListener>(hit.Object) is not null;
            if (hit.Object.Get<PuppetRenderer>() is not { IsAssembled: true } body || body[Joint.Head] is null)
            {
                if (listens || !hit.Collider.IsTrigger) return;
                continue;
            }
            if (body.IsMetBy(ray))
            {
                if (!listens || missed < 0) return;
                met.RemoveAt(i);
                met.Insert(missed, hit with { Distance = met[missed].Distance });
                return;
            }
            if (listens && missed < 0) missed = i;
        }
    }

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
